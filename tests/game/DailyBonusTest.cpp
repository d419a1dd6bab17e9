#include "src/data/Account.h"
#include "src/data/StateManager.h"
#include "src/features/progress/PopupDailyBonus.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/popups.h"
#include "tests/net/Answers.h"

namespace {

class DaysBonus : public Answers {
 protected:
  DaysBonus() { Account::current().userId = "77"; }
  static int inFrontNow() { return PlayState::current().popupState; }

  /// On a day of the week, marks and light together.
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
  EXPECT_EQ(asked(), R"(rewarddailynew[7] checkgivecash["77"])");
}

TEST_F(DaysBonus, WhatFollowsItComesWithoutOneToo) {
  for (const auto& [members, code] : {std::pair{"{}", 7}, {R"({"data": []})", 0}, {R"({"data": [3, 1]})", 0}}) {
    SCOPED_TRACE(members);
    StateManager::sharedManager()->state.isDailyHandled = false;
    answer("dailycnt", members, code);
    EXPECT_EQ(asked(), R"(checkgivecash["77"])");
    EXPECT_TRUE(StateManager::sharedManager()->state.isDailyHandled);
    EXPECT_FALSE(player.isDailyBonusPopupDeferred);
  }
}

}  // namespace
