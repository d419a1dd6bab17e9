#include "src/data/Price.h"
#include "src/data/cFriendManager.h"
#include "src/features/commerce/cashShop/CPannelAddCashGoldNew.h"
#include "src/features/commerce/cashShop/PopupBuyTrash.h"
#include "src/features/commerce/cashShop/UICashGoldShop.h"
#include "src/platform/ZupSendDataPlatform.h"
#include "src/play/effects/EffectAction.h"
#include "src/play/objectsOnMap.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/popups.h"
#include "tests/game/SandboxShop.h"

namespace {

using Fault = GameServer::Fault;
using Store = ZMPManagerAndroid;
using Tab = CPannelAddCashGoldNew;

class CashShops : public SandboxShop {
 protected:
  static constexpr int presentTab = 5, friendShopTab = 7;

  void SetUp() override { enterWithResources(5); }

  int screenInFront() const { return play->getGamePopupState(); }
  void open(int page) {
    Screen::open(inFront::cashShop, {page});
    waitForServer();
    ASSERT_TRUE(UIGoodsShop::findOpenShop());
  }
  void waitForServer() {
    stage.run(0.6);
    waitForReplies();
    waitForTouches();
  }
  void choose(int kind, int packNumber) {
    const UICashGoldShop* card = findCard(kind, packNumber, *UIGoodsShop::findOpenShop());
    ASSERT_TRUE(card);
    stage.tap(card->toWindow().apply({UICashGoldShop::width / 2, 20}));
    stage.run(0.1);
  }
  /// Buys a pack up to the point where the game asks the store for the payment. By then the store has the game
  /// server's key for the payment.
  void startPayment(int packNumber) {
    choose(ShopArticle::cash, packNumber);
    answerQuestion(true);
    waitForReplies();
  }
  void finishPayment(int result) {
    platform.recvBuyItemAndroid(result, {"order"});
    waitForServer();
  }
  void visitFriend() {
    cFriendManager::GetInstance()->GetFriendInfoByMemberNo(friendMemberNo)->bCanClean = false;
    openShopOf(friendMemberNo);
    stage.run(2);
    popups::closeAll();  // closes the message about a neighbour's present
    ASSERT_TRUE(stage.waitFor([&] { return screenInFront() == inFront::friendShop; }));
    waitForServer();
  }
  bool isMentioned(const std::string& text) const { return finger::containsText(stage.scene(), text); }

