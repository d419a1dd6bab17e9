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
#include "tests/net/ShopWithReplies.h"

namespace {

/// Messages and questions that the game shows after its start and from time to time.
class News : public ShopWithReplies {
 protected:
  News() { loadSampleTables(); }

  static int frontState() { return PlayState::current().screenInFront; }
  static constexpr int ok = 0;

  /// Opens a text entry in which `text` has been typed. When a tap ends the typing, the phone passes the text to
  /// the game in the next frame. In tests, taps come between two frames, so it takes one more frame.
  static void typeText(const char* text, void (ZMPManager::*passToGame)(const std::string&)) {
    const auto passLater = [passToGame](const std::string& typed) {
      const auto passNow = [=] { (ZMPManagerAndroid::getInstance()->*passToGame)(typed); };
      runOnMain([=] { runOnMain(passNow); });
    };
    textEntry::open(passLater, {.answerText = text});
  }
};

constexpr char jobsRequest[] = "trainingorderlist[7]";

TEST_F(News, ThanksAndPresentsAreShownOneAfterAnother) {
  player.setM_level(5);
  player.isMonthSaleRequestDue = true;
  sendReply("checkgivecash", R"({"data": [2, "2001", "하늘", "", "2002", "%s%n", ""]})");
  EXPECT_EQ(frontState(), inFront::thanks);
  press(ok);
  EXPECT_EQ(newRequests(), "");
  press(ok);
  EXPECT_NE(newRequests().find("checkpresentcash"), std::string::npos)
      << "when the last message is closed, the game must ask for the next news";

  sendReply("checkpresentcash", R"({"data": [9, "하늘", "캐시 3개", "바다"]})");
  EXPECT_EQ(frontState(), inFront::giftsReceived)
      << "the presents in the reply must be shown, although it announces more";
  EXPECT_EQ(newRequests(), "myitem[7]") << "the game must ask for the new totals";
  press(ok);
  EXPECT_EQ(newRequests(), "chkfirstpayment[7]") << "the month's sale must come next";
  EXPECT_EQ(frontState(), inFront::shop);

  sendReply("checkpresentcash", R"({"data": [1, "하늘", "캐시 3개"]})");
  newRequests();
  press(ok);
  EXPECT_EQ(newRequests(), jobsRequest);
}

TEST_F(News, NextRequestIsSentEvenIfThereIsNoNews) {
  const struct {
    const char *mode, *members;
    int code, level;
    bool isSale;
    const char* next;
  } cases[] = {
      {"checkgivecash", R"({"data": [0]})", 0, 1, false, R"(checkpresentcash["77"])"},
      {"checkgivecash", R"({"data": "none"})", 0, 1, false, R"(checkpresentcash["77"])"},
      {"checkgivecash", "{}", 7, 1, false, R"(checkpresentcash["77"])"},
      {"checkpresentcash", R"({"data": [0]})", 0, 4, true, jobsRequest},
      {"checkpresentcash", R"({"data": [0]})", 0, 5, true, "chkfirstpayment[7]"},
      {"checkpresentcash", R"({"data": [0]})", 0, 5, false, "chkfirstpayment[7] trainingorderlist[7]"},
      {"checkpresentcash", "{}", 7, 5, true, "chkfirstpayment[7]"},
  };
  Account::current().userId = "77";
  for (const auto& [mode, members, code, level, isSale, next] : cases) {
    SCOPED_TRACE(std::string(mode) + members);
    player.setM_level(level);
    player.isMonthSaleRequestDue = isSale;
    sendReply(mode, members, code);
    EXPECT_EQ(newRequests(), next);
    EXPECT_EQ(frontState(), inFront::shop) << "no window may open when there is no news";
  }
}

TEST_F(News, RecommenderPopupStaysUntilTheServerAcceptsTheName) {
  auto& platform = *ZMPManagerAndroid::getInstance();
  Screen::open(inFront::recommender);
  auto* popup = findScreen<PopupRecommendInput>();
  ASSERT_TRUE(popup);
  constexpr int typeAgainButton = 0, sendButton = 1;
  press(sendButton);
  EXPECT_EQ(frontState(), inFront::recommendation) << "a message must open if no name was typed";
  press(ok);
  EXPECT_EQ(frontState(), inFront::recommender);

  platform.setRecommendName("%s");
  press(sendButton);
  EXPECT_EQ(newRequests(), "recmddo[7,\"%s\"]");
  for (const auto& [code, text] : {std::pair(98, "추천인을 확인하지 못했어요."), {-1, "확인이 늦어지고 있어요."}}) {
    sendReply("recmddo", "{}", code);
    EXPECT_TRUE(isShown(text));
    press(ok);
    EXPECT_EQ(platform.m_recommendName, "%s") << "the name must stay, because it may be right";
  }
  sendReply("recmddo", "{}", 1);
  EXPECT_EQ(platform.m_recommendName, "") << "a name that the server doesn't know must be removed";
  press(typeAgainButton);
  platform.setRecommendName("하늘");
  const int cash = player.getM_cash();
  sendReply("recmddo", R"({"data": [5]})");
  EXPECT_EQ(player.getM_cash(), cash + 5);
  EXPECT_FALSE(findScreen<PopupRecommendInput>());
  press(ok);
  EXPECT_EQ(frontState(), inFront::shop);

  sendReply("recmddo", R"({"data": [5]})");
  EXPECT_EQ(player.getM_cash(), cash + 10) << "the bonus must count even if the pop-up was closed before the reply";
}

TEST_F(News, SendButtonSendsTheNameThatIsStillBeingTyped) {
  Screen::open(inFront::recommender);
  typeText("Haneul", &ZMPManager::setRecommendName);
  constexpr int sendButton = 1;
  press(sendButton);
  EXPECT_EQ(newRequests(), R"(recmddo[7,"Haneul"])");
}

TEST_F(News, ProfileIsSavedWithTheGreetingThatIsStillBeingTyped) {
  PopupProfile::open(PopupProfile::edited);
  const auto buttonCount = std::ssize(Stage::all<cUIButton>(*play->childByTag(inFront::question)));
  const int saveButton = static_cast<int>(buttonCount) - 2, greetingButton = saveButton - 1;
  press(greetingButton);
  typeText("welcome", &ZMPManager::setMyDiaryMent);
  press(saveButton);
  EXPECT_EQ(newRequests(), R"(saveuserprofile[7,0,0,"welcome",0])");
}

TEST_F(News, EventNoticeCanBeHiddenForTheRestOfTheDay) {
  constexpr Point checkBox{69, 40}, textBesideBox{180, 36}, closeButton{375, 37};
  const auto announceEvent = [&](const char* time) {
    player.serverTime = time;
    Json::Value event;
    event["eventpromotion"] = 1;
    shopReply::applyEvent(DecodedReply(toMessagePack(event)).reply());
    return player.eventNoticeKind;
  };
  const auto tickAndCloseNotice = [&](int ticks) {
    PopupManager::sharedManager()->pushPopupOneButton(PopupManager::eventNotice);
    stage.run(0.5);
    for (int i = 0; i < ticks; ++i) {
      stage.tap(i == 0 ? textBesideBox : checkBox);
      stage.frame();
    }
    stage.tap(closeButton);
    stage.run(0.1);
    EXPECT_EQ(frontState(), inFront::shop);
    EXPECT_EQ(player.eventNoticeKind, 0) << "the event must be announced only once after each start";
  };
  EXPECT_EQ(announceEvent("261224100000"), 1);
  tickAndCloseNotice(2);
  EXPECT_EQ(announceEvent("261224110000"), 1)
      << "the player has unticked the box again, so the event must be announced";
  tickAndCloseNotice(1);
  EXPECT_EQ(announceEvent("261224235959"), 0);
  EXPECT_EQ(announceEvent("261225000000"), 1);

  play->setGameState(GameScene::playing);
  for (const bool hasJustCome : {true, false}) {
    player.areStartupRequestsDue = hasJustCome;
    player.eventNoticeKind = 0;
    sendReply("uinfo", R"({"return": "OK", "data": {"user": {"qz_user_id": 7}, "eventpromotion": 1}})");
    EXPECT_EQ(player.eventNoticeKind, hasJustCome)
        << "the event must only be announced when the player has just come";
  }
}

TEST_F(News, CameraSavesPicturesInTheAlbum) {
  constexpr Point camera{181, 32}, anywhere{240, 200}, cancel{240, 40};
  const std::string album = "/mnt/sdcard/DCIM/Prismelle";
  std::string& picture = CPannelScreenShot::sImagePath;
  Screen::open(inFront::options);
  play->setNetworkLock(false);
  stage.run(0.5);
  stage.tap(camera);
  stage.run(0.5);
  ASSERT_EQ(frontState(), inFront::screenshot);

  files::write(album, "no folder");
  stage.tap(anywhere);
  EXPECT_EQ(picture, "");
  press(ok);
  files::remove(album);
  stage.tap(anywhere);
  EXPECT_TRUE(files::exists(picture)) << picture;
  constexpr int doNotShare = 1;
  press(doNotShare);
  EXPECT_EQ(frontState(), inFront::screenshot);

  stage.run(2);
  stage.tap(cancel);
  stage.frame();
  EXPECT_EQ(frontState(), inFront::shop);
}

}  // namespace
