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
  const bool isInFriendShop = isVisitingFriend();
  const auto& [firstControlPoint, secondControlPoint, end] =
      isInFriendShop ? row.flightPathAtFriends : row.flightPath;
  const Point from = position();
  constexpr float pointsPerSecond = 300, minFlightSeconds = 0.5f, burstSeconds = 0.3f;
  // In the player's own shop, the duration is always that of a flight to the menu button, even if the reward flies to
  // another place.
  constexpr float menuX = 30;
  const float distance = std::trunc(std::abs(from.x - (isInFriendShop ? end.x : menuX)));
  run(sequence({bezierTo(std::max(distance / pointsPerSecond, minFlightSeconds), from + firstControlPoint,
                         from + secondControlPoint, end),
                together({scaleTo(burstSeconds, 3), fadeOut(burstSeconds)}),
                call({this, &EffectActionMove::finishAction}), removeNode()}));
  for (const int sound : row.flightSounds)
    if (sound) playEffect(sound);
  // For a gold key, addToTotals() reports the key to the server. This is done at once, so that the key isn't lost if
  // the game is closed during the flight.
  if (reward_ == Reward::goldKey) addToTotals();
}

void EffectActionMove::finishAction() {
  sparkle(*parent(), position(), z());
  if (const int sound = RewardRow::of(reward_).arrivalSound) playEffect(sound);
  addToTotals();
}
