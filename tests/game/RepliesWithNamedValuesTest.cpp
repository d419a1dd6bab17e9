#include "src/data/NGameData.h"
#include "src/data/cFriendManager.h"
#include "src/features/commerce/clothesOrders/CmyMtrlInven.h"
#include "tests/net/ShopWithReplies.h"

namespace {

using RepliesWithNamedValues = ShopWithReplies;

TEST_F(RepliesWithNamedValues, BoughtWingsExtendTheRemainingTime) {
  const int64_t now = ZupUtility::getCurrentTimeSecond();
  struct Case {
    const char* item;
    const char* result;
    int64_t before, after;
    int cash;
  };
  const Case cases[] = {
      {"43", "OK", 0, now + 86'400, 5},
      {"41", "OK", now + 500, now + 4'100, 5},
      {"41", "OK", now - 500, now + 3'600, 5},  // old wings that have run out don't shorten the new ones
      {"12", "OK", 0, 0, 5},
      {"43", "NOT_ENOUGH_CASH", 0, 0, 9},
  };
  for (const Case& c : cases) {
    SCOPED_TRACE(std::string(c.item) + c.result);
    player.wingsEndTime = c.before;
    player.setCash(9);
    sendReply("purchasefitem", std::string(R"({"return": ")") + c.result +
                                   R"(", "data": {"cash": 5, "gold": 5000000000,
      "fitem_cd": ")" + c.item + "\"}}");
    EXPECT_EQ(player.wingsEndTime, c.after);
    EXPECT_EQ(player.getM_cash(), c.cash);
  }
  EXPECT_EQ(player.getM_gold(), 5'000'000'000);
}

TEST_F(RepliesWithNamedValues, OrdersAreStoredInTheListOfTheirKind) {
  constexpr char resultAndTime[] = R"("return": "OK", "servertime": ")";
  const auto answerOrders = [&](const char* kind, const char* time, const char* data) {
    sendReply("orderlist", std::string(R"({"CallType": ")") + kind + "\", " + resultAndTime + time +
                               "\", \"data\": " + data + "}");
  };
  answerOrders("order", "270115120000",
               R"([[11, 1, 7, 1001, 5, 2, 0, 100, 10, 0, 1, 1, 0, 0, "270115", 1, "name", "5"], [12]])");
  answerOrders("receive", "", R"([[13, 1]])");
  ASSERT_EQ(player.ownClothesOrders.size(), 2u);
  EXPECT_EQ(player.ownClothesOrders[0].at("OrderID"), "11");
  EXPECT_EQ(player.ownClothesOrders[0].at("NickName"), "name");
  EXPECT_EQ(player.ownClothesOrders[1], (Row{{"OrderID", "12"}}));
  ASSERT_EQ(player.receivedClothesOrders.size(), 1u);
  EXPECT_EQ(player.receivedClothesOrders[0].at("NickName"), "NULL");
  EXPECT_EQ(player.serverTime, "270115120000");
}

TEST_F(RepliesWithNamedValues, UpdateTheMaterialsForClothes) {
  const struct {
    const char *mode, *result, *data;
    std::vector<std::pair<int, int>> owned;
  } steps[] = {
      {"mmylist", "OK", R"({"mlist": [[5, 3], [7, 1], [-1, 9]]})", {{5, 3}, {7, 1}}},
      {"mfree", "OK", R"({"mtrl": [[5, 2], [9, 2]]})", {{5, 4}, {7, 1}, {9, 2}}},
      {"mfree", "FAILED", R"({"mtrl": [[5, 2]]})", {{5, 4}, {7, 1}, {9, 2}}},
      {"mmylist", "FAILED", R"({"mlist": []})", {{5, 4}, {7, 1}, {9, 2}}},
      {"mmylist", "OK", R"({"mlist": []})", {}},  // as after another player has signed in
  };
  for (const auto& [mode, result, data, owned] : steps) {
    sendReply(mode, std::string(R"({"return": ")") + result + R"(", "data": )" + data + "}");
    std::vector<std::pair<int, int>> materials;
    for (const SmyMtrl& material : CmyMtrlInven::getInstance()->list())
      materials.emplace_back(material.code, material.count);
    EXPECT_EQ(materials, owned) << mode << data;
  }
  EXPECT_EQ(CmtrlItem::getName(5), "");
  CmtrlItem::getM_MTRITEMS() = {{{"m_nm", "?"}}, {{"m_cd", "5"}, {"m_nm", "비단"}, {"ImageName", "silk"}}};
  EXPECT_EQ(CmtrlItem::getName(5) + CmtrlItem::getImageName(5) + CmtrlItem::getName(0), "비단silk");
}

TEST_F(RepliesWithNamedValues, ChangeThePlayersDataOnlyIfSuccessful) {
  sendReply("friends", R"({"data": {"friends": [["5000000001", 1001]]}})");
  player.setCash(5);
  player.purchase.isFirstPurchase = true;
  for (const char* result : {"FAILED", "OK"}) {
    const bool isOkay = result == std::string("OK");
    const auto answerWithResult = [&](const char* mode, const std::string& data) {
      sendReply(mode, std::string(R"({"return": ")") + result + R"(", "data": )" + data + "}");
    };
    answerWithResult("addlikerate", "[[1001, 30], [9, 9]]");
    answerWithResult("gblist", R"({"li": [{"r": 0}, {"r": 1}, {"r": 0}]})");
    answerWithResult("mmylist", R"({"mlist": [], "mtoday": [4, 5, 6]})");
    answerWithResult("hirestaff", R"({"cash": 0})");
    answerWithResult("visitterm", R"({"visit_term": 60, "dt": "270115120000"})");
    EXPECT_EQ(player.getM_cash(), 5);
    answerWithResult("checkpromotion", R"({"cash": 8})");
    EXPECT_EQ(player.getM_cash(), isOkay ? 8 : 5);
    EXPECT_EQ(cFriendManager::GetInstance()->GetFriendInfoByUserID(1001)->nViral, isOkay ? 30 : 0);
    EXPECT_EQ(player.inbox.size(), isOkay ? 2u : 0u);
    EXPECT_EQ(player.lastVisitTime, isOkay ? "270115120000" : "");
    EXPECT_EQ(NGameData::getInstance()->materialsOnSaleToday, isOkay ? std::vector({4, 5, 6}) : std::vector<int>());
  }
  sendReply("getpaymentkey", "{}", 1);
  EXPECT_FALSE(player.purchase.isFirstPurchase) << "the refusal must end the purchase";
}

}  // namespace
