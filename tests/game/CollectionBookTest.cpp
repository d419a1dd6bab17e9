#include "src/app/Season.h"
#include "src/data/inventories/CollectInven.h"
#include "src/data/tables/Furnitures.h"
#include "src/features/progress/UICollectIcon.h"
#include "src/ui/Screen.h"
#include "tests/game/SandboxShop.h"

namespace {

using Fault = GameServer::Fault;

int daysInMonth(int month) { return month == 2 ? 29 : 30 + (month + month / 8) % 2; }

TEST(CollectionTable, HasAtLeastTwoCollectionsOnEveryDay) {
  const Stage stage;
  loadSampleTables();
  std::map<std::string, int> days;
  int daysInYear = 0;
  for (int month = 1; month <= 12; ++month)
    for (int day = 1; day <= daysInMonth(month); ++day, ++daysInYear) {
      int running = 0;
      for (const CollectData* collection : CollectDataManager::getInstance()->getList()) {
        const bool runs = Season{collection->start, collection->end}.includes(280000 + month * 100 + day);
        running += runs;
        days[collection->title] += runs;
      }
      EXPECT_GE(running, 2) << month << ' ' << day;
    }
  for (const auto& [title, count] : days)
    EXPECT_TRUE(count == daysInYear || count < daysInYear / 2) << title << ": " << count;
}

TEST(CollectionTable, HasTheSameRewardsAsTheFurnitureCatalogue) {
  const Stage stage;
  loadSampleTables();
  for (const CollectData* collection : CollectDataManager::getInstance()->getList())
    for (size_t slot = 0; slot < collection->reward.size(); ++slot) {
      const FurnitureData* piece = FurnituresManager::getInstance()->getItemByID(collection->reward[slot]);
      ASSERT_TRUE(piece) << collection->title << slot;
      EXPECT_EQ(piece->Name, collection->rewardname[slot]);
      EXPECT_EQ(piece->POP, collection->pop[slot]) << piece->Name;
      EXPECT_GT(collection->rewardvalue[slot], slot == 0 ? 0 : collection->rewardvalue[slot - 1]) << piece->Name;
    }
}

class CollectionBook : public SandboxShop {
 protected:
  void SetUp() override {
    enterWithResources(30);
    running = CollectDataManager::getInstance()->getListCollect();
    ASSERT_GE(running.size(), 2u);
  }

  void open(const CollectData& collection) {
    Screen::open(inFront::collections, {collection.num});
    waitForScreen();
    ASSERT_TRUE(isShown(collection.title));
  }
  /// Waits until the screen has opened, the server has replied, and touches are accepted again.
  void waitForScreen() {
    stage.run(1);
    waitForReplies();
    stage.run(0.3);
  }
  int collectedAmount() const { return CollectInven::getInstance()->get(running[0]->num)->amount; }
  int screenInFront() const { return play->getGamePopupState(); }
  std::string exchangeButton(size_t slot) const {
    return "-" + std::to_string(running[0]->rewardvalue[slot]) + " 교환";
  }
  std::string purchaseButton(size_t slot) const { return std::to_string(running[0]->cash[slot]) + "로 구입"; }
  int ownedOnServer(size_t slot) const {
    return fileOnServer()["furniture"][std::to_string(running[0]->reward[slot])].asInt();
  }

