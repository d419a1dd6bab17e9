#include "src/play/effects/EffectAction.h"

#include <utility>

#include "engine/Actions.h"
#include "engine/Touches.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/play/effects/Effect.h"
#include "src/play/effects/EffectActionMove.h"
#include "src/ui/PlayStage.h"
#include "src/ui/mayTouch.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/map/rectInMap.h"

EffectAction::EffectAction(Reward reward, int value, Point mapPosition) : EffectBase(reward, value) {
  if (!staysLonger()) setAnchor({0.5f, 0});
  setPosition(staysLonger() ? mapPosition : mapPosition + Point{size().width / 2, size().height / 2});
  setScale(0.3f);
}

bool EffectAction::staysLonger() const { return RewardRow::of(reward_).timeOnFloor == RewardRow::longer; }

void EffectAction::onEnter() {
  constexpr int priorityBeforeBalloons = 0;
  if (waitsForTap()) touches::addHandler(this, priorityBeforeBalloons, /*swallows=*/true);
  if (!staysLonger()) sparkle(*parent(), position(), z());
  startActionDrop();
}

bool EffectAction::waitsForTap() const { return RewardRow::of(reward_).timeOnFloor == RewardRow::untilTapped; }

/// Only the daily gold key waits for a tap. If the player hasn't picked it up, it drops again when he is back in his
/// shop.
void EffectAction::onExit() {
  touches::removeHandler(this);
  if (waitsForTap() && isStillDue()) player().isGoldKeyGiftPending = true;
  addToTotals();
}

/// A reward that waits for a tap isn't counted here, but after the tap.
void EffectAction::addToTotals() {
  if (!waitsForTap()) EffectBase::addToTotals();
}

void EffectAction::startActionDrop() {
  using namespace actions;
  const auto [side, rise, depth] = RewardRow::chooseDropPath(reward_);
  const Point from = position();
  const Point top = from + Point{0, rise}, topBeside = from + Point{side, rise}, ground = from + Point{side, -depth};
  constexpr float fallSeconds = 0.3f, bounceSeconds = 0.07f;
  run(sequence({together({bezierTo(fallSeconds, top, topBeside, ground), scaleTo(fallSeconds, 1)}),
                together({jumpBy(3 * bounceSeconds, {}, 6, 1),
                          sequence({scaleTo(bounceSeconds, 1, 0.8f), scaleTo(bounceSeconds, 1, 1.4f),
                                    scaleTo(bounceSeconds, 1)})}),
                call({this, &EffectAction::onLanded})}));
}

void EffectAction::onLanded() {
  isOnFloor_ = true;
  constexpr float secondsForFoundItems = 4.5f;
  if (waitsForTap()) run(createHopping());
  else
    run(actions::sequence(
        {actions::delay(staysLonger() ? secondsForFoundItems : 0), actions::call({this, &EffectAction::flyToHud})}));
}

bool EffectAction::touchBegan(const Touch& touch) {
  const PlayState& playState = PlayState::current();
  return isOnFloor_ && isVisible() && playState.isShopInFront() && !playState.isFriendListOpen &&
         mayTouch(*this, touch.point) && ZupUtility::getRectInMap(this).contains(touch.point);
}

void EffectAction::touchEnded(const Touch& touch) { touchEndedWithLocation(touch.point, 0); }

bool EffectAction::touchEndedWithLocation(Point windowPoint, float margin) {
  // getRectInMap() adds half of the extra size on each side, so `margin` is doubled.
  if (!isOnFloor_ || !isVisible() || !ZupUtility::getRectInMap(this, 2 * margin).contains(windowPoint)) return false;
  flyToHud();
  return true;
}

void EffectAction::flyToHud() {
  if (!std::exchange(isOnFloor_, false)) return;
  const Point windowPosition = CIsometricMap::sharedMap()->GetRealPositionWithMapObject(this);
  // Experience from special clerks only looks different while it lies in the shop.
  const Reward countedReward = reward_ == Reward::specialExperience ? Reward::experience : reward_;
  auto* flight = new EffectActionMove(countedReward, value_, windowPosition);
  passRewardTo(*flight);
  Node& stage = *PlayStage::current();
  if (RewardRow::of(countedReward).risingNumber)
    stage.addChild(Effect::createRisingNumber(countedReward, value_, windowPosition), stageOrder::rewards);
  stage.addChild(flight, stageOrder::rewards);
  removeFromParent();
}
