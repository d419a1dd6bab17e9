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

/// Lets the reward fly to its counter on the HUD.
void EffectActionMove::startActionMove() {
  using namespace actions;
  const RewardRow& row = RewardRow::of(reward_);
  const bool isAtFriends = isVisitingFriend();
  const auto& [first, second, end] = isAtFriends ? row.flightPathAtFriends : row.flightPath;
  const Point from = position();
  constexpr float pointsPerSecond = 300, minFlightSeconds = 0.5f, burstSeconds = 0.3f;
  // In the player's own shop, the flight's duration depends only on where the reward starts, whatever its counter: it
  // is the time for the way to the menu button.
  constexpr float menuX = 30;
  const float distance = std::trunc(std::abs(from.x - (isAtFriends ? end.x : menuX)));
  run(sequence({bezierTo(std::max(distance / pointsPerSecond, minFlightSeconds), from + first, from + second, end),
                together({scaleTo(burstSeconds, 3), fadeOut(burstSeconds)}),
                call({this, &EffectActionMove::finishAction}), removeNode()}));
  for (const int sound : row.flightSounds)
    if (sound) playEffect(sound);
  // The server only counts a key that the game has reported, so this is done at once. Other rewards are saved
  // without this.
  if (reward_ == Reward::goldKey) addToTotals();
}

/// Called when the reward has reached its counter.
void EffectActionMove::finishAction() {
  sparkle(*parent(), position(), z());
  if (const int sound = RewardRow::of(reward_).arrivalSound) playEffect(sound);
  addToTotals();
}
