#include <httplib.h>

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <map>
#include <utility>

#include "engine/Http.h"
#include "src/data/DecoPop.h"
#include "src/data/inventories/FurnitureInven.h"
#include "src/data/inventories/WorkInven.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/Licences.h"
#include "src/features/decorating/CursorCircle.h"
#include "src/features/decorating/GameSceneDeco.h"
#include "src/features/decorating/UIDecoShop.h"
#include "src/features/decorating/ZupSendDataItem.h"
#include "src/features/decorating/decoratingMessages.h"
#include "src/features/decorating/furnitureTrade.h"
#include "src/features/decorating/shopSave.h"
#include "src/features/staff/ZupSendDataClerk.h"
#include "src/launch/AppDelegate.h"
#include "src/play/balloons/CCareMng.h"
#include "src/play/cleaning/CleaningController.h"
#include "src/play/effects/EffectAction.h"
#include "src/play/hud/UIArrowAni.h"
#include "src/play/objectsOnMap.h"
#include "src/play/shopReply.h"
#include "src/ui/messages/PopupTwoButton.h"
#include "src/ui/messages/popups.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/people/DecoPopPoint.h"
#include "tests/SampleShop.h"
#include "tests/game/SandboxShop.h"
#include "tests/game/isKilled.h"

namespace {

using Fault = GameServer::Fault;

constexpr int plant = 6001, cabinetType = 12007, sofaType = 15003, heartCushion = 6017;
constexpr int greyFloor = 1000, whiteWall = 1201, stripes = 22022;

/// A player who furnishes a new shop, and the server that stores it.
class Decorating : public SandboxShop {
 protected:
  explicit Decorating(const std::filesystem::path& left = "/dev/null") : SandboxShop(left) {}

  void SetUp() override {
    enterWithResources();
    GameSceneDeco::begin();
    EffectManager::addAllToTotals();  // a customer may have left a tip
    initialGold = player.getM_gold();
  }
  GameSceneDeco& deco() { return *GameSceneDeco::current(); }

  void holdNewPiece(int item, bool isFromStorage = false) {
    deco().placeNewPiece(*FurnituresManager::getInstance()->getItemByID(item), isFromStorage);
  }
  /// Buys a piece and leaves it at the place that the game suggests.
  void buy(int item, bool isEverywhere = false) {
    holdNewPiece(item);
    if (isEverywhere) deco().processAllBatchButton();
    else deco().processAfterSelectButton();
    answerQuestion(true);
    waitForReplies();
  }
  void sell(int item) {
    deco().askAndSell(*FurnituresManager::getInstance()->getItemByID(item));
    answerQuestion(true);
    waitForReplies();
  }
  void pickUp(IntPoint tile) {
    selection.setSelectFurniture(pieces.getFurnitureByTileXY(tile.x, tile.y)->getM_objectID());
  }
  void carryToAnotherPlace(int kind) {
    const IntPoint from = pieces.firstPieceOf(kind)->tile();
    pickUp(from);
    for (int y = 0; y < player.shopSize && (selection.tile() == from || !selection.isFurnitureValidLocation()); ++y)
      for (int x = 0; x < player.shopSize && (selection.tile() == from || !selection.isFurnitureValidLocation()); ++x)
        selection.carryTo(grid::shopTile(x, y));
    ASSERT_TRUE(selection.isFurnitureValidLocation());
  }

  /// Describes all that the player has: money, the shop's layout, the places of pieces that have a key on the server,
  /// and the furniture in storage.
  std::vector<std::string> describeEverything() {
    ZupSendDataItem::callMyShopItem();
    waitForReplies();
    std::vector<std::string> state{std::to_string(player.getM_gold()), std::to_string(player.getM_cash()),
                                   std::to_string(player.hearts), shopReply::toJson(map.SearchAllShopFurniture()),
                                   shopReply::toJson(map.SerchAllShopTile())};
    for (const auto& piece : pieces.getM_furnitureObjectIDList())
      if (piece->getKeyForDB() != Furniture::none)
        state.push_back(std::to_string(piece->getKeyForDB()) + " at " + std::to_string(piece->tile().x) + ", " +
                        std::to_string(piece->tile().y));
    std::sort(state.begin() + 5, state.end());
    for (const InvenFurnitureInfo* stored : FurnitureInven::getInstance()->getList())
      state.push_back(std::to_string(stored->number) + " x " + std::to_string(stored->amount));
    return state;
  }
  /// Returns the layout in the last save that was sent.
  std::string savedLayout() const {
    return server.recentRequests("myshopdp").back()["data"][4]["savemap"].asString();
  }
  std::string currentLayout() const { return shopReply::toJson(map.SearchAllShopFurniture()); }
  std::vector<std::string> describeEverythingAfterSignIn() {
    returnToTitle();
    enter();
    EXPECT_TRUE(waitUntilPlaying());
    waitForReplies();
    return describeEverything();
  }

