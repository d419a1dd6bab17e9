#include "src/data/inventories/FurnitureInven.h"
#include "src/features/decorating/FurnitureTabs.h"
#include "src/features/decorating/GameSceneDeco.h"
#include "src/features/decorating/UIDecoShop.h"
#include "src/features/decorating/UIDecoShopDP.h"
#include "src/features/decorating/decoratingMessages.h"
#include "src/features/decorating/shopSave.h"
#include "src/play/ActivitySave.h"
#include "src/play/Decorating.h"
#include "src/play/cleaning/CleaningController.h"
#include "src/ui/Screen.h"
#include "src/ui/lists/cUICustomScroll.h"
#include "src/ui/messages/popups.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"
#include "tests/game/SandboxShop.h"
#include "tests/net/sendReply.h"

namespace {

using namespace furnitureTabs;

/// A player in the furniture shop, and the server that stores the player's own shop.
class FurnitureShop : public SandboxShop {
 protected:
  void SetUp() override { enterWithResources(); }

  void open(int tab) {
    Screen::open(inFront::furnitureShop, {tab});
    waitForScreen();
  }
  void openForKind(int kind) {
    openFurnitureShopForKind(kind);
    waitForScreen();
  }
  void waitForScreen() {
    waitForReplies();
    stage.run(0.6);
    ASSERT_TRUE(stage.waitFor([&] { return screen(); }));
  }
  UIDecoShop* screen() { return play->childByTag<UIDecoShop>(UIDecoShop::screenState); }
  void close() { tap(closeButton); }
  void tap(Point point) {
    waitForTouches();
    stage.tap(point);
    stage.run(0.1);
  }
  /// Returns the number of the first piece in the list, or 0 if the list is empty.
  int firstPiece() {
    const auto* card = Stage::find<UIDecoShopDP>(screen());
    return card ? card->piece().ObjectNum : 0;
  }
  void expectShopInFront() {
    EXPECT_FALSE(screen());
    EXPECT_EQ(play->getGamePopupState(), inFront::shop);
  }

