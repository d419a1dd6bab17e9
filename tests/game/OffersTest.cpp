#include <tuple>

#include "src/data/LevelUpManager.h"
#include "src/data/StateManager.h"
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
#include "tests/net/ShopWithReplies.h"

namespace {

using Store = ZMPManagerAndroid;

constexpr char jobsRequest[] = "trainingorderlist[7]";

/// Offers that open after the start of the game, as soon as the player hasn't touched the screen for some seconds.
class StartOffers : public ShopWithReplies {
 protected:
  StartOffers() {
    loadSampleTables();
    player.setM_level(5);
  }
};

TEST_F(StartOffers, ContinueWithTheNextRequestAfterAnyReply) {
  constexpr char dailySaleRequest[] = "checkspecialitem[1]";
  const struct {
    const char *mode, *members;
    int code, level;
    std::string nextRequest;
    int laterState;  // what is in front after the player has done nothing for some seconds
  } cases[] = {
      {"chkfirstpayment", R"({"rdata2": [0], "data": [1]})", 0, 5, jobsRequest, inFront::monthSale},
      {"chkfirstpayment", R"({"rdata2": [0], "data": [0]})", 0, 5, dailySaleRequest, inFront::shop},
      {"chkfirstpayment", R"({"rdata2": [0], "data": [0]})", 0, 4, jobsRequest, inFront::shop},
      {"chkfirstpayment", R"({"rdata2": [0]})", 1, 5, dailySaleRequest, inFront::shop},
      {"chkfirstpayment", R"({"rdata2": [0], "data": "none"})", 0, 5, dailySaleRequest, inFront::shop},
      // Here the game only needs the information, so no offer follows.
      {"chkfirstpayment", R"({"rdata2": [1], "data": [1]})", 0, 5, "", inFront::shop},
      {"checkspecialitem", R"({"data": [2]})", 0, 5, jobsRequest, inFront::dailySale},
      {"checkspecialitem", R"({"data": [0]})", 0, 5, jobsRequest, inFront::shop},
      {"checkspecialitem", R"({"data": []})", 0, 5, jobsRequest, inFront::shop},
      {"checkspecialitem", "{}", 1, 5, jobsRequest, inFront::shop},
  };
  for (const auto& [mode, members, code, level, nextRequest, laterState] : cases) {
    SCOPED_TRACE(std::string(mode) + members + std::to_string(level));
    player.setM_level(level);
    StateManager::sharedManager()->state = {};
    sendReply(mode, members, code);
    EXPECT_EQ(newRequests(), nextRequest);
    EXPECT_EQ(StateManager::sharedManager()->state.isDailyBonusHandled, nextRequest == jobsRequest)
        << "quests must only wait while another offer may follow";
    stage.run(21);
    EXPECT_EQ(PlayState::current().screenInFront, laterState);
    if (Node* popup = laterState == inFront::shop ? nullptr : play->childByTag(laterState)) popups::close(popup);
  }
}

TEST_F(StartOffers, AreSkippedIfThePlayerHasBoughtThemMeanwhile) {
  sendReply("chkfirstpayment", R"({"rdata2": [0], "data": [1]})");
  EXPECT_EQ(newRequests(), jobsRequest);
  player.setMonthSaleState(0);
  stage.run(21);
  EXPECT_EQ(PlayState::current().screenInFront, inFront::shop);
  EXPECT_EQ(newRequests(), "checkspecialitem[1]") << "the next offer must be asked for";
}

TEST_F(StartOffers, LeadToTheNextOfferWhenClosed) {
  constexpr int buyButton = 0, closeButton = 1, lookAgainButton = 0, leaveButton = 1;
  onStartMonthSale(PopupMonthSale::startOfPlay);
  press(closeButton);
  EXPECT_EQ(newRequests(), "checkspecialitem[1]");

  onStartMonthSale(PopupMonthSale::startOfPlay);
  press(buyButton);
  EXPECT_TRUE(player.getIsDailySale()) << "the next offer must wait until the cash shop is closed";
  ASSERT_EQ(PlayState::current().screenInFront, inFront::cashShop);
  play->childByTag<ZupBaseLayer>(inFront::cashShop)->BackToGamePlay();

  onStartDailySale(3);
  press(closeButton);
  press(lookAgainButton);
  EXPECT_EQ(PlayState::current().screenInFront, inFront::dailySale);
  EXPECT_EQ(newRequests(), "");
  press(closeButton);
  press(leaveButton);
  EXPECT_EQ(PlayState::current().screenInFront, inFront::shop);
}

TEST_F(StartOffers, ReviewIsRequestedOncePerLevel) {
  for (const int level : {5, 7}) {
    player.setM_level(level);
    for (int time = 0; time < 2; ++time) sendReply("geteventrewardlist", R"({"data": []})");
    stage.run(21);
    ASSERT_EQ(PlayState::current().screenInFront, inFront::reviewRequest) << level;
    popups::closeAll();
    stage.run(21);
    EXPECT_EQ(PlayState::current().screenInFront, inFront::shop);
  }
}

TEST_F(StartOffers, RecommenderQuestionReturnsAtLevelFourUntilAnswered) {
  enum Reaction { leavesTheGame, answers };
  const auto isAsked = [&](int level, Reaction reaction) {
    player.setM_level(level);
    Prompts* prompts = new Prompts;  // the game creates them at each start
    play->addChild(prompts);
    prompts->RecommendCheck();
    stage.run(21);
    const bool isOpen = play->childByTag(inFront::recommender);
    constexpr int cancelButton = 2;
    if (isOpen && reaction == answers) press(cancelButton);
    popups::closeAll();
    prompts->removeFromParent();
    return isOpen;
  };
  EXPECT_FALSE(isAsked(3, answers)) << "players must not be asked below level 4";
  EXPECT_TRUE(isAsked(4, leavesTheGame));
  EXPECT_FALSE(isAsked(5, answers)) << "players must not be asked above level 4";
  EXPECT_TRUE(isAsked(4, answers));
  EXPECT_FALSE(isAsked(4, answers));
}

TEST_F(StartOffers, OpenOneAtATimeAfterTheLevelAnnouncement) {
  std::vector<int> shownOffers;
  for (const int offer : {1, 2})
    play->prompts()->queuePrompt([&shownOffers, offer] { shownOffers.push_back(offer); });
  LevelUpManager::getInstance()->onLevelRaisedByServer();
  stage.run(25);
  EXPECT_EQ(shownOffers, std::vector<int>{});
  LevelUpManager::getInstance()->clearPlayerData();
  stage.run(25);
  EXPECT_EQ(shownOffers, std::vector{1});
  constexpr Point street{120, 60};
  for (int tap = 0; tap < 15; ++tap) {
    stage.run(2);
    stage.tap(street);
  }
  EXPECT_EQ(shownOffers, std::vector{1}) << "no offer may open while the player keeps tapping";
  stage.run(5);
  EXPECT_EQ(shownOffers, (std::vector{1, 2}));
}

TEST_F(StartOffers, IgnoreTapsRightAfterTheyOpen) {
  play->prompts()->queuePrompt([] { onStartMonthSale(PopupMonthSale::startOfPlay); });
  const auto isOpen = [] { return PlayState::current().screenInFront == inFront::monthSale; };
  ASSERT_TRUE(stage.waitFor(isOpen));
  for (const double seconds : {0.45, 0.6}) {
    EXPECT_TRUE(isOpen());
    stage.run(seconds);
    stage.press(*Stage::find<cUIButton>(play->childByTag(inFront::monthSale)));
    stage.run(0.1);
  }
  EXPECT_FALSE(isOpen());
}

TEST_F(StartOffers, ShowTheRealPrices) {
  for (const DailySaleData* sale : DailySaleDataManager::getInstance()->getList()) {
    const CashData* pack = CashDataManager::getInstance()->getItemByIdx(sale->code - 1);
    ASSERT_TRUE(pack);
    EXPECT_EQ(sale->salecost, static_cast<int>(pack->Won)) << sale->level << ' ' << sale->pnum;
  }
  Screen::open(inFront::monthSale);
  for (const char* text : {"최대 200 하트", "최대 열쇠 30개"}) EXPECT_TRUE(isShown(text)) << text;
  popups::closeAll();
  Screen::open(inFront::firstPurchase);
  EXPECT_TRUE(isShown("29,000원 바로 구매하기"));
  press(0);
  EXPECT_EQ(player.purchase.priceInWon, 29000);
}

using NewService = SandboxShop;

TEST_F(NewService, IsAnnouncedSomeTimeAfterTheNewLevel) {
  constexpr int levelWithoutOffers = 3, levelWithPerms = 7;
  server.setStartLevel(levelWithoutOffers);
  enter();
  ASSERT_TRUE(waitUntilPlaying());
  waitForReplies();
  clearMessages();
  player.setM_level(levelWithPerms);
  player.setEXP(player.getM_Exp() + 1);
  stage.run(5);
  EXPECT_EQ(PlayState::current().screenInFront, inFront::shop);
  stage.run(20);
  EXPECT_EQ(PlayState::current().screenInFront, inFront::message);
}

/// Offers with a game server that credits the purchases.
class Offers : public SandboxShop {
 protected:
  void SetUp() override {
    enter();
    ASSERT_TRUE(waitUntilPlaying());
    waitForReplies();
    clearMessages();
    waitForReplies();
  }
  void finishPayment(int result) {
    waitForReplies();
    platform.recvBuyItemAndroid(result, {});
    waitForReplies();
    stage.run(0.5);
  }
  template <class Screen>
  void press(int button) {
    ASSERT_TRUE(findScreen<Screen>());
    pressButton(*findScreen<Screen>(), button);
  }
};

TEST_F(Offers, SaleStaysOpenUntilItIsPaid) {
  constexpr int plant = 6001;
  const auto plants = [] {
    const auto* owned = FurnitureInven::getInstance()->getFurniture(plant);
    return owned ? owned->amount : 0;
  };
  ZupSendDataItem::callMyShopItem();
  waitForReplies();
  const int before = plants(), cash = player.getM_cash();
  onStartDailySale(2);
  for (const int result : {Store::cancelled, Store::failed, Store::bought}) {
    SCOPED_TRACE(result);
    press<PopupDailySale>(0);
    answerQuestion(true);
    EXPECT_EQ(PlayState::current().screenInFront, inFront::message)
        << "a message must be in front while the game waits for the store";
    finishPayment(result);
    EXPECT_EQ(findScreen<PopupDailySale>() == nullptr, result == Store::bought);
  }
  EXPECT_EQ(player.getM_cash(), cash + 54);
  EXPECT_EQ(plants(), before + 2);
}

TEST_F(Offers, FirstPurchaseBringsItsPresentsAndTheMonthlyOnes) {
  constexpr int monthlyHearts = 50, monthlyKeys = 5, firstKeys = 10;
  const int64_t keysBefore = player.goldKeys;
  const int heartsBefore = player.hearts;
  const int cashBefore = player.getM_cash();
  Screen::open(inFront::firstPurchase);
  press<PopupFirstBuyEvent>(0);
  finishPayment(Store::cancelled);
  EXPECT_FALSE(player.earlierPurchaseState);
  press<PopupFirstBuyEvent>(0);
  finishPayment(Store::bought);
  EXPECT_FALSE(findScreen<PopupFirstBuyEvent>());
  EXPECT_TRUE(player.earlierPurchaseState);
  EXPECT_EQ(player.getM_cash(), cashBefore + 368);
  EXPECT_EQ(player.goldKeys, keysBefore + firstKeys + monthlyKeys);
  EXPECT_EQ(player.hearts, heartsBefore + monthlyHearts);
}

class PaidOffers : public Offers {
 protected:
  void SetUp() override { enterWithResources(12); }
  /// Cash, hearts and gold keys.
  auto balance() const { return std::tuple(player.getM_cash(), player.hearts, player.goldKeys); }
  auto balanceOnServer() const {
    const Json::Value file = fileOnServer();
    return std::tuple(file["cash"].asInt(), file["heart"].asInt(), file["goldkeys"].asInt64());
  }
};

TEST_F(PaidOffers, BringTheCashAndPresentsThatAreShown) {
  const struct {
    int saleOfTheDay;  // the number of the sale, or 0 for the offer for the first purchase (also the first one of the
                       // month)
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
    finishPayment(Store::bought);
    EXPECT_TRUE(isShown(cash));
    EXPECT_TRUE(isShown(presents));
    EXPECT_EQ(balance(), balanceOnServer());
    clearMessages();
  }
}

class HighLevelOffers : public Offers {
 protected:
  void SetUp() override { enterWithResources(40); }
};

TEST_F(HighLevelOffers, IncludeTheCashPresentInTheShownAmount) {
  onStartDailySale(3);
  press<PopupDailySale>(0);
  EXPECT_TRUE(isShown("167"));
  answerQuestion(true);
  finishPayment(Store::bought);
  EXPECT_TRUE(isShown("캐시 167개를 받았어요!"));
}

TEST_F(Offers, DoNotShowTodayLastsUntilTheNextDay) {
  const auto isTicked = [&] {
    Screen::open(inFront::firstPurchase);
    stage.run(0.5);
    std::vector<int> opacities;
    for (const auto& child : findScreen<PopupFirstBuyEvent>()->children())
      if (const auto* button = dynamic_cast<const cUIButton*>(child.get())) opacities.push_back(button->opacity());
    return opacities.at(1) > 0;
  };
  constexpr int notTodayBox = 1, closeButton = 2;
  EXPECT_FALSE(isTicked());
  press<PopupFirstBuyEvent>(notTodayBox);
  press<PopupFirstBuyEvent>(closeButton);
  EXPECT_TRUE(isTicked());
  press<PopupFirstBuyEvent>(closeButton);
  const auto originalUserId = std::exchange(player.session.userId, 1);
  EXPECT_FALSE(isTicked()) << "the tick must only count for the player who has set it";
  press<PopupFirstBuyEvent>(closeButton);
  player.session.userId = originalUserId;
  EXPECT_TRUE(isTicked());
  press<PopupFirstBuyEvent>(closeButton);
  player.serverTime = "270301120000";
  EXPECT_FALSE(isTicked());
  SandboxShop::press("오늘 하루 보지않기");
  press<PopupFirstBuyEvent>(closeButton);
  EXPECT_TRUE(isTicked()) << "a tap on the words beside the box must tick it, too";
}

TEST_F(Offers, WingsCanBeBoughtAgainToExtendTheirTime) {
  Screen::open(inFront::wingsShop);
  stage.run(0.6);
  constexpr int firstCard = 5;  // after the tabs and the closing button
  constexpr int thanks = 1;
  for (const auto& [offer, isAccepted, shownMessage] : {std::tuple(0, false, -1),
                                                        {0, true, thanks},
                                                        {5, true, int{PopupManager::tooLittleCashForWings}},
                                                        {0, true, thanks}}) {
    SCOPED_TRACE(offer);
    const int64_t endBefore = player.wingsEndTime;
    press<CPannelAddAngel>(firstCard + offer);
    answerQuestion(isAccepted);
    waitForReplies();
    EXPECT_FALSE(play->childByTag(inFront::question));
    EXPECT_EQ(messageKind(), shownMessage);
    EXPECT_EQ(player.wingsEndTime > endBefore, shownMessage == thanks);
    PopupManager::sharedManager()->removeAllPopupWindow();
    EXPECT_EQ(PlayState::current().screenInFront, inFront::wingsShop);
  }
  EXPECT_TRUE(isShown("남은 시간 1시간 59분")) << "the wings must last two hours";
  constexpr int closeButton = 1;
  press<CPannelAddAngel>(closeButton);
  EXPECT_EQ(PlayState::current().screenInFront, inFront::shop);

  returnToTitle();
  enter();
  ASSERT_TRUE(waitUntilPlaying());
  constexpr int anHour = 60 * 60;
  EXPECT_GT(player.wingsEndTime, ZupUtility::getCurrentTimeSecond() + anHour)
      << "the two hours must still be left after signing in again";
}

}  // namespace
