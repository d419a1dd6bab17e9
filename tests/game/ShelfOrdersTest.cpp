#include <algorithm>
#include <filesystem>

#include "engine/Clock.h"
#include "src/data/tables/Materials.h"
#include "src/features/licence/beautyProducts/PopupBeautyProductsQuickBuy.h"
#include "src/features/licence/beautyProducts/UIBeautyProducts.h"
#include "src/features/licence/beautyProducts/UIBeautyProductsDP.h"
#include "src/features/licence/beautyProducts/ZupSendDataBeautyProducts.h"
#include "src/features/licence/beautyProducts/shelfOrder.h"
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

/// A player whose shelf is empty.
class ShelfOrders : public SandboxShop {
 protected:
  static constexpr int firstOffer = 20, itsPrice = 40, itsTime = 60, itsCash = 2;

  void SetUp() override {
    moveIn(level);
    player.setM_BMP(0);
  }
  void arrive() {
    enter();
    ASSERT_TRUE(plays());
    settle();
    clearMessages();
  }

  std::vector<CFurnitureMtrl*> shelves() {
    std::vector<CFurnitureMtrl*> all;
    for (const auto& piece : CFurnitureMng::sharedMng()->getM_furnitureObjectIDList())
      if (piece->getKind() == furniture::cabinet && piece->isMainFurniture())
        all.push_back(static_cast<CFurnitureMtrl*>(piece.get()));
    return all;
  }
  CFurnitureMtrl& shelf() {
    return static_cast<CFurnitureMtrl&>(*CFurnitureMng::sharedMng()->firstOf(furniture::cabinet));
  }
  void tap(const Furniture& piece) {
    GCharacterManager::sharedManager()->deleteAllPlayer();  // people in front of it would catch the tap
    CIsometricMap::sharedMap()->lookAt(piece.tile(), 1);
    play->touchHandler()->tapThing(PlayStage::mapLayer()->toWindow().apply(piece.picturePosition() + Point{0, 12}));
  }
  /// Taps the shelf and waits for the server's reply.
  void tapShelf() {
    tap(shelf());
    settle();
    stage.run(0.6);
  }
  void chooseFirst() {
    tapShelf();
    auto* screen = play->childByTag<UIBeautyProducts>(UIBeautyProducts::sceneTag);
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
  void order() {
    chooseFirst();
    settle();
    pressOk();
  }
  void pass(int seconds) {
    now += seconds;
    gameClock::advance(seconds);
    stage.run(2);
  }
  int64_t left() { return shelf().getTimeForDB() - ZupUtility::getCurrentTimeSecond(); }

  int level = 13;  // no messages about new services come at this level
};

/// A player of a low level. All orders that are possible are sent back before the next morning.
class NewcomersOrders : public ShelfOrders {
 protected:
  NewcomersOrders() { level = 6; }
};

TEST_F(ShelfOrders, AreToldInWholeUnitsAndPricedByWhatIsLeft) {
  const struct {
    int seconds;
    const char* text;
  } times[] = {{60, "60초"}, {61, "1분"}, {3599, "59분"}, {3600, "1시간"}, {86399, "23시간"}, {86400, "1일"}};
  for (const auto& [seconds, text] : times) EXPECT_EQ(shelfOrder::durationText(seconds), text);

  const struct {
    int time, cash, left, price;
  } prices[] = {{600, 10, 600, 10}, {600, 10, 599, 10}, {600, 10, 540, 9}, {600, 10, 1, 1},
                {600, 10, 0, 0},    {600, 0, 300, 0},   {5, 10, 5, 5}};
  for (const auto& [time, cash, left, price] : prices) {
    BeautyMtrlData material;
    material.Time = time;
    material.cash = cash;
    EXPECT_EQ(shelfOrder::immediateDeliveryPrice(material, left), price) << time << " " << left;
  }
}

TEST_F(ShelfOrders, ArePaidWaitedForAndGathered) {
  const int64_t gold = player.getM_gold();
  order();
  EXPECT_EQ(player.getM_gold(), gold - itsPrice);
  EXPECT_EQ(shelf().state, productsComing);
  EXPECT_EQ(play->getGamePopupState(), inFront::shop);

  leave();
  arrive();
  player.setM_BMP(0);
  EXPECT_EQ(shelf().state, productsComing) << "the order must still be on its way after signing in again";
  EXPECT_NEAR(static_cast<double>(left()), itsTime, 5);

  tapShelf();
  EXPECT_TRUE(stage.find<PopupBeautyProductsQuickBuy>());
  pass(itsTime + 1);
  EXPECT_FALSE(stage.find<PopupBeautyProductsQuickBuy>()) << "the question must close when the products arrive";
  EXPECT_EQ(play->getGamePopupState(), inFront::shop);

  player.setM_BMP(player.getM_BMPlimit());
  tapShelf();
  pressOk();  // closes the message that there is no room
  player.setM_BMP(0);
  server.setFault("bmgather", {GameServer::Fault::refused});
  tapShelf();
  pressOk();  // closes the message about the refusal
  EXPECT_EQ(shelf().state, gatherProducts) << "the products must not get lost";
  tapShelf();
  EffectManager::addAllToTotals();
  EXPECT_EQ(shelf().state, orderProducts);
  EXPECT_EQ(player.beautyProducts, firstOffer);
}

TEST_F(ShelfOrders, AreNotMadeWhereNoPriceIsShown) {
  constexpr int itsLevel = 15;
  tapShelf();
  player.setM_level(itsLevel);
  const auto boxes = Stage::all<UIBeautyProductsDP>(*play);
  const auto pictures = [](const Node* box) { return Stage::all<cZupSprite>(*box).size(); };
  EXPECT_GT(pictures(boxes.front()), pictures(boxes.back()))
      << "offers of a higher level must show a lock instead of their price";
  for (const UIBeautyProductsDP* box : boxes)
    if (box->material().level == itsLevel) stage.press(*box);
  stage.frame();
  EXPECT_TRUE(play->childByTag(UIBeautyProducts::sceneTag));
}

TEST_F(ShelfOrders, WaitForThePlayerTwiceAsLongAsTheyTook) {
  constexpr int anHour = 3600, fourHours = 480;
  ZupSendDataBeautyProducts::callDataBeautyProductsOrder(
      shelf().getKeyForDB(), *BeautyMtrlManager::getInstance()->getItemByBpMtrl(fourHours));
  settle();
  const struct {
    int hoursLater, state;
  } cases[] = {{3, productsComing}, {4 + 7 - 3, gatherProducts}, {2, productsReturned}};
  for (const auto& [hoursLater, state] : cases) {
    leave();
    now += hoursLater * anHour;
    arrive();
    EXPECT_EQ(shelf().state, state) << "after signing in again";
    pass(1);
    EXPECT_EQ(shelf().state, state) << "while the player is in the shop";
  }
}

TEST_F(ShelfOrders, ThatWentBackAreLostOnlyWhenGivenUp) {
  constexpr int untilBack = itsTime + 2 * 60 * 60 + 1, toSaveThem = 1;
  const int cash = player.getM_cash();
  const auto forget = [&] {
    order();
    pass(untilBack);
    ASSERT_EQ(shelf().state, productsReturned);
    tapShelf();
  };
  forget();
  constexpr int saveThem = 0, putOff = 2;
  pressButton(*play->childByTag(inFront::question), putOff);
  settle();
  EXPECT_EQ(shelf().state, productsReturned);
  tapShelf();
  pressButton(*play->childByTag(inFront::question), saveThem);
  settle();
  EffectManager::addAllToTotals();
  EXPECT_EQ(player.beautyProducts, firstOffer)
      << "the products must arrive without another payment, because there is room for them";
  EXPECT_EQ(player.getM_cash(), cash - toSaveThem);
  EXPECT_EQ(shelf().state, orderProducts);

  order();
  pass(untilBack);
  player.setM_BMP(player.getM_BMPlimit());
  tapShelf();
  pressButton(*play->childByTag(inFront::question), saveThem);
  pressOk();  // closes the message that there is no room
  settle();
  EXPECT_EQ(player.getM_cash(), cash - toSaveThem);
  tapShelf();
  press("포기하기");  // this needs no room
  settle();
  EXPECT_EQ(shelf().state, orderProducts);
  EXPECT_EQ(player.beautyProducts, player.getM_BMPlimit());
}

TEST_F(ShelfOrders, TakeTheirTimeWhateverThePhoneIsSetTo) {
  constexpr int64_t twoDays = 2 * 24 * 60 * 60 * 1000;
  order();
  for (const int64_t jump : {twoDays, -2 * twoDays}) {
    gameClock::freeze(gameClock::wallMilliseconds() + jump);
    stage.run(1);
    EXPECT_EQ(shelf().state, productsComing) << jump;
    EXPECT_NEAR(static_cast<double>(left()), itsTime, 5) << jump;
  }
  pass(itsTime);
  EXPECT_EQ(shelf().state, gatherProducts);
}

TEST_F(ShelfOrders, AreFoundWhenTheirAnswerWasLost) {
  answersGetLost = true;
  const int64_t gold = player.getM_gold();
  server.setFault("bmorder", {GameServer::Fault::carriedOutTwice});
  chooseFirst();
  settle();
  ASSERT_TRUE(isShown("확인이 늦어지고 있어요."));
  pressOk();
  ASSERT_TRUE(stage.waitFor([&] { return player.isSwitchingShop; })) << "the shop must be opened again";
  ASSERT_TRUE(stage.waitFor([&] { return !player.isSwitchingShop; }));
  EXPECT_EQ(shelf().state, productsComing);
  EXPECT_EQ(player.getM_gold(), gold - itsPrice);
}

TEST_F(ShelfOrders, AreForgottenWhenTheServerRefuses) {
  const int64_t gold = player.getM_gold();
  server.setFault("bmorder", {GameServer::Fault::refused});
  chooseFirst();
  settle();
  pressOk();  // closes the message about the refusal, which has replaced the notice
  EXPECT_FALSE(stage.find<PopupXmlOneButton>());
  EXPECT_EQ(play->getGamePopupState(), inFront::shop);
  EXPECT_EQ(player.getM_gold(), gold);
  EXPECT_EQ(shelf().state, orderProducts);
  order();
  EXPECT_EQ(shelf().state, productsComing) << "it must be possible to order again";
}

TEST_F(ShelfOrders, AreConfirmedOnceTheServerHasAgreed) {
  server.setFault("bmorder", {GameServer::Fault::heldBack});
  chooseFirst();
  auto* notice = stage.find<PopupXmlOneButton>();
  ASSERT_TRUE(notice);
  stage.press(*Stage::find<cUIButton>(notice));
  stage.run(0.1);
  EXPECT_EQ(stage.find<PopupXmlOneButton>(), notice) << "the notice must stay while the server may still refuse";
  server.endFaults();
  settle();
  pressOk();
  EXPECT_EQ(shelf().state, productsComing);
}

TEST_F(ShelfOrders, AreForTheShelfThatWasTappedFirst) {
  const auto& pieces = CFurnitureMng::sharedMng()->getM_furnitureObjectIDList();
  const auto other = std::ranges::find_if(pieces, [&](const auto& piece) {
    return piece->getKind() == furniture::cabinet && piece->isMainFurniture() && piece.get() != &shelf();
  });
  ASSERT_NE(other, pieces.end());
  ZupSendDataUser::callSaveActivityArray(5, 0, 0, 0, false);  // is saved before the screen opens
  tap(shelf());
  tap(**other);
  EXPECT_EQ(play->touchHandler()->getBpKey(), shelf().getKeyForDB());
  settle();
  play->childByTag<UIBeautyProducts>(UIBeautyProducts::sceneTag)->BackToGamePlay();

  order();
  pass(itsTime + 1);
  server.setFault("bmgather", {GameServer::Fault::heldBack});
  tap(shelf());
  ASSERT_TRUE(stage.waitFor([&] { return !server.recentRequests("bmgather").empty(); }));
  tap(**other);
  server.endFaults();
  settle();
  EXPECT_EQ(shelf().state, orderProducts);
}

TEST_F(ShelfOrders, AreTakenInWhileTheFirstIsOnItsWay) {
  const auto& offer = *BeautyMtrlManager::getInstance()->getItemByBpMtrl(firstOffer);
  for (const CFurnitureMtrl* shelf : shelves())
    ZupSendDataBeautyProducts::callDataBeautyProductsOrder(shelf->getKeyForDB(), offer);
  settle();
  leave();
  now += itsTime + 1;
  arrive();
  server.setFault("bmgather", {GameServer::Fault::heldBack});
  for (const CFurnitureMtrl* shelf : shelves())
    for (int taps = 0; taps < 2; ++taps) {
      tap(*shelf);
      stage.run(0.1);
    }
  server.endFaults();
  settle();
  for (const CFurnitureMtrl* shelf : shelves()) EXPECT_EQ(shelf->state, orderProducts);
  EXPECT_EQ(server.recentRequests("bmgather").size(), shelves().size());
}

TEST_F(NewcomersOrders, AreKeptByAFriendOvernight) {
  const auto& offer = *BeautyMtrlManager::getInstance()->getItemByBpMtrl(firstOffer);
  const size_t all = shelves().size();
  ASSERT_GT(all, 1U);
  for (const CFurnitureMtrl* shelf : shelves())
    ZupSendDataBeautyProducts::callDataBeautyProductsOrder(shelf->getKeyForDB(), offer);
  settle();
  leave();
  now += 10 * 60 * 60;
  arrive();
  for (const CFurnitureMtrl* shelf : shelves()) EXPECT_EQ(shelf->state, gatherProducts);
  player.setM_BMP(0);
  tapShelf();
  EffectManager::addAllToTotals();
  EXPECT_EQ(player.beautyProducts, firstOffer);
}

TEST_F(ShelfOrders, AreFinishedOrGivenUp) {
  const int cash = player.getM_cash();
  ASSERT_GE(cash, itsCash);
  constexpr bool finish = true;
  for (const bool how : {!finish, finish}) {
    SCOPED_TRACE(how);
    order();
    tapShelf();
    auto* popup = stage.find<PopupBeautyProductsQuickBuy>();
    ASSERT_TRUE(popup);
    constexpr Point now{85, 28}, never{216, 28};
    stage.tap(popup->toWindow().apply(how ? now : never));
    stage.frame();  // one question follows the other
    answerQuestion(true);
    settle();
    EffectManager::addAllToTotals();
    EXPECT_EQ(shelf().state, orderProducts);
    EXPECT_EQ(player.getM_cash(), how ? cash - itsCash : cash);
    EXPECT_EQ(player.beautyProducts, how ? firstOffer : 0);
    EXPECT_EQ(play->getGamePopupState(), inFront::shop);
  }
}

TEST_F(ShelfOrders, ThatArriveWhileHeIsAskedAreNeitherPaidForNorLost) {
  constexpr Point now{85, 28}, never{216, 28};
  for (const Point choice : {now, never}) {
    SCOPED_TRACE(choice.x);
    player.setM_BMP(0);
    order();
    tapShelf();
    stage.tap(stage.find<PopupBeautyProductsQuickBuy>()->toWindow().apply(choice));
    stage.frame();
    pass(itsTime + 1);
    answerQuestion(true);
    settle();
    stage.frame();
    if (choice.x == never.x) tapShelf();  // the products wait on the shelf
    EffectManager::addAllToTotals();
    EXPECT_EQ(player.beautyProducts, firstOffer);
    EXPECT_EQ(server.recentRequests("bmgather").back()["data"][3], 0);
  }
}

TEST_F(ShelfOrders, NeedNoMoreCashThanIsPaid) {
  order();
  pass(itsTime * 2 / 3);
  player.setCash(itsCash - 1);
  tapShelf();
  constexpr Point now{85, 28};
  stage.tap(stage.find<PopupBeautyProductsQuickBuy>()->toWindow().apply(now));
  stage.frame();
  answerQuestion(true);
  settle();
  EXPECT_EQ(shelf().state, orderProducts);
  EXPECT_EQ(player.getM_cash(), 0);
}

TEST_F(ShelfOrders, NeedGoldAndRoom) {
  player.setGold(itsPrice - 1);
  chooseFirst();
  EXPECT_EQ(play->getGamePopupState(), inFront::question) << "the game must offer more gold";
  answerQuestion(false);
  EXPECT_EQ(play->getGamePopupState(), inFront::beautyProducts);
  player.setGold(itsPrice);
  player.setM_BMP(player.getM_BMPlimit());
  stage.press(*stage.find<UIBeautyProductsDP>());
  pressOk();
  EXPECT_EQ(play->getGamePopupState(), inFront::beautyProducts);
  player.setM_BMP(player.getM_BMPlimit() - 1);
  stage.press(*stage.find<UIBeautyProductsDP>());
  settle();
  EXPECT_EQ(player.getM_gold(), 0);
}

}  // namespace
