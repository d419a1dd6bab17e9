#include "src/platform/ZMPManagerAndroid.h"
#include "tests/net/Answers.h"

namespace {

using Purchase = Answers;
using Store = ZMPManagerAndroid;

int timesOver = 0;

TEST_F(Purchase, EndsOnceAndLeavesNothingForTheNext) {
  Store& store = *Store::getInstance();
  const struct {
    const char* what;
    std::function<void()> happens;
    int keysToCome;
  } cases[] = {{"bought", [&] { store.recvBuyItemAndroid(Store::bought, {}); }, 10},
               {"bought, and refused by the game server",
                [&] {
                  store.recvBuyItemAndroid(Store::bought, {});
                  answer("checkitemf", "{}", 1);
                },
                0},
               {"cancelled", [&] { store.recvBuyItemAndroid(Store::cancelled, {}); }, 0},
               {"failed", [&] { store.recvBuyItemAndroid(Store::failed, {}); }, 0},
               {"refused by the game server", [&] { answer("getpaymentkey", "{}", 1); }, 0}};
  for (const auto& [what, happens, keysToCome] : cases) {
    SCOPED_TRACE(what);
    player.setGiftFriend("5000000001");
    player.setDailyCash(1);
    player.set_SelectFirstBuy(true);
    player.setMonthSaleRewardKey(10);
    timesOver = 0;
    store.reqBuyCashItem("item.2", [] { ++timesOver; });
    happens();
    EXPECT_EQ(player.getMonthSaleRewardKey(), keysToCome);
    store.recvBuyItemAndroid(Store::failed, {});
    EXPECT_EQ(timesOver, 1) << "the message that waits for it has no button";
    EXPECT_EQ(player.getGiftFriend(), "0");
    EXPECT_EQ(player.getDailyCash(), 0);
    EXPECT_FALSE(player.get_SelectFirstBuy());
  }
}

}  // namespace