  CIsometricMap& map = *CIsometricMap::sharedMap();
  CFurnitureMng& pieces = *CFurnitureMng::sharedMng();
  FurnitureSelection& selection = map.selection();
  int64_t initialGold = 0;
};

TEST_F(Decorating, GameAndServerAgreeAfterEveryStep) {
  const Furniture* cabinet = pieces.firstPieceOf(furniture::cabinet);
  const Furniture* sofa = pieces.firstPieceOf(furniture::sofa);
  ASSERT_TRUE(cabinet && sofa);
  const IntPoint cabinetTile = cabinet->tile(), sofaTile = sofa->tile();
  const auto storePieceAt = [&](IntPoint tile) {
    pickUp(tile);
    deco().processAfterKeepButton();
  };
  const auto hang = [&](int wall) {
    holdNewPiece(wall, true);
    deco().processAfterSelectButton();
  };
  const auto putUp = [&](int item, IntPoint tile) {
    holdNewPiece(item, true);
    selection.carryTo(tile);
    deco().processAfterSelectButton();
  };
  const struct {
    const char* name;
    std::function<void()> act;
    int gold;
  } steps[] = {
      {"buys a plant", [&] { buy(plant); }, -100},
      {"buys a tile of floor", [&] { buy(greyFloor); }, -50},
      {"buys wallpaper for one tile", [&] { buy(whiteWall); }, -60},
      {"buys wallpaper for the whole shop", [&] { buy(stripes, true); }, -12 * 80},
      {"uses one of the old pieces of wallpaper again", [&] { hang(whiteWall); }, 0},
      {"buys a cushion for hearts", [&] { buy(heartCushion); }, 0},
      {"stores the cabinet", [&] { storePieceAt(cabinetTile); }, 0},
      {"puts it into the shop again", [&] { putUp(cabinetType, cabinetTile); }, 0},
      {"stores the sofa", [&] { storePieceAt(sofaTile); }, 0},
      {"sells the sofa", [&] { sell(sofaType); }, 30},
  };
  for (const auto& [name, act, gold] : steps) {
    SCOPED_TRACE(name);
    const int64_t before = player.getM_gold();
    const auto furnishedBefore = describeEverything();
    GameSceneDeco::begin();
    act();
    deco().exitDecoMode();
    EXPECT_NE(describeEverything(), furnishedBefore);
    EXPECT_EQ(player.getM_gold(), before + gold);
    EXPECT_EQ(savedLayout(), currentLayout());
    const int64_t points = DecoPop::points().furniture;
    DecoPopPoint::setPopPointWithShopDeco();
    EXPECT_EQ(points, DecoPop::points().furniture) << "no piece may count twice";
  }
  const auto stateInGame = describeEverything();
  EXPECT_EQ(describeEverythingAfterSignIn(), stateInGame);
}

TEST_F(Decorating, RefusedTradeChangesNothing) {
  const auto before = describeEverything();
  for (const auto& [item, isEverywhere] :
       {std::pair(plant, false), {greyFloor, true}, {whiteWall, false}, {stripes, true}}) {
    SCOPED_TRACE(item);
    server.setFault("myshopdp", {Fault::refused});
    buy(item, isEverywhere);
    EXPECT_EQ(messageKind(), PopupManager::furnitureSaveRefused);
    EXPECT_EQ(describeEverything(), before);
    PopupManager::sharedManager()->removeAllPopupWindow();
  }
  server.setFault("myshopdp", {Fault::refused});
  sell(plant);
  EXPECT_EQ(player.getM_gold(), initialGold) << "a refused sale must not bring gold";
  PopupManager::sharedManager()->removeAllPopupWindow();
  buy(plant);
  EXPECT_EQ(player.getM_gold(), initialGold - 100) << "the player must still be able to buy something";
}

TEST_F(Decorating, GameAndServerAgreeAfterALostReply) {
  repliesGetLost = true;
  for (const Fault::Kind fault : {Fault::previousReply, Fault::carriedOutTwice})
    for (const bool isTrade : {true, false}) {
      SCOPED_TRACE(testing::Message() << fault << ' ' << isTrade);
      if (isTrade) server.setFault("myshopdp", {fault});
      buy(cabinetType);
      EXPECT_NE(messageKind(), PopupManager::furnitureSaveRefused);
      if (!isTrade) server.setFault("myshopdp", {fault});
      deco().exitDecoMode();
      waitForReplies();
      clearMessages();
      stage.run(2);  // the shop is opened again
      waitForReplies();
      EffectManager::addAllToTotals();
      const auto stateInGame = describeEverything();
      EXPECT_EQ(describeEverythingAfterSignIn(), stateInGame);
      GameSceneDeco::begin();
    }
}

TEST_F(Decorating, LayoutIsSavedAfterTheServerHasRecovered) {
  const Server failingServer("gameServer", [](httplib::Server& http) {
    http.Post(R"(/\w+\.php)", [](const httplib::Request&, httplib::Response& response) { response.status = 503; });
  });
  repliesGetLost = true;
  const std::string serverAddress = std::exchange(buildSettings().gameServer, failingServer.address());
  pickUp(pieces.firstPieceOf(furniture::sofa)->tile());
  deco().processAfterKeepButton();
  const std::string layout = currentLayout();
  deco().exitDecoMode();
  waitForReplies();
  clearMessages();
  buildSettings().gameServer = serverAddress;
  const auto isOpenAgain = [&] { return player.getfinitCallBackUser() > 0 && !player.isSwitchingShop; };
  player.setfinitCallBackUser(0);
  ASSERT_TRUE(stage.waitFor(isOpenAgain));
  EXPECT_EQ(currentLayout(), layout);
  EXPECT_EQ(savedLayout(), layout);
}

TEST_F(Decorating, UnsavedLayoutSurvivesVisitsAndShopExtensions) {
  const Server failingServer("gameServer", [](httplib::Server& http) {
    http.Post(R"(/\w+\.php)", [](const httplib::Request&, httplib::Response& response) { response.status = 500; });
  });
  repliesGetLost = true;
  deco().startRelocateMode();
  carryToAnotherPlace(furniture::sofa);
  deco().processAfterSelectButton();
  std::string layout = currentLayout();
  const std::string serverAddress = std::exchange(buildSettings().gameServer, failingServer.address());
  deco().exitDecoMode();
  buildSettings().gameServer = serverAddress;
  openShopOf(friendMemberNo);
  openShopOf(playerMemberNo);
  waitForReplies();
  ASSERT_EQ(currentLayout(), layout);
  EXPECT_EQ(savedLayout(), layout);

  clearMessages();
  GameSceneDeco::begin();
  FurnitureInven::getInstance()->set(plant, 1);
  holdNewPiece(plant, true);
  deco().processAfterSelectButton();
  layout = currentLayout();
  UIDecoShop::processAfterShopExtend(CIsometricMap::firstSizeWithPavement);
  waitForReplies();
  ASSERT_TRUE(stage.waitFor([&] { return !player.isSwitchingShop; }));
  EXPECT_EQ(currentLayout(), layout) << "the furniture must be the same after the shop was opened again";
}

TEST_F(Decorating, PlayerCanContinueIfOnlySavesFail) {
  const std::string serverAddress = buildSettings().gameServer, before = currentLayout();
  const Server proxy("gameServer", [&](httplib::Server& http) {
    addPostHandler(http, R"(/\w+\.php)", [&](const std::string& body) {
      if (body.find("myshopdp") != std::string::npos) throw std::runtime_error("no saves");
      return http::sendAndWait({.url = serverAddress + "/any.php", .body = body}).body;
    });
  });
  repliesGetLost = true;
  deco().startRelocateMode();
  carryToAnotherPlace(furniture::sofa);
  deco().processAfterSelectButton();
  buildSettings().gameServer = proxy.address();
  deco().exitDecoMode();
  const auto playOn = [&] {
    for (int minutes = 0; minutes < 3; ++minutes) {
      waitForReplies();
      clearMessages();
      stage.run(60);
    }
    return server.recentRequests("finit").size();
  };
  const size_t openings = playOn();
  EXPECT_EQ(playOn(), openings) << "the shop must not be opened again and again";
  EXPECT_EQ(currentLayout(), before);
  buildSettings().gameServer = serverAddress;
}

TEST_F(Decorating, MovedFurnitureIsSavedWhenTheGameGoesToTheBackground) {
  AppDelegate game;
  deco().startRelocateMode();
  std::string before;
  for (const int kind : {furniture::sofa, furniture::cabinet}) {  // the cabinet isn't put down yet
    before = currentLayout();
    carryToAnotherPlace(kind);
    if (kind == furniture::sofa) deco().processAfterSelectButton();
  }
  const std::string moved = currentLayout();
  game.onEnteredBackground();
  EXPECT_TRUE(stage.waitWhileFrozen([&] { return fileOnServer()["fmap"].asString() == moved; }));
  game.onReturnedToForeground();
  waitForReplies();
  EXPECT_EQ(currentLayout(), moved);

  const IntPoint sofa = pieces.firstPieceOf(furniture::sofa)->tile();
  selection.carryTo(sofa);
  game.onEnteredBackground();
  game.onReturnedToForeground();
  waitForReplies();
  EXPECT_EQ(selection.tile(), sofa) << "the player must still be carrying the cabinet";
  EXPECT_EQ(fileOnServer()["fmap"].asString(), before)
      << "a layout with two pieces in one place must not be saved, because one would be lost";

  selection.cancel();
  pickUp(sofa);
  deco().processAfterKeepButton();
  before = currentLayout();
  holdNewPiece(plant);
  server.setFault("myshopdp", {Fault::heldBack});
  for (int calls = 0; calls < 3; ++calls) {
    game.onEnteredBackground();
    game.onReturnedToForeground();
  }
  server.endFaults();
  waitForReplies();
  EXPECT_EQ(selection.triedType(), plant) << "it must still be possible to buy the plant";
  EXPECT_EQ(fileOnServer()["fmap"].asString(), before) << "the plant must not be saved before it is bought";
}

/// The player moves furniture in one process. The phone ends it before the save's reply arrives. The player comes
/// back in the next process.
class Mover : public Decorating {
 public:
  explicit Mover(const std::filesystem::path& folder) : Decorating(folder), folder_(folder) { repliesGetLost = true; }
  void TestBody() override {}

