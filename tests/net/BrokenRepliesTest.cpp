#include "src/data/inventories/FurnitureInven.h"
#include "src/ui/messages/PopupManager.h"
#include "tests/net/Packed.h"
#include "tests/net/ShopWithReplies.h"

namespace {

using Numbers = std::vector<uint64_t>;

struct ShopData {
  Numbers user;
  std::string tmap, fmap;
  MSGPACK_DEFINE_MAP(user, tmap, fmap)
};

class BrokenReplies : public ShopWithReplies {
 protected:
  static constexpr int keys = 4;

  /// Gives the game a reply with numbers that are too large for JSON.
  template <class Data>
  static void giveReply(const std::string& mode, const Data& data) {
    ZupCallBack::processWithRecivedData(DecodedReply(packedReply(mode, 0, data)).reply());
  }

  /// Takes away the keys that the player gets whenever the server accepts the first purchase, even if the rest of the
  /// reply makes no sense.
  void takeBackKeys(const std::string& mode, int code) {
    if (mode == "checkitemf" && code == 0) player.goldKeys = keys;
  }

  /// Returns everything that must never change because of a bad reply.
  std::string possessions() const {
    return std::to_string(player.getM_gold()) + " " + std::to_string(player.getM_cash()) + " " +
           std::to_string(player.hearts) + " " + std::to_string(player.getM_level()) + " " +
           std::to_string(player.userId()) + " " + std::to_string(player.goldKeys) + " " +
           std::to_string(player.beautyProducts) + " " + std::to_string(player.getM_Exp()) + " " +
           std::to_string(FurnitureInven::getInstance()->getList().size()) + " " +
           std::to_string(player.popularityRewardGold) + " " + player.getSpecialDate();
  }
};

TEST_F(BrokenReplies, TakeNothingAwayFromThePlayer) {
  player.setGold(5000000000);
  player.setCash(70);
  player.hearts = 30;
  player.goldKeys = keys;
  player.beautyProducts = 60;
  player.popularityRewardGold = 9;
  player.setSpecialDate("270101");
  FurnitureInven::getInstance()->add(21062, 2);
  struct BrokenReply {
    const char* name;
    const char* members;
    int code;
  };
  const std::vector<BrokenReply> brokenReplies = {
      {"with a refusal", R"({"data": [1, 2, 3], "rdata2": [1, 2, 3]})", 77},
      {"without data", "{}", 0},
      {"with empty lists", R"({"data": [], "sdata": {}, "rdata2": []})", 0},
      {"with texts for numbers",
       R"({"data": ["x", ["y"], {"z": "x"}, "", "x"], "sdata": "x", "rdata2": "x", "return": 7})", 0},
      {"with a map for a list", R"({"data": {"user": "x", "friends": 5, "list": {}}, "sdata": ["x"], "rdata2": {}})",
       0},
      {"with negative numbers", R"({"data": [-5, -5, -5, -5, -5, -5], "return": "OK", "rdata2": [-5, -5, -5],
        "sdata": {"gold": -5, "cash": -5, "exp": -5, "heart": -5, "level": -5, "bmitem_qty": -5}})",
       0},
      {"with a total that is too large", R"({"data": {"cash": 5000000000}, "return": "OK",
        "sdata": {"gold": 5, "cash": 5000000000}})",
       0},
      {"with lists for numbers", R"({"data": [[[[]]], [[]], [], [[[[[]]]]]], "sdata": [[]], "rdata2": [[[]]]})", 0}};
  for (const BrokenReply& broken : brokenReplies) {
    play->setNetworkLock(true);
    sendReply("unknown mode", broken.members, broken.code);
    stage.run(0.2);
    EXPECT_FALSE(play->isNetworkLocked()) << broken.name;
  }
  for (const auto& row : ReplyHandlers::all()) {
    const std::string& mode = row.requestName;
    for (const BrokenReply& broken : brokenReplies) {
      const std::string before = possessions();
      sendReply(mode, broken.members, broken.code);
      stage.run(0.2);
      takeBackKeys(mode, broken.code);
      EXPECT_EQ(possessions(), before) << mode << ' ' << broken.name;
      PopupManager::sharedManager()->removeAllPopupWindow();
    }
    const std::string before = possessions();
    giveReply(mode, Numbers(6, UINT64_MAX));
    takeBackKeys(mode, 0);
    EXPECT_EQ(possessions(), before) << mode << " with numbers that are too large";
    PopupManager::sharedManager()->removeAllPopupWindow();
  }
  sendReply("buygold", R"({"sdata": {"gold": 12, "cash": 3}})");
  EXPECT_EQ(player.getM_gold(), 12);
}

TEST_F(BrokenReplies, UnreadableShopShowsTheSameMessageAsARefusedOne) {
  const auto& popups = *PopupManager::sharedManager();
  constexpr const char* shops[] = {
      R"({"data": {"user": [7, 5, 5, 5, 5, 6], "tmap": "[]", "fmap": "[[9, 28, 3004, 1, 1, 0"}})",
      R"({"data": {"user": [7, 5, 5, 5, 5, 6], "tmap": "[]", "fmap": "{}"}})",
      R"({"data": {"user": [7, 5, 5, 5, 5, 6], "tmap": "[]"}})"};
  for (const auto& [mode, message] :
       {std::pair("init", PopupManager::networkTrouble), {"finit", PopupManager::friendShopUnavailable}}) {
    player.shownOwnerMemberNo = 1;  // a friend's
    giveReply(mode, ShopData{{7, 5, 5, 5, 5, uint64_t{1} << 40}, "", ""});
    EXPECT_EQ(popups.getCurrentPopupKind(), message) << mode;
    PopupManager::sharedManager()->removeAllPopupWindow();
    for (const char* shop : shops) {
      sendReply(mode, shop);
      EXPECT_EQ(popups.getCurrentPopupKind(), message) << mode << ' ' << shop;
      PopupManager::sharedManager()->removeAllPopupWindow();
    }
  }
}

TEST_F(BrokenReplies, SecondUnreadableReplyForTheOwnShopReportsNetworkTrouble) {
  const auto& popups = *PopupManager::sharedManager();
  for (const int message : {PopupManager::friendShopUnavailable, PopupManager::networkTrouble}) {
    sendReply("finit",
              R"({"data": {"user": [7, 5, 5, 5, 5, 6], "tmap": "", "fmap": "", "license": [[5000000000, 1]]}})");
    EXPECT_EQ(popups.getCurrentPopupKind(), message);
    PopupManager::sharedManager()->removeAllPopupWindow();
  }
}

TEST_F(BrokenReplies, ShopSizeIsKeptWithinItsLimits) {
  for (const auto& [sentSize, size] : {std::pair(1 << 30, 18), {-(1 << 30), 5}, {12, 12}}) {
    sendReply("finit",
              R"({"data": {"tmap": "", "fmap": "", "user": [8, 5, 5, 5, 5, )" + std::to_string(sentSize) + "]}}");
    EXPECT_EQ(player.shopSize, size);
  }
}

TEST_F(BrokenReplies, RepliesAfterTheGameSceneIsRemovedAreHarmless) {
  play->removeFromParent();
  for (const auto& row : ReplyHandlers::all())
    for (const char* echo : {"[1, 1, 1, 1]", "[[1, 1], [[1, 1]]]", R"("exitDpMode_true")"})
      sendReply(row.requestName,
                std::string(R"({"data": [1, 1, 1, 1, 1, 1], "return": "OK", "sdata": {"gold": 1}, "rdata2": )") +
                    echo + "}");
}

}  // namespace
