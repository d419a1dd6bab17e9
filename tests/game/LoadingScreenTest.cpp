#include "src/play/hud/LoadingScreen.h"

#include "engine/Label.h"
#include "src/platform/PlayEvents.h"
#include "src/play/Prompts.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/messages/PopupTwoButton.h"
#include "tests/net/ShopWithReplies.h"

namespace {

class LoadingScreenTest : public ShopWithReplies {
 protected:
  LoadingScreenTest() { play->addChild(screen, 435, LoadingScreen::screenState); }

  int percent() {
    stage.frame();
    const auto* label = Stage::find<Label>(screen);
    return label ? std::atoi(label->text().c_str()) : -1;
  }

  LoadingScreen* screen = new LoadingScreen;
};

TEST_F(LoadingScreenTest, ShowsTheProgress) {
  screen->showLoadingUI(LoadingScreen::ownShop);
  EXPECT_TRUE(PlayState::current().isLoadingShown);
  EXPECT_LE(percent(), 1);
  stage.run(2.5);
  EXPECT_NEAR(percent(), 50, 2);
  stage.run(3);
  EXPECT_EQ(percent(), 100);

  screen->initAniLoadingGauge();
  screen->setAniLoadingGauge(0, 40, 0, 40);
  const std::pair<int, int> files[] = {{10, 25}, {30, 75}, {50, 100}};
  for (const auto& [done, shown] : files) {
    screen->UpdateLoadingGauge(done);
    EXPECT_EQ(percent(), shown) << done;
  }

  screen->hideLoadingUI();
  EXPECT_FALSE(PlayState::current().isLoadingShown);
  screen->UpdateLoadingGauge(20);
  EXPECT_EQ(percent(), -1) << "a file that arrives late must change nothing";
}

TEST_F(LoadingScreenTest, ArrivingFilesDoNotReduceTheProgress) {
  screen->showLoadingUI(LoadingScreen::friendShop);
  player.isSwitchingShop = true;
  stage.run(6);
  PlayEvents::current().onResourceArrived(6);
  EXPECT_EQ(percent(), 100);
}

TEST_F(LoadingScreenTest, EventIsAnnouncedOnceInThePlayersOwnShop) {
  const auto isAnnouncedAfterLoading = [&](bool isVisiting) {
    PlayState::current().isVisitingFriend = isVisiting;
    screen->showLoadingUI(isVisiting ? LoadingScreen::friendShop : LoadingScreen::ownShop);
    screen->hideLoadingUI();
    const bool isAnnounced = isShown("봄 축제\n꽃을 모아요");
    PopupManager::sharedManager()->removeAllPopupWindow();
    return isAnnounced;
  };
  play->prompts()->setEventSystemAlert("봄 축제", "꽃을 모아요", "", 0);
  EXPECT_FALSE(isAnnouncedAfterLoading(true));
  EXPECT_TRUE(isAnnouncedAfterLoading(false));
  EXPECT_FALSE(isAnnouncedAfterLoading(false));
}

TEST_F(LoadingScreenTest, DeclinedEventIsAnnouncedAgainAfterSomeHours) {
  constexpr int eventQuestion = 36;
  const struct {
    const char* answered;
    bool isDue;
  } cases[] = {{"270115060000", false}, {"270115050000", true}, {"270114120000", true}, {"270114050000", true}};
  for (const auto& [answered, isDue] : cases) {
    player.serverTime = answered;
    const Ptr<PopupTwoButton> question = PopupTwoButton::open(eventQuestion);
    stage.run(0.6);
    stage.press(*Stage::all<cUIButton>(*question).back());  // the player doesn't want to see the event
    stage.run(0.1);
    player.serverTime = "270115120000";
    play->prompts()->setEventSystemAlert("", "", "", 0);
    EXPECT_EQ(PlayState::current().isEventAlertDue, isDue) << answered;
  }
}

TEST_F(LoadingScreenTest, EventThatThePlayerHasOpenedIsNotAnnouncedAgain) {
  player.serverTime = "270115120000";
  const auto isDue = [&] {
    play->prompts()->setEventSystemAlert("봄 축제", "꽃을 모아요", "http://event", 1);
    return PlayState::current().isEventAlertDue;
  };
  EXPECT_TRUE(isDue());
  play->prompts()->showEventSystemAlert();
  press(0);
  EXPECT_TRUE(isDue()) << "a tap must be ignored right after the message has opened";
  press(0);
  EXPECT_FALSE(isDue());
}

}  // namespace
