#include "src/data/Account.h"
#include "src/data/StateManager.h"
#include "src/features/progress/PopupDailyBonus.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/messages/popups.h"
#include "tests/net/Answers.h"

namespace {

class DaysBonus : public Answers {
 protected:
  DaysBonus() { Account::current().userId = "77"; }
  static int inFrontNow() { return PlayState::current().popupState; }

  /// Returns how many marks the window shows on that day, including the light.
  int marks(int day) {
    player.dailyBonusCombo = day;
    const Ptr<PopupDailyBonus> popup = new PopupDailyBonus;
    int count = 0;
    for (const auto& child : popup->children())
      if (dynamic_cast<const cZupSprite*>(child.get()) && child->isVisible()) ++count;
    return count;
  }
};

TEST_F(DaysBonus, MarksTheDaysWithoutABreak) {
  const int first = marks(1);
  for (const auto& [day, more] : {std::pair{3, 2}, {6, 5}, {7, 6}, {12, 6}, {0, 6}})
    EXPECT_EQ(marks(day) - first, 2 * more) << day;
}

TEST_F(DaysBonus, IsTakenAndThePlayGoesOn) {
  constexpr int take = 0, yes = 0, no = 1;
  onStartDailyPopup();
  press(take);
  EXPECT_EQ(inFrontNow(), inFront::question);
  press(no);
  EXPECT_EQ(inFrontNow(), inFront::dailyBonus);
  EXPECT_EQ(asked(), "");
  press(take);
  press(yes);
  EXPECT_EQ(inFrontNow(), inFront::shop);
  EXPECT_EQ(asked(), "rewarddailynew[7]");
  answer("rewarddailynew", R"({"data": [1, 0, 300, 5, 0, 30]})");
  EXPECT_EQ(asked(), "") << "the next request must wait until the player has seen the reward";
  stage.run(4);
  EXPECT_EQ(asked(), R"(checkgivecash["77"])");
}

TEST_F(DaysBonus, OfAnotherDayMakesRoomForTheNew) {
  for (const bool isChosen : {false, true}) {
    player.serverTime = "261225230000";
    onStartDailyPopup();
    if (isChosen) press(0);
    player.serverTime = "261228090000";
    press(0);
    EXPECT_EQ(inFrontNow(), inFront::shop) << "the window must close, because a new day begins in the shop";
    EXPECT_EQ(asked(), "") << "nothing may be asked for, because the new day's reward isn't the one that was shown";
  }
}

TEST_F(DaysBonus, LeavesTheScreenThatHasOpenedBeneathIt) {
  onStartDailyPopup();
  play->setGamePopupState(inFront::licences);  // the player has already opened this screen
  press(0);
  press(0);
  EXPECT_EQ(inFrontNow(), inFront::licences);
}

TEST_F(DaysBonus, WhatFollowsItComesWithoutOneToo) {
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
    answer(mode, members, code);
    EXPECT_EQ(asked(), R"(checkgivecash["77"])");
    EXPECT_TRUE(StateManager::sharedManager()->state.isDailyBonusHandled);
    EXPECT_FALSE(player.isDailyBonusPopupDeferred);
  }
}

}  // namespace
