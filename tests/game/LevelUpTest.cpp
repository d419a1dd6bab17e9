#include <algorithm>

#include "src/data/LevelUpManager.h"
#include "src/data/PlayState.h"
#include "src/play/hud/GameSceneUI.h"
#include "tests/game/EmptyShop.h"
#include "tests/game/Tables.h"

namespace {

class LevelUp : public EmptyShop {
 protected:
  LevelUp() {
    loadTable("levelCap.plist", {{{"level", "2"}, {"Npc", "1"}, {"cut", "2"}, {"spa", "1"}},
                                 {{"level", "3"}, {"Npc", "1"}, {"cut", "3"}, {"spa", "2"}}});
    player.level = 3;
  }
  bool isAnnounced() const { return std::ranges::count(levels.raisedLimits, true) > 0; }

  LevelUpManager& levels = *LevelUpManager::getInstance();
};

TEST_F(LevelUp, IsAnnouncedOnlyWhenTheShopIsInFront) {
  levels.setM_bLevelUp(true);
  play->setGamePopupState(inFront::licences);
  levels.LevelUp_update(0.6f);
  play->setGamePopupState(inFront::shop);
  levels.LevelUp_update(0.4f);
  EXPECT_FALSE(isAnnounced());
  levels.LevelUp_update(0.2f);
  EXPECT_TRUE(levels.raisedLimits[LevelUpManager::cut]);
  EXPECT_EQ(std::ranges::count(levels.raisedLimits, true), 1);
}

TEST_F(LevelUp, CanExceedTheLevelsInTheTable) {
  levels.prepareAnnouncement(4);
  EXPECT_FALSE(isAnnounced());
}

TEST_F(LevelUp, DailyBonusWaitsUntilTheShopIsInFront) {
  player.isDailyBonusPopupDeferred = true;
  PlayState::current().isFriendListOpen = true;
  levels.LevelUp_update(0);
  EXPECT_TRUE(player.isDailyBonusPopupDeferred);
  PlayState::current().isFriendListOpen = false;
  player.deliverySaverMemberNo = 2001;
  levels.LevelUp_update(0);
  EXPECT_FALSE(player.isDailyBonusPopupDeferred);
  levels.LevelUp_update(0);
  EXPECT_TRUE(player.deliverySaverMemberNo) << "only one message may open at a time";
  PlayState::current().screenInFront = inFront::shop;
  levels.LevelUp_update(0);
  EXPECT_FALSE(player.deliverySaverMemberNo);
}

}  // namespace
