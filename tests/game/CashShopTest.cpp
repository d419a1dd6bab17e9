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
using Shop = CPannelAddCashGoldNew;

class CashShops : public SandboxShop {
 protected:
  static constexpr int present = 5, atFriends = 7;

  void SetUp() override { moveIn(5); }

  int front() const { return play->getGamePopupState(); }
  void open(int page) {
    Screen::open(inFront::cashShop, {page});
    rest();
    ASSERT_TRUE(UIGoodsShop::current());
  }
  void rest() {
    stage.run(0.6);
    settle();
    waitForTouches();
  }
  void choose(int kind, int step) {
    const UICashGoldShop* box = boxOf(kind, step, *UIGoodsShop::current());
    ASSERT_TRUE(box);
    stage.tap(box->toWindow().apply({UICashGoldShop::width / 2, 20}));
    stage.run(0.1);
  }
  /// Buys a pack up to the point where the store is asked. By then the store has the game server's key for the
  /// payment.
  void goToStore(int step) {
    choose(Goods::cash, step);
    answerQuestion(true);
    settle();
  }
  void answer(int result) {
    platform.recvBuyItemAndroid(result, {"order"});
    rest();
  }
  void visit() {
    cFriendManager::GetInstance()->GetFriendInfoByMemberNo(friendOfMine)->bCanClean = false;
    show(friendOfMine);
    stage.run(2);
    popups::closeAll();  // closes the message about a neighbour's present
    ASSERT_TRUE(stage.waitFor([&] { return front() == inFront::friendShop; }));
    rest();
  }
  bool says(const std::string& text) const { return finger::mentions(stage.scene(), text); }

 private:
  static const UICashGoldShop* boxOf(int kind, int step, const Node& among) {
    const auto* box = dynamic_cast<const UICashGoldShop*>(&among);
    if (box && box->goods().kind == kind && box->goods().packNumber == step) return box;
    for (const auto& child : among.children())
      if (const UICashGoldShop* found = boxOf(kind, step, *child)) return found;
    return nullptr;
  }
};

TEST_F(CashShops, WhateverTheStoreSaysHeGoesOnAndIsCreditedOnce) {
  player.firstBuyFlag = 1;
  open(Shop::cash);
  const struct {
    const char* what;
    std::function<void()> happens;
    int cash;
  } cases[] = {{"yes", [&] { answer(Store::bought); }, 54},
               {"yes twice",
                [&] {
                  platform.recvBuyItemAndroid(Store::bought, {"order"});
                  answer(Store::bought);
                },
                54},
               {"he has given up", [&] { answer(Store::cancelled); }, 0},
               {"no", [&] { answer(Store::failed); }, 0}};
  for (const auto& [what, happens, cash] : cases) {
    SCOPED_TRACE(what);
    const int before = player.getM_cash();
    goToStore(2);
    EXPECT_EQ(front(), inFront::message) << "a message must be in front while the game waits for the store";
    happens();
    EXPECT_EQ(player.getM_cash(), before + cash);
    EXPECT_EQ(fileOnServer()["cash"].asInt(), player.getM_cash());
    EXPECT_EQ(front(), inFront::cashShop);
  }

  server.setFault("getpaymentkey", {Fault::refused});
  goToStore(2);
  rest();
  EXPECT_EQ(front(), inFront::cashShop) << "without a key for the payment, the cash shop must be in front again";
}

TEST_F(CashShops, WhatWasPaidForComesHoweverTheServerWritesNumbers) {
  player.firstBuyFlag = 1;
  open(Shop::cash);
  for (const Wording wording : {Wording::texts, Wording::doubles}) {
    SCOPED_TRACE(testing::PrintToString(int(wording)));
    server.setWording(wording);
    const int before = player.getM_cash();
    goToStore(2);
    answer(Store::bought);
    EXPECT_EQ(player.getM_cash(), before + 54);
    EXPECT_TRUE(says("캐시 54개를 받았어요!"));
  }
}

