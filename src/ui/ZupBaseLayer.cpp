#include "src/ui/ZupBaseLayer.h"

#include <algorithm>
#include <array>

#include "engine/Actions.h"
#include "engine/Director.h"
#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/features/staff/UITraining.h"
#include "src/play/GameScene.h"
#include "src/play/hud/GameSceneUI.h"

namespace {

/// Popup states whose screens cover the whole shop.
constexpr std::array covering = {0, 2, 3, 4, 5, 6, 8, 9, 10, 11, 13, 14, 17, 41, 51, 53, 87, 88};
/// Popup states whose screens were opened from the HUD's menu, which waits until they close.
constexpr std::array fromMenu = {2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 13, 14, 41, 44, 97, 98, 99, 100};

bool contains(const auto& states, int state) {
  return std::find(states.begin(), states.end(), state) != states.end();
}

void showShop(bool show) {
  GameScene* play = ZupUtility::getGameScene();
  if (play && contains(covering, play->getGamePopupState())) play->notDrawCharacterAndMap(show, show);
}

Action* slide(float seconds, Point there, Point back) {
  return actions::sequence({actions::moveBy(seconds, there), actions::moveBy(seconds, back)});
}

}  // namespace

void ZupBaseLayer::MoveUiAnimation(Side side, Point target) {
  struct Way {
    Point from;  // in screen sizes
    float beyond;
  };
  constexpr std::array<Way, 5> ways{{{{-1, 0}, 15}, {{1, 0}, 15}, {{0, -1}, 15}, {{0, 1}, 15}, {{0, 1}, 10}}};
  const Way& way = ways[static_cast<int>(side)];
  const Point start{way.from.x * size().width, way.from.y * size().height};
  const Point beyond = way.from * -way.beyond;
  setPosition(target + start);
  const auto done = actions::call({this, &ZupBaseLayer::finishActionMove});
  if (side == Side::bouncing) {
    Action* hops = actions::repeat(slide(0.4f, beyond, beyond * -1), 2);
    run(actions::sequence({slide(0.4f, start * -1 + beyond, beyond * -1), hops, done}));
  } else {
    run(actions::sequence({slide(0.2f, start * -1 + beyond, beyond * -1), done}));
  }
}

void ZupBaseLayer::setPositionCenter() {
  const Size window = director::windowSize();
  const Size own{size().width * scaleX(), size().height * scaleY()};
  setPosition({(window.width - own.width) / 2, (window.height - own.height) / 2});
}

void ZupBaseLayer::setPopupAnimation(Point offset) {
  setPositionCenter();
  setPosition(position() + offset);
  setScale(0.4f);
  setAnchor({0.5f, 0.5f});
  run(actions::sequence({actions::scaleBy(0.2f, 3), actions::scaleBy(0.2f, 0.84f)}));
}

void ZupBaseLayer::finishActionMove() {
  showShop(false);
  GameScene* play = ZupUtility::getGameScene();
  if (!play || play->getGamePopupState() != UITraining::sceneTag) return;
  if (UITraining* training = play->childByTag<UITraining>(UITraining::sceneTag)) training->startTraining();
}

void ZupBaseLayer::BackToGamePlay() {
  GameScene* play = ZupUtility::getGameScene();
  if (play && contains(fromMenu, play->getGamePopupState())) PlayState::current().isMenuTouched = false;
  showShop(true);
}