  CollectDataManager::List running;
};

TEST_F(CollectionBook, ArrowsTurnThroughTheRunningCollections) {
  constexpr Point previous{21, 303}, next{268, 303};
  const auto turn = [&](Point arrow, const CollectData& expected) {
    stage.tap(arrow);
    waitForScreen();
    EXPECT_TRUE(isShown(expected.title)) << expected.title;
    EXPECT_EQ(screenInFront(), inFront::collections);
  };
  open(*running.front());
  turn(previous, *running.front());
  for (size_t page = 1; page < running.size(); ++page) turn(next, *running[page]);
  turn(next, *running.back());
  turn(previous, *running[running.size() - 2]);
}

TEST_F(CollectionBook, VisitingAFriendBringsCollectionItems) {
  const int before = collectedAmount();
  openShopOf(friendMemberNo);
  ASSERT_TRUE(stage.waitFor([&] { return collectedAmount() > before; }));
  EXPECT_EQ(collectedAmount(), fileOnServer()["collected"][std::to_string(running[0]->num)].asInt());
}

TEST_F(CollectionBook, ExchangeHappensOnlyIfTheServerAccepts) {
  constexpr char done[] = "구매가 완료되었습니다.";
  open(*running[0]);
  const int before = collectedAmount(), cost = running[0]->rewardvalue[0];
  server.setFault("exchangecollectitem", {Fault::refused});
  press(exchangeButton(0));
  press("구매");
  waitForScreen();
  EXPECT_FALSE(isShown(done));
  EXPECT_TRUE(isShown("아이템을 받지 못했어요."));
  press("확인");
  EXPECT_EQ(screenInFront(), inFront::collections);
  EXPECT_EQ(collectedAmount(), before);

  const int owned = ownedOnServer(0);
  press(exchangeButton(0));
  press("구매");
  waitForScreen();
  EXPECT_TRUE(isShown(done));
  EXPECT_FALSE(isShown("구매"));
  EXPECT_EQ(collectedAmount(), before - cost);
  EXPECT_EQ(ownedOnServer(0), owned + 1);
  press("확인");
  EXPECT_EQ(screenInFront(), inFront::collections);
  press(exchangeButton(0));
  press("취소");
  EXPECT_EQ(screenInFront(), inFront::collections);
  EXPECT_EQ(collectedAmount(), before - cost);
}

TEST_F(CollectionBook, LateReplyToAnExchangeDoesNotCloseAnotherOffer) {
  open(*running[0]);
  server.setFault("exchangecollectitem", {Fault::heldBack});
  press(exchangeButton(0));
  press("구매");
  play->setNetworkLock(false);  // as if the reply to another request had arrived
  press("취소");
  press(purchaseButton(5));
  server.endFaults();
  waitForScreen();
  EXPECT_EQ(ownedOnServer(0), 1);
  EXPECT_TRUE(isShown("구매")) << "the second offer must still be available";
}

TEST_F(CollectionBook, RewardCanBeBoughtForCashInstead) {
  constexpr char done[] = "아이템이 구매되었습니다.";
  open(*running[0]);
  press(exchangeButton(5));  // too expensive: nothing happens
  EXPECT_EQ(screenInFront(), inFront::collections);

  const int cash = player.getM_cash(), cost = running[0]->cash[5];
  for (const bool isRefused : {true, false}) {
    if (isRefused) server.setFault("buycashcollectitem", {Fault::refused});
    press(purchaseButton(5));
    press("구매");
    waitForScreen();
    EXPECT_EQ(isShown(done), !isRefused);
    EXPECT_EQ(server.recentRequests("buycashcollectitem").back()["data"][3].asInt(), cost)
        << "the request must contain the price that the player has agreed to";
    EXPECT_EQ(player.getM_cash(), isRefused ? cash : cash - cost);
    EXPECT_EQ(ownedOnServer(5), isRefused ? 0 : 1);
    press("확인");
    EXPECT_EQ(screenInFront(), inFront::collections);
  }
  player.setCash(cost - 1);
  press(purchaseButton(5));
  EXPECT_EQ(screenInFront(), inFront::question) << "the game must offer more cash";
  EXPECT_FALSE(isShown("구매"));
}

TEST_F(CollectionBook, OpensFromItsButtonOnTheHud) {
  auto* icon = Stage::find<UICollectIcon>(play);
  ASSERT_TRUE(icon);
  waitForTouches();
  stage.press(*Stage::find<cUIButton>(icon));
  waitForScreen();
  waitForScreen();
  EXPECT_EQ(screenInFront(), inFront::collections);
  EXPECT_TRUE(isShown(running.back()->title));
}

}  // namespace
