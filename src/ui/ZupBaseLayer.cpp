#include "src/ui/ZupBaseLayer.h"

#include <array>

#include "engine/Actions.h"
#include "engine/Director.h"
#include "engine/Touches.h"
#include "src/data/PlayState.h"
#include "src/ui/PlayStage.h"
#include "src/ui/Screen.h"
#include "src/ui/screenHistory.h"

namespace {

/// Finds the screen's definition by its tag, which is its state. The state in front is only used for screens without
/// a tag, because it may belong to a pop-up while the screen opens or closes.
const Screen::Definition& screenDefinition(const Node& screen) {
  return Screen::definitionOf(screen.tag() == Node::noTag ? ZupUtility::getGamePopupState() : screen.tag());
}

/// Behind a screen that doesn't cover the whole shop, the shop is always visible.
void showShopBehind(const Node& screen, bool show) {
  PlayStage* stage = PlayStage::current();
  if (stage && screenDefinition(screen).coversShop) stage->notDrawCharacterAndMap(show, show);  // true shows them
}

Action* slide(float seconds, Point firstMove, Point secondMove) {
  return actions::sequence({actions::moveBy(seconds, firstMove), actions::moveBy(seconds, secondMove)});
}

}  // namespace

void ZupBaseLayer::MoveUiAnimation(Side side, Point target) {
  struct Movement {
    Point from;       // where the screen starts, in multiples of its size
    float overshoot;  // how far the screen moves beyond its target at first, in points
  };
  // In the order of Side
  constexpr std::array<Movement, 5> movements{
      {{{-1, 0}, 15}, {{1, 0}, 15}, {{0, -1}, 15}, {{0, 1}, 15}, {{0, 1}, 10}}};
  const Movement& movement = movements[static_cast<int>(side)];
  const Point start{movement.from.x * size().width, movement.from.y * size().height};
  const Point beyondTarget = movement.from * -movement.overshoot;
  setPosition(target + start);
  const auto finish = actions::call({this, &ZupBaseLayer::finishActionMove});
  if (side == Side::bouncing) {
    Action* hops = actions::repeat(slide(0.4f, beyondTarget, beyondTarget * -1), 2);
    run(actions::sequence({slide(0.4f, start * -1 + beyondTarget, beyondTarget * -1), hops, finish}));
  } else {
    run(actions::sequence({slide(0.2f, start * -1 + beyondTarget, beyondTarget * -1), finish}));
  }
}

void ZupBaseLayer::setPositionCenter() {
  const Size window = director::windowSize();
  const Size scaledSize{size().width * scaleX(), size().height * scaleY()};
  setPosition({(window.width - scaledSize.width) / 2, (window.height - scaledSize.height) / 2});
}

void ZupBaseLayer::setPopupAnimation(Point offset) {
  setPositionCenter();
  setPosition(position() + offset);
  // Grows a little beyond its full size, then shrinks to it.
  setScale(0.4f);
  setAnchor({0.5f, 0.5f});  // the centre of the growth; the anchor of a Layer doesn't change its place
  run(actions::sequence({actions::scaleBy(0.2f, 3), actions::scaleBy(0.2f, 0.84f)}));
}

void ZupBaseLayer::finishActionMove() {
  showShopBehind(*this, false);
  onArrived();
}

void ZupBaseLayer::BackToGamePlay() { showShopBehind(*this, true); }

void ZupBaseLayer::returnToShop() {
  const int state = tag();
  ZupBaseLayer::BackToGamePlay();
  removeFromParent();
  touches::ignoreHastyTaps();  // otherwise hasty taps on this screen would reach the shop
  const bool isVisit = isVisitingFriend();
  ZupUtility::setGamePopupState(isVisit ? inFront::friendShop : inFront::shop);
  screenHistory::onScreenClosed(state);
}
