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
#include "tests/net/Answers.h"

namespace {

using Fault = GameServer::Fault;

/// A player in the mystery shop, and the server that fills its boxes.
class MysteryShop : public SandboxShop {
 protected:
  void SetUp() override {
    std::filesystem::remove_all(files::toDiskPath(tableFolder));
    unpackResources(stage);
    changeTables();
    server.setStartLevel(12);
    enter();
    ASSERT_TRUE(plays());
    settle();
    clearMessages();
  }

  virtual void changeTables() {}

  void tap(Point point) {
    stage.run(0.6);
    waitForTouches();
    stage.tap(point);
    stage.run(0.1);
  }
  int front() const { return play->getGamePopupState(); }
  GameSceneMysteryBoxItem* box() { return play->childByTag<GameSceneMysteryBoxItem>(inFront::mysteryBox); }
  void openCheapest(int shop) { onStartMysteryBox(*boxShops::boxes(shop).back()); }
  void openLatest(int shop) { onStartMysteryBox(*boxShops::boxes(shop).front()); }
  /// Waits until the lid is up and the server has replied.
  void watch() {
    settle();
    stage.run(2);
  }
  void confirm() {
    ASSERT_EQ(front(), inFront::message);
    pressButton(*play->childByTag(inFront::message), 0);
  }
  size_t asked() const { return server.recentRequests("addmagicbox").size(); }

  /// Gold, cash and keys, without what customers have paid since the last save.
  using Purse = std::array<int64_t, 3>;
  Purse purse() const {
    return {player.getM_gold() - player.activity.earned[0], player.getM_cash(), player.goldKeys};
  }
  Purse purseOnServer() const {
    const Json::Value file = fileOnServer();
    return {file["gold"].asInt64(), file["cash"].asInt64(), file["goldkeys"].asInt64()};
  }
  /// Returns how many things the player owns, of the kinds that can be in boxes.
  int belongings() const {
    int count = std::ssize(LicenseInven::getInstance()->getList());
    for (const auto* own : FurnitureInven::getInstance()->getList()) count += own->amount;
    for (const auto* own : CharacItemsInven::getInstance()->getList()) count += own->amount;
    return count;
  }

  /// Returns which licences of each set the player has.
  static std::map<int, std::array<bool, 5>> sets() {
    std::map<int, std::array<bool, 5>> sets;
    for (const auto* set : LicenseSetInven::getInstance()->getList()) sets[set->number] = set->isOwned;
    return sets;
  }

