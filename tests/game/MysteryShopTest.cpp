#include <filesystem>

#include "src/app/paths.h"
#include "src/data/inventories/CharacItemsInven.h"
#include "src/data/inventories/FurnitureInven.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/inventories/LicenseSetInven.h"
#include "src/data/tables/Boxes.h"
#include "src/features/commerce/mysteryBoxes/GameSceneMysteryBox.h"
#include "src/features/commerce/mysteryBoxes/GameSceneMysteryBoxItem.h"
#include "src/features/commerce/mysteryBoxes/GameSceneMysteryBoxItemDP.h"
#include "src/features/commerce/mysteryBoxes/GameSceneMysteryBoxMenu.h"
#include "src/features/commerce/mysteryBoxes/boxShops.h"
#include "src/play/ActivitySave.h"
#include "src/play/ZupSendDataPlay.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/PopupOneButton.h"
#include "tests/SampleShop.h"
#include "tests/game/SandboxShop.h"
#include "tests/net/ShopWithReplies.h"

namespace {

using Fault = GameServer::Fault;

/// A player in the mystery shop, and the server that fills its boxes.
class MysteryShop : public SandboxShop {
 protected:
  void SetUp() override {
    std::filesystem::remove_all(files::toDiskPath(tableFolder));
    installResources(stage);
    changeTables();
    server.setStartLevel(12);
    enter();
    ASSERT_TRUE(waitUntilPlaying());
    waitForReplies();
    clearMessages();
  }

  virtual void changeTables() {}

  void tap(Point point) {
    stage.run(0.6);
    waitForTouches();
    stage.tap(point);
    stage.run(0.1);
  }
  int frontState() const { return play->getGamePopupState(); }
  GameSceneMysteryBoxItem* boxScreen() { return play->childByTag<GameSceneMysteryBoxItem>(inFront::mysteryBox); }
  void openCheapestBox(int shop) { openMysteryBoxScreen(*boxShops::unlockedBoxes(shop).back()); }
  void openNewestBox(int shop) { openMysteryBoxScreen(*boxShops::unlockedBoxes(shop).front()); }
  /// Waits until the lid is up and the server has replied.
  void waitForLid() {
    waitForReplies();
    stage.run(2);
  }
  void confirm() {
    ASSERT_EQ(frontState(), inFront::message);
    pressButton(*play->childByTag(inFront::message), 0);
  }
  size_t requestCount() const { return server.recentRequests("addmagicbox").size(); }

  /// Gold, cash and gold keys, without the gold that customers have paid since the last save.
  using Balance = std::array<int64_t, 3>;
  Balance balance() const {
    return {player.getM_gold() - player.activity.earned[0], player.getM_cash(), player.goldKeys};
  }
  Balance balanceOnServer() const {
    const Json::Value file = fileOnServer();
    return {file["gold"].asInt64(), file["cash"].asInt64(), file["goldkeys"].asInt64()};
  }
  /// Returns how many things the player owns of those kinds that mystery boxes can contain.
  int ownedThings() const {
    int count = std::ssize(LicenseInven::getInstance()->getList());
    for (const auto* own : FurnitureInven::getInstance()->getList()) count += own->amount;
    for (const auto* own : CharacItemsInven::getInstance()->getList()) count += own->amount;
    return count;
  }

  static std::map<int, std::array<bool, 5>> ownedLicencesOfSets() {
    std::map<int, std::array<bool, 5>> sets;
    for (const auto* set : LicenseSetInven::getInstance()->getList()) sets[set->number] = set->isOwned;
    return sets;
  }

