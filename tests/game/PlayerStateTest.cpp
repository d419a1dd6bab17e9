#include <gtest/gtest.h>

#include <climits>

#include "engine/Clock.h"
#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/data/Price.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupRuleData.h"
#include "src/data/applyTotals.h"
#include "src/data/tables/Notices.h"
#include "src/net/DecodedReply.h"
#include "tests/Stage.h"
#include "tests/game/Tables.h"
#include "tests/net/Packed.h"

namespace {

class PlayerState : public testing::Test {
 protected:
  Stage stage;
  ZupGameData& player = *ZupGameData::sharedData();
};

TEST_F(PlayerState, SessionDoesNotChangeUntilItIsCleared) {
  for (const char* text : {"7", "8"}) {
    player.setUserID(text);
    player.setSesskey(text);
    player.setValueDB(text);
  }
  EXPECT_EQ(player.userId(), 7);
  EXPECT_EQ(player.session.key, "7");
  EXPECT_EQ(player.session.databaseNumber, 7);
  player.clearSession();
  player.setUserID("8");
  EXPECT_EQ(player.getM_originalUserID(), "8");
}

TEST_F(PlayerState, ClearingTheSessionRemovesThePlayersData) {
  loadTable("newservice.plist", {{{"level", "1"}, {"exp", "3"}}});
  NewServiceDataManager& services = *NewServiceDataManager::getInstance();
  player.clientInfo[ZupGameData::storePage] = "page";
  player.setM_level(30);
  player.setGold(5);
  player.heartsForLastVisit = 7;
  player.inbox = {{{"r", "0"}}};
  EXPECT_TRUE(services.IsPopUpNewService(1, 3));

  player.clearSession();
  EXPECT_EQ(player.getM_level(), 1);
  EXPECT_EQ(player.getM_gold(), 0);
  EXPECT_EQ(player.heartsForLastVisit, -1);
  EXPECT_TRUE(player.inbox.empty());
  EXPECT_EQ(services.GetLevelNewService(), 0);
  EXPECT_TRUE(services.IsPopUpNewService(1, 3));
  EXPECT_EQ(player.clientInfo[ZupGameData::storePage], "page") << "data about the game itself must stay";
}

TEST_F(PlayerState, PriceIsPaidInItsOwnCurrency) {
  const struct {
    Money money;
    bool canPay;
    int64_t gold, cash, hearts;
  } cases[] = {{Money::gold, true, 10, 20, 30},
               {Money::cash, false, 40, 0, 30},
               {Money::hearts, true, 40, 20, 0},
               {Money::nothing, true, 40, 20, 30}};
  for (const auto& c : cases) {
    player.setGold(40);
    player.setCash(20);
    player.hearts = 30;
    const Price price{c.money, 30};
    EXPECT_EQ(price.canPay(), c.canPay);
    price.pay();
    EXPECT_EQ(player.getM_gold(), c.gold);
    EXPECT_EQ(player.getM_cash(), c.cash);
    EXPECT_EQ(player.hearts, c.hearts);
  }
}

TEST_F(PlayerState, MoneyNeverFallsBelowZero) {
  player.addGold(3);
  player.reduceGold(5);
  EXPECT_EQ(player.getM_gold(), 0);
  player.addCash(3);
  player.addCash(-5);
  EXPECT_EQ(player.getM_cash(), 0);
  player.addGoldKey(4);
  player.addGoldKey(-10);
  EXPECT_EQ(player.goldKeys, 0);
}

TEST_F(PlayerState, TotalsDoNotOverflow) {
  player.setCash(INT_MAX - 3);
  player.hearts = player.beautyProducts = INT_MAX - 3;
  player.addCash(10);
  player.reduceHearts(-10);
  player.addM_BMP(10);
  for (const int total : {player.getM_cash(), player.hearts, player.beautyProducts}) EXPECT_EQ(total, INT_MAX);
  player.setGold(INT64_MAX - 3);
  player.addGold(10);
  EXPECT_EQ(player.getM_gold(), INT64_MAX);
}

TEST_F(PlayerState, ExperienceRaisesTheLevelByOneAtATime) {
  loadTable(
      "levelEXP.plist",
      {{{"level", "1"}, {"expMAX", "10"}}, {{"level", "2"}, {"expMAX", "20"}}, {{"level", "60"}, {"expMAX", "30"}}});
  player.maxActionPoints = 500;
  const struct {
    int level, experience, delta, newLevel, newExperience, actionPoints;
  } cases[] = {{1, 0, 9, 1, 9, 0},       {1, 9, 1, 2, 0, 500},       {1, 0, 45, 2, 35, 500},
               {3, 0, 1000, 3, 1000, 0}, {60, 0, 1000, 60, 1000, 0}, {60, 1, INT_MAX, 60, INT_MAX, 0}};
  for (const auto& c : cases) {
    SCOPED_TRACE(testing::Message() << c.level << " + " << c.delta);
    player.setM_level(c.level);
    player.setEXP(c.experience);
    player.setM_AP(0);
    player.addEXP(c.delta);
    EXPECT_EQ(player.getM_level(), c.newLevel);
    EXPECT_EQ(player.getM_Exp(), c.newExperience);
    EXPECT_EQ(player.getM_AP(), c.actionPoints);
  }
}

TEST_F(PlayerState, UnsavedExperienceIsAddedToTheServersTotals) {
  loadTable("levelEXP.plist", {{{"level", "6"}, {"expMAX", "130"}}, {{"level", "7"}, {"expMAX", "155"}}});
  constexpr int unsaved = 8;  // experience from the star that has brought the new level
  player.activity.earned[1] = unsaved;
  const struct {
    int serverLevel, serverExperience, level, experience;
  } cases[] = {{6, 125, 7, 3}, {6, 100, 7, 3}, {7, 20, 7, 28}, {8, 1, 8, 9}};
  for (const bool isVisiting : {false, true})
    for (const auto& c : cases) {
      SCOPED_TRACE(testing::Message() << c.serverLevel << ", " << c.serverExperience);
      PlayState::current().isVisitingFriend = isVisiting;
      player.level = 7;
      player.experience = 3;
      const DecodedReply serverTotals(
          packed(std::map<std::string, int>{{"level", c.serverLevel}, {"exp", c.serverExperience}}));
      EXPECT_EQ(applyTotals(serverTotals.reply(), {Total::experience, Total::level}), c.level > 7);
      EXPECT_EQ(player.level, c.level);
      EXPECT_EQ(player.experience, c.experience);
    }
}

TEST_F(PlayerState, ActionPointsGrowWithTime) {
  const int64_t now = ZupUtility::getCurrentTimeSecond();
  player.setM_level(-1);  // as after a reply without a level
  player.maxActionPoints = 500;
  player.setM_AP(100);
  player.actionPointsGrewAt = now;
  gameClock::advance(10 * 60);
  player.addAP();
  EXPECT_EQ(player.getM_AP(), 100);
  gameClock::advance(15 * 60);
  player.addAP();
  EXPECT_EQ(player.getM_AP(), 100 + 2 * 41);
  EXPECT_EQ(player.actionPointsGrewAt, now + 20 * 60);
  gameClock::advance(24 * 3600);
  player.addAP();
  EXPECT_EQ(player.getM_AP(), 500);
  EXPECT_EQ(player.actionPointsGrewAt, 0);
}

TEST_F(PlayerState, ItemsRestoreActionPoints) {
  for (const auto& [kind, expected] : {std::pair(0, 100), {1, 251}, {2, 351}, {3, 501}, {4, 501}}) {
    player.maxActionPoints = 501;
    player.setM_AP(100);
    player.APCharge(kind);
    EXPECT_EQ(player.getM_AP(), expected) << kind;
  }
}

TEST_F(PlayerState, IntervalBetweenCustomersComesFromItsTable) {
  player.addPopularity(-3);
  EXPECT_EQ(player.getM_Popularity(), 2);
  EXPECT_EQ(player.getM_createClientTime(), 20) << "without its table the interval must stay";
  EXPECT_EQ(player.getGuestNumberPerHour(), 0);

  loadTable("popBase.plist", {{{"level", "1"}, {"respawn", "11"}}, {{"level", "2"}, {"respawn", "2147483647"}}});
  player.addPopularity(-3);
  EXPECT_EQ(player.getM_Popularity(), 0);
  EXPECT_EQ(player.getM_createClientTime(), 17)
      << "the interval must be half as long again as in the table, and rounded up";
  EXPECT_EQ(player.getGuestNumberPerHour(), 211);

  player.setM_level(2);
  EXPECT_EQ(player.getTimeForNewGuest(), 36 * 60 * 60) << "the interval must not be longer than 36 hours";
}

TEST_F(PlayerState, CashSaleRunsOnlyOnItsDays) {
  ZupRuleData& rules = *ZupRuleData::sharedData();
  const struct {
    int start, end;
    const char* now;
    bool isOn;
  } cases[] = {{261222, 261223, "261223235958", true},  {261222, 261223, "261222000000", false},
               {261222, 261223, "261224000000", false}, {0, 261223, "261222120000", false},
               {261222, 0, "261222120000", false},      {261222, 261223, "", false}};
  for (const auto& c : cases) {
    rules.cash_sale_start = c.start;
    rules.cash_sale_end = c.end;
    player.serverTime = c.now;
    player.updateIsShowCashBack();
    EXPECT_EQ(player.getIsShowCashback(), c.isOn) << c.start << c.end << c.now;
  }
}

TEST_F(PlayerState, RulesAreReadFromTheirTable) {
  ZupRuleData& rules = *ZupRuleData::sharedData();
  loadTable("gameData.plist", {{{"wait_wait", "500"}, {"voice_chance", "0.25"}, {"accident_reward", "7,8,9"}},
                               {{"wait_wait", "700"}, {"waiting_level", "5,10,20"}, {"accident_reward", "1,2"}}});
  rules.initData();
  EXPECT_EQ(rules.wait_wait, 700);
  EXPECT_EQ(rules.voice_chance, 0.25f);
  EXPECT_EQ(rules.accident_reward, (std::array{1, 2, 0}));
  EXPECT_EQ(rules.AdviceReward_reward2, (std::array{3, 3, 3}));
  for (const auto& [n, level] : {std::pair(0, 100), {1, 5}, {3, 20}, {4, 100}})
    EXPECT_EQ(rules.getM_waiting_level(n), level) << n;
}

TEST(LevelTables, ReturnTheValuesForEachLevel) {
  const struct {
    int (*table)(int);
    int level, value;
  } cases[] = {{LevelTables::getTotalAPLimitWithLevel, 4, 700},
               {LevelTables::getTotalAPLimitWithLevel, 60, 6400},
               {LevelTables::getAddAPWaitTime, 6, 600000},
               {LevelTables::getAddAPinterval, 1, 14421},
               {LevelTables::getAddAPinterval, 60, 1104},
               {LevelTables::getMachineLimit, 14, 4},
               {LevelTables::getMannequinLimit, 48, 7},
               {LevelTables::getDressRoomLimit, 23, 3},
               {LevelTables::getHangerLimit, 1, 1},
               {LevelTables::getLevelDressRoom, 4, 39},
               {LevelTables::getDPGameRewardGold, 10, 560},
               {LevelTables::getViralFriendLevel, 100, 2},
               {LevelTables::getOrderManageTime, 2, 12},
               {LevelTables::getOrderManageTime, 3, 0},
               // The level-up panel
               {LevelTables::getLevelUpPopupState, 1, 0},
               {LevelTables::getLevelUpPopupState, 2, 202},
               {LevelTables::getLevelUpPopupState, 3, 50},
               {LevelTables::getLevelUpPopupState, 4, 1},
               {LevelTables::getLevelUpPopupState, 8, 74},
               {LevelTables::getLevelUpPopupState, 10, 138},
               {LevelTables::getLevelUpPopupState, 42, 10},
               // Beyond the tables
               {LevelTables::getAddAPinterval, 1000, 1104},
               {LevelTables::getAddAPinterval, -1, 0},
               {LevelTables::getLevelMachine, 7, 50},
               {LevelTables::getViralFriendLevel, -500, 1}};
  for (const auto& c : cases) EXPECT_EQ(c.table(c.level), c.value) << &c - cases;
  EXPECT_EQ(LevelTables::getOrderManageViral(4, 2), 24);
  EXPECT_EQ(LevelTables::getOrderManageViral(5, 0), 0);
  EXPECT_EQ(LevelTables::getOrderManageCashViral(4, 2), 30);
}

}  // namespace
