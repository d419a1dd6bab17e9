#include "src/play/effects/EffectActionMove.h"

#include <algorithm>
#include <cmath>

#include "engine/Actions.h"
#include "src/data/PlayState.h"
#include "src/data/ZupSoundManager.h"

EffectActionMove::EffectActionMove(Reward reward, int value, Point from) : EffectBase(reward, value) {
  const float scale = RewardRow::of(reward).flightScale;
  setScale(scale);
  setPosition(from + Point{size().width, size().height} * (scale / 2));
}

void EffectActionMove::startActionMove() {
  using namespace actions;
  const RewardRow& row = RewardRow::of(reward_);
  const bool isAtFriends = isVisitingFriend();
  const auto& [first, second, end] = isAtFriends ? row.flightPathAtFriends : row.flightPath;
  const Point from = position();
  constexpr float speed = 300, shortestFlight = 0.5f, burst = 0.3f;
  const float distance = std::trunc(std::abs(from.x - (isAtFriends ? end.x : 30)));
  run(sequence({bezierTo(std::max(distance / speed, shortestFlight), from + first, from + second, end),
                together({scaleTo(burst, 3), fadeOut(burst)}), call({this, &EffectActionMove::finishAction}),
                removeNode()}));
  for (const int sound : row.flightSounds)
    if (sound) playEffect(sound);
  if (reward_ == Reward::goldKey) addToTotals();  // reports the key to the server at once
}

void EffectActionMove::finishAction() {
  sparkle(*parent(), position(), z());
  if (const int sound = RewardRow::of(reward_).arrivalSound) playEffect(sound);
  addToTotals();
}