  static constexpr Point closeButton{462, 304}, backButton{435, 268}, licenceDoor{57, 120}, furnitureDoor{160, 120},
      firstBox{62, 120}, secondBox{172, 120}, withKeys{52, 22}, withCash{152, 22}, withGold{102, 56};
};

TEST_F(MysteryShop, LeadsToABoxAndBack) {
  Screen::open(inFront::mysteryShop);
  waitForReplies();
  tap(furnitureDoor);
  EXPECT_EQ(frontState(), inFront::mysteryBoxMenu);
  tap(firstBox);
  EXPECT_EQ(frontState(), inFront::mysteryBox);
  EXPECT_TRUE(Stage::find<GameSceneMysteryBoxItemDP>(boxScreen()));
  tap(backButton);
  EXPECT_EQ(frontState(), inFront::mysteryBoxMenu);
  tap(backButton);
  EXPECT_EQ(frontState(), inFront::mysteryShop);
  tap(closeButton);
  EXPECT_EQ(frontState(), inFront::shop);
}

TEST_F(MysteryShop, RepeatedTapsOnABoxDoNotBuyIt) {
  openMysteryBoxMenu(boxShops::furniture);
  stage.run(0.6);
  for (int tap = 0; tap < 10; ++tap) {
    stage.tap(withCash);
    stage.run(0.2);
  }
  waitForReplies();
  EXPECT_EQ(frontState(), inFront::mysteryBox);
  EXPECT_EQ(requestCount(), 0u);
}

class MysteryShopWithOneBox : public MysteryShop {
  void changeTables() override {
    loadTable("BoxList.plist", {{{"BoxType", "1"}, {"BoxID", "99"}},
                                {{"BoxType", "2"}, {"BoxID", "9"}, {"Bimg", "box_9"}},
                                {{"BoxType", "2"}, {"BoxID", "3"}, {"Bimg", "box_3"}}});
  }
};

TEST_F(MysteryShopWithOneBox, UnavailableBoxesStayClosed) {
  Screen::open(inFront::mysteryShop);
  waitForReplies();
  tap(licenceDoor);
  EXPECT_EQ(frontState(), inFront::mysteryShop);
  tap(furnitureDoor);
  EXPECT_EQ(frontState(), inFront::mysteryBoxMenu);
  tap(secondBox);
  EXPECT_EQ(frontState(), inFront::mysteryBoxMenu) << "a box that isn't available yet must stay closed";
  tap(firstBox);
  EXPECT_EQ(frontState(), inFront::mysteryBox);
}

TEST_F(MysteryShop, PrizeIsReceivedAndPaidExactlyOnce) {
  for (const int shop : {boxShops::licences, boxShops::furniture, boxShops::costumes})
    for (const Point paymentButton : {withCash, withGold}) {
      SCOPED_TRACE(testing::Message() << shop << " at " << paymentButton.x);
      openNewestBox(shop);
      const Balance before = balance();
      const int ownedBefore = ownedThings();
      tap(paymentButton);
      waitForLid();
      EXPECT_NE(balance(), before);
      ZupSendDataUser::callSaveActivityToServer();  // saves tips that customers may have left
      waitForReplies();
      EXPECT_EQ(balance(), balanceOnServer());
      if (paymentButton.x == withCash.x) {
        EXPECT_EQ(ownedThings(), ownedBefore + 1) << "a box that costs cash must not contain gold";
      }
      const auto licencesOfSets = ownedLicencesOfSets();
      LicenseSetInven::getInstance()->init();
      EXPECT_EQ(licencesOfSets, ownedLicencesOfSets()) << "a new licence must count for its set at once";
      confirm();
      ASSERT_EQ(frontState(), inFront::mysteryBox);
      tap(closeButton);
      clearMessages();
    }
}

TEST_F(MysteryShop, BoxOpensWithTheLastKeyButNotWithoutKeys) {
  ZupSendDataMagicBox::callSetMagicBox();
  waitForReplies();
  stage.run(0.5);
  ASSERT_TRUE(Stage::find<PopupOneButton>(play));
  ZupSendDataUser::callSaveActivityArray(5, 0, 0, 0, false);
  const size_t savesBefore = server.recentRequests("saveactivity").size();
  pressButton(*Stage::find<PopupOneButton>(play), 0);
  waitForReplies();
  EXPECT_GT(server.recentRequests("saveactivity").size(), savesBefore)
      << "gains must be saved, because the player may need them for a box";
  ASSERT_EQ(frontState(), inFront::mysteryShop) << "the message about a new key must lead to the mystery shop";
  ASSERT_EQ(player.goldKeys, 1);
  tap(closeButton);
  openCheapestBox(boxShops::furniture);
  tap(withKeys);
  waitForLid();
  confirm();
  EXPECT_EQ(player.goldKeys, 0);
  EXPECT_EQ(balanceOnServer()[2], 0);
  const size_t requestsBefore = requestCount();
  tap(withKeys);
  confirm();
  EXPECT_EQ(requestCount(), requestsBefore);
  const BoxListData& box = *boxShops::unlockedBoxes(boxShops::furniture).back();
  player.setCash(box.Price2 - 1);
  player.setGold(box.Price3 - 1);
  for (const Point paymentButton : {withCash, withGold}) {
    tap(paymentButton);
    answerQuestion(false);
    EXPECT_EQ(frontState(), inFront::mysteryBox);
  }
  EXPECT_EQ(requestCount(), requestsBefore);
  tap(closeButton);
  EXPECT_EQ(frontState(), inFront::shop);
}

TEST_F(MysteryShop, CanBeUsedAgainAfterAnyReply) {
  openCheapestBox(boxShops::furniture);
  const std::pair<const char*, Fault> answers[] = {{"the player owns all prizes", {Fault::refused, 172}},
                                                   {"too expensive", {Fault::refused, 2}},
                                                   {"late", {Fault::delayed, 500}},
                                                   {"no data", {Fault::withoutData}},
                                                   {"wrong types", {Fault::wrongTypes}}};
  for (const auto& [name, fault] : answers) {
    SCOPED_TRACE(name);
    server.setFault("addmagicbox", fault);
    tap(withCash);
    waitForLid();
    EXPECT_EQ(balance(), balanceOnServer());
    confirm();
    EXPECT_EQ(frontState(), inFront::mysteryBox);
  }
  tap(backButton);
  EXPECT_EQ(frontState(), inFront::mysteryBoxMenu);
}

TEST_F(MysteryShop, DoesNotChargeForABoxWithoutNewPrizes) {
  openCheapestBox(boxShops::licences);
  const Balance before = balance();
  for (const Point paymentButton : {withCash, withGold}) {
    tap(paymentButton);
    waitForLid();
    confirm();
  }
  EXPECT_EQ(requestCount(), 2u);
  EXPECT_EQ(balance(), before);
  EXPECT_EQ(balance(), balanceOnServer());
}

TEST_F(MysteryShop, CannotBeLeftWhileABoxOpens) {
  openCheapestBox(boxShops::costumes);
  tap(withCash);
  for (const Point point : {withCash, withGold, backButton, closeButton}) {
    stage.waitWhileFrozen([&] { return !PlayState::current().isRequestPending; });
    stage.tap(point);
    stage.run(0.05);
  }
  EXPECT_EQ(frontState(), inFront::mysteryBox);
  waitForLid();
  confirm();
  EXPECT_EQ(requestCount(), 1u);
  EXPECT_EQ(balance(), balanceOnServer());
}

TEST_F(MysteryShop, PrizeIsShownAfterTheLidHasOpened) {
  openCheapestBox(boxShops::furniture);
  server.setFault("addmagicbox", {Fault::refused, 3});  // as if the reply were lost
  tap(withCash);
  waitForReplies();
  ASSERT_TRUE(boxScreen());
  boxScreen()->setCallBackValues({BoxPrize::gold, 0});
  EXPECT_EQ(frontState(), inFront::mysteryBox);
  stage.run(2);
  EXPECT_EQ(frontState(), inFront::message) << "the prize must be shown even if it is worth nothing";
}

TEST_F(MysteryShop, StopsWaitingOnlyIfTheReplyIsLost) {
  openCheapestBox(boxShops::furniture);
  server.setFault("addmagicbox", {Fault::refused, 3});  // as if the reply were lost
  tap(withCash);
  waitForReplies();
  stage.run(25);
  confirm();
  ASSERT_EQ(frontState(), inFront::mysteryBox);
  boxScreen()->setCallBackValues({BoxPrize::gold, 5});
  EXPECT_EQ(frontState(), inFront::message) << "a prize that comes late must still be shown";
  confirm();

  server.setFault("addmagicbox", {Fault::heldBack});
  tap(withCash);
  stage.run(25);
  EXPECT_EQ(frontState(), inFront::mysteryBox) << "the game must go on waiting, because the reply isn't lost yet";
  server.endFaults();
  waitForLid();
  confirm();
  tap(closeButton);
  EXPECT_EQ(frontState(), inFront::shop);
}

using MysteryBoxReply = ShopWithReplies;

/// The server replies while the lid is still closed.
TEST_F(MysteryBoxReply, HudShowsTheGoldOnlyAfterTheBoxHasOpened) {
  BoxListData box;
  box.BoxType = 2;
  box.Price1 = 1;
  player.goldKeys = 3;
  player.setGold(1000);
  openMysteryBoxScreen(box);
  play->setNetworkLock(false);
  stage.run(0.6);
  stage.tap({52, 22});
  stage.frame();
  sendReply("addmagicbox", R"({"data": [5, 300, 0], "rdata2": [1, 1]})");
  stage.run(0.5);
  EXPECT_EQ(player.getM_gold(), 1300);
  EXPECT_EQ(player.goldKeys, 2);
  EXPECT_TRUE(isShown("1,000"));
  stage.run(2);
  EXPECT_TRUE(isShown("1,300"));
}

}  // namespace
