#include "engine/Files.h"
#include "engine/MainThread.h"
#include "engine/TextEntry.h"
#include "src/data/Account.h"
#include "src/features/progress/CPannelScreenShot.h"
#include "src/features/social/profile/PopupProfile.h"
#include "src/features/social/recommending/PopupRecommendInput.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/callIfOpen.h"
#include "src/play/shopReply.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/PopupManager.h"
#include "tests/game/Tables.h"
#include "tests/net/Answers.h"

namespace {

/// Messages and questions that come at the start of play and now and then.
class News : public Answers {
 protected:
  News() { loadSampleTables(); }

  static int inFrontNow() { return PlayState::current().popupState; }
  static constexpr int ok = 0;

  /// Opens a text entry in which `text` has been typed. When a tap ends the typing, the phone hands the text over in
  /// the next frame. Here taps come between two frames, so that it takes one frame more.
  static void type(const char* text, void (ZMPManager::*handOver)(const std::string&)) {
    const auto onItsWay = [handOver](const std::string& typed) {
      const auto arrive = [=] { (ZMPManagerAndroid::getInstance()->*handOver)(typed); };
      runOnMain([=] { runOnMain(arrive); });
    };
    textEntry::open(onItsWay, {.text = text});
  }
};

constexpr char jobs[] = "trainingorderlist[7]";

TEST_F(News, ThanksAndPresentsComeOneAfterTheOther) {
  player.setM_level(5);
  player.isMonthSale = true;
  answer("checkgivecash", R"({"data": [2, "2001", "하늘", "", "2002", "%s%n", ""]})");
  EXPECT_EQ(inFrontNow(), inFront::thanks);
  press(ok);
  EXPECT_EQ(asked(), "");
  press(ok);
  EXPECT_NE(asked().find("checkpresentcash"), std::string::npos)
      << "when the last message is closed, the game must ask for the next news";

  answer("checkpresentcash", R"({"data": [9, "하늘", "캐시 3개", "바다"]})");
  EXPECT_EQ(inFrontNow(), inFront::giftsReceived)
      << "the presents in the reply must be shown, although it announces more";
  EXPECT_EQ(asked(), "myitem[7]") << "the game must ask for the new totals";
  press(ok);
  EXPECT_EQ(asked(), "chkfirstpayment[7]") << "the month's sale must come next";
  EXPECT_EQ(inFrontNow(), inFront::shop);

  answer("checkpresentcash", R"({"data": [1, "하늘", "캐시 3개"]})");
  asked();
  press(ok);
  EXPECT_EQ(asked(), jobs);
}

TEST_F(News, WhatFollowsThemComesWithoutThemToo) {
  const struct {
    const char *mode, *members;
    int code, level;
    bool isSale;
    const char* next;
  } cases[] = {
      {"checkgivecash", R"({"data": [0]})", 0, 1, false, R"(checkpresentcash["77"])"},
      {"checkgivecash", R"({"data": "none"})", 0, 1, false, R"(checkpresentcash["77"])"},
      {"checkgivecash", "{}", 7, 1, false, R"(checkpresentcash["77"])"},
      {"checkpresentcash", R"({"data": [0]})", 0, 4, true, jobs},
      {"checkpresentcash", R"({"data": [0]})", 0, 5, true, "chkfirstpayment[7]"},
      {"checkpresentcash", R"({"data": [0]})", 0, 5, false, "chkfirstpayment[7] trainingorderlist[7]"},
      {"checkpresentcash", "{}", 7, 5, true, "chkfirstpayment[7]"},
  };
  Account::current().userId = "77";
  for (const auto& [mode, members, code, level, isSale, next] : cases) {
    SCOPED_TRACE(std::string(mode) + members);
    player.setM_level(level);
    player.isMonthSale = isSale;
    answer(mode, members, code);
    EXPECT_EQ(asked(), next);
    EXPECT_EQ(inFrontNow(), inFront::shop) << "no window may open when there is no news";
  }
}

TEST_F(News, ARecommenderIsAskedForUntilTheServerKnowsHim) {
  auto& platform = *ZMPManagerAndroid::getInstance();
  Screen::open(inFront::recommender);
  auto* popup = findScreen<PopupRecommendInput>();
  ASSERT_TRUE(popup);
  constexpr int typeAgain = 0, done = 1;
  press(done);
  EXPECT_EQ(inFrontNow(), inFront::recommendation) << "a message must open if no name was typed";
  press(ok);
  EXPECT_EQ(inFrontNow(), inFront::recommender);

  platform.setRecommendName("%s");
  press(done);
  EXPECT_EQ(asked(), "recmddo[7,\"%s\"]");
  for (const auto& [code, news] : {std::pair(98, "추천인을 확인하지 못했어요."), {-1, "확인이 늦어지고 있어요."}}) {
    answer("recmddo", "{}", code);
    EXPECT_TRUE(isShown(news));
    press(ok);
    EXPECT_EQ(platform.m_recommendName, "%s") << "the name must stay, because it may be right";
  }
  answer("recmddo", "{}", 1);
  EXPECT_EQ(platform.m_recommendName, "") << "a name that the server doesn't know must be removed";
  press(typeAgain);
  platform.setRecommendName("하늘");
  const int cash = player.getM_cash();
  answer("recmddo", R"({"data": [5]})");
  EXPECT_EQ(player.getM_cash(), cash + 5);
  EXPECT_FALSE(findScreen<PopupRecommendInput>());
  press(ok);
  EXPECT_EQ(inFrontNow(), inFront::shop);

  answer("recmddo", R"({"data": [5]})");
  EXPECT_EQ(player.getM_cash(), cash + 10) << "the bonus must count even if the pop-up was closed before the reply";
}

TEST_F(News, ANameThatIsBeingTypedCountsWithTheTapThatSendsIt) {
  Screen::open(inFront::recommender);
  type("Haneul", &ZMPManager::setRecommendName);
  constexpr int done = 1;
  press(done);
  EXPECT_EQ(asked(), R"(recmddo[7,"Haneul"])");
}

TEST_F(News, AGreetingThatIsBeingTypedIsSavedWithTheProfile) {
  PopupProfile::open(PopupProfile::edited);
  const auto buttons = std::ssize(Stage::all<cUIButton>(*play->childByTag(inFront::question)));
  const int ready = static_cast<int>(buttons) - 2, greeting = ready - 1;
  press(greeting);
  type("welcome", &ZMPManager::setMyDiaryMent);
  press(ready);
  EXPECT_EQ(asked(), R"(saveuserprofile[7,0,0,"welcome",0])");
}

TEST_F(News, AnEventRestsForADay) {
  constexpr Point box{69, 40}, words{180, 36}, close{375, 37};
  const auto announce = [&](const char* time) {
    player.serverTime = time;
    Json::Value told;
    told["eventpromotion"] = 1;
    shopReply::takeEvent(DecodedReply(toMessagePack(told)).reply());
    return player.eventPromotionKind;
  };
  const auto read = [&](int ticks) {
    PopupManager::sharedManager()->pushPopupOneButton(PopupManager::eventNotice);
    stage.run(0.5);
    for (int i = 0; i < ticks; ++i) {
      stage.tap(i == 0 ? words : box);
      stage.frame();
    }
    stage.tap(close);
    stage.run(0.1);
    EXPECT_EQ(inFrontNow(), inFront::shop);
    EXPECT_EQ(player.eventPromotionKind, 0) << "the event must be announced only once after each start";
  };
  EXPECT_EQ(announce("261224100000"), 1);
  read(2);
  EXPECT_EQ(announce("261224110000"), 1) << "the player has unticked the box again, so the event must be announced";
  read(1);
  EXPECT_EQ(announce("261224235959"), 0);
  EXPECT_EQ(announce("261225000000"), 1);

  play->setGameState(GameScene::playing);
  for (const bool hasJustCome : {true, false}) {
    player.areStartupRequestsDue = hasJustCome;
    player.eventPromotionKind = 0;
    answer("uinfo", R"({"return": "OK", "data": {"user": {"qz_user_id": 7}, "eventpromotion": 1}})");
    EXPECT_EQ(player.eventPromotionKind, hasJustCome)
        << "the event must only be announced when the player has just come";
  }
}

TEST_F(News, TheCameraPutsPicturesIntoTheAlbum) {
  constexpr Point camera{181, 32}, anywhere{240, 200}, cancel{240, 40};
  const std::string album = "/mnt/sdcard/DCIM/Prismelle";
  std::string& picture = CPannelScreenShot::sImagePath;
  Screen::open(inFront::options);
  play->setNetworkLock(false);
  stage.run(0.5);
  stage.tap(camera);
  stage.run(0.5);
  ASSERT_EQ(inFrontNow(), inFront::screenshot);

  files::write(album, "no folder");
  stage.tap(anywhere);
  EXPECT_EQ(picture, "");
  press(ok);
  files::remove(album);
  stage.tap(anywhere);
  EXPECT_TRUE(files::exists(picture)) << picture;
  constexpr int keepForOneself = 1;
  press(keepForOneself);
  EXPECT_EQ(inFrontNow(), inFront::screenshot);

  stage.run(2);
  stage.tap(cancel);
  stage.frame();
  EXPECT_EQ(inFrontNow(), inFront::shop);
}

}  // namespace