  static constexpr Point closeButton{462, 304}, storageButton{413, 269}, firstCard{76, 100}, secondCard{200, 100},
      secondKind{80, 234}, questionMark{463, 269}, gotIt{240, 25}, extensionTab{215, 269}, heartTab{275, 269};
};

TEST_F(FurnitureShop, SellsEachKindInItsTabFromItsLevelOn) {
  const struct {
    int kind, tab, index, level;
  } cases[] = {{furniture::cut, beauty, 0, 1},           {furniture::sofa, interior, 0, 1},
               {furniture::henna, beauty, 9, 45},        {furniture::wallDecoration, special, 1, 1},
               {furniture::partition, special, 2, 1},    {furniture::perm, beauty, 2, 7},
               {furniture::salesStand, interior, 2, 10}, {furniture::makeup, beauty, 3, 16},
               {furniture::footcare, beauty, 7, 35},     {furniture::wall, interior, 4, 1}};
  for (const auto& [kind, tab, index, level] : cases) {
    SCOPED_TRACE(kind);
    const KindButton place = buttonFor(kind);
    EXPECT_EQ(place.tab, tab);
    EXPECT_EQ(place.index, index);
    player.setM_level(level);
    EXPECT_FALSE(piecesForSale(tab, kind, false).empty());
    player.setM_level(level - 1);
    EXPECT_EQ(piecesForSale(tab, kind, false).empty(), level > 1);
  }
  for (const FurnitureData* piece : piecesForSale(hearts, furniture::floorDecoration, false))
    EXPECT_GT(piece->heartPrice, 0);
}

TEST_F(FurnitureShop, ReopensWhereThePlayerLeftIt) {
  open(beauty);
  EXPECT_EQ(firstPiece(), 9006);
  tap(secondKind);
  EXPECT_EQ(firstPiece(), 10006);
  close();
  expectShopInFront();
  open(special);
  EXPECT_EQ(firstPiece(), 10006);
  close();
  openForKind(furniture::sofa);
  EXPECT_EQ(firstPiece(), 15003);
  close();
  Decorating::current().openFurnitureShopAtTab(hearts);
  waitForScreen();
  EXPECT_EQ(firstPiece(), 6017) << "the requested tab must be open, not the last one";
}

TEST_F(FurnitureShop, HelpCanBeOpenedAndClosed) {
  open(beauty);
  for (const Point way : {closeButton, gotIt}) {
    tap(questionMark);
    stage.run(0.6);
    EXPECT_EQ(play->getGamePopupState(), inFront::question);
    tap(way);
    EXPECT_EQ(play->getGamePopupState(), inFront::furnitureShop);
  }
  close();
  expectShopInFront();
}

TEST_F(FurnitureShop, StorageHasNoTabsForHeartsAndExtensions) {
  FurnitureInven::getInstance()->set(9010, 2);
  open(beauty);
  FurnitureInven::getInstance()->set(9010, 2);
  tap(storageButton);
  EXPECT_EQ(firstPiece(), 9010);
  for (const Point tab : {extensionTab, heartTab}) {
    tap(tab);
    EXPECT_EQ(firstPiece(), 9010);
  }
  EXPECT_TRUE(piecesInStorage(interior, furniture::wall).empty());

  constexpr int plant = 6001;
  FurnitureInven::getInstance()->clear();
  FurnitureInven::getInstance()->set(plant, 1);
  tap(storageButton);
  tap(heartTab);
  tap(storageButton);
  EXPECT_EQ(firstPiece(), plant) << "the storage must not look empty when it is opened from the tab for hearts";
}

TEST_F(FurnitureShop, StorageListKeepsItsScrollPosition) {
  open(special);
  for (const FurnitureData* piece : piecesForSale(special, furniture::floorDecoration, false))
    FurnitureInven::getInstance()->set(piece->ObjectNum, 1);
  tap(storageButton);
  const auto* list = Stage::find<cUICustomScroll>(screen());
  ASSERT_TRUE(list);
  stage.drag({400, 100}, {100, 100}, 0.05);
  stage.run(3);
  const float atTheEnd = list->scrollPosition();
  EXPECT_LT(atTheEnd, 0);
  screen()->setDPList();
  EXPECT_FLOAT_EQ(list->scrollPosition(), atTheEnd);
}

TEST_F(FurnitureShop, RefusesPiecesThatTheLevelDoesNotAllow) {
  open(beauty);
  tap(secondCard);  // available from level 12 on
  EXPECT_EQ(messageKind(), decoratingMessages::levelTooLow);
  PopupManager::sharedManager()->removeAllPopupWindow();
  ASSERT_TRUE(screen());
  EXPECT_EQ(play->getGamePopupState(), inFront::furnitureShop);

  while (!FurnitureCount::of(furniture::cut).isFull())
    CFurnitureMng::sharedMng()->furnitureCreate({.type = 9006, .kind = furniture::cut});
  tap(firstCard);
  EXPECT_EQ(messageKind(), decoratingMessages::limitReached);
  PopupManager::sharedManager()->removeAllPopupWindow();

  tap(secondKind);
  EXPECT_EQ(firstPiece(), 10006) << "the buttons must still work";
  close();
  expectShopInFront();
}

TEST_F(FurnitureShop, ChosenPieceAppearsOnTheMap) {
  openForKind(furniture::sofa);
  while (FurnitureCount::of(furniture::sofa).isFull()) player.setM_level(player.getM_level() + 1);
  tap(firstCard);
  expectShopInFront();
  ASSERT_TRUE(GameSceneDeco::current());
  const Furniture* held = CIsometricMap::sharedMap()->selection().getSelectedFurniture();
  ASSERT_TRUE(held);
  EXPECT_EQ(held->getType(), 15003);
}

TEST_F(FurnitureShop, ShopCanOnlyBeExtendedOneStepAtATime) {
  const int size = player.shopSize;
  const IntPoint corner = grid::shopTile(size, size);
  CIsometricMap& map = *CIsometricMap::sharedMap();
  open(extension);
  tap(secondCard);
  EXPECT_EQ(messageKind(), decoratingMessages::smallerExtensionFirst);
  PopupManager::sharedManager()->removeAllPopupWindow();

  player.setGold(2999);
  tap(firstCard);
  answerQuestion(false);
  EXPECT_EQ(play->getGamePopupState(), inFront::furnitureShop);
  ASSERT_TRUE(screen());

  player.setGold(3000);
  for (const bool isRefused : {true, false}) {
    SCOPED_TRACE(isRefused);
    if (isRefused) server.setFault("extendmap", {GameServer::Fault::refused});
    if (!screen()) open(extension);
    tap(firstCard);
    answerQuestion(true);
    waitForReplies();
    EXPECT_EQ(isShown("샵을 확장하지 못했어요."), isRefused);
    popups::closeAll();
    expectShopInFront();
    EXPECT_EQ(player.shopSize, size + !isRefused);
    EXPECT_EQ(map.isRealShopTile(corner), !isRefused);
    EXPECT_EQ(player.getM_gold(), isRefused ? 3000 : 0);
    PopupManager::sharedManager()->removeAllPopupWindow();
  }
  UIDecoShop::processAfterShopExtend(size + 1);
  EXPECT_FALSE(map.isRealShopTile(grid::shopTile(size + 1, size + 1)))
      << "a repeated reply must not enlarge the shop again";
  sendReply("extendmap", R"({"data": [2147483647, 0, 0, "0"]})");
  EXPECT_EQ(player.shopSize, size + 2);
  returnToTitle();
  enter();
  ASSERT_TRUE(waitUntilPlaying());
  EXPECT_EQ(player.shopSize, size + 1);
}

TEST_F(FurnitureShop, PlayerDoesNotPayIfTheShopHasAlreadyGrown) {
  decoratingMessages::askToExtendShop({Money::gold, 3000});
  UIDecoShop::processAfterShopExtend(player.shopSize + 1);
  answerQuestion(true);
  EXPECT_TRUE(server.recentRequests("extendmap").empty());
}

TEST_F(FurnitureShop, RubbishCounterWorksAfterAnExtension) {
  Decorating::current().onStartDecoMode();
  ASSERT_TRUE(PlayState::current().isFurnishingShop);
  UIDecoShop::processAfterShopExtend(CIsometricMap::firstSizeWithPavement);
  waitForReplies();
  ASSERT_TRUE(stage.waitFor([&] { return play->getGameState() == GameScene::playing; }));
  const auto before = play->children();
  play->cleaningController()->startCleaningMode();
  stage.run(0.1);
  const auto counter =
      std::ranges::find_if(play->children(), [&](const auto& node) { return !std::ranges::count(before, node); });
  ASSERT_NE(counter, play->children().end());
  EXPECT_TRUE((*counter)->isVisibleWithParents());
}

TEST_F(FurnitureShop, UnsavedEarningsCanPayForAnExtension) {
  const int size = player.shopSize;
  openForKind(furniture::sofa);
  tap(firstCard);
  GameSceneDeco::current()->processAfterSelectButton();
  answerQuestion(true);
  waitForReplies();
  GameSceneDeco::current()->exitDecoMode();
  waitForReplies();
  const int missing = static_cast<int>(3000 - player.getM_gold());
  ASSERT_GT(missing, 0);
  player.addGold(missing);
  ZupSendDataUser::callSaveActivityArray(missing, 0, 0, 0, false);

  Decorating::current().openFurnitureShopAtTab(extension);
  waitForScreen();
  tap(firstCard);
  answerQuestion(true);
  waitForReplies();
  EXPECT_EQ(player.shopSize, size + 1);
  EXPECT_EQ(player.getM_gold(), 0);
}

TEST_F(FurnitureShop, LateSaveReplyDoesNotChangeTheCabinetCapacity) {
  const int capacity = player.maxBeautyProducts;
  ASSERT_GT(capacity, 0);
  shopSave::saveLayout();
  openShopOf(friendMemberNo);
  EXPECT_EQ(player.maxBeautyProducts, capacity)
      << "the limit must not change if the save's reply comes after the player has left the shop";
}

}  // namespace
