#include "engine/Director.h"
#include "engine/Log.h"
#include "engine/Scene.h"
#include "engine/Settings.h"
#include "engine/Touches.h"
#include "src/app/ZupUtility.h"
#include "src/data/ZupGameData.h"
#include "src/platform/MenuScene.h"
#include "src/play/GameScene.h"
#include "src/world/IntPoint.h"

namespace {

template <class T>
T* childOfRunningScene() {
  const Scene* scene = director::runningScene();
  return scene ? scene->childByTag<T>(T::sceneTag) : nullptr;
}

}  // namespace

GameScene* ZupUtility::getGameScene() { return childOfRunningScene<GameScene>(); }

MenuScene* ZupUtility::getMenuScene() { return childOfRunningScene<MenuScene>(); }

bool ZupUtility::IsGamePlaying() {
  const GameScene* game = getGameScene();
  return game && game->getGameState() != GameScene::leavingForTitle;
}

int ZupUtility::getGamePopupState() {
  const GameScene* game = getGameScene();
  return game ? game->getGamePopupState() : 0;
}

void ZupUtility::setGamePopupState(int state, bool updateHud, bool applyHud, bool extra) {
  logLine(">> _nGamePopupState = %d", state);
  if (GameScene* game = getGameScene()) game->setGamePopupState(state, updateHud, applyHud, extra);
}

Size ZupUtility::getScreenSize() { return director::windowSize(); }

float ZupUtility::getWindowSizeWidth() { return getScreenSize().width; }

float ZupUtility::getWindowSizeHeight() { return getScreenSize().height; }

void ZupUtility::addTargetedDelegateSafely(Node* delegate, int priority, bool swallows) {
  touches::add(delegate, priority, swallows);
}

IntPoint ZupUtility::shiftPos(int a, int b, int c, int d) {
  const int step = b - a;
  const int isOdd = step & 1;
  const int halfStep = (step - isOdd) / 2;  // rounded down, also below 0
  return {c + halfStep + (isOdd ? d % 2 : 0), a + b + d};
}

int ZupUtility::CheckEventNoticShow() {
  const ZupGameData* data = ZupGameData::sharedData();
  if (settings::getBool("TodayBlindEventNotice")) {
    if (settings::getText("TodayDate") == data->getM_sYYMMDD()) return 0;
    settings::setBool("TodayBlindEventNotice", false);
    settings::flush();
  }
  return data->eventPromotionKind;
}
