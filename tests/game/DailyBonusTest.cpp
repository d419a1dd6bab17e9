#include "src/data/Account.h"
#include "src/data/StateManager.h"
#include "src/features/progress/PopupDailyBonus.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/messages/popups.h"
#include "tests/net/ShopWithReplies.h"

namespace {

class DailyBonusPopup : public ShopWithReplies {
 protected:
  DailyBonusPopup() { Account::current().userId = "77"; }
  static int screenInFront() { return PlayState::current().screenInFront; }

  /// Counts the visible pictures in the window. Each day in a row adds a stamp and a light.
  int countMarks(int day) {
    player.daysInARow = day;
    const Ptr<PopupDailyBonus> popup = new PopupDailyBonus;
    int count = 0;
    for (const auto& child : popup->children())
      if (dynamic_cast<const cZupSprite*>(child.get()) && child->isVisible()) ++count;
    return count;
  }
};

TEST_F(DailyBonusPopup, MarksTheDaysInARow) {
  const int first = countMarks(1);
  for (const auto& [day, more] : {std::pair{3, 2}, {6, 5}, {7, 6}, {12, 6}, {0, 6}})
    EXPECT_EQ(countMarks(day) - first, 2 * more) << day;
}

TEST_F(DailyBonusPopup, BonusIsRequestedAfterThePlayerConfirms) {
  constexpr int take = 0, yes = 0, no = 1;
  onStartDailyPopup();
  press(take);
  EXPECT_EQ(screenInFront(), inFront::question);
  press(no);
  EXPECT_EQ(screenInFront(), inFront::dailyBonus);
  EXPECT_EQ(newRequests(), "");
  press(take);
  press(yes);
  EXPECT_EQ(screenInFront(), inFront::shop);
  EXPECT_EQ(newRequests(), "rewarddailynew[7]");
  sendReply("rewarddailynew", R"({"data": [1, 0, 300, 5, 0, 30]})");
  EXPECT_EQ(newRequests(), "") << "the next request must wait until the player has seen the reward";
  stage.run(4);
  EXPECT_EQ(newRequests(), R"(checkgivecash["77"])");
}

TEST_F(DailyBonusPopup, ClosesIfANewDayHasBegun) {
  for (const bool isChosen : {false, true}) {
    player.serverTime = "261225230000";
    onStartDailyPopup();
    if (isChosen) press(0);
    player.serverTime = "261228090000";
    press(0);
    EXPECT_EQ(screenInFront(), inFront::shop) << "the window must close, because a new day begins in the shop";
    EXPECT_EQ(newRequests(), "")
        << "nothing may be asked for, because the new day's reward isn't the one that was shown";
  }
}

TEST_F(DailyBonusPopup, LeavesTheScreenBeneathItOpen) {
  onStartDailyPopup();
  play->setGamePopupState(inFront::licences);  // the player has already opened this screen
  press(0);
  press(0);
  EXPECT_EQ(screenInFront(), inFront::licences);
}

TEST_F(DailyBonusPopup, NextRequestIsSentEvenWithoutABonus) {
  const struct {
    const char *mode, *members;
    int code;
  } cases[] = {{"dailycnt", "{}", 7},
               {"dailycnt", R"({"data": []})", 0},
               {"dailycnt", R"({"data": [3, 1]})", 0},
               {"rewarddailynew", "{}", 7}};
  for (const auto& [mode, members, code] : cases) {
    SCOPED_TRACE(std::string(mode) + members);
    StateManager::sharedManager()->state.isDailyBonusHandled = false;
    sendReply(mode, members, code);
    EXPECT_EQ(newRequests(), R"(checkgivecash["77"])");
    EXPECT_TRUE(StateManager::sharedManager()->state.isDailyBonusHandled);
    EXPECT_FALSE(player.isDailyBonusPopupDeferred);
  }
}

}  // namespace
