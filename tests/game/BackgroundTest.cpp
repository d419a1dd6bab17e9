#include <gtest/gtest.h>

#include "engine/Application.h"
#include "engine/Audio.h"
#include "engine/Files.h"
#include "engine/Settings.h"
#include "src/data/ZupGameData.h"
#include "src/launch/MenuScene.h"
#include "src/launch/resumeGame.h"
#include "src/platform/JNIDrxMgr.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/GameScene.h"
#include "src/ui/cUIButton.h"
#include "src/ui/messages/PopupManager.h"
#include "tests/Silence.h"
#include "tests/Stage.h"
#include "tests/game/EmptyShop.h"
#include "tests/net/sendReply.h"

namespace {

class Background : public testing::Test {
 protected:
  Background() {
    files::write("/music.mp3", silence());
    settings::setBool("OPTION_BGM", true);
  }

  /// Shows this layer instead of the logos.
  template <class T>
  T* show(T* layer, int tag) {
    auto* scene = new Scene;
    scene->addChild(layer, 0, tag);
    director::changeSceneTo(scene);
    stage.frame();
    return layer;
  }
  void goToBackgroundAndReturn() {
    audio::playMusic("/music.mp3", true);
    application::enteredBackground();
    EXPECT_TRUE(director::isPaused());
    EXPECT_FALSE(audio::isMusicPlaying());
    stage.run(1);
    application::returnedToForeground();
    EXPECT_FALSE(director::isPaused());
    EXPECT_FALSE(ZupGameData::sharedData()->isResuming);
  }

  Stage stage{Stage::Show::game};
  ZMPManagerAndroid* platform = ZMPManagerAndroid::getInstance();
};

TEST_F(Background, LogosContinueWhenThePlayerReturns) {
  goToBackgroundAndReturn();
  EXPECT_FALSE(audio::isMusicPlaying());
  director::pause();
  application::returnedToForeground();  // the game hasn't been in the background
  EXPECT_TRUE(director::isPaused());
}

TEST_F(Background, TitleShowsTheStateOfTheLoginOnReturn) {
  using Platform = ZMPManager;
  MenuScene* menu = show(new MenuScene, MenuScene::layerTag);
  const struct {
    Platform::DRXState state;
    int ui;
    bool hasMusic;
  } cases[] = {{Platform::sessionNone, MenuScene::eMENU_UI_NONE, false},
               {Platform::sessionChecking, MenuScene::eMENU_UI_NONE, true},
               {Platform::sessionRunning, MenuScene::eMENU_UI_NONE, true},
               {Platform::sessionClosed, MenuScene::eMENU_UI_LOGIN, true}};
  for (const auto& [state, ui, hasMusic] : cases) {
    platform->init(menu);
    platform->setDRXState(state);
    goToBackgroundAndReturn();
    EXPECT_EQ(menu->nextUIState(), ui) << state;
    EXPECT_EQ(audio::isMusicPlaying(), hasMusic) << state;
  }
  settings::setBool("OPTION_BGM", false);
  goToBackgroundAndReturn();
  EXPECT_FALSE(audio::isMusicPlaying());
}

TEST_F(Background, LoginButtonReturnsAfterTheLoginPageIsClosed) {
  constexpr Point loginButton{240, 45};
  MenuScene* menu = show(new MenuScene, MenuScene::layerTag);
  platform->init(menu);
  platform->checkAccount();
  JNIDrxMgr::pirkoAccountFail();
  stage.frame();
  stage.tap(loginButton);
  stage.frame();
  EXPECT_EQ(menu->getM_UIState(), MenuScene::eMENU_UI_CHECKCOUNT);
  goToBackgroundAndReturn();
  EXPECT_EQ(menu->nextUIState(), MenuScene::eMENU_UI_LOGIN);
}

TEST_F(Background, ShopReportsALostSessionOnReturn) {
  show(new GameScene, GameScene::stageTag);
  const struct {
    ZMPManager::DRXState state;
    int message;
  } cases[] = {{ZMPManager::sessionRunning, -1}, {ZMPManager::sessionClosed, 56}, {ZMPManager::sessionNone, 56}};
  for (const auto& [state, message] : cases) {
    platform->init(nullptr);
    platform->setDRXState(state);
    goToBackgroundAndReturn();
    EXPECT_EQ(PopupManager::sharedManager()->getCurrentPopupKind(), message);
  }
  ZupGameData::sharedData()->hasReturnedToTitle = true;
  PopupManager::sharedManager()->removeAllPopupWindow();
  goToBackgroundAndReturn();
  EXPECT_EQ(PopupManager::sharedManager()->getCurrentPopupKind(), -1);
}

using BackgroundInPlay = EmptyShop;

TEST_F(BackgroundInPlay, ServerTimeIsRequestedOnReturn) {
  ZMPManagerAndroid::getInstance()->init(nullptr);
  const int64_t before = player.serverSeconds;
  player.backgroundSeconds = 86400;
  for (const auto login : {ZMPManager::sessionRunning, ZMPManager::sessionChecking})
    for (const bool isFriends : {false, true}) {
      ZMPManagerAndroid::getInstance()->setDRXState(login);
      PlayState::current().isVisitingFriend = isFriends;
      resumeGame();
      EXPECT_NE(posts.next(stage).find("\"mode\":\"rdate\""), std::string::npos) << login << isFriends;
      EXPECT_EQ(player.serverSeconds, before)
          << "the time must come from the server, because the device's clock may have been changed";
    }
}

TEST_F(BackgroundInPlay, EachSalesMessagePaysItsOwnGold) {
  const int64_t before = player.getM_gold();
  for (const char* sold : {"100", "7"}) {
    player.lastVisitTime = "261222120000";
    sendReply("reinit",
              std::string(R"({"return": "OK", "data": {"gold": ")") + sold + R"("}, "last_vdt": "261222120000"})");
  }
  for (const int paid : {7, 107}) {
    stage.run(0.5);
    const Ptr<Node> message = PopupManager::sharedManager()->getCurrentPopupLayer();
    stage.press(*Stage::find<cUIButtonAction>(message));
    stage.run(0.1);
    EXPECT_EQ(player.getM_gold() - before, paid);
  }
}

TEST_F(BackgroundInPlay, GuestWithoutAMessengerAccountKeepsPlaying) {
  ZMPManagerAndroid* platform = ZMPManagerAndroid::getInstance();
  platform->init(nullptr);
  for (const bool isGuest : {true, false}) {
    platform->m_guestPlay = isGuest;
    platform->setDRXState(ZMPManager::sessionRunning);
    JNIDrxMgr::afterPrc(0);
    if (isGuest) JNIDrxMgr::pirkoAccountFail();
    resumeGame();
    EXPECT_EQ(PopupManager::sharedManager()->getCurrentPopupKind(),
              isGuest ? -1 : PopupManager::signedOutInBackground);
  }
}

TEST_F(BackgroundInPlay, ReturningPlayerIsToldOfSalesOrALostSession) {
  const struct {
    const char* returned;
    int message;
  } cases[] = {{"261222140059", PopupManager::soldInBackground},
               {"261222140100", PopupManager::signedOutInBackground}};
  for (const auto& [returned, message] : cases) {
    player.lastVisitTime = returned;
    sendReply("reinit", R"({"return": "OK", "data": {"gold": "30", "exp": "2"}, "last_vdt": "261222120000"})");
    EXPECT_EQ(PopupManager::sharedManager()->getCurrentPopupKind(), message) << returned;
    PopupManager::sharedManager()->removeAllPopupWindow();
  }
}

}  // namespace