TEST_F(CashShops, WhatTheServerRefusesAfterHeHasPaidComesWithTheNextVisit) {
  player.firstBuyFlag = 1;
  open(Shop::cash);
  const int before = player.getM_cash();
  server.setFault("checkitem", {Fault::refused});
  goToStore(1);
  answer(Store::bought);
  EXPECT_EQ(front(), inFront::cashShop);
  EXPECT_EQ(player.getM_cash(), before);
  goToStore(2);
  answer(Store::bought);
  EXPECT_EQ(player.getM_cash(), before + 54) << "another pack must be credited meanwhile";
  for (int visit = 0; visit < 2; ++visit) {
    leave();
    enter();
    ASSERT_TRUE(plays());
    settle();
    EXPECT_EQ(player.getM_cash(), before + 54 + 19) << visit;
  }
}

TEST_F(CashShops, WhateverTheServerAnswersHeGoesOn) {
  const struct {
    const char* mode;
    int page, kind;
  } purchases[] = {{"getpaymentkey", Shop::cash, Goods::cash},
                   {"checkitem", Shop::cash, Goods::cash},
                   {"buygold", Shop::gold, Goods::gold},
                   {"buygarbagefinditem", Shop::cleaners, Goods::cleaning},
                   {"expandorder", Shop::jobRequests, Goods::jobRequests}};
  player.firstBuyFlag = 1;
  open(Shop::cash);
  for (const auto& [mode, page, kind] : purchases)
    for (const Fault::Kind fault : {Fault::refused, Fault::withoutData, Fault::wrongTypes}) {
      SCOPED_TRACE(mode + std::to_string(fault));
      UIGoodsShop::current()->selectTab(page);
      server.setFault(mode, {fault});
      choose(kind, 1);
      if (auto* cleaner = play->childByTag(inFront::cleanerShop)) pressButton(*cleaner, 0);
      else answerQuestion(true);
      settle();
      if (kind == Goods::cash) platform.recvBuyItemAndroid(Store::bought, {"order"});
      rest();
      if (auto* cleaner = play->childByTag(inFront::cleanerShop)) pressButton(*cleaner, -1);
      if (auto* message = play->childByTag(inFront::message)) pressButton(*message, 0);
      EXPECT_EQ(front(), inFront::cashShop);
    }
}

TEST_F(CashShops, AStoreThatNeverAnswersKeepsNobodyFromTheNextPack) {
  player.firstBuyFlag = 1;
  open(Shop::cash);
  const int before = player.getM_cash();
  goToStore(1);
  const std::string first = fileOnServer()["payments"].getMemberNames().at(0);
  stage.run(31);
  pressButton(*play->childByTag(inFront::message), 0);
  EXPECT_EQ(front(), inFront::cashShop);
  goToStore(2);
  platform.recvBuyItemAndroid(Store::bought, {"order", "prismelle.item.1", first});
  rest();
  EXPECT_EQ(player.getM_cash(), before + 19);
  EXPECT_EQ(front(), inFront::message)
      << "only the first pack has arrived, so the message for the second one must stay";
  answer(Store::bought);
  EXPECT_EQ(player.getM_cash(), before + 19 + 54);
  EXPECT_EQ(front(), inFront::cashShop);
}

TEST_F(CashShops, APresentIsTheFriendsAndTheNextPackHisOwn) {
  player.firstBuyFlag = 0;
  visit();
  open(present);
  const int before = player.getM_cash();
  const auto receiver = [&] { return server.recentRequests("checkitem").back()["data"][3].asString(); };
  for (const int result : {Store::failed, Store::bought}) {
    goToStore(1);
    answer(result);
  }
  EXPECT_EQ(receiver(), std::to_string(friendOfMine));
  EXPECT_EQ(player.getM_cash(), before);
  UIGoodsShop::current()->BackToGamePlay();
  EXPECT_EQ(front(), inFront::friendShop);
  show(member);
  stage.run(2);
  clearMessages();
  open(Shop::cash);
  const int own = player.getM_cash();
  goToStore(1);
  answer(Store::bought);
  EXPECT_EQ(receiver(), "0");
  EXPECT_EQ(player.getM_cash(), own + 19);
}