  void moveFurnitureAndGetKilled(Fault::Kind fault) {
    constexpr int severalCabinets = 30;
    enterWithResources(severalCabinets);
    GameSceneDeco::begin();
    deco().startRelocateMode();
    const Furniture* cabinet = pieces.firstPieceOf(furniture::cabinet);
    const int stored = cabinet->getType();
    pickUp(cabinet->tile());
    deco().processAfterKeepButton();
    deco().exitDecoMode();
    waitForReplies();
    GameSceneDeco::begin();
    deco().startRelocateMode();
    const std::string before = currentLayout();
    carryToAnotherPlace(furniture::cabinet);
    deco().processAfterSelectButton();
    holdNewPiece(stored, true);
    deco().processAfterSelectButton();
    std::ofstream(folder_ / "layouts") << before << '\n' << currentLayout();

    server.setFault("myshopdp", {fault});
    const size_t saves = server.recentRequests("myshopdp").size();
    AppDelegate().onEnteredBackground();
    const bool isCarriedOut = fault != Fault::heldBack;
    ASSERT_TRUE(stage.waitWhileFrozen([&] {
      return server.recentRequests("myshopdp").size() > saves &&
             fileOnServer()["fmap"].asString() == (isCarriedOut ? currentLayout() : before);
    }));
    saveForNextProcess(folder_);
    killThisProcess();
  }
  /// Ends the game while it sends the same save again, as if it had crashed over the reply.
  void getKilledWhileSaveIsRepeated() {
    std::filesystem::remove_all(files::toDiskPath(tableFolder));
    installResources(stage);
    server.setFault("myshopdp", {Fault::heldBack});
    enter();
    ASSERT_TRUE(stage.waitFor([&] { return !server.recentRequests("myshopdp").empty(); }));
    saveForNextProcess(folder_);
    killThisProcess();
  }
  void returnAndExpectLayout(bool isRefused, const std::string& expected) {
    if (isRefused) server.setFault("myshopdp", {Fault::refused});
    enterWithResources();
    stage.run(2);  // the shop may be opened again
    waitForReplies();
    clearMessages();
    EXPECT_EQ(currentLayout(), expected);
    const auto stateInGame = describeEverything();
    EXPECT_EQ(describeEverythingAfterSignIn(), stateInGame);
  }

