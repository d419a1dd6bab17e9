#include <tuple>

#include "src/data/LevelUpManager.h"
#include "src/data/inventories/FurnitureInven.h"
#include "src/data/tables/Offers.h"
#include "src/features/commerce/cashShop/CPannelAddAngel.h"
#include "src/features/commerce/offers/PopupDailySale.h"
#include "src/features/commerce/offers/PopupFirstBuyEvent.h"
#include "src/features/commerce/offers/PopupMonthSale.h"
#include "src/features/decorating/ZupSendDataItem.h"
#include "src/play/Prompts.h"
#include "src/play/callIfOpen.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/popups.h"
#include "tests/game/SandboxShop.h"
#include "tests/net/Answers.h"

namespace {

using Store = ZMPManagerAndroid;

constexpr char jobs[] = "trainingorderlist[7]";

/// Offers that come after the start of play, when the player has done nothing for a while.
class StartOffers : public Answers {
 protected:
  StartOffers() {
    loadSampleTables();
    player.setM_level(5);
  }
};

TEST_F(StartOffers, GoOnWhateverIsAnswered) {
  constexpr char daily[] = "checkspecialitem[1]";
  const struct {
    const char *mode, *members;
    int code, level;
    std::string next;
    int later;  // the window in front, after the player has done nothing for a while
  } cases[] = {
      {"chkfirstpayment", R"({"rdata2": [0], "data": [1]})", 0, 5, jobs, inFront::monthSale},
      {"chkfirstpayment", R"({"rdata2": [0], "data": [0]})", 0, 5, daily, inFront::shop},
      {"chkfirstpayment", R"({"rdata2": [0], "data": [0]})", 0, 4, jobs, inFront::shop},
      {"chkfirstpayment", R"({"rdata2": [0]})", 1, 5, daily, inFront::shop},
      {"chkfirstpayment", R"({"rdata2": [0], "data": "none"})", 0, 5, daily, inFront::shop},
      // Here the game only wants to know the answer, so no offer follows.
      {"chkfirstpayment", R"({"rdata2": [1], "data": [1]})", 0, 5, "", inFront::shop},
      {"checkspecialitem", R"({"data": [2]})", 0, 5, jobs, inFront::dailySale},
      {"checkspecialitem", R"({"data": [0]})", 0, 5, jobs, inFront::shop},
      {"checkspecialitem", R"({"data": []})", 0, 5, jobs, inFront::shop},
      {"checkspecialitem", "{}", 1, 5, jobs, inFront::shop},
  };
  for (const auto& [mode, members, code, level, next, state] : cases) {
    SCOPED_TRACE(std::string(mode) + members + std::to_string(level));
    player.setM_level(level);
    answer(mode, members, code);
    EXPECT_EQ(asked(), next);
    stage.run(21);
    EXPECT_EQ(PlayState::current().popupState, state);
    if (Node* popup = state == inFront::shop ? nullptr : play->childByTag(state)) popups::close(popup);
  }
}

TEST_F(StartOffers, AreNotMadeOnceHeHasBought) {
  answer("chkfirstpayment", R"({"rdata2": [0], "data": [1]})");
  EXPECT_EQ(asked(), jobs);
  player.setMonthSaleState(0);
  stage.run(21);
  EXPECT_EQ(PlayState::current().popupState, inFront::shop);
  EXPECT_EQ(asked(), "checkspecialitem[1]") << "the next offer must be asked for";
}

TEST_F(StartOffers, GoOnWhenTheyAreClosed) {
  constexpr int buy = 0, cross = 1, lookAgain = 0, leave = 1;
  onStartMonthSale(PopupMonthSale::startOfPlay);
  press(cross);
  EXPECT_EQ(asked(), "checkspecialitem[1]");

  onStartMonthSale(PopupMonthSale::startOfPlay);
  press(buy);
  EXPECT_TRUE(player.getIsDailySale()) << "the next offer must wait until the cash shop is closed";
  ASSERT_EQ(PlayState::current().popupState, inFront::cashShop);
  play->childByTag<ZupBaseLayer>(inFront::cashShop)->BackToGamePlay();

  onStartDailySale(3);
  press(cross);
  press(lookAgain);
  EXPECT_EQ(PlayState::current().popupState, inFront::dailySale);
  EXPECT_EQ(asked(), "");
  press(cross);
  press(leave);
  EXPECT_EQ(PlayState::current().popupState, inFront::shop);
}

TEST_F(StartOffers, AReviewIsAskedForOnceALevel) {
  for (const int level : {5, 7}) {
    player.setM_level(level);
    for (int time = 0; time < 2; ++time) answer("geteventrewardlist", R"({"data": []})");
    stage.run(21);
    ASSERT_EQ(PlayState::current().popupState, inFront::review) << level;
    popups::closeAll();
    stage.run(21);
    EXPECT_EQ(PlayState::current().popupState, inFront::shop);
  }
}

TEST_F(StartOffers, WhoeverBroughtThePlayerIsAskedForUntilHeHasAnswered) {
  enum Then { isKilled, answers };
  const auto isAsked = [&](int level, Then then) {
    player.setM_level(level);
    Prompts* prompts = new Prompts;  // each start of the game has its own
    play->addChild(prompts);
    prompts->RecommendCheck();
    stage.run(21);
    const bool isThere = play->childByTag(inFront::recommender);
    constexpr int cancel = 2;
    if (isThere && then == answers) press(cancel);
    popups::closeAll();
    prompts->removeFromParent();
    return isThere;
  };
  EXPECT_FALSE(isAsked(3, answers)) << "players must not be asked below level 4";
  EXPECT_TRUE(isAsked(4, isKilled));
  EXPECT_FALSE(isAsked(5, answers)) << "players must not be asked above level 4";
  EXPECT_TRUE(isAsked(4, answers));
  EXPECT_FALSE(isAsked(4, answers));
}

TEST_F(StartOffers, ComeOneAtATimeAndAfterANewLevel) {
  std::vector<int> seen;
  for (const int offer : {1, 2}) play->prompts()->queuePrompt([&seen, offer] { seen.push_back(offer); });
  LevelUpManager::getInstance()->onLevelConfirmed();
  stage.run(25);
  EXPECT_EQ(seen, std::vector<int>{});
  LevelUpManager::getInstance()->forgetPlayer();
  stage.run(25);
  EXPECT_EQ(seen, std::vector{1});
  constexpr Point street{120, 60};
  for (int tap = 0; tap < 15; ++tap) {
    stage.run(2);
    stage.tap(street);
  }
  EXPECT_EQ(seen, std::vector{1}) << "no offer may open while the player keeps tapping";
  stage.run(5);
  EXPECT_EQ(seen, (std::vector{1, 2}));
}

TEST_F(StartOffers, TakeNoTapThatWasMeantForTheShop) {
  play->prompts()->queuePrompt([] { onStartMonthSale(PopupMonthSale::startOfPlay); });
  const auto isOpen = [] { return PlayState::current().popupState == inFront::monthSale; };
  ASSERT_TRUE(stage.waitFor(isOpen));
  for (const double later : {0.45, 0.6}) {
    EXPECT_TRUE(isOpen());
    stage.run(later);
    stage.press(*Stage::find<cUIButton>(play->childByTag(inFront::monthSale)));
    stage.run(0.1);
  }
  EXPECT_FALSE(isOpen());
}

TEST_F(StartOffers, SayWhatIsReallyPaid) {
  for (const DailySaleData* sale : DailySaleDataManager::getInstance()->getList()) {
    const CashData* pack = CashDataManager::getInstance()->getItemByIdx(sale->code - 1);
    ASSERT_TRUE(pack);
    EXPECT_EQ(sale->salecost, static_cast<int>(pack->Won)) << sale->level << ' ' << sale->pnum;
  }
  Screen::open(inFront::monthSale);
  for (const char* words : {"최대 200 하트", "최대 열쇠 30개"}) EXPECT_TRUE(isShown(words)) << words;
  popups::closeAll();
  Screen::open(inFront::firstPurchase);
  EXPECT_TRUE(isShown("29,000원 바로 구매하기"));
  press(0);
  EXPECT_EQ(player.purchase.amount, 29000);
}

using QuietShop = SandboxShop;

TEST_F(QuietShop, HearsOfANewServiceAWhileAfterTheLevel) {
  constexpr int beforeAnyOffer = 3, permed = 7;
  server.setStartLevel(beforeAnyOffer);
  enter();
  ASSERT_TRUE(plays());
  settle();
  clearMessages();
  player.setM_level(permed);
  player.setEXP(player.getM_Exp() + 1);
  stage.run(5);
  EXPECT_EQ(PlayState::current().popupState, inFront::shop);
  stage.run(20);
  EXPECT_EQ(PlayState::current().popupState, inFront::message);
}

/// Offers with a game server that credits the purchases.
class Offers : public SandboxShop {
 protected:
  void SetUp() override {
    enter();
    ASSERT_TRUE(plays());
    settle();
    clearMessages();
    settle();
  }
  /// Ends the current payment with that result of the store.
  void pay(int result) {
    settle();
    platform.recvBuyItemAndroid(result, {});
    settle();
    stage.run(0.5);
  }
  template <class Screen>
  void press(int button) {
    ASSERT_TRUE(findScreen<Screen>());
    pressButton(*findScreen<Screen>(), button);
  }
};

TEST_F(Offers, ASaleIsThereUntilItIsPaid) {
  constexpr int plant = 6001;
  const auto plants = [] {
    const auto* owned = FurnitureInven::getInstance()->getFurniture(plant);
    return owned ? owned->amount : 0;
  };
  ZupSendDataItem::callMyShopItem();
  settle();
  const int before = plants(), cash = player.getM_cash();
  onStartDailySale(2);
  for (const int result : {Store::cancelled, Store::failed, Store::bought}) {
    SCOPED_TRACE(result);
    press<PopupDailySale>(0);
    answerQuestion(true);
    EXPECT_EQ(PlayState::current().popupState, inFront::message)
        << "a message must be in front while the game waits for the store";
    pay(result);
    EXPECT_EQ(findScreen<PopupDailySale>() == nullptr, result == Store::bought);
  }
  EXPECT_EQ(player.getM_cash(), cash + 54);
  EXPECT_EQ(plants(), before + 2);
}

TEST_F(Offers, TheFirstPurchaseBringsItsPresentsAndTheMonthsOnce) {
  constexpr int monthsHearts = 50, monthsKeys = 5, firstKeys = 10;
  const int64_t keys = player.goldKeys;
  const int hearts = player.hearts;
  const int cash = player.getM_cash();
  Screen::open(inFront::firstPurchase);
  press<PopupFirstBuyEvent>(0);
  pay(Store::cancelled);
  EXPECT_FALSE(player.firstBuyFlag);
  press<PopupFirstBuyEvent>(0);
  pay(Store::bought);
  EXPECT_FALSE(findScreen<PopupFirstBuyEvent>());
  EXPECT_TRUE(player.firstBuyFlag);
  EXPECT_EQ(player.getM_cash(), cash + 368);
  EXPECT_EQ(player.goldKeys, keys + firstKeys + monthsKeys);
  EXPECT_EQ(player.hearts, hearts + monthsHearts);
}

class PaidOffers : public Offers {
 protected:
  void SetUp() override { moveIn(12); }
  auto purse() const { return std::tuple(player.getM_cash(), player.hearts, player.goldKeys); }
  auto purseOnServer() const {
    const Json::Value file = fileOnServer();
    return std::tuple(file["cash"].asInt(), file["heart"].asInt(), file["goldkeys"].asInt64());
  }
};

TEST_F(PaidOffers, BringWhatHeIsTold) {
  const struct {
    int saleOfTheDay;  // 0: the offer for the first purchase, which is also the first one in the month
    Wording wording;
    const char *cash, *presents;
  } cases[] = {
      {0, Wording::texts, "캐시 368개를 받았어요!", "선물로 황금열쇠 20개, 자동 청소 1일, 하트 80개를 받았어요!"},
      {2, Wording::doubles, "캐시 54개를 받았어요!",
       "선물로 커다란 곰 인형 1개, 헤어 왁스 16개, 하트 50개를 받았어요!"},
      {3, Wording::plain, "캐시 117개를 받았어요!", "선물로 황금열쇠 8개, 리본 핀 8개, 자동 청소 3일을 받았어요!"}};
  for (const auto& [sale, wording, cash, presents] : cases) {
    SCOPED_TRACE(sale);
    server.setWording(wording);
    if (sale) {
      onStartDailySale(sale);
      press<PopupDailySale>(0);
      answerQuestion(true);
    } else {
      Screen::open(inFront::firstPurchase);
      press<PopupFirstBuyEvent>(0);
    }
    pay(Store::bought);
    EXPECT_TRUE(isShown(cash));
    EXPECT_TRUE(isShown(presents));
    EXPECT_EQ(purse(), purseOnServer());
    clearMessages();
  }
}

class LateOffers : public Offers {
 protected:
  void SetUp() override { moveIn(40); }
};

TEST_F(LateOffers, CountTheCashThatComesAsAPresentBeforeItIsPaid) {
  onStartDailySale(3);
  press<PopupDailySale>(0);
  EXPECT_TRUE(isShown("167"));
  answerQuestion(true);
  pay(Store::bought);
  EXPECT_TRUE(isShown("캐시 167개를 받았어요!"));
}

TEST_F(Offers, NotTodayHoldsForTheDay) {
  const auto isTicked = [&] {
    Screen::open(inFront::firstPurchase);
    stage.run(0.5);
    std::vector<int> opacities;
    for (const auto& child : findScreen<PopupFirstBuyEvent>()->children())
      if (const auto* button = dynamic_cast<const cUIButton*>(child.get())) opacities.push_back(button->opacity());
    return opacities.at(1) > 0;
  };
  constexpr int check = 1, close = 2;
  EXPECT_FALSE(isTicked());
  press<PopupFirstBuyEvent>(check);
  press<PopupFirstBuyEvent>(close);
  EXPECT_TRUE(isTicked());
  press<PopupFirstBuyEvent>(close);
  const auto he = std::exchange(player.session.userId, 1);
  EXPECT_FALSE(isTicked()) << "the tick must only count for the player who has set it";
  press<PopupFirstBuyEvent>(close);
  player.session.userId = he;
  EXPECT_TRUE(isTicked());
  press<PopupFirstBuyEvent>(close);
  player.serverTime = "270301120000";
  EXPECT_FALSE(isTicked());
  SandboxShop::press("오늘 하루 보지않기");
  press<PopupFirstBuyEvent>(close);
  EXPECT_TRUE(isTicked()) << "a tap on the words beside the box must tick it, too";
}

TEST_F(Offers, WingsAreAskedForOnceAndSoldAgain) {
  Screen::open(inFront::wings);
  stage.run(0.6);
  constexpr int firstCard = 5;  // after the tabs and the cross
  constexpr int thanks = 1;
  for (const auto& [offer, agrees, said] : {std::tuple(0, false, -1),
                                            {0, true, thanks},
                                            {5, true, int{PopupManager::tooFewButtons}},
                                            {0, true, thanks}}) {
    SCOPED_TRACE(offer);
    const int64_t end = player.remainWing;
    press<CPannelAddAngel>(firstCard + offer);
    answerQuestion(agrees);
    settle();
    EXPECT_FALSE(play->childByTag(inFront::question));
    EXPECT_EQ(message(), said);
    EXPECT_EQ(player.remainWing > end, said == thanks);
    PopupManager::sharedManager()->removeAllPopupWindow();
    EXPECT_EQ(PlayState::current().popupState, inFront::wings);
  }
  EXPECT_TRUE(isShown("남은 시간 1시간 59분")) << "the wings must last two hours";
  constexpr int cross = 1;
  press<CPannelAddAngel>(cross);
  EXPECT_EQ(PlayState::current().popupState, inFront::shop);

  leave();
  enter();
  ASSERT_TRUE(plays());
  constexpr int anHour = 60 * 60;
  EXPECT_GT(player.remainWing, ZupUtility::getCurrentTimeSecond() + anHour)
      << "both hours must still be there after signing in again";
}

}  // namespace
