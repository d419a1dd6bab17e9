#include "src/play/balloons/Balloons.h"

#include <algorithm>
#include <cmath>

#include "engine/NodeLoading.h"
#include "engine/Sprite.h"
#include "src/play/GameScene.h"
#include "src/play/balloons/CIconFurnitureStand.h"
#include "src/play/effects/EffectAction.h"
#include "src/play/objectsOnMap.h"
#include "src/ui/PlayStage.h"
#include "src/world/people/GCharacter.h"

namespace {

// The constructor registers this object, so that PersonBalloons::current() returns it.
[[maybe_unused]] auto& balloons = *new Balloons;

template <class Balloon, class Condition>
void removeBalloons(std::vector<Ptr<Balloon>>& list, Condition condition) {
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

/// Converts the area of a node with that size to other coordinates.
Rect convertArea(Size size, const Transform& transform) {
  const Point corner = transform.apply({}), opposite = transform.apply({size.width, size.height});
  return {corner.x, corner.y, opposite.x - corner.x, opposite.y - corner.y};
}

/// Whether a visible picture on that layer, or on a layer inside it, overlaps `area`. `parentTransform` converts
/// positions on the layer's parent to the coordinates of `area`.
bool coversArea(const Node& layer, const Rect& area, const Transform& parentTransform) {
  if (!layer.isVisible()) return false;
  const Transform transform = parentTransform * layer.toParent();
  const auto* sprite = dynamic_cast<const Sprite*>(&layer);
  if (sprite && sprite->texture() && overlap(convertArea(sprite->size(), transform), area)) return true;
  return std::ranges::any_of(layer.children(),
                             [&](const auto& child) { return coversArea(*child, area, transform); });
}

/// Whether an object on the map covers that area of the map's layer. Only objects of the class `Kind` count, and only
/// if their function `condition` returns true.
template <class Kind>
bool isCoveredByAny(const Rect& area, bool (Kind::*condition)() const) {
  return std::ranges::any_of(objectsOnMap<Kind>(), [&](const Ptr<Kind>& object) {
    return (object.get()->*condition)() && coversArea(*object, area, /*parentTransform=*/{});
  });
}

}  // namespace

bool Balloons::isUnderHud(const Rect& balloonArea) {
  constexpr float rimWidth = 12;
  const Rect textOnMap{balloonArea.x + rimWidth, balloonArea.y + rimWidth, balloonArea.width - 2 * rimWidth,
                       balloonArea.height - 2 * rimWidth};
  const Node *mapLayer = PlayStage::mapLayer(), *gameScene = ZupUtility::getGameScene();
  if (!mapLayer || !gameScene) return false;
  const Rect textInWindow =
      convertArea(textOnMap.size(), mapLayer->toWindow() * Transform{1, 0, 0, 1, textOnMap.x, textOnMap.y});
  return std::ranges::any_of(gameScene->children(), [&](const auto& layer) {
    return layer->z() >= stageOrder::quests && coversArea(*layer, textInWindow, gameScene->toWindow());
  });
}

Ref* Balloons::AddStateBalloonWithKind(GCharacter& person, const Balloon& balloon) {
  if (CStateBalloon::isSmallTalk(balloon) && !canBeRead(CStateBalloon::talkArea(person), person)) return nullptr;

  const Ptr<CStateBalloon> state = new CStateBalloon(person, balloon);
  Node* map = PlayStage::mapLayer();
  if (state->isEmpty() || !map) return nullptr;
  map->addChild(state, mapOrder::overPeople);
  nodeLoading::delayUntilReady(*state);
  stateBalloons_.push_back(state);
  return state;
}

void Balloons::DeleteStateBalloonDirect(Ref* balloon) { removeBalloons(stateBalloons_, isSameAs(balloon)); }

Ref* Balloons::AddNameBalloonWithJob(GCharacter& clerk) {
  if (clerk.m_nameBalloon) DeleteNameBalloonDirect(clerk.m_nameBalloon.get());
  const Ptr<CNameBalloon> name = new CNameBalloon(clerk);
  constexpr int zOverDoll = 415;
  clerk.m_zupCharacter->addChild(name, zOverDoll);
  nameBalloons_.push_back(name);
  return name;
}

void Balloons::DeleteNameBalloonDirect(Ref* balloon) { removeBalloons(nameBalloons_, isSameAs(balloon)); }

/// Whether small talk in that area can be read. Other balloons, the daily gold key and the HUD must not cover it,
/// and it must not cover the remaining time over a stand.
bool Balloons::canBeRead(const Rect& talkArea, const GCharacter& person) const {
  const auto coversTalk = [&](const auto& other) {
    return !other->belongsTo(person) && overlap(other->usualArea(), talkArea);
  };
  return std::ranges::none_of(stateBalloons_, coversTalk) &&
         !isCoveredByAny(talkArea, &CIconFurnitureStand::showsTime) &&
         !isCoveredByAny(talkArea, &EffectAction::waitsForTap) && !isUnderHud(talkArea);
}

/// Puts the names of clerks who stand at the same place one above the other.
void Balloons::stackNames() {
  constexpr float lineHeight = 9;
  std::vector<Point> earlierPositions;
  for (const auto& name : nameBalloons_) {
    if (!name->parent()) continue;
    const Point position = name->parent()->position();
    const auto isSamePlace = [&](Point other) {
      return std::abs(other.x - position.x) < lineHeight && std::abs(other.y - position.y) < lineHeight;
    };
    name->setPosition({0, lineHeight * static_cast<float>(std::ranges::count_if(earlierPositions, isSamePlace))});
    earlierPositions.push_back(position);
  }
}

void Balloons::arrangeBalloons() {
  stackNames();
  for (size_t i = stateBalloons_.size(); i-- > 0;) {
    const Ptr<CStateBalloon> balloon = stateBalloons_[i];
    const GCharacter* person = balloon->person();
    if (balloon->isSmallTalk() && person && !canBeRead(balloon->usualArea(), *person))
      DeleteStateBalloonDirect(balloon.get());
  }

  // All other balloons tell the player something useful, so they aren't removed. If two overlap, the one further back
  // moves up.
  auto nearestFirst = stateBalloons_;
  std::ranges::stable_sort(nearestFirst, {}, [](const auto& balloon) { return balloon->usualArea().y; });
  std::vector<Rect> takenAreas;
  for (const auto& balloon : nearestFirst) {
    Rect area = balloon->usualArea();
    const float usualY = area.y;
    const auto findOverlap = [&] {
      return std::ranges::find_if(takenAreas, [&](const Rect& other) { return overlap(area, other); });
    };
    for (auto other = findOverlap(); other != takenAreas.end(); other = findOverlap())
      area.y = other->y + other->height;
    takenAreas.push_back(area);
    balloon->riseTo(area.y - usualY);
  }
}

void Balloons::DeleteStateBalloon() {
  removeBalloons(stateBalloons_, [](CStateBalloon& balloon) { return !balloon.isLive(); });
}

void Balloons::DeleteStateBalloonForce() { removeBalloons(stateBalloons_, anyBalloon); }

void Balloons::DeleteNameBalloon() { removeBalloons(nameBalloons_, anyBalloon); }
