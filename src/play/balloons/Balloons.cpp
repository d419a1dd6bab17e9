#include "src/play/balloons/Balloons.h"

#include <algorithm>
#include <cmath>

#include "engine/Entrance.h"
#include "engine/Sprite.h"
#include "src/play/GameScene.h"
#include "src/play/balloons/CIconFurnitureStand.h"
#include "src/play/effects/EffectAction.h"
#include "src/play/objectsOnMap.h"
#include "src/ui/PlayStage.h"
#include "src/world/people/GCharacter.h"

namespace {

[[maybe_unused]] auto& balloons = *new Balloons;

/// Removes the balloons that fulfil a condition, both from the scene and from the list.
template <class Balloon, class Condition>
void remove(std::vector<Ptr<Balloon>>& list, Condition condition) {
  std::erase_if(list, [&](const Ptr<Balloon>& balloon) {
    const bool isRemoved = condition(*balloon);
    if (isRemoved) balloon->removeFromParent();
    return isRemoved;
  });
}

constexpr auto anyBalloon = [](const Ref&) { return true; };
auto isSameAs(const Ref* wanted) {
  return [=](const Ref& other) { return &other == wanted; };
}

bool overlap(const Rect& a, const Rect& b) {
  return a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;
}

Rect areaInWindow(Size size, const Transform& toWindow) {
  const Point corner = toWindow.apply({}), opposite = toWindow.apply({size.width, size.height});
  return {corner.x, corner.y, opposite.x - corner.x, opposite.y - corner.y};
}

/// Whether a visible picture in that layer overlaps a place in the window.
bool covers(const Node& layer, const Rect& place, const Transform& parentToWindow) {
  if (!layer.isVisible()) return false;
  const Transform toWindow = parentToWindow * layer.toParent();
  const auto* sprite = dynamic_cast<const Sprite*>(&layer);
  if (sprite && sprite->texture() && overlap(areaInWindow(sprite->size(), toWindow), place)) return true;
  return std::ranges::any_of(layer.children(), [&](const auto& child) { return covers(*child, place, toWindow); });
}

/// Whether a place in the window is covered by an object on the map that the player needs now.
template <class Kind>
bool isCoveredByAny(const Rect& place, bool (Kind::*isNeeded)() const) {
  return std::ranges::any_of(objectsOnMap<Kind>(), [&](const Ptr<Kind>& object) {
    return (object.get()->*isNeeded)() && covers(*object, place, {});
  });
}

}  // namespace

bool Balloons::isUnderHud(const Rect& bubble) {
  constexpr float rimWidth = 12;
  const Rect text{bubble.x + rimWidth, bubble.y + rimWidth, bubble.width - 2 * rimWidth,
                  bubble.height - 2 * rimWidth};
  const Node *map = PlayStage::mapLayer(), *play = ZupUtility::getGameScene();
  if (!map || !play) return false;
  const Rect place = areaInWindow(text.size(), map->toWindow() * Transform{1, 0, 0, 1, text.x, text.y});
  return std::ranges::any_of(play->children(), [&](const auto& layer) {
    return layer->z() >= stageOrder::quests && covers(*layer, place, play->toWindow());
  });
}

Ref* Balloons::AddStateBalloonWithKind(GCharacter& person, const Balloon& balloon) {
  if (CStateBalloon::isTalk(balloon) && !canBeRead(CStateBalloon::talkArea(person), person)) return nullptr;

  const Ptr<CStateBalloon> state = new CStateBalloon(person, balloon);
  Node* map = PlayStage::mapLayer();
  if (state->isEmpty() || !map) return nullptr;
  map->addChild(state, mapOrder::overPeople);
  entrance::delayUntilReady(*state);
  states_.push_back(state);
  return state;
}

void Balloons::DeleteStateBalloonDirect(Ref* balloon) { remove(states_, isSameAs(balloon)); }

Ref* Balloons::AddNameBalloonWithJob(GCharacter& clerk) {
  if (clerk.m_nameBalloon) DeleteNameBalloonDirect(clerk.m_nameBalloon.get());
  const Ptr<CNameBalloon> name = new CNameBalloon(clerk);
  constexpr int overTheDoll = 415;
  clerk.m_zupCharacter->addChild(name, overTheDoll);
  names_.push_back(name);
  return name;
}

void Balloons::DeleteNameBalloonDirect(Ref* balloon) { remove(names_, isSameAs(balloon)); }

/// Whether small talk at that place can be read. Other balloons, the daily gold key and the HUD must not cover it,
/// and it must not cover the remaining time over a stand.
bool Balloons::canBeRead(const Rect& talk, const GCharacter& person) const {
  const auto coversTalk = [&](const auto& other) {
    return !other->isOver(person) && overlap(other->usualPlace(), talk);
  };
  return std::ranges::none_of(states_, coversTalk) && !isCoveredByAny(talk, &CIconFurnitureStand::showsTime) &&
         !isCoveredByAny(talk, &EffectAction::waitsForTap) && !isUnderHud(talk);
}

/// If clerks stand at the same place, puts their names one above the other.
void Balloons::stackNames() {
  constexpr float line = 9;
  std::vector<Point> places;
  for (const auto& name : names_) {
    if (!name->parent()) continue;
    const Point place = name->parent()->position();
    const auto isThere = [&](Point other) {
      return std::abs(other.x - place.x) < line && std::abs(other.y - place.y) < line;
    };
    name->setPosition({0, line * static_cast<float>(std::ranges::count_if(places, isThere))});
    places.push_back(place);
  }
}

void Balloons::arrangeBalloons() {
  stackNames();
  for (size_t i = states_.size(); i-- > 0;) {
    const Ptr<CStateBalloon> balloon = states_[i];
    const GCharacter* person = balloon->person();
    if (balloon->isTalk() && person && !canBeRead(balloon->usualPlace(), *person))
      DeleteStateBalloonDirect(balloon.get());
  }

  // The player needs the other balloons, so they aren't removed. Where two overlap, the one further back moves up.
  auto nearestFirst = states_;
  std::ranges::stable_sort(nearestFirst, {}, [](const auto& balloon) { return balloon->usualPlace().y; });
  std::vector<Rect> taken;
  for (const auto& balloon : nearestFirst) {
    Rect place = balloon->usualPlace();
    const float usualHeight = place.y;
    const auto findOverlap = [&] {
      return std::ranges::find_if(taken, [&](const Rect& other) { return overlap(place, other); });
    };
    for (auto other = findOverlap(); other != taken.end(); other = findOverlap()) place.y = other->y + other->height;
    taken.push_back(place);
    balloon->riseTo(place.y - usualHeight);
  }
}

void Balloons::DeleteStateBalloon() {
  remove(states_, [](CStateBalloon& balloon) { return !balloon.isLive(); });
}

void Balloons::DeleteStateBalloonForce() { remove(states_, anyBalloon); }

void Balloons::DeleteNameBalloon() { remove(names_, anyBalloon); }