 private:
  const std::filesystem::path folder_;
};

/// The layouts that the player may find after the restart. `changedElsewhere` was saved on another device.
enum Layout { beforeMove, afterMove, changedElsewhere };
struct RestartCase {
  const char* name;
  Fault::Kind fault;  // what happens to the save
  bool isRefused;     // whether the server refuses the save when it is sent again
  Layout expectedLayout;
  int crashes = 0;  // how often the game ends while it sends the save again
};

class MovedFurniture : public testing::TestWithParam<RestartCase> {};

TEST_P(MovedFurniture, IsInTheRightPlaceAfterARestart) {
  const auto [name, fault, isRefused, expectedLayout, crashes] = GetParam();
  const TemporaryFolder folder;
  setenv("TMPDIR", folder.path.c_str(), true);  // a killed game doesn't delete its temporary folders
  ASSERT_TRUE(isKilled([&] { Mover(folder.path).moveFurnitureAndGetKilled(fault); }));
  std::string layouts[3];
  std::ifstream savedLayouts(folder.path / "layouts");
  std::getline(std::getline(savedLayouts, layouts[beforeMove]), layouts[afterMove]);
  if (expectedLayout == changedElsewhere) {
    const auto path = folder.path / "players" / "10001.json";
    Json::Value file;
    std::ifstream(path) >> file;
    auto pieces = shopReply::readFurniture(layouts[beforeMove]);
    std::erase_if(pieces, [](const FurnitureRecord& piece) { return piece.order > 0; });  // pieces on top of others
    file["fmap"] = layouts[changedElsewhere] = shopReply::toJson(pieces);
    std::ofstream(path) << file;
  }
  for (int i = 0; i < crashes; ++i) ASSERT_TRUE(isKilled([&] { Mover(folder.path).getKilledWhileSaveIsRepeated(); }));
  EXPECT_FALSE(isKilled([&] { Mover(folder.path).returnAndExpectLayout(isRefused, layouts[expectedLayout]); }));
}

INSTANTIATE_TEST_SUITE_P(Shop, MovedFurniture,
                         testing::Values(RestartCase{"SaveNeverArrived", Fault::heldBack, false, afterMove},
                                         RestartCase{"SaveWasCarriedOut", Fault::carriedOutTwice, false, afterMove},
                                         RestartCase{"AnotherDeviceSavedLater", Fault::heldBack, false,
                                                     changedElsewhere},
                                         RestartCase{"RepeatedSaveWasRefused", Fault::heldBack, true, beforeMove},
                                         RestartCase{"GameCrashedOnceMore", Fault::heldBack, false, afterMove, 1},
                                         RestartCase{"GameCrashedTwiceMore", Fault::heldBack, false, beforeMove, 2}),
                         [](const auto& info) { return std::string(info.param.name); });

TEST_F(Decorating, SoldFurnitureLeavesStorageEvenIfTheReplyIsLost) {
  repliesGetLost = true;
  const int sofa = pieces.firstPieceOf(furniture::sofa)->getType();
  pickUp(pieces.firstPieceOf(furniture::sofa)->tile());
  deco().processAfterKeepButton();
  describeEverything();
  server.setFault("myshopdp", {Fault::previousReply});
  server.setFault("myitem", {Fault::refused}, 9);  // the game can't ask what the player has
  const InvenFurnitureInfo* stored = FurnitureInven::getInstance()->getFurniture(sofa);
  ASSERT_TRUE(stored && stored->amount == 1);
  sell(sofa);
  EXPECT_FALSE(FurnitureInven::getInstance()->getFurniture(sofa));
}

TEST_F(Decorating, PurchaseCountsIfThePlayerLeavesBeforeTheReply) {
  holdNewPiece(plant);
  deco().processAfterSelectButton();
  server.setFault("myshopdp", {Fault::heldBack});
  answerQuestion(true);
  deco().exitDecoMode();
  server.endFaults();
  waitForReplies();
  EffectManager::addAllToTotals();
  const int64_t points = DecoPop::points().furniture;
  DecoPopPoint::setPopPointWithShopDeco();
  EXPECT_EQ(points, DecoPop::points().furniture) << "the plant must have been counted when the player left";
  const auto stateInGame = describeEverything();
  EXPECT_EQ(player.getM_gold(), initialGold - 100);
  EXPECT_EQ(describeEverythingAfterSignIn(), stateInGame);
}

TEST_F(Decorating, LoadingSymbolIsShownWhileASaveIsRunning) {
  const auto buyAPlant = [&] {
    holdNewPiece(plant);
    deco().processAfterSelectButton();
    answerQuestion(true);
  };
  const auto moveSomething = [&] {
    deco().startRelocateMode();
    deco().openShop();
    ASSERT_TRUE(stage.waitFor([&] { return play->currentScreen(); }));
    play->currentScreen()->returnToShop();
    holdNewPiece(plant);
  };
  for (const std::function<void()>& act : {std::function<void()>(buyAPlant), {moveSomething}}) {
    server.setFault("myshopdp", {Fault::heldBack});
    act();
    play->setNetworkLock(false);  // as if the reply to another request had arrived
    stage.run(0.5);
    EXPECT_TRUE(shopSave::isSavePending() && isLoadingSymbolShown());
    server.endFaults();
    waitForReplies();
    stage.run(0.5);
    EXPECT_FALSE(shopSave::isSavePending() || isLoadingSymbolShown());
  }
}

TEST_F(Decorating, LastDoorCannotBeStored) {
  const auto before = describeEverything();
  selection.setSelectFurniture(map.getDoorsObjectID().front());
  deco().processAfterKeepButton();
  EXPECT_EQ(messageKind(), decoratingMessages::lastDoorMustStay);
  deco().exitDecoMode();
  EXPECT_EQ(describeEverything(), before);
}

TEST_F(Decorating, FurnitureWithGoldOrAnOrderCannotBeStored) {
  Furniture* cabinet = pieces.firstPieceOf(furniture::cabinet);
  const auto& catalogue = FurnituresManager::getInstance()->getList();
  const auto standType = std::ranges::find(catalogue, int{furniture::salesStand}, &FurnitureData::kind);
  ASSERT_NE(standType, catalogue.end());
  Furniture* stand = map.setNewFurnitureByType({10, 32}, (*standType)->ObjectNum, 0, 1, furniture::salesStand);
  ASSERT_TRUE(cabinet && stand);
  EXPECT_GT(stand->getTimeForDB(), 0) << "a new stand must need time to sell";
  cabinet->setOrder(Furniture::ordered, 20);
  stand->setKeyForDB(99);
  stand->setTimeForDB(0);
  const auto staysAfterStoring = [this](int piece) {
    selection.setSelectFurniture(piece);
    deco().processAfterKeepButton();
    return pieces.getFurniture(piece) != nullptr;
  };
  for (const auto& [piece, why] :
       {std::pair(cabinet, decoratingMessages::orderInCabinet), {stand, decoratingMessages::goldInStand}}) {
    EXPECT_TRUE(staysAfterStoring(piece->getM_objectID()));
    EXPECT_EQ(messageKind(), why);
    PopupManager::sharedManager()->removeAllPopupWindow();
  }
  cabinet->setOrder(Furniture::idle, 0);
  stand->setTimeForDB(60);

  WorkData work;
  work.nLicenseID = LicenseManager::getInstance()->getList().front()->LicenseNum;
  work.isDoneByCash = true;
  WorkInven::getInstance()->work_add(work);
  const auto chairs = [&] { return pieces.getFurnitureCount(furniture::cut); };
  while (chairs() > 1)
    ASSERT_FALSE(staysAfterStoring(pieces.firstPieceOf(furniture::cut)->mainPiece().getM_objectID()));
  EXPECT_TRUE(staysAfterStoring(pieces.firstPieceOf(furniture::cut)->mainPiece().getM_objectID()));
  EXPECT_EQ(messageKind(), decoratingMessages::uncollectedWorkGold);
  PopupManager::sharedManager()->removeAllPopupWindow();
  EXPECT_FALSE(staysAfterStoring(cabinet->getM_objectID()));
  EXPECT_FALSE(staysAfterStoring(stand->getM_objectID()));
}

TEST_F(Decorating, OnlyThePieceThatThePlayerHoldsCanBeBought) {
  const auto before = describeEverything();
  holdNewPiece(whiteWall);
  deco().processAfterSelectButton();
  ASSERT_TRUE(play->childByTag(inFront::question));
  deco().exitDecoMode();
  EXPECT_FALSE(play->childByTag(inFront::question));
  EXPECT_TRUE(PlayState::current().isShopInFront());

  GameSceneDeco::begin();
  selection.setSelectFurniture(map.getDoorsObjectID().front());
  furnitureTrade::buy(*FurnituresManager::getInstance()->getItemByID(whiteWall), false, [] {});
  waitForReplies();
  deco().exitDecoMode();
  EXPECT_EQ(describeEverything(), before);
}

TEST_F(Decorating, UnplacedFurnitureReturnsToItsOldPlace) {
  const Furniture& sofa = *pieces.firstPieceOf(furniture::sofa);
  const IntPoint tile = sofa.tile();
  const int direction = sofa.getDirection();
  deco().startRelocateMode();
  pickUp(tile);
  selection.carryTo({10, 32});
  deco().processAfterRotateButton();
  ASSERT_NE(sofa.tile(), tile);
  ASSERT_NE(sofa.getDirection(), direction);
  deco().exitDecoMode();
  EXPECT_EQ(sofa.tile(), tile);
  EXPECT_EQ(sofa.getDirection(), direction);

  GameSceneDeco::begin();
  FurnitureInven::getInstance()->set(plant, 1);
  holdNewPiece(plant, true);
  deco().processAfterKeepButton();
  EXPECT_EQ(FurnitureInven::getInstance()->getFurniture(plant)->amount, 1);
}

TEST_F(Decorating, PlacedFurnitureIsNotInStorageDuringAVisit) {
  const auto requestStorage = [this] {
    ZupSendDataItem::callMyShopItem();  // as the game does after a lost reply
    waitForReplies();
    std::map<int, int> storage;
    for (const auto* stored : FurnitureInven::getInstance()->getList()) storage[stored->number] = stored->amount;
    return storage;
  };
  deco().exitDecoMode();
  const auto storage = requestStorage();
  openShopOf(friendMemberNo);
  EXPECT_EQ(requestStorage(), storage);
  play->visitShopOf(playerMemberNo);
  EXPECT_EQ(requestStorage(), storage) << "the storage must not change on the way home";
}

TEST_F(Decorating, StoredPieceCanBePlacedIfAListArrivesMeanwhile) {
  describeEverything();
  holdNewPiece(plant, true);
  const int tried = selection.getM_selectedFurnitureID();
  ZupSendDataItem::callMyShopItem();  // the reply may come late
  waitForReplies();
  deco().processAfterSelectButton();
  EXPECT_TRUE(pieces.getFurniture(tried)) << "the piece must stay at its place";
  EXPECT_FALSE(FurnitureInven::getInstance()->getFurniture(plant));
}

TEST_F(Decorating, FingerMovesTheTouchedFurniture) {
  deco().startRelocateMode();
  const Furniture& sofa = *pieces.firstPieceOf(furniture::sofa);
  const auto placeInWindow = [](IntPoint tile) {
    return PlayStage::mapLayer()->toWindow().apply(grid::positionOnMap(tile));
  };
  const IntPoint from = sofa.tile(), to{10, 32};
  const Point finger = placeInWindow(from) + Point{0, 12};
  deco().touchBegan(finger);
  ASSERT_EQ(selection.getSelectedFurniture(), &sofa);
  EXPECT_TRUE(deco().isDisableMapTileMove());
  deco().touchMoved(finger + placeInWindow(to) - placeInWindow(from));
  EXPECT_EQ(sofa.tile(), to);
  deco().touchEnded(finger);
  deco().processAfterCancelButton();
  EXPECT_EQ(sofa.tile(), from);
}

TEST_F(Decorating, ZoomingPicksUpNoFurniture) {
  constexpr Point toAButton{95, 31};
  deco().startRelocateMode();
  const Furniture& sofa = *pieces.firstPieceOf(furniture::sofa);
  map.lookAt(sofa.tile(), 1);
  const Point finger = PlayStage::mapLayer()->toWindow().apply(sofa.picturePosition()) + Point{0, 20};
  touches::wheelTurned(finger + Point{40, 0}, 1);
  EXPECT_FALSE(selection.getSelectedFurniture());

  map.lookAt(sofa.tile(), 1);
  touches::began({{0, finger}});
  ASSERT_EQ(selection.getSelectedFurniture(), &sofa);
  stage.frame();
  touches::began({{1, finger + toAButton}});
  EXPECT_FALSE(selection.getSelectedFurniture());
  touches::moved({{1, finger + toAButton * 1.2f}});
  EXPECT_GT(PlayStage::mapLayer()->scaleX(), 1.1f);
  touches::ended({{0, finger}, {1, finger + toAButton * 1.2f}});
  stage.frame();
  EXPECT_FALSE(selection.getSelectedFurniture());

  map.lookAt(sofa.tile(), 1);
  touches::began({{0, finger}});
  ASSERT_EQ(selection.getSelectedFurniture(), &sofa);
  stage.run(1.1);
  touches::began({{1, finger + toAButton}});
  EXPECT_NE(selection.getSelectedFurniture(), &sofa)
      << "the first finger only rested there, so the sofa must be let go";
}

TEST_F(Decorating, NewFloorInAnExtendedShopIsNotInStorage) {
  const IntPoint corner = grid::shopTile(player.shopSize, player.shopSize);
  UIDecoShop::processAfterShopExtend(player.shopSize + 1);
  holdNewPiece(greyFloor);
  selection.carryTo(corner);
  deco().processAfterSelectButton();
  answerQuestion(true);
  waitForReplies();
  selection.cancel();
  describeEverything();
  EXPECT_EQ(map.getTileArrayElement(corner), greyFloor);
  EXPECT_FALSE(FurnitureInven::getInstance()->getFurniture(greyFloor));
}

TEST_F(Decorating, FloorOrWallpaperThatCoversTheShopIsNotSoldAgain) {
  constexpr int otherFloor = 21062;
  const auto asksToCoverAll = [&](int item) {
    holdNewPiece(item);
    deco().processAllBatchButton();
    const bool isAsked = play->childByTag(inFront::question);
    if (isAsked) answerQuestion(false);
    return isAsked;
  };
  for (const int cover : {greyFloor, stripes}) {
    EXPECT_TRUE(asksToCoverAll(cover)) << cover;
    buy(cover, true);
    EXPECT_FALSE(asksToCoverAll(cover)) << cover;
    EXPECT_EQ(PopupManager::sharedManager()->getCurrentPopupKind(), decoratingMessages::alreadyCoversWholeShop)
        << cover;
    popups::closeAll();
  }
  buy(otherFloor);
  EXPECT_TRUE(asksToCoverAll(greyFloor)) << "one tile has another floor, so the game must offer to cover all";
}

TEST_F(Decorating, OnlyPlacedFurnitureHasAStorageButton) {
  for (const int item : {plant, whiteWall, greyFloor})
    for (const bool isFromStorage : {false, true}) {
      holdNewPiece(item, isFromStorage);
      EXPECT_FALSE(isShown("보관")) << item;
      EXPECT_EQ(isShown("모두배치"), item != plant && !isFromStorage) << item;
    }
  deco().startRelocateMode();
  deco().touchBegan(PlayStage::mapLayer()->toWindow().apply(pieces.firstPieceOf(furniture::sofa)->picturePosition()) +
                    Point{0, 20});
  ASSERT_TRUE(selection.getSelectedFurniture());
  deco().touchEnded({});
  EXPECT_TRUE(isShown("보관"));
}

TEST_F(Decorating, ButtonsStayOnTheScreenWhereverTheMapMoves) {
  deco().startRelocateMode();
  const Furniture& sofa = *pieces.firstPieceOf(furniture::sofa);
  deco().touchBegan(PlayStage::mapLayer()->toWindow().apply(grid::positionOnMap(sofa.tile())) + Point{0, 12});
  ASSERT_EQ(selection.getSelectedFurniture(), &sofa);
  const auto rings = childrenOfType<CursorCircle>(play);
  ASSERT_EQ(rings.size(), 1);
  for (const IntPoint tile : {IntPoint{0, 10}, {20, 10}, {20, 67}, {0, 67}}) {
    map.lookAt(tile, 2.4f);
    stage.run(0.3);
    for (const auto& button : rings.front()->children()) {
      const Point at = button->middleInWindow();
      EXPECT_TRUE((Rect{0, 0, 480, 320}).contains(at)) << at.x << ", " << at.y;
    }
  }
}

TEST_F(Decorating, TutorialShowsHowToPlaceFurniture) {
  QuestBook& book = *QuestBook::getInstance();
  for (const bool isLesson : {false, true}) {
    book.IntQuestMan();
    book.StartQuest({QuestData::fromServer({1, 0, isLesson ? 5 : 6, 1})});
    holdNewPiece(sofaType);
    stage.run(0.5);
    const auto shownArrow = [&] { return Stage::find<UIArrowAni>(stage.find<CursorCircle>()); };
    ASSERT_EQ(shownArrow() != nullptr, isLesson);
    if (!isLesson) continue;
    const IntPoint tile = *selection.tile();
    selection.carryTo(pieces.firstPieceOf(furniture::sofa)->tile());
    stage.frame();
    EXPECT_FALSE(shownArrow()) << "no arrow may be shown where another piece stands";
    selection.carryTo(tile);
    stage.run(0.5);
    const auto* arrow = shownArrow();
    ASSERT_TRUE(arrow);
    stage.tap(arrow->middleInWindow() - Point{0, arrow->size().height});
    stage.frame();
    answerQuestion(true);
    waitForReplies();
    const Furniture* piece = pieces.getFurnitureByTileXY(tile.x, tile.y);
    ASSERT_TRUE(piece);
    EXPECT_EQ(piece->getType(), sofaType);
  }
}

TEST_F(Decorating, ClerksClothesCountIfTheirListArrivesWhileFurnishing) {
  const int64_t worn = std::exchange(DecoPop::points().clothes, 0);
  ASSERT_GT(worn, 0);
  ZupSendDataClerk::callClerkList();
  waitForReplies();
  EXPECT_EQ(DecoPop::points().clothes, worn);
}

TEST_F(Decorating, PhotosAndRewardsAreHiddenWhileFurnishing) {
  CCareMng::sharedMng()->showHelpers({{friendMemberNo, 1, ""}});
  EffectManager::dropReward(Reward::goldKey, 1, {200, 100});
  const auto countShown = [this] {
    stage.run(1);
    return std::ranges::count_if(objectsOnMap<CCareProfile>(), [](const auto& photo) { return photo->isVisible(); }) +
           std::ranges::count_if(objectsOnMap<EffectAction>(), [](const auto& drop) { return drop->isVisible(); });
  };
  deco().exitDecoMode();
  ASSERT_GE(countShown(), 2);
  GameSceneDeco::begin();
  EXPECT_EQ(countShown(), 0);
  deco().exitDecoMode();
  EXPECT_GE(countShown(), 2);
}

TEST_F(Decorating, FurnishingDoesNotRemoveABeginnersRubbish) {
  player.setM_level(2);
  player.isCleaningDue = true;  // as if the last visit was hours ago
  deco().exitDecoMode();
  CleaningController& cleaning = *play->cleaningController();
  cleaning.startCleaningModeAtGamePlaying();  // a beginner only gets single pieces
  for (int i = 0; i < 1000 && cleaning.rubbish().empty(); ++i) cleaning.updateFrame(60);
  ASSERT_EQ(cleaning.rubbish().size(), 1);
  GameSceneDeco::begin();
  deco().exitDecoMode();
  EXPECT_EQ(cleaning.rubbish().size(), 1);
}

TEST_F(Decorating, VisitorSeesTheShopAsItsOwnerLeftIt) {
  buy(plant);
  buy(stripes, true);
  const std::string furniture = currentLayout(), tiles = shopReply::toJson(map.SerchAllShopTile());
  returnToTitle();

  constexpr int64_t second = 78;
  Account::current().userId = std::to_string(second);
  Account::current().nickname = "이웃";
  platform.setMemberNo(second);
  enter();
  ASSERT_TRUE(waitUntilPlaying());
  waitForReplies();
  ASSERT_NE(currentLayout(), furniture) << "the second player must have another shop";
  openShopOf(playerMemberNo);
  EXPECT_EQ(currentLayout(), furniture);
  EXPECT_EQ(shopReply::toJson(map.SerchAllShopTile()), tiles);
  openShopOf(second);
  EXPECT_NE(currentLayout(), furniture);
}

TEST_F(Decorating, NewWallpaperIsDrawnBehindFurniture) {
  buy(stripes, true);
  const Furniture* cabinet = pieces.firstPieceOf(furniture::cabinet);
  const auto& drawn = PlayStage::objectLayer()->children();
  const auto place = [&](const Furniture& piece) {
    return std::ranges::find(drawn, piece.getIso_Sprite(), [](const auto& node) { return node.get(); });
  };
  int behind = 0;
  for (const auto& piece : pieces.getM_furnitureObjectIDList()) {
    if (!piece->isWall() || piece->drawingOrder() >= cabinet->drawingOrder()) continue;
    ++behind;
    EXPECT_LT(place(*piece), place(*cabinet));
  }
  EXPECT_GT(behind, 0);
}

}  // namespace
