#include "src/data/cFriendManager.h"
#include "tests/game/Tables.h"
#include "tests/net/Answers.h"

namespace {

using RewardReplies = Answers;

TEST_F(RewardReplies, ThePurseHoldsWhatTheServerSays) {
  loadTable("license.plist", {{{"LicenseNum", "1"}}});
  const struct {
    const char *what, *mode, *members;
    int64_t gold;
    int cash;
  } cases[] = {
      {"a friend was recommended", "recmddo", R"({"data": [7]})", 100, 107},
      {"a recommended friend has come far", "recmdreward", R"({"data": [7]})", 100, 107},
      {"enough friends", "setfriendreward", R"({"data": [4, 20], "sdata": {"cash": 120}})", 100, 120},
      {"cleaning, for cash", "buygarbagefinditem", R"({"data": [2, 88, "270115120000"]})", 100, 88},
      {"cleaning, for something else", "buygarbagefinditem", R"({"data": [1, 88, "270115120000"]})", 100, 100},
      {"a licence", "licenselearn", R"({"rdata2": [1], "data": [30, 0, []], "sdata": {"gold": 70, "cash": 100}})", 70,
       100},
      {"one for all his cash", "licenselearn", R"({"rdata2": [1], "data": [0, 100, []], "sdata": {"gold": 100}})",
       100, 0},
      {"one without totals", "licenselearn", R"({"rdata2": [1], "data": [30, 5, []]})", 70, 95},
      {"one that was free", "licenselearn", R"({"rdata2": [1], "data": [0, 0, []]})", 100, 100},
  };
  for (const auto& c : cases) {
    player.setGold(100);
    player.setCash(100);
    answer(c.mode, c.members);
    EXPECT_EQ(player.getM_gold(), c.gold) << c.what;
    EXPECT_EQ(player.getM_cash(), c.cash) << c.what;
  }
}

TEST_F(RewardReplies, EveryNumberOfInvitedFriendsIsRewardedOnce) {
  cFriendManager& store = *cFriendManager::GetInstance();
  store.m_nInviteCnt = 12;
  const std::pair<const char*, int> steps[] = {
      {"4", 0}, {"5", 3}, {"6", 8}};  // the first three are for added friends
  for (const auto& [step, missing] : steps) {
    answer("setfriendreward", std::string(R"({"data": [)") + step + ", 5]}");
    EXPECT_EQ(store.RestInviteFcnt(), missing) << "friends, after step " << step;
  }
}

}  // namespace
