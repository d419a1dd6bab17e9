#include "src/play/effects/EffectActionMove.h"

#include <algorithm>
#include <cmath>

#include "engine/Actions.h"
#include "src/data/PlayState.h"
#include "src/data/ZupSoundManager.h"

EffectActionMove::EffectActionMove(Reward reward, int value, Point windowPosition) : EffectBase(reward, value) {
  const float scale = RewardRow::of(reward).flightScale;
  setScale(scale);
  setPosition(windowPosition + Point{size().width, size().height} * (scale / 2));
}

void EffectActionMove::startActionMove() {
  using namespace actions;
  const RewardRow& row = RewardRow::of(reward_);
  const bool isAtFriends = isVisitingFriend();
  const auto& [first, second, end] = isAtFriends ? row.flightPathAtFriends : row.flightPath;
  const Point from = position();
  constexpr float pointsPerSecond = 300, minFlightSeconds = 0.5f, burstSeconds = 0.3f;
  constexpr float menuX = 30;  // in the player's own shop, every flight takes as long as one to the menu button
  const float distance = std::trunc(std::abs(from.x - (isAtFriends ? end.x : menuX)));
  run(sequence({bezierTo(std::max(distance / pointsPerSecond, minFlightSeconds), from + first, from + second, end),
                together({scaleTo(burstSeconds, 3), fadeOut(burstSeconds)}),
                call({this, &EffectActionMove::finishAction}), removeNode()}));
  for (const int sound : row.flightSounds)
    if (sound) playEffect(sound);
  if (reward_ == Reward::goldKey) addToTotals();  // reports the key to the server at once
}

void EffectActionMove::finishAction() {
  sparkle(*parent(), position(), z());
  if (const int sound = RewardRow::of(reward_).arrivalSound) playEffect(sound);
  addToTotals();
}
