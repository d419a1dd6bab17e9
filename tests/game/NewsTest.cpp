#include "engine/Files.h"
#include "engine/Settings.h"
#include "src/data/serverTime.h"
#include "src/features/progress/CPannelReview.h"
#include "src/features/progress/CPannelScreenShot.h"
#include "src/features/social/PopupRecommendInput.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/tellPlay.h"
#include "src/ui/PopupManager.h"
#include "src/ui/Screen.h"
#include "tests/game/Tables.h"
#include "tests/net/Answers.h"

namespace {

/// What the game tells and asks a player at the start and now and then.
class News : public Answers {
 protected:
  News() { loadSampleTables(); }

  int inFrontNow() const { return PlayState::current().popupState; }
  /// Presses the first button of what is in front, or the one after it.
  void press(size_t index = 0) {
    play->setNetworkLock(false);
    stage.run(0.5);
    std::vector<const cUIButton*> buttons;
    collect(*play->children().back(), buttons);
    ASSERT_GT(buttons.size(), index);
    stage.press(*buttons[index]);
    stage.run(0.1);
  }

 private:
  static void collect(const Node& node, std::vector<const cUIButton*>& buttons) {
    if (const auto* button = dynamic_cast<const cUIButton*>(&node)) buttons.push_back(button);
    for (const auto& child : node.children()) collect(*child, buttons);
  }
};

constexpr char jobs[] = "trainingorderlist[7]";

TEST_F(News, ThanksAndPresentsComeOneAfterTheOther) {
  player.setM_level(5);
  player.isMonthSale = true;
  answer("checkgivecash", R"({"data": [2, "2001", "하늘", "", "2002", "%s%n", ""]})");
  EXPECT_EQ(inFrontNow(), inFront::thanks);
  press();
  EXPECT_EQ(asked(), "");
  press();
  EXPECT_NE(asked().find("checkpresentcash"), std::string::npos) << "the last one leads on";

  answer("checkpresentcash", R"({"data": [9, "하늘", "캐시 3개", "바다"]})");
  EXPECT_EQ(inFrontNow(), inFront::giftsReceived) << "only those that came";
  press();
  EXPECT_EQ(asked(), "chkfirstpayment[7]0") << "the sale is next";
  EXPECT_EQ(inFrontNow(), inFront::shop);

  answer("checkpresentcash", R"({"data": [1, "하늘", "캐시 3개"]})");
  press();
  EXPECT_EQ(asked(), jobs);
}

TEST_F(News, ARecommenderIsAskedForUntilTheServerKnowsHim) {
  auto& platform = *ZMPManagerAndroid::getInstance();
  Screen::open(inFront::recommender);
  auto* popup = findScreen<PopupRecommendInput>();
  ASSERT_TRUE(popup);
  constexpr int typeAgain = 0, ok = 1;
  press(ok);
  EXPECT_EQ(inFrontNow(), inFront::recommendation) << "nothing was typed";
  press();
  EXPECT_EQ(inFrontNow(), inFront::recommender);

  platform.setRecommendName("%s");
  press(ok);
  EXPECT_EQ(asked(), "recmddo[7,\"%s\"]");
  answer("recmddo", "{}", 1);
  EXPECT_EQ(platform.m_recommendName, "") << "he types another";
  press(typeAgain);
  platform.setRecommendName("하늘");
  const int cash = player.getM_cash();
  answer("recmddo", R"({"data": [5]})");
  EXPECT_EQ(player.getM_cash(), cash + 5);
  EXPECT_FALSE(findScreen<PopupRecommendInput>());
  press();
  EXPECT_EQ(inFrontNow(), inFront::shop);

  answer("recmddo", R"({"data": [5]})");
  EXPECT_EQ(player.getM_cash(), cash + 10) << "the popup was closed before the answer";
}

TEST_F(News, AnEventRestsForADay) {
  const auto announce = [&](const char* time) {
    player.serverTime = time;
    player.eventPromotionKind = 1;
    return player.eventPromotionKind = ZupUtility::CheckEventNoticShow();
  };
  EXPECT_EQ(announce("261224100000"), 1);
  PopupManager::sharedManager()->pushPopupOneButton(PopupManager::eventNotice);
  constexpr int notToday = 0, close = 1;
  press(notToday);
  press(close);
  EXPECT_EQ(inFrontNow(), inFront::shop);
  EXPECT_EQ(announce("261224200000"), 0);
  EXPECT_EQ(announce("261225100000"), 1);
}

TEST_F(News, APictureIsToldOfOnceItIsSaved) {
  play->addChild(new CPannelScreenShot, 6, inFront::screenshot);
  ZupUtility::setGamePopupState(inFront::screenshot, true, true, false);
  stage.run(0.1);
  stage.tap({240, 160});
  EXPECT_EQ(inFrontNow(), inFront::question);
  EXPECT_TRUE(files::exists(CPannelScreenShot::sImagePath)) << CPannelScreenShot::sImagePath;
  press();
  EXPECT_EQ(inFrontNow(), inFront::screenshot);
}

}  // namespace
