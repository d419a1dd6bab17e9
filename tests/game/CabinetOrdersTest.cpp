#include <algorithm>
#include <filesystem>

#include "engine/Clock.h"
#include "src/app/immediateDeliveryPrice.h"
#include "src/data/tables/Materials.h"
#include "src/features/licence/beautyProducts/PopupBeautyProductsQuickBuy.h"
#include "src/features/licence/beautyProducts/UIBeautyProducts.h"
#include "src/features/licence/beautyProducts/UIBeautyProductsDP.h"
#include "src/features/licence/beautyProducts/ZupSendDataBeautyProducts.h"
#include "src/features/licence/beautyProducts/cabinetOrder.h"
#include "src/play/ActivitySave.h"
#include "src/play/effects/EffectManager.h"
#include "src/play/touch/GameSceneTouch.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/people/GCharacterManager.h"
#include "tests/SampleShop.h"
#include "tests/game/SandboxShop.h"

namespace {

/// Orders of beauty products, for a player whose cabinets are empty.
class CabinetOrders : public SandboxShop {
 protected:
  static constexpr int offeredProducts = 20, offerPrice = 40, offerSeconds = 60, offerCash = 2;

  void SetUp() override {
    enterWithResources(level);
    player.setM_BMP(0);
  }
  void enterShop() {
    enter();
    ASSERT_TRUE(waitUntilPlaying());
    waitForReplies();
    clearMessages();
  }

  CFurnitureMtrl& firstCabinet() {
    return static_cast<CFurnitureMtrl&>(*CFurnitureMng::sharedMng()->firstPieceOf(furniture::cabinet));
  }
  void tap(const Furniture& piece) {
    GCharacterManager::sharedManager()->deleteAllPlayer();  // people in front of it would catch the tap
    CIsometricMap::sharedMap()->lookAt(piece.tile(), 1);
    play->touchHandler()->tapPersonOrFurniture(
        PlayStage::mapLayer()->toWindow().apply(piece.picturePosition() + Point{0, 12}));
  }
  void tapFirstCabinet() {
    tap(firstCabinet());
    waitForReplies();
    stage.run(0.6);
  }
  void chooseFirstOffer() {
    tapFirstCabinet();
    auto* screen = play->childByTag<UIBeautyProducts>(UIBeautyProducts::screenState);
    ASSERT_TRUE(screen);
    stage.press(*Stage::find<UIBeautyProductsDP>(screen));
    stage.frame();
  }
  void pressOk() {
    stage.run(0.5);
    auto* notice = stage.find<PopupXmlOneButton>();
    ASSERT_TRUE(notice);
    stage.press(*Stage::find<cUIButton>(notice));
    stage.run(0.1);
  }
  void orderFirstOffer() {
    chooseFirstOffer();
    waitForReplies();
    pressOk();
  }
  void passTime(int seconds) {
    serverNow += seconds;
    gameClock::advance(seconds);
    stage.run(2);
  }
  int64_t secondsUntilDelivery() { return firstCabinet().getTimeForDB() - ZupUtility::getCurrentTimeSecond(); }

