#include "src/play/hud/UIArrowAni.h"

#include "engine/Actions.h"
#include "engine/Timers.h"
#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"

void UIArrowAni::onEnter() { timers::callEvery(timers::eachFrame, {this, &UIArrowAni::updateVisibility}); }

void UIArrowAni::updateVisibility() { setVisible(PlayState::current().screenInFront == arrowScreenState_); }

void UIArrowAni::setMoveAni(Direction direction, Point target) {
  arrowScreenState_ = PlayState::current().screenInFront;
  const bool isBeside = direction == pointingRight || direction == pointingLeft;
  setTexture(ZupUtility::initTexture(isBeside ? "arrow1-hd" : "arrow-hd", "UI_Resources/Image_UI_Quest/"));
  setFlipX(direction == pointingLeft);
  setFlipY(direction == pointingUp);
  const Point halfWidthOffset{size().width / (direction == pointingLeft ? 2 : -2), 0};
  setPosition(target + (isBeside ? halfWidthOffset : Point{0, size().height}));

  constexpr float seconds = 0.2f;
  const Point hop = isBeside ? Point{15, 0} : Point{0, 15};
  stopActions();
  run(actions::repeatForever(actions::sequence({actions::moveBy(seconds, hop), actions::moveBy(seconds, hop * -1)})));
}