TEST_F(CashShops, PacksAreMarkedWithThePresentsThatAreStillToCome) {
  constexpr auto none = Goods::none, month = Goods::ofTheMonth, first = Goods::ofTheFirstPurchase;
  const auto marks = [] {
    std::vector<Goods::IncludedPresents> marks;
    for (const Goods& pack : goods::cashForPlayer()) marks.push_back(pack.presents);
    return marks;
  };
  player.firstBuyFlag = 0;
  player.setMonthSaleState(1);
  player.setM_level(4);
  EXPECT_EQ(marks(), (std::vector{none, none, none, first, none, none}))
      << "the month's presents must not be offered below level 5";
  player.setM_level(5);
  EXPECT_EQ(marks(), (std::vector{month, month, month, first, month, month}));
  open(Shop::cash);
  goToStore(1);
  answer(Store::bought);
  EXPECT_EQ(marks(), std::vector(6, none));
}

TEST_F(CashShops, TheDaysKeyLiesInTheShopOnceHoweverMuchIsBought) {
  const auto keys = [] {
    return std::ranges::count(objectsOnMap<EffectAction>(), Reward::goldKey,
                              [](const auto& drop) { return drop->reward(); });
  };
  stage.run(1);
  ASSERT_EQ(keys(), 1);
  open(Shop::cash);
  goToStore(1);
  answer(Store::bought);
  UIGoodsShop::current()->BackToGamePlay();
  stage.run(1);
  EXPECT_EQ(keys(), 1);
}

TEST_F(CashShops, AReviewPaysAtOnce) {
  const int before = player.getM_cash();
  ZupSendData::callEventReward(1);
  settle();
  EXPECT_EQ(player.getM_cash(), before + 5);
}

TEST_F(CashShops, GoldCostsWhatTheBoxSays) {
  open(Shop::gold);
  const int64_t gold = player.getM_gold();
  const int cash = player.getM_cash();
  choose(Goods::gold, 2);
  answerQuestion(true);
  rest();
  EXPECT_EQ(player.getM_gold(), gold + 5000);
  EXPECT_EQ(player.getM_cash(), cash - 20);
  player.setCash(19);
  choose(Goods::gold, 2);
  answerQuestion(true);
  EXPECT_EQ(front(), inFront::cashShop);
  choose(Goods::cash, 1);
  EXPECT_EQ(front(), inFront::question) << "the cash packs must be in view";
}

TEST_F(CashShops, NewsOfOnePurchaseIsNotSaidOfTheNext) {
  open(Shop::gold);
  server.setFault("buygold", {Fault::refused});
  for (const char* news : {"골드를 구매하지 못했어요.", "골드 2,000개를 받았어요!"}) {
    choose(Goods::gold, 1);
    EXPECT_FALSE(says("골드를 구매하지 못했어요."));
    answerQuestion(true);
    rest();
    EXPECT_TRUE(says(news));
  }
  choose(Goods::gold, 1);
  EXPECT_FALSE(says("골드 2,000개를 받았어요!"));
}

TEST_F(CashShops, WhoTapsOnAndOnBuysOnceAndOnlyWhatHeHasRead) {
  open(Shop::gold);
  constexpr Point packAndYes{150, 95};
  for (const size_t bought : {0, 1}) {
    for (int tap = 0; tap < 10; ++tap) {
      stage.tap(packAndYes);
      stage.run(0.2);
    }
    settle();
    EXPECT_EQ(server.recentRequests("buygold").size(), bought);
    stage.run(0.6);
  }
}

TEST_F(CashShops, AGoldPackIsTheOneInItsPlaceWhateverItCosts) {
  loadTable("Gold.plist", {{{"Gold", "3000"}, {"Cash", "12"}}, {{"Gold", "2000"}, {"Cash", "10"}}});
  open(Shop::gold);
  for (const int place : {1, 2}) {
    choose(Goods::gold, place);
    answerQuestion(true);
    rest();
    EXPECT_EQ(server.recentRequests("buygold").back()["data"][1].asString(), "bs10" + std::to_string(place));
  }
}