  static constexpr Point closeButton{462, 304}, back{435, 268}, licenceDoor{57, 120}, furnitureDoor{160, 120},
      firstBox{62, 120}, secondBox{172, 120}, withKeys{52, 22}, withCash{152, 22}, withGold{102, 56};
};

TEST_F(MysteryShop, LeadsToABoxAndBack) {
  Screen::open(inFront::mysteryShop);
  settle();
  tap(furnitureDoor);
  EXPECT_EQ(front(), inFront::mysteryBoxMenu);
  tap(firstBox);
  EXPECT_EQ(front(), inFront::mysteryBox);
  EXPECT_TRUE(Stage::find<GameSceneMysteryBoxItemDP>(box()));
  tap(back);
  EXPECT_EQ(front(), inFront::mysteryBoxMenu);
  tap(back);
  EXPECT_EQ(front(), inFront::mysteryShop);
  tap(closeButton);
  EXPECT_EQ(front(), inFront::shop);
}

TEST_F(MysteryShop, ABoxIsNotPaidByTheTapsThatHaveChosenIt) {
  onStartMysteryBoxMenu(boxShops::furniture);
  stage.run(0.6);
  for (int tap = 0; tap < 10; ++tap) {
    stage.tap(withCash);
    stage.run(0.2);
  }
  settle();
  EXPECT_EQ(front(), inFront::mysteryBox);
  EXPECT_EQ(asked(), 0u);
}

class MysteryShopWithOneBox : public MysteryShop {
  void changeTables() override {
    loadTable("BoxList.plist", {{{"BoxType", "1"}, {"BoxID", "99"}},
                                {{"BoxType", "2"}, {"BoxID", "9"}, {"Bimg", "box_9"}},
                                {{"BoxType", "2"}, {"BoxID", "3"}, {"Bimg", "box_3"}}});
  }
};

TEST_F(MysteryShopWithOneBox, WhatHoldsNothingForThePlayerStaysShut) {
  Screen::open(inFront::mysteryShop);
  settle();
  tap(licenceDoor);
  EXPECT_EQ(front(), inFront::mysteryShop);
  tap(furnitureDoor);
  EXPECT_EQ(front(), inFront::mysteryBoxMenu);
  tap(secondBox);
  EXPECT_EQ(front(), inFront::mysteryBoxMenu) << "a box that isn't available yet must stay closed";
  tap(firstBox);
  EXPECT_EQ(front(), inFront::mysteryBox);
}

TEST_F(MysteryShop, APrizeIsOwnedAndPaidOnce) {
  for (const int shop : {boxShops::licences, boxShops::furniture, boxShops::costumes})
    for (const Point how : {withCash, withGold}) {
      SCOPED_TRACE(testing::Message() << shop << " at " << how.x);
      openLatest(shop);
      const Purse before = purse();
      const int owned = belongings();
      tap(how);
      watch();
      EXPECT_NE(purse(), before);
      ZupSendDataUser::callSaveActivityToServer();  // a customer may have left a tip meanwhile
      settle();
      EXPECT_EQ(purse(), purseOnServer());
      if (how.x == withCash.x) {
        EXPECT_EQ(belongings(), owned + 1) << "a box that costs cash must not contain gold";
      }
      const auto here = sets();
      LicenseSetInven::getInstance()->init();
      EXPECT_EQ(here, sets()) << "a new licence must count for its set at once";
      confirm();
      ASSERT_EQ(front(), inFront::mysteryBox);
      tap(closeButton);
      clearMessages();
    }
}

TEST_F(MysteryShop, TheLastKeyOpensABoxAndNoKeyNone) {
  ZupSendDataMagicBox::callSetMagicBox();
  settle();
  stage.run(0.5);
  ASSERT_TRUE(Stage::find<PopupOneButton>(play));
  ZupSendDataUser::callSaveActivityArray(5, 0, 0, 0, false);
  const size_t saved = server.recentRequests("saveactivity").size();
  pressButton(*Stage::find<PopupOneButton>(play), 0);
  settle();
  EXPECT_GT(server.recentRequests("saveactivity").size(), saved)
      << "gains must be saved, because the player may need them for a box";
  ASSERT_EQ(front(), inFront::mysteryShop) << "the message about a new key must lead to the mystery shop";
  ASSERT_EQ(player.goldKeys, 1);
  tap(closeButton);
  openCheapest(boxShops::furniture);
  tap(withKeys);
  watch();
  confirm();
  EXPECT_EQ(player.goldKeys, 0);
  EXPECT_EQ(purseOnServer()[2], 0);
  const size_t before = asked();
  tap(withKeys);
  confirm();
  EXPECT_EQ(asked(), before);
  const BoxListData& dear = *boxShops::boxes(boxShops::furniture).back();
  player.setCash(dear.Price2 - 1);
  player.setGold(dear.Price3 - 1);
  for (const Point how : {withCash, withGold}) {
    tap(how);
    answerQuestion(false);
    EXPECT_EQ(front(), inFront::mysteryBox);
  }
  EXPECT_EQ(asked(), before);
  tap(closeButton);
  EXPECT_EQ(front(), inFront::shop);
}

TEST_F(MysteryShop, EveryAnswerSetsThePlayerFree) {
  openCheapest(boxShops::furniture);
  const std::pair<const char*, Fault> answers[] = {{"he owns all", {Fault::refused, 172}},
                                                   {"too dear", {Fault::refused, 2}},
                                                   {"late", {Fault::delayed, 500}},
                                                   {"nothing", {Fault::withoutData}},
                                                   {"nonsense", {Fault::wrongTypes}}};
  for (const auto& [name, fault] : answers) {
    SCOPED_TRACE(name);
    server.setFault("addmagicbox", fault);
    tap(withCash);
    watch();
    EXPECT_EQ(purse(), purseOnServer());
    confirm();
    EXPECT_EQ(front(), inFront::mysteryBox);
  }
  tap(back);
  EXPECT_EQ(front(), inFront::mysteryBoxMenu);
}

TEST_F(MysteryShop, WhoeverOwnsAllThatIsInItPaysNothing) {
  openCheapest(boxShops::licences);
  const Purse before = purse();
  for (const Point how : {withCash, withGold}) {
    tap(how);
    watch();
    confirm();
  }
  EXPECT_EQ(asked(), 2u);
  EXPECT_EQ(purse(), before);
  EXPECT_EQ(purse(), purseOnServer());
}

TEST_F(MysteryShop, NobodyLeavesABoxThatOpens) {
  openCheapest(boxShops::costumes);
  tap(withCash);
  for (const Point point : {withCash, withGold, back, closeButton}) {
    stage.standStillUntil([&] { return !PlayState::current().isRequestPending; });
    stage.tap(point);
    stage.run(0.05);
  }
  EXPECT_EQ(front(), inFront::mysteryBox);
  watch();
  confirm();
  EXPECT_EQ(asked(), 1u);
  EXPECT_EQ(purse(), purseOnServer());
}

TEST_F(MysteryShop, APrizeIsShownOnceTheLidIsUp) {
  openCheapest(boxShops::furniture);
  server.setFault("addmagicbox", {Fault::refused, 3});  // as if the reply were lost
  tap(withCash);
  settle();
  ASSERT_TRUE(box());
  box()->setCallBackValues({BoxPrize::gold, 0});
  EXPECT_EQ(front(), inFront::mysteryBox);
  stage.run(2);
  EXPECT_EQ(front(), inFront::message) << "the prize must be shown even if it is worth nothing";
}

TEST_F(MysteryShop, NobodyWaitsForeverForALostAnswer) {
  openCheapest(boxShops::furniture);
  server.setFault("addmagicbox", {Fault::refused, 3});  // as if the reply were lost
  tap(withCash);
  settle();
  stage.run(25);
  confirm();
  ASSERT_EQ(front(), inFront::mysteryBox);
  box()->setCallBackValues({BoxPrize::gold, 5});
  EXPECT_EQ(front(), inFront::message) << "a prize that comes late must still be shown";
  confirm();

  server.setFault("addmagicbox", {Fault::heldBack});
  tap(withCash);
  stage.run(25);
  EXPECT_EQ(front(), inFront::mysteryBox) << "the game must go on waiting, because the reply isn't lost yet";
  server.endFaults();
  watch();
  confirm();
  tap(closeButton);
  EXPECT_EQ(front(), inFront::shop);
}

/// The server replies while the lid is still closed. The HUD must not show the gold before the box is open.
TEST_F(Answers, GoldFromABoxCountsOnceItIsSeen) {
  BoxListData box;
  box.BoxType = 2;
  box.Price1 = 1;
  player.goldKeys = 3;
  player.setGold(1000);
  onStartMysteryBox(box);
  play->setNetworkLock(false);
  stage.run(0.6);
  stage.tap({52, 22});
  stage.frame();
  answer("addmagicbox", R"({"data": [5, 300, 0], "rdata2": [1, 1]})");
  stage.run(0.5);
  EXPECT_EQ(player.getM_gold(), 1300);
  EXPECT_EQ(player.goldKeys, 2);
  EXPECT_TRUE(isShown("1,000"));
  stage.run(2);
  EXPECT_TRUE(isShown("1,300"));
}

}  // namespace
