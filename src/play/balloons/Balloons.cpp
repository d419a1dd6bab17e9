#include "src/play/balloons/Balloons.h"

#include <algorithm>

#include "engine/Entrance.h"
#include "src/ui/PlayStage.h"
#include "src/world/people/GCharacter.h"

namespace {

constexpr int overTheShop = 406;  // over the houses before it too: nobody's wish is missed

[[maybe_unused]] auto& balloons = *new Balloons;

/// Off the stage, and out of the list.
template <class Balloon, class Condition>
void remove(std::vector<Ptr<Balloon>>& list, Condition isSo) {
  std::erase_if(list, [&](const Ptr<Balloon>& balloon) {
    const bool goes = isSo(*balloon);
    if (goes) balloon->removeFromParent();
    return goes;
  });
}

constexpr auto any = [](const Ref&) { return true; };
auto is(const Ref* wanted) {
  return [=](const Ref& other) { return &other == wanted; };
}

}  // namespace

Ref* Balloons::AddStateBalloonWithKind(GCharacter& person, const Balloon& balloon) {
  // Words over words can't be read, so small talk gives way.
  const Rect words = CStateBalloon::talkOver(person);
  const auto isInTheWay = [&](const CStateBalloon& other) { return other.covers(person, words); };
  if (!CStateBalloon::isTalk(balloon))
    remove(states_, [&](const CStateBalloon& other) { return other.isTalk() && isInTheWay(other); });
  else if (std::ranges::any_of(states_, [&](const auto& other) { return isInTheWay(*other); })) return nullptr;

  const Ptr<CStateBalloon> state = new CStateBalloon(person, balloon);
  Node* map = PlayStage::mapLayer();
  if (state->isEmpty() || !map) return nullptr;
  map->addChild(state, overTheShop);
  entrance::await(*state);
  states_.push_back(state);
  return state;
}

void Balloons::DeleteStateBalloonDirect(Ref* balloon) { remove(states_, is(balloon)); }

Ref* Balloons::AddNameBalloonWithJob(GCharacter& clerk) {
  if (clerk.m_nameBalloon) DeleteNameBalloonDirect(clerk.m_nameBalloon.get());
  const Ptr<CNameBalloon> name = new CNameBalloon(clerk);
  constexpr int overTheDoll = 415;
  clerk.m_zupCharacter->addChild(name, overTheDoll);
  names_.push_back(name);
  return name;
}

void Balloons::DeleteNameBalloonDirect(Ref* balloon) { remove(names_, is(balloon)); }

void Balloons::DeleteStateBalloon() {
  remove(states_, [](CStateBalloon& balloon) { return !balloon.isLive(); });
}

void Balloons::DeleteStateBalloonForce() { remove(states_, any); }

void Balloons::DeleteNameBalloon() { remove(names_, any); }