  int level = 13;  // no messages about new services come at this level
};

/// At this low level, every order is returned before the next morning. A friend then saves it for the player.
class NewPlayersCabinetOrders : public CabinetOrders {
 protected:
  NewPlayersCabinetOrders() { level = 6; }
};

TEST_F(CabinetOrders, ShowWholeTimeUnitsAndChargeForTheRemainingTime) {
  const struct {
    int seconds;
    const char* text;
  } times[] = {{60, "60초"}, {61, "1분"}, {3599, "59분"}, {3600, "1시간"}, {86399, "23시간"}, {86400, "1일"}};
  for (const auto& [seconds, text] : times) EXPECT_EQ(cabinetOrder::durationText(seconds), text);

  const struct {
    int time, cash, left, price;
  } prices[] = {{600, 10, 600, 10}, {600, 10, 599, 10}, {600, 10, 540, 9}, {600, 10, 1, 1},
                {600, 10, 0, 0},    {600, 0, 300, 0},   {5, 10, 5, 5}};
  for (const auto& [time, cash, left, price] : prices)
    EXPECT_EQ(immediateDeliveryPrice(cash, time, left), price) << time << " " << left;
}

TEST_F(CabinetOrders, ArePaidForDeliveredAndCollected) {
  const int64_t gold = player.getM_gold();
  orderFirstOffer();
  EXPECT_EQ(player.getM_gold(), gold - offerPrice);
  EXPECT_EQ(firstCabinet().state, Furniture::ordered);
  EXPECT_EQ(play->getGamePopupState(), inFront::shop);

  returnToTitle();
  enterShop();
  player.setM_BMP(0);
  EXPECT_EQ(firstCabinet().state, Furniture::ordered) << "the order must still be on its way after signing in again";
  EXPECT_NEAR(static_cast<double>(secondsUntilDelivery()), offerSeconds, 5);

  tapFirstCabinet();
  EXPECT_TRUE(stage.find<PopupBeautyProductsQuickBuy>());
  passTime(offerSeconds + 1);
  EXPECT_FALSE(stage.find<PopupBeautyProductsQuickBuy>()) << "the question must close when the products arrive";
  EXPECT_EQ(play->getGamePopupState(), inFront::shop);

  player.setM_BMP(player.getM_BMPlimit());
  tapFirstCabinet();
  pressOk();  // closes the message that there is no room
  player.setM_BMP(0);
  server.setFault("bmgather", {GameServer::Fault::refused});
  tapFirstCabinet();
  pressOk();  // closes the message about the refusal
  EXPECT_EQ(firstCabinet().state, Furniture::deliveryArrived) << "the products must not get lost";
  tapFirstCabinet();
  EffectManager::addAllToTotals();
  EXPECT_EQ(firstCabinet().state, Furniture::idle);
  EXPECT_EQ(player.beautyProducts, offeredProducts);
}

TEST_F(CabinetOrders, CannotBeMadeForOffersShownAsLocked) {
  constexpr int lockedLevel = 15;
  tapFirstCabinet();
  player.setM_level(lockedLevel);
  const auto cards = Stage::all<UIBeautyProductsDP>(*play);
  const auto countPictures = [](const Node* card) { return Stage::all<cZupSprite>(*card).size(); };
  EXPECT_GT(countPictures(cards.front()), countPictures(cards.back()))
      << "offers of a higher level must show a lock instead of their price";
  for (const UIBeautyProductsDP* card : cards)
    if (card->products().level == lockedLevel) stage.press(*card);
  stage.frame();
  EXPECT_TRUE(play->childByTag(UIBeautyProducts::screenState));
}

TEST_F(CabinetOrders, AreReturnedAfterWaitingTwiceTheirDeliveryTime) {
  constexpr int secondsPerHour = 3600;
  constexpr int fourHourOffer = 480;  // the number of products in the offer that takes four hours
  ZupSendDataBeautyProducts::callDataBeautyProductsOrder(
      firstCabinet().getKeyForDB(), *BeautyMtrlManager::getInstance()->getItemByBpMtrl(fourHourOffer));
  waitForReplies();
  const struct {
    int hoursLater, state;
  } cases[] = {{3, Furniture::ordered}, {4 + 7 - 3, Furniture::deliveryArrived}, {2, Furniture::returned}};
  for (const auto& [hoursLater, state] : cases) {
    returnToTitle();
    serverNow += hoursLater * secondsPerHour;
    enterShop();
    EXPECT_EQ(firstCabinet().state, state) << "after signing in again";
    passTime(1);
    EXPECT_EQ(firstCabinet().state, state) << "while the player is in the shop";
  }
}

TEST_F(CabinetOrders, ReturnedDeliveryIsLostOnlyIfThePlayerGivesItUp) {
  constexpr int secondsUntilReturned = offerSeconds + 2 * 60 * 60 + 1, rescuePrice = 1;
  const int cash = player.getM_cash();
  const auto orderAndTapWhenReturned = [&] {
    orderFirstOffer();
    passTime(secondsUntilReturned);
    ASSERT_EQ(firstCabinet().state, Furniture::returned);
    tapFirstCabinet();
  };
  orderAndTapWhenReturned();
  constexpr int rescueButton = 0, laterButton = 2;
  pressButton(*play->childByTag(inFront::question), laterButton);
  waitForReplies();
  EXPECT_EQ(firstCabinet().state, Furniture::returned);
  tapFirstCabinet();
  pressButton(*play->childByTag(inFront::question), rescueButton);
  waitForReplies();
  EffectManager::addAllToTotals();
  EXPECT_EQ(player.beautyProducts, offeredProducts)
      << "the products must arrive without another payment, because there is room for them";
  EXPECT_EQ(player.getM_cash(), cash - rescuePrice);
  EXPECT_EQ(firstCabinet().state, Furniture::idle);

  orderFirstOffer();
  passTime(secondsUntilReturned);
  player.setM_BMP(player.getM_BMPlimit());
  tapFirstCabinet();
  pressButton(*play->childByTag(inFront::question), rescueButton);
  pressOk();  // closes the message that there is no room
  waitForReplies();
  EXPECT_EQ(player.getM_cash(), cash - rescuePrice);
  tapFirstCabinet();
  press("포기하기");  // gives the products up, which needs no room
  waitForReplies();
  EXPECT_EQ(firstCabinet().state, Furniture::idle);
  EXPECT_EQ(player.beautyProducts, player.getM_BMPlimit());
}

TEST_F(CabinetOrders, IgnoreChangesOfThePhonesClock) {
  constexpr int64_t twoDays = 2 * 24 * 60 * 60 * 1000;
  orderFirstOffer();
  for (const int64_t jump : {twoDays, -2 * twoDays}) {
    gameClock::freeze(gameClock::wallMilliseconds() + jump);
    stage.run(1);
    EXPECT_EQ(firstCabinet().state, Furniture::ordered) << jump;
    EXPECT_NEAR(static_cast<double>(secondsUntilDelivery()), offerSeconds, 5) << jump;
  }
  passTime(offerSeconds);
  EXPECT_EQ(firstCabinet().state, Furniture::deliveryArrived);
}

TEST_F(CabinetOrders, AreFoundAfterTheirReplyWasLost) {
  repliesGetLost = true;
  const int64_t gold = player.getM_gold();
  server.setFault("bmorder", {GameServer::Fault::carriedOutTwice});
  chooseFirstOffer();
  waitForReplies();
  ASSERT_TRUE(isShown("확인이 늦어지고 있어요."));
  pressOk();
  ASSERT_TRUE(stage.waitFor([&] { return player.isSwitchingShop; })) << "the shop must be opened again";
  ASSERT_TRUE(stage.waitFor([&] { return !player.isSwitchingShop; }));
  EXPECT_EQ(firstCabinet().state, Furniture::ordered);
  EXPECT_EQ(player.getM_gold(), gold - offerPrice);
}

TEST_F(CabinetOrders, AreCancelledIfTheServerRefuses) {
  const int64_t gold = player.getM_gold();
  server.setFault("bmorder", {GameServer::Fault::refused});
  chooseFirstOffer();
  waitForReplies();
  pressOk();  // closes the message about the refusal, which has replaced the notice
  EXPECT_FALSE(stage.find<PopupXmlOneButton>());
  EXPECT_EQ(play->getGamePopupState(), inFront::shop);
  EXPECT_EQ(player.getM_gold(), gold);
  EXPECT_EQ(firstCabinet().state, Furniture::idle);
  orderFirstOffer();
  EXPECT_EQ(firstCabinet().state, Furniture::ordered) << "it must be possible to order again";
}

TEST_F(CabinetOrders, AreConfirmedOnlyAfterTheServerHasAccepted) {
  server.setFault("bmorder", {GameServer::Fault::heldBack});
  chooseFirstOffer();
  auto* notice = stage.find<PopupXmlOneButton>();
  ASSERT_TRUE(notice);
  stage.press(*Stage::find<cUIButton>(notice));
  stage.run(0.1);
  EXPECT_EQ(stage.find<PopupXmlOneButton>(), notice) << "the notice must stay while the server may still refuse";
  server.endFaults();
  waitForReplies();
  pressOk();
  EXPECT_EQ(firstCabinet().state, Furniture::ordered);
}

TEST_F(CabinetOrders, GoToTheCabinetThatWasTappedFirst) {
  const auto& pieces = CFurnitureMng::sharedMng()->getM_furnitureObjectIDList();
  const auto other = std::ranges::find_if(pieces, [&](const auto& piece) {
    return piece->getKind() == furniture::cabinet && piece->isMainFurniture() && piece.get() != &firstCabinet();
  });
  ASSERT_NE(other, pieces.end());
  ZupSendDataUser::callSaveActivityArray(5, 0, 0, 0, false);  // these gains are saved before the screen opens
  tap(firstCabinet());
  tap(**other);
  EXPECT_EQ(play->touchHandler()->getBpKey(), firstCabinet().getKeyForDB());
  waitForReplies();
  play->childByTag<UIBeautyProducts>(UIBeautyProducts::screenState)->BackToGamePlay();

  orderFirstOffer();
  passTime(offerSeconds + 1);
  server.setFault("bmgather", {GameServer::Fault::heldBack});
  tap(firstCabinet());
  ASSERT_TRUE(stage.waitFor([&] { return !server.recentRequests("bmgather").empty(); }));
  tap(**other);
  server.endFaults();
  waitForReplies();
  EXPECT_EQ(firstCabinet().state, Furniture::idle);
}

TEST_F(CabinetOrders, CanBeCollectedFromAllCabinetsAtOnce) {
  const auto& offer = *BeautyMtrlManager::getInstance()->getItemByBpMtrl(offeredProducts);
  for (const CFurnitureMtrl* cabinet : cabinets())
    ZupSendDataBeautyProducts::callDataBeautyProductsOrder(cabinet->getKeyForDB(), offer);
  waitForReplies();
  returnToTitle();
  serverNow += offerSeconds + 1;
  enterShop();
  server.setFault("bmgather", {GameServer::Fault::heldBack});
  for (const CFurnitureMtrl* cabinet : cabinets())
    for (int taps = 0; taps < 2; ++taps) {
      tap(*cabinet);
      stage.run(0.1);
    }
  server.endFaults();
  waitForReplies();
  for (const CFurnitureMtrl* cabinet : cabinets()) EXPECT_EQ(cabinet->state, Furniture::idle);
  EXPECT_EQ(server.recentRequests("bmgather").size(), cabinets().size());
}

TEST_F(NewPlayersCabinetOrders, AreSavedByAFriendIfReturnedOvernight) {
  const auto& offer = *BeautyMtrlManager::getInstance()->getItemByBpMtrl(offeredProducts);
  const size_t all = cabinets().size();
  ASSERT_GT(all, 1U);
  for (const CFurnitureMtrl* cabinet : cabinets())
    ZupSendDataBeautyProducts::callDataBeautyProductsOrder(cabinet->getKeyForDB(), offer);
  waitForReplies();
  returnToTitle();
  serverNow += 10 * 60 * 60;
  enterShop();
  for (const CFurnitureMtrl* cabinet : cabinets()) EXPECT_EQ(cabinet->state, Furniture::deliveryArrived);
  player.setM_BMP(0);
  tapFirstCabinet();
  EffectManager::addAllToTotals();
  EXPECT_EQ(player.beautyProducts, offeredProducts);
}

TEST_F(CabinetOrders, CanBeDeliveredAtOnceOrCancelled) {
  const int cash = player.getM_cash();
  ASSERT_GE(cash, offerCash);
  for (const bool isDeliveredNow : {false, true}) {
    SCOPED_TRACE(isDeliveredNow);
    orderFirstOffer();
    tapFirstCabinet();
    auto* popup = stage.find<PopupBeautyProductsQuickBuy>();
    ASSERT_TRUE(popup);
    constexpr Point deliverNowButton{85, 28}, cancelButton{216, 28};
    stage.tap(popup->toWindow().apply(isDeliveredNow ? deliverNowButton : cancelButton));
    stage.frame();  // one question follows the other
    answerQuestion(true);
    waitForReplies();
    EffectManager::addAllToTotals();
    EXPECT_EQ(firstCabinet().state, Furniture::idle);
    EXPECT_EQ(player.getM_cash(), isDeliveredNow ? cash - offerCash : cash);
    EXPECT_EQ(player.beautyProducts, isDeliveredNow ? offeredProducts : 0);
    EXPECT_EQ(play->getGamePopupState(), inFront::shop);
  }
}

TEST_F(CabinetOrders, DeliveryThatArrivesDuringAQuestionIsFreeAndKept) {
  constexpr Point deliverNowButton{85, 28}, cancelButton{216, 28};
  for (const Point choice : {deliverNowButton, cancelButton}) {
    SCOPED_TRACE(choice.x);
    player.setM_BMP(0);
    orderFirstOffer();
    tapFirstCabinet();
    stage.tap(stage.find<PopupBeautyProductsQuickBuy>()->toWindow().apply(choice));
    stage.frame();
    passTime(offerSeconds + 1);
    answerQuestion(true);
    waitForReplies();
    stage.frame();
    if (choice.x == cancelButton.x) tapFirstCabinet();  // the products wait in the cabinet
    EffectManager::addAllToTotals();
    EXPECT_EQ(player.beautyProducts, offeredProducts);
    EXPECT_EQ(server.recentRequests("bmgather").back()["data"][3], 0);
  }
}

TEST_F(CabinetOrders, ImmediateDeliveryNeedsOnlyItsCurrentPriceInCash) {
  orderFirstOffer();
  passTime(offerSeconds * 2 / 3);
  player.setCash(offerCash - 1);
  tapFirstCabinet();
  constexpr Point deliverNowButton{85, 28};
  stage.tap(stage.find<PopupBeautyProductsQuickBuy>()->toWindow().apply(deliverNowButton));
  stage.frame();
  answerQuestion(true);
  waitForReplies();
  EXPECT_EQ(firstCabinet().state, Furniture::idle);
  EXPECT_EQ(player.getM_cash(), 0);
}

TEST_F(CabinetOrders, NeedGoldAndRoomForTheProducts) {
  player.setGold(offerPrice - 1);
  chooseFirstOffer();
  EXPECT_EQ(play->getGamePopupState(), inFront::question) << "the game must offer more gold";
  answerQuestion(false);
  EXPECT_EQ(play->getGamePopupState(), inFront::beautyProducts);
  player.setGold(offerPrice);
  player.setM_BMP(player.getM_BMPlimit());
  stage.press(*stage.find<UIBeautyProductsDP>());
  pressOk();
  EXPECT_EQ(play->getGamePopupState(), inFront::beautyProducts);
  player.setM_BMP(player.getM_BMPlimit() - 1);
  stage.press(*stage.find<UIBeautyProductsDP>());
  waitForReplies();
  EXPECT_EQ(player.getM_gold(), 0);
}

}  // namespace
