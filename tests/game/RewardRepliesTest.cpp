#include "src/data/cFriendManager.h"
#include "src/data/inventories/FurnitureInven.h"
#include "src/data/inventories/LicenseMtrlInven.h"
#include "src/features/social/recommending/recommendMessages.h"
#include "tests/game/Tables.h"
#include "tests/net/ShopWithReplies.h"

namespace {

using RewardReplies = ShopWithReplies;

TEST_F(RewardReplies, ChangeGoldAndCashOnce) {
  loadTable("license.plist", {{{"LicenseNum", "1"}}});
  const struct {
    const char *what, *mode, *members;
    int64_t gold;
    int cash;
  } cases[] = {
      {"a friend was recommended", "recmddo", R"({"data": [7]})", 100, 107},
      {"a recommended friend has come far", "recmdreward", R"({"data": [7]})", 100, 107},
      {"a friend was invited", "setinvitefriend", R"({"data": [1, 0, 7]})", 100, 107},
      {"enough friends", "setfriendreward", R"({"data": [4, 20], "sdata": {"cash": 120}})", 100, 120},
      {"cleaning, for cash", "buygarbagefinditem", R"({"data": [2, 88, "270115120000"]})", 100, 88},
      {"cleaning, for something else", "buygarbagefinditem", R"({"data": [1, 88, "270115120000"]})", 100, 100},
      {"a licence", "licenselearn", R"({"rdata2": [1], "data": [30, 0, []], "sdata": {"gold": 70, "cash": 100}})", 70,
       100},
      {"a licence for all of the player's cash", "licenselearn",
       R"({"rdata2": [1], "data": [0, 100, []], "sdata": {"gold": 100}})", 100, 0},
      {"a licence, in a reply without totals", "licenselearn", R"({"rdata2": [1], "data": [30, 5, []]})", 70, 95},
      {"a free licence", "licenselearn", R"({"rdata2": [1], "data": [0, 0, []]})", 100, 100},
  };
  for (const auto& c : cases) {
    player.setGold(100);
    player.setCash(100);
    sendReply(c.mode, c.members);
    EXPECT_EQ(player.getM_gold(), c.gold) << c.what;
    EXPECT_EQ(player.getM_cash(), c.cash) << c.what;
  }
}

TEST_F(RewardReplies, GiveEveryRewardAtOnce) {
  loadTable("licenseMTRL.plist", {{{"mtrlNum", "3"}}});
  loadTable("ShopItems.plist", {{{"ObjectNum", "1"}}, {{"ObjectNum", "2"}}});
  sendReply("addmagicbox", R"({"rdata2": [4, 5], "data": [3, 3, 0]})");
  sendReply("addmagicbox", R"({"rdata2": [4, 5], "data": [6, 40, 0]})");
  sendReply("setinvitefriend", R"({"data": [2, 3, 10]})");
  sendReply("geteventreward", R"({"data": [2, [1, 2]]})");
  const auto* material = LicenseMtrlInven::getInstance()->get(3);
  EXPECT_EQ(material ? material->amount : 0, 1 + 10);
  EXPECT_EQ(player.getM_Exp(), 40);
  for (const int piece : {1, 2}) EXPECT_TRUE(FurnitureInven::getInstance()->getFurniture(piece)) << piece;
}

TEST_F(RewardReplies, RewardIsRequestedForEachRecommendation) {
  player.setRcommendFriend({{5, 8001, "first", ""}, {6, 8002, "second", ""}});
  recommendMessages::showRecommendedPlayers();
  EXPECT_EQ(newRequests(), R"(recmdreward[7,"5"] recmdreward[7,"6"])");
}

TEST_F(RewardReplies, TellHowManyInvitationsTheNextRewardNeeds) {
  cFriendManager& friends = *cFriendManager::GetInstance();
  friends.m_nInviteCnt = 12;
  const std::pair<const char*, int> steps[] = {{"4", 0}, {"5", 3}, {"6", 8}};  // steps 1 to 3 are for added friends
  for (const auto& [step, missing] : steps) {
    sendReply("setfriendreward", std::string(R"({"data": [)") + step + ", 5]}");
    EXPECT_EQ(friends.RestInviteFcnt(), missing) << "friends, after step " << step;
  }
}

}  // namespace
