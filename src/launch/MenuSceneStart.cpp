#include "engine/Director.h"
#include "engine/Settings.h"
#include "engine/Timers.h"
#include "engine/Touches.h"
#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/tables/Notices.h"
#include "src/launch/MenuScene.h"
#include "src/launch/MenuSceneNotice.h"
#include "src/platform/fitToScreen.h"
#include "src/play/GameScene.h"
#include "src/ui/cZupSprite.h"

namespace {

/// Returns whether to show the notices. They appear at every start, unless the player has hidden them today. If the
/// player hid them on an earlier day, this also removes that choice from the settings.
bool checkForDueNotices() {
  const int today = ZupUtility::getToday();
  const bool areHiddenToday =
      settings::getInt("NOTICE") == today && settings::getInt("NOTICE_VIEW") > MenuSceneNotice::show;
  if (areHiddenToday) return false;
  settings::setInt("NOTICE", today);
  settings::setInt("NOTICE_VIEW", MenuSceneNotice::show);
  settings::flush();
  return !NoticeDataManager::getInstance()->getTodayList().empty();
}

/// Creates a layer with a picture of the street around the shop. The map is drawn in front of it.
Layer* createStreet() {
  auto* street = new Layer;
  auto* picture = new cZupSprite(ZupUtility::initTexture("street-hd", "Intro/phone/"));
  picture->setPosition(street->anchorInPoints());
  street->addChild(picture);
  return street;
}

}  // namespace

void MenuScene::onGameStart() {
  if (stateMessage_ || networkPopup_) return;  // the player has to answer a message first
  if (notice_) {
    if (!player().isStartNoticeClosed) return;
    removeChild(notice_);
    notice_ = nullptr;
  } else if ((player().isNoticeShownAtStart = checkForDueNotices())) {
    versionLabel_->setVisible(false);  // the notices would hide half of it
    notice_ = new MenuSceneNotice({this, &MenuScene::onNoticeRewardEarned});
    notice_->MoveUiAnimation(ZupBaseLayer::Side::right, {});  // slides in from the right
    addChild(notice_, noticeZ);
    return;
  }
  timers::stop({this, &MenuScene::onGameStart});
  setStartGameScene();
}

void MenuScene::setStartGameScene() {
  constexpr int streetZ = 0, mapZ = 1, gameSceneZ = 3;
  Scene* scene = GameScene::scene();
  scene->addChild(createStreet(), streetZ, GameScene::streetTag);
  scene->addChild(new Layer, mapZ, GameScene::mapLayerTag);
  GameScene* gameScene = GameScene::node();
  if (!deviceSqueezesPicture()) fitToScreen(*gameScene);
  scene->addChild(gameScene, gameSceneZ, GameScene::stageTag);
  gameScene->initVariable();
  PlayState::current().noticeRewardKind = noticeRewardKind;
  player().hasReturnedToTitle = false;
  director::changeSceneTo(scene);
  // Ignores hasty taps that were meant for the title screen. Otherwise a new player could create a character by
  // accident, and that can't be undone.
  touches::ignoreHastyTaps(*scene);
}