 private:
  static const UICashGoldShop* findCard(int kind, int packNumber, const Node& parent) {
    const auto* card = dynamic_cast<const UICashGoldShop*>(&parent);
    if (card && card->article().kind == kind && card->article().packNumber == packNumber) return card;
    for (const auto& child : parent.children())
      if (const UICashGoldShop* found = findCard(kind, packNumber, *child)) return found;
    return nullptr;
  }
};

TEST_F(CashShops, OnlyCompletedPaymentsAreCreditedAndOnlyOnce) {
  player.earlierPurchaseState = 1;
  open(Tab::cash);
  const struct {
    const char* name;
    std::function<void()> pay;
    int cash;
  } cases[] = {{"bought", [&] { finishPayment(Store::bought); }, 54},
               {"bought, reported twice",
                [&] {
                  platform.recvBuyItemAndroid(Store::bought, {"order"});
                  finishPayment(Store::bought);
                },
                54},
               {"cancelled", [&] { finishPayment(Store::cancelled); }, 0},
               {"failed", [&] { finishPayment(Store::failed); }, 0}};
  for (const auto& [name, pay, cash] : cases) {
    SCOPED_TRACE(name);
    const int before = player.getM_cash();
    startPayment(2);
    EXPECT_EQ(screenInFront(), inFront::message) << "a message must be in front while the game waits for the store";
    pay();
    EXPECT_EQ(player.getM_cash(), before + cash);
    EXPECT_EQ(fileOnServer()["cash"].asInt(), player.getM_cash());
    EXPECT_EQ(screenInFront(), inFront::cashShop);
  }

  server.setFault("getpaymentkey", {Fault::refused});
  startPayment(2);
  waitForServer();
  EXPECT_EQ(screenInFront(), inFront::cashShop)
      << "without a key for the payment, the cash shop must be in front again";
}

TEST_F(CashShops, PaidCashArrivesHoweverTheServerWritesNumbers) {
  player.earlierPurchaseState = 1;
  open(Tab::cash);
  for (const Wording wording : {Wording::texts, Wording::doubles}) {
    SCOPED_TRACE(testing::PrintToString(int(wording)));
    server.setWording(wording);
    const int before = player.getM_cash();
    startPayment(2);
    finishPayment(Store::bought);
    EXPECT_EQ(player.getM_cash(), before + 54);
    EXPECT_TRUE(isMentioned("캐시 54개를 받았어요!"));
  }
}

TEST_F(CashShops, PaidPackThatWasRefusedArrivesWithTheNextStart) {
  ASSERT_EQ(player.earlierPurchaseState, 0);
  open(Tab::cash);
  const int before = player.getM_cash();
  server.setFault("checkitem", {Fault::refused});
  startPayment(1);
  finishPayment(Store::bought);
  EXPECT_EQ(screenInFront(), inFront::cashShop);
  EXPECT_EQ(player.getM_cash(), before);
  EXPECT_EQ(player.earlierPurchaseState, 1) << "the presents for a first purchase must not be offered twice";
  startPayment(2);
  finishPayment(Store::bought);
  EXPECT_EQ(player.getM_cash(), before + 54) << "another pack must be credited meanwhile";
  for (int visit = 0; visit < 2; ++visit) {
    returnToTitle();
    enter();
    ASSERT_TRUE(waitUntilPlaying());
    waitForReplies();
    EXPECT_EQ(player.getM_cash(), before + 54 + 19) << visit;
  }
}

TEST_F(CashShops, PresentsForAFirstPurchaseAreNotOfferedAgainAfterARestart) {
  open(Tab::cash);
  server.setFault("checkitem", {Fault::refused}, 2);
  startPayment(1);
  finishPayment(Store::bought);
  returnToTitle();
  enter();
  ASSERT_TRUE(waitUntilPlaying());
  waitForReplies();
  EXPECT_EQ(player.earlierPurchaseState, 1) << "the player has paid, although the server hasn't accepted it yet";
}

TEST_F(CashShops, PlayerCanContinueWhateverTheServerReplies) {
  const struct {
    const char* mode;
    int page, kind;
  } purchases[] = {{"getpaymentkey", Tab::cash, ShopArticle::cash},
                   {"checkitem", Tab::cash, ShopArticle::cash},
                   {"buygold", Tab::gold, ShopArticle::gold},
                   {"buygarbagefinditem", Tab::cleaners, ShopArticle::cleaning},
                   {"expandorder", Tab::jobRequests, ShopArticle::jobRequests}};
  player.earlierPurchaseState = 1;
  open(Tab::cash);
  for (const auto& [mode, page, kind] : purchases)
    for (const Fault::Kind fault : {Fault::refused, Fault::withoutData, Fault::wrongTypes}) {
      SCOPED_TRACE(mode + std::to_string(fault));
      UIGoodsShop::findOpenShop()->selectTab(page);
      server.setFault(mode, {fault});
      choose(kind, 1);
      if (auto* cleaner = play->childByTag(inFront::cleaningServiceShop)) pressButton(*cleaner, 0);
      else answerQuestion(true);
      waitForReplies();
      if (kind == ShopArticle::cash) platform.recvBuyItemAndroid(Store::bought, {"order"});
      waitForServer();
      if (auto* cleaner = play->childByTag(inFront::cleaningServiceShop)) pressButton(*cleaner, -1);
      if (auto* message = play->childByTag(inFront::message)) pressButton(*message, 0);
      EXPECT_EQ(screenInFront(), inFront::cashShop);
    }
}

TEST_F(CashShops, AnotherPackCanBeBoughtIfTheStoreNeverReplies) {
  player.earlierPurchaseState = 1;
  open(Tab::cash);
  const int before = player.getM_cash();
  startPayment(1);
  const std::string first = fileOnServer()["payments"].getMemberNames().at(0);
  stage.run(31);
  pressButton(*play->childByTag(inFront::message), 0);
  EXPECT_EQ(screenInFront(), inFront::cashShop);
  startPayment(2);
  platform.recvBuyItemAndroid(Store::bought, {"order", "prismelle.item.1", first});
  waitForServer();
  EXPECT_EQ(player.getM_cash(), before + 19);
  EXPECT_EQ(screenInFront(), inFront::message)
      << "only the first pack has arrived, so the message for the second one must stay";
  finishPayment(Store::bought);
  EXPECT_EQ(player.getM_cash(), before + 19 + 54);
  EXPECT_EQ(screenInFront(), inFront::cashShop);
}

TEST_F(CashShops, PresentGoesToTheFriendAndTheNextPackToThePlayer) {
  player.earlierPurchaseState = 0;
  visitFriend();
  open(presentTab);
  const int before = player.getM_cash();
  const auto receiver = [&] { return server.recentRequests("checkitem").back()["data"][3].asString(); };
  for (const int result : {Store::failed, Store::bought}) {
    startPayment(1);
    finishPayment(result);
  }
  EXPECT_EQ(receiver(), std::to_string(friendMemberNo));
  EXPECT_EQ(player.getM_cash(), before);
  UIGoodsShop::findOpenShop()->BackToGamePlay();
  EXPECT_EQ(screenInFront(), inFront::friendShop);
  openShopOf(playerMemberNo);
  stage.run(2);
  clearMessages();
  open(Tab::cash);
  const int own = player.getM_cash();
  startPayment(1);
  finishPayment(Store::bought);
  EXPECT_EQ(receiver(), "0");
  EXPECT_EQ(player.getM_cash(), own + 19);
}

TEST_F(CashShops, PacksShowOnlyPresentsThatAreStillAvailable) {
  constexpr auto none = ShopArticle::none, month = ShopArticle::ofMonthSale, first = ShopArticle::ofFirstPurchase;
  const auto marks = [] {
    std::vector<ShopArticle::IncludedPresents> marks;
    for (const ShopArticle& pack : goods::cashForPlayer()) marks.push_back(pack.includedPresents);
    return marks;
  };
  player.earlierPurchaseState = 0;
  player.setMonthSaleState(1);
  player.setM_level(4);
  EXPECT_EQ(marks(), (std::vector{none, none, none, first, none, none}))
      << "the month's presents must not be offered below level 5";
  player.setM_level(5);
  EXPECT_EQ(marks(), (std::vector{month, month, month, first, month, month}));
  open(Tab::cash);
  startPayment(1);
  finishPayment(Store::bought);
  EXPECT_EQ(marks(), std::vector(6, none));
}

TEST_F(CashShops, PurchaseAddsNoSecondDailyKey) {
  const auto keys = [] {
    return std::ranges::count(objectsOnMap<EffectAction>(), Reward::goldKey,
                              [](const auto& drop) { return drop->reward(); });
  };
  stage.run(1);
  ASSERT_EQ(keys(), 1);
  open(Tab::cash);
  startPayment(1);
  finishPayment(Store::bought);
  UIGoodsShop::findOpenShop()->BackToGamePlay();
  stage.run(1);
  EXPECT_EQ(keys(), 1);
}

TEST_F(CashShops, RewardForAReviewIsPaidAtOnce) {
  const int before = player.getM_cash();
  ZupSendData::callEventReward(1);
  waitForReplies();
  EXPECT_EQ(player.getM_cash(), before + 5);
}

TEST_F(CashShops, GoldCostsThePriceOnItsCard) {
  open(Tab::gold);
  const int64_t gold = player.getM_gold();
  const int cash = player.getM_cash();
  choose(ShopArticle::gold, 2);
  answerQuestion(true);
  waitForServer();
  EXPECT_EQ(player.getM_gold(), gold + 5000);
  EXPECT_EQ(player.getM_cash(), cash - 20);
  player.setCash(19);
  choose(ShopArticle::gold, 2);
  answerQuestion(true);
  EXPECT_EQ(screenInFront(), inFront::cashShop);
  choose(ShopArticle::cash, 1);
  EXPECT_EQ(screenInFront(), inFront::question) << "the cash packs must be in view";
}

TEST_F(CashShops, MessageAboutAPurchaseIsGoneBeforeTheNext) {
  open(Tab::gold);
  server.setFault("buygold", {Fault::refused});
  for (const char* news : {"골드를 구매하지 못했어요.", "골드 2,000개를 받았어요!"}) {
    choose(ShopArticle::gold, 1);
    EXPECT_FALSE(isMentioned("골드를 구매하지 못했어요."));
    answerQuestion(true);
    waitForServer();
    EXPECT_TRUE(isMentioned(news));
  }
  choose(ShopArticle::gold, 1);
  EXPECT_FALSE(isMentioned("골드 2,000개를 받았어요!"));
}

TEST_F(CashShops, RapidTapsDoNotConfirmANewQuestion) {
  open(Tab::gold);
  constexpr Point packAndYes{150, 95};
  for (const size_t bought : {0, 1}) {
    for (int tap = 0; tap < 10; ++tap) {
      stage.tap(packAndYes);
      stage.run(0.2);
    }
    waitForReplies();
    EXPECT_EQ(server.recentRequests("buygold").size(), bought);
    stage.run(0.6);
  }
}

TEST_F(CashShops, GoldPackNumberIsItsPlaceInTheTable) {
  loadTable("Gold.plist", {{{"Gold", "3000"}, {"Cash", "12"}}, {{"Gold", "2000"}, {"Cash", "10"}}});
  open(Tab::gold);
  for (const int place : {1, 2}) {
    choose(ShopArticle::gold, place);
    answerQuestion(true);
    waitForServer();
    EXPECT_EQ(server.recentRequests("buygold").back()["data"][1].asString(), "bs10" + std::to_string(place));
  }
}

TEST_F(CashShops, CleanerCanBeBoughtAgainAfterARefusal) {
  open(Tab::cleaners);
  choose(ShopArticle::cleaning, 1);
  const Ptr<PopupBuyTrash> popup(play->childByTag<PopupBuyTrash>(PopupBuyTrash::screenState));
  ASSERT_TRUE(popup);
  server.setFault("buygarbagefinditem", {Fault::refused});
  const int before = player.getM_cash();
  for (const int paid : {0, 5}) {
    pressButton(*popup, 0);
    waitForServer();
    EXPECT_EQ(player.getM_cash(), before - paid);
  }
  EXPECT_TRUE(isMentioned("하루 자동 청소권을 구매하셨습니다."));
  EXPECT_TRUE(isMentioned("사용 종료일: 1 일후"));
  pressButton(*popup, 1);
  EXPECT_EQ(screenInFront(), inFront::cashShop);

  choose(ShopArticle::cleaning, 2);
  pressButton(*play->childByTag(inFront::cleaningServiceShop), 0);
  waitForServer();
  EXPECT_TRUE(isMentioned("사용 종료일: 4 일후")) << "the day that was left must be added to the three new ones";
}

TEST_F(CashShops, JobRequestsCanBeExtendedToThirty) {
  open(Tab::jobRequests);
  player.setTrainingRequestsBought(15);
  const int before = player.getM_cash();
  choose(ShopArticle::jobRequests, 1);
  EXPECT_TRUE(isMentioned("<알바 확장 현황> 최대치 30"));
  pressButton(*play->childByTag(inFront::message), 0);
  player.setTrainingRequestsBought(0);
  choose(ShopArticle::jobRequests, 1);
  answerQuestion(true);
  waitForServer();
  EXPECT_TRUE(isMentioned("알바 요청 가능 횟수가 15에서 16으로 증가하였습니다."));
  EXPECT_EQ(player.getM_cash(), before - 10);
  pressButton(*play->childByTag(inFront::message), 0);
  EXPECT_EQ(screenInFront(), inFront::cashShop);
}

TEST_F(CashShops, MissingCashInAFriendsShopOnlyShowsAMessage) {
  visitFriend();
  open(friendShopTab);
  player.setCash(1);
  choose(ShopArticle::jobRequests, 1);
  EXPECT_TRUE(isMentioned("충전 후 구입해주세요."));
  pressButton(*play->childByTag(inFront::message), 0);
  EXPECT_EQ(screenInFront(), inFront::friendCashShop);
  UIGoodsShop::findOpenShop()->BackToGamePlay();
  EXPECT_EQ(screenInFront(), inFront::friendShop);
}

TEST_F(CashShops, CouponCountsOnlyOnce) {
  open(Tab::coupon);
  EXPECT_EQ(platform.getEditStep(), ZMPManager::editCoupon);
  const std::pair<const char*, const char*> coupons[] = {{"Welcome", "보상 지급이 완료 되었습니다."},
                                                         {"WELCOME", "이미 사용 된 쿠폰"},
                                                         {"NOBODY", "유효하지 않은 번호"}};
  for (const auto& [number, message] : coupons) {
    platform.sendServerCouponNum(number);
    waitForServer();
    EXPECT_TRUE(isMentioned(message)) << message;
    pressButton(*play->childByTag(inFront::message), 0);
  }
  UIGoodsShop::findOpenShop()->BackToGamePlay();
  EXPECT_EQ(platform.getEditStep(), ZMPManager::editNone);
}

TEST_F(CashShops, MissingMoneyLeadsToTheCashShopAndBack) {
  const struct {
    int screen;
    Screen::Arguments to = {};
  } screens[] = {{inFront::licences},      {inFront::staff},          {inFront::partTimeJobs, {1, -1}},
                 {inFront::furnitureShop}, {inFront::beautyMagazine}, {inFront::collections, {13}},
                 {inFront::shopClasses}};
  for (const auto& [screen, to] : screens)
    for (const Money money : {Money::cash, Money::gold}) {
      SCOPED_TRACE(screen);
      Screen::open(screen, to);
      waitForServer();
      ASSERT_EQ(screenInFront(), screen);
      for (const bool yes : {false, true}) {
        Price{money, 1'000'000'000'000}.offerMoreMoney();
        answerQuestion(yes);
        waitForServer();
        EXPECT_EQ(screenInFront(), yes ? +inFront::cashShop : screen);
      }
      EXPECT_FALSE(play->childByTag(screen));
      ASSERT_TRUE(UIGoodsShop::findOpenShop());
      choose(money == Money::cash ? ShopArticle::cash : ShopArticle::gold, 1);
      answerQuestion(false);
      UIGoodsShop::findOpenShop()->BackToGamePlay();
      waitForServer();
      EXPECT_EQ(screenInFront(), screen);
      Screen::close(screen);
      EXPECT_EQ(screenInFront(), inFront::shop);
      clearMessages();
    }
}

}  // namespace
