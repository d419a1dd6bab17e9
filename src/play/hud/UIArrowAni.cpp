#include "src/play/hud/UIArrowAni.h"

#include "engine/Actions.h"
#include "engine/Timers.h"
#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"

void UIArrowAni::onEnter() { timers::every(0, {this, &UIArrowAni::follow}); }

void UIArrowAni::follow() { setVisible(PlayState::current().popupState == placedFor_); }

void UIArrowAni::setMoveAni(Direction direction, Point at) {
  placedFor_ = PlayState::current().popupState;
  const bool isBeside = direction == left || direction == right;
  setTexture(ZupUtility::initTexture(isBeside ? "arrow1-hd" : "arrow-hd", "UI_Resources/Image_UI_Quest/"));
  setFlipX(direction == right);
  setFlipY(direction == up);
  const Point besideIt{size().width / (direction == right ? 2 : -2), 0};
  setPosition(at + (isBeside ? besideIt : Point{0, size().height}));

  constexpr float seconds = 0.2f;
  const Point hop = isBeside ? Point{15, 0} : Point{0, 15};
  stopActions();
  run(actions::forever(actions::sequence({actions::moveBy(seconds, hop), actions::moveBy(seconds, hop * -1)})));
}