TEST_F(CashShops, ARefusedCleanerCanBeAskedAgain) {
  open(Shop::cleaners);
  choose(Goods::cleaning, 1);
  const Ptr<PopupBuyTrash> popup(play->childByTag<PopupBuyTrash>(PopupBuyTrash::sceneTag));
  ASSERT_TRUE(popup);
  server.setFault("buygarbagefinditem", {Fault::refused});
  const int before = player.getM_cash();
  for (const int paid : {0, 5}) {
    pressButton(*popup, 0);
    rest();
    EXPECT_EQ(player.getM_cash(), before - paid);
  }
  EXPECT_TRUE(says("하루 자동 청소권을 구매하셨습니다."));
  EXPECT_TRUE(says("사용 종료일: 1 일후"));
  pressButton(*popup, 1);
  EXPECT_EQ(front(), inFront::cashShop);

  choose(Goods::cleaning, 2);
  pressButton(*play->childByTag(inFront::cleanerShop), 0);
  rest();
  EXPECT_TRUE(says("사용 종료일: 4 일후")) << "the day that was left must be added to the three new ones";
}

TEST_F(CashShops, RequestsCanBeExtendedUpToThirty) {
  open(Shop::jobRequests);
  player.setTrainingRequestsBought(15);
  const int before = player.getM_cash();
  choose(Goods::jobRequests, 1);
  EXPECT_TRUE(says("<알바 확장 현황> 최대치 30"));
  pressButton(*play->childByTag(inFront::message), 0);
  player.setTrainingRequestsBought(0);
  choose(Goods::jobRequests, 1);
  answerQuestion(true);
  rest();
  EXPECT_TRUE(says("알바 요청 가능 횟수가 15에서 16으로 증가하였습니다."));
  EXPECT_EQ(player.getM_cash(), before - 10);
  pressButton(*play->childByTag(inFront::message), 0);
  EXPECT_EQ(front(), inFront::cashShop);
}

TEST_F(CashShops, AtAFriendsItIsOnlySaidThatCashIsShort) {
  visit();
  open(atFriends);
  player.setCash(1);
  choose(Goods::jobRequests, 1);
  EXPECT_TRUE(says("충전 후 구입해주세요."));
  pressButton(*play->childByTag(inFront::message), 0);
  EXPECT_EQ(front(), inFront::friendCashShop);
  UIGoodsShop::current()->BackToGamePlay();
  EXPECT_EQ(front(), inFront::friendShop);
}

TEST_F(CashShops, ACouponCountsOnce) {
  open(Shop::coupon);
  EXPECT_EQ(platform.getEditStep(), ZMPManager::editCoupon);
  const std::pair<const char*, const char*> coupons[] = {{"Welcome", "보상 지급이 완료 되었습니다."},
                                                         {"WELCOME", "이미 사용 된 쿠폰"},
                                                         {"NOBODY", "유효하지 않은 번호"}};
  for (const auto& [number, message] : coupons) {
    platform.sendServerCouponNum(number);
    rest();
    EXPECT_TRUE(says(message)) << message;
    pressButton(*play->childByTag(inFront::message), 0);
  }
  UIGoodsShop::current()->BackToGamePlay();
  EXPECT_EQ(platform.getEditStep(), ZMPManager::editNone);
}

TEST_F(CashShops, WhoeverHasTooLittleGetsThereAndBack) {
  const struct {
    int screen;
    Screen::Arguments to = {};
  } asking[] = {{inFront::licences},      {inFront::staff},          {inFront::partTimeJobs, {1, -1}},
                {inFront::furnitureShop}, {inFront::beautyMagazine}, {inFront::collections, {13}},
                {inFront::shopClasses}};
  for (const auto& [screen, to] : asking)
    for (const Money money : {Money::cash, Money::gold}) {
      SCOPED_TRACE(screen);
      Screen::open(screen, to);
      rest();
      ASSERT_EQ(front(), screen);
      for (const bool yes : {false, true}) {
        Price{money, 1'000'000'000'000}.offerMore();
        answerQuestion(yes);
        rest();
        EXPECT_EQ(front(), yes ? +inFront::cashShop : screen);
      }
      EXPECT_FALSE(play->childByTag(screen));
      ASSERT_TRUE(UIGoodsShop::current());
      choose(money == Money::cash ? Goods::cash : Goods::gold, 1);
      answerQuestion(false);
      UIGoodsShop::current()->BackToGamePlay();
      rest();
      EXPECT_EQ(front(), screen);
      Screen::close(screen);
      EXPECT_EQ(front(), inFront::shop);
      clearMessages();
    }
}

}  // namespace
