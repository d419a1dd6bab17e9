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
    moveIn();
    GameSceneDeco::begin();
    EffectManager::addAllToTotals();  // a customer may have left a tip
    gold = player.getM_gold();
  }
  GameSceneDeco& deco() { return *GameSceneDeco::current(); }

  void take(int item, bool fromStore = false) {
    deco().placeNewPiece(*FurnituresManager::getInstance()->getItemByID(item), fromStore);
  }
  /// Buys a piece and leaves it at the place that the game suggests.
  void buy(int item, bool isEverywhere = false) {
    take(item);
    if (isEverywhere) deco().processAllBatchButton();
    else deco().processAfterSelectButton();
    answerQuestion(true);
    settle();
  }
  void sell(int item) {
    deco().sell(*FurnituresManager::getInstance()->getItemByID(item));
    answerQuestion(true);
    settle();
  }
  void pickUp(IntPoint tile) {
    hand.setSelectFurniture(pieces.getFurnitureByTileXY(tile.x, tile.y)->getM_objectID());
  }
  void carryElsewhere(int kind) {
    const IntPoint from = pieces.firstOf(kind)->tile();
    pickUp(from);
    for (int y = 0; y < player.shopSize && (hand.tile() == from || !hand.isFurnitureValidLocation()); ++y)
      for (int x = 0; x < player.shopSize && (hand.tile() == from || !hand.isFurnitureValidLocation()); ++x)
        hand.carryTo(grid::shopTile(x, y));
    ASSERT_TRUE(hand.isFurnitureValidLocation());
  }

  /// Describes all that the player has: money, the shop's layout, the places of pieces that have a key on the server,
  /// and the furniture in the store.
  std::vector<std::string> everything() {
    ZupSendDataItem::callMyShopItem();
    settle();
    std::vector<std::string> told{std::to_string(player.getM_gold()), std::to_string(player.getM_cash()),
                                  std::to_string(player.hearts), shopReply::toJson(map.SearchAllShopFurniture()),
                                  shopReply::toJson(map.SerchAllShopTile())};
    for (const auto& piece : pieces.getM_furnitureObjectIDList())
      if (piece->getKeyForDB() != Furniture::none)
        told.push_back(std::to_string(piece->getKeyForDB()) + " at " + std::to_string(piece->tile().x) + ", " +
                       std::to_string(piece->tile().y));
    std::sort(told.begin() + 5, told.end());
    for (const InvenFurnitureInfo* stored : FurnitureInven::getInstance()->getList())
      told.push_back(std::to_string(stored->number) + " x " + std::to_string(stored->amount));
    return told;
  }
  /// kept() returns the layout in the last save, told() the current one.
  std::string kept() const { return server.recentRequests("myshopdp").back()["data"][4]["savemap"].asString(); }
  std::string told() const { return shopReply::toJson(map.SearchAllShopFurniture()); }
  /// Signs out and in again, and then returns everything().
  std::vector<std::string> everythingOnServer() {
    leave();
    enter();
    EXPECT_TRUE(plays());
    settle();
    return everything();
  }

  CIsometricMap& map = *CIsometricMap::sharedMap();
  CFurnitureMng& pieces = *CFurnitureMng::sharedMng();
  FurnitureSelection& hand = map.selection();
  int64_t gold = 0;  // the player's gold at the beginning
};

TEST_F(Decorating, BothSidesHaveTheSameAfterEveryStep) {
  const Furniture* cabinet = pieces.firstOf(furniture::cabinet);
  const Furniture* sofa = pieces.firstOf(furniture::sofa);
  ASSERT_TRUE(cabinet && sofa);
  const IntPoint cabinetTile = cabinet->tile(), sofaTile = sofa->tile();
  const auto keep = [&](IntPoint tile) {
    pickUp(tile);
    deco().processAfterKeepButton();
  };
  const auto hang = [&](int wall) {
    take(wall, true);
    deco().processAfterSelectButton();
  };
  const auto putUp = [&](int item, IntPoint tile) {
    take(item, true);
    hand.carryTo(tile);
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
      {"hangs one of the old walls again", [&] { hang(whiteWall); }, 0},
      {"buys a cushion for hearts", [&] { buy(heartCushion); }, 0},
      {"stores the cabinet", [&] { keep(cabinetTile); }, 0},
      {"puts it up again", [&] { putUp(cabinetType, cabinetTile); }, 0},
      {"stores the sofa", [&] { keep(sofaTile); }, 0},
      {"sells it", [&] { sell(sofaType); }, 30},
  };
  for (const auto& [name, act, gold] : steps) {
    SCOPED_TRACE(name);
    const int64_t before = player.getM_gold();
    const auto furnishedBefore = everything();
    GameSceneDeco::begin();
    act();
    deco().exitDecoMode();
    EXPECT_NE(everything(), furnishedBefore);
    EXPECT_EQ(player.getM_gold(), before + gold);
    EXPECT_EQ(kept(), told());
    const int64_t points = DecoPop::points().furniture;
    DecoPopPoint::setPopPointWithShopDeco();
    EXPECT_EQ(points, DecoPop::points().furniture) << "no piece may count twice";
  }
  const auto here = everything();
  EXPECT_EQ(everythingOnServer(), here);
}

TEST_F(Decorating, WhatTheServerRefusesHasNotHappened) {
  const auto before = everything();
  for (const auto& [item, isEverywhere] :
       {std::pair(plant, false), {greyFloor, true}, {whiteWall, false}, {stripes, true}}) {
    SCOPED_TRACE(item);
    server.setFault("myshopdp", {Fault::refused});
    buy(item, isEverywhere);
    EXPECT_EQ(message(), PopupManager::networkLost);
    EXPECT_EQ(everything(), before);
    PopupManager::sharedManager()->removeAllPopupWindow();
  }
  server.setFault("myshopdp", {Fault::refused});
  sell(plant);
  EXPECT_EQ(player.getM_gold(), gold) << "a refused sale must not bring gold";
  PopupManager::sharedManager()->removeAllPopupWindow();
  buy(plant);
  EXPECT_EQ(player.getM_gold(), gold - 100) << "the player must still be able to buy something";
}

TEST_F(Decorating, BothSidesHaveTheSameThoughNobodyHearsOfASave) {
  answersGetLost = true;
  for (const Fault::Kind fault : {Fault::previousReply, Fault::carriedOutTwice})
    for (const bool isTrade : {true, false}) {
      SCOPED_TRACE(testing::Message() << fault << ' ' << isTrade);
      if (isTrade) server.setFault("myshopdp", {fault});
      buy(cabinetType);
      EXPECT_NE(message(), PopupManager::networkLost);
      if (!isTrade) server.setFault("myshopdp", {fault});
      deco().exitDecoMode();
      settle();
      clearMessages();
      stage.run(2);  // the shop is opened again
      settle();
      EffectManager::addAllToTotals();
      const auto here = everything();
      EXPECT_EQ(everythingOnServer(), here);
      GameSceneDeco::begin();
    }
}

TEST_F(Decorating, WhatHeHasMovedWhileTheServerFailedStaysThere) {
  const Server down("gameServer", [](httplib::Server& http) {
    http.Post(R"(/\w+\.php)", [](const httplib::Request&, httplib::Response& response) { response.status = 503; });
  });
  answersGetLost = true;
  const std::string there = std::exchange(buildSettings().gameServer, down.address());
  pickUp(pieces.firstOf(furniture::sofa)->tile());
  deco().processAfterKeepButton();
  const std::string furnished = told();
  deco().exitDecoMode();
  settle();
  clearMessages();
  buildSettings().gameServer = there;
  const auto isOpenAgain = [&] { return player.getfinitCallBackUser() > 0 && !player.isSwitchingShop; };
  player.setfinitCallBackUser(0);
  ASSERT_TRUE(stage.waitFor(isOpenAgain));
  EXPECT_EQ(told(), furnished);
  EXPECT_EQ(kept(), furnished);
}

TEST_F(Decorating, WhatHeHasMovedStaysThereWhereverHeGoesBeforeItIsSaved) {
  const Server down("gameServer", [](httplib::Server& http) {
    http.Post(R"(/\w+\.php)", [](const httplib::Request&, httplib::Response& response) { response.status = 500; });
  });
  answersGetLost = true;
  deco().startRelocateMode();
  carryElsewhere(furniture::sofa);
  deco().processAfterSelectButton();
  std::string furnished = told();
  const std::string there = std::exchange(buildSettings().gameServer, down.address());
  deco().exitDecoMode();
  buildSettings().gameServer = there;
  show(friendOfMine);
  show(member);
  settle();
  ASSERT_EQ(told(), furnished);
  EXPECT_EQ(kept(), furnished);

  clearMessages();
  GameSceneDeco::begin();
  FurnitureInven::getInstance()->set(plant, 1);
  take(plant, true);
  deco().processAfterSelectButton();
  furnished = told();
  UIDecoShop::processAfterShopExtend(CIsometricMap::firstSizeWithPavement);
  settle();
  ASSERT_TRUE(stage.waitFor([&] { return !player.isSwitchingShop; }));
  EXPECT_EQ(told(), furnished) << "the furniture must be the same after the shop was opened again";
}

TEST_F(Decorating, AServerThatFailsAtNothingButSavesLetsHimPlayOn) {
  const std::string there = buildSettings().gameServer, before = told();
  const Server front("gameServer", [&](httplib::Server& http) {
    addPostHandler(http, R"(/\w+\.php)", [&](const std::string& body) {
      if (body.find("myshopdp") != std::string::npos) throw std::runtime_error("no saves");
      return http::sendAndWait({.url = there + "/any.php", .body = body}).body;
    });
  });
  answersGetLost = true;
  deco().startRelocateMode();
  carryElsewhere(furniture::sofa);
  deco().processAfterSelectButton();
  buildSettings().gameServer = front.address();
  deco().exitDecoMode();
  const auto playOn = [&] {
    for (int minutes = 0; minutes < 3; ++minutes) {
      settle();
      clearMessages();
      stage.run(60);
    }
    return server.recentRequests("finit").size();
  };
  const size_t openings = playOn();
  EXPECT_EQ(playOn(), openings) << "the shop must not be opened again and again";
  EXPECT_EQ(told(), before);
  buildSettings().gameServer = there;
}

TEST_F(Decorating, WhatHeHasMovedStaysThereWhenThePhoneEndsTheGame) {
  AppDelegate game;
  deco().startRelocateMode();
  std::string before;
  for (const int kind : {furniture::sofa, furniture::cabinet}) {  // the cabinet isn't put down yet
    before = told();
    carryElsewhere(kind);
    if (kind == furniture::sofa) deco().processAfterSelectButton();
  }
  const std::string moved = told();
  game.enteredBackground();
  EXPECT_TRUE(stage.standStillUntil([&] { return fileOnServer()["fmap"].asString() == moved; }));
  game.willEnterForeground();
  settle();
  EXPECT_EQ(told(), moved);

  const IntPoint sofa = pieces.firstOf(furniture::sofa)->tile();
  hand.carryTo(sofa);
  game.enteredBackground();
  game.willEnterForeground();
  settle();
  EXPECT_EQ(hand.tile(), sofa) << "the player must still be carrying the cabinet";
  EXPECT_EQ(fileOnServer()["fmap"].asString(), before)
      << "a layout with two pieces in one place must not be saved, because one would be lost";

  hand.cancel();
  pickUp(sofa);
  deco().processAfterKeepButton();
  before = told();
  take(plant);
  server.setFault("myshopdp", {Fault::heldBack});
  for (int calls = 0; calls < 3; ++calls) {
    game.enteredBackground();
    game.willEnterForeground();
  }
  server.endFaults();
  settle();
  EXPECT_EQ(hand.triedType(), plant) << "it must still be possible to buy the plant";
  EXPECT_EQ(fileOnServer()["fmap"].asString(), before) << "the plant must not be saved before it is bought";
}

/// The player moves furniture in one process. The phone ends it before the save's reply arrives. The player comes
/// back in the next process.
class Mover : public Decorating {
 public:
  Mover(const std::filesystem::path& home) : Decorating(home), home_(home) { answersGetLost = true; }
  void TestBody() override {}

  void move(Fault::Kind fault) {
    constexpr int severalCabinets = 30;
    moveIn(severalCabinets);
    GameSceneDeco::begin();
    deco().startRelocateMode();
    const Furniture* cabinet = pieces.firstOf(furniture::cabinet);
    const int stored = cabinet->getType();
    pickUp(cabinet->tile());
    deco().processAfterKeepButton();
    deco().exitDecoMode();
    settle();
    GameSceneDeco::begin();
    deco().startRelocateMode();
    const std::string before = told();
    carryElsewhere(furniture::cabinet);
    deco().processAfterSelectButton();
    take(stored, true);
    deco().processAfterSelectButton();
    std::ofstream(home_ / "diary") << before << '\n' << told();

    server.setFault("myshopdp", {fault});
    const size_t saves = server.recentRequests("myshopdp").size();
    AppDelegate().enteredBackground();
    const bool isCarriedOut = fault != Fault::heldBack;
    ASSERT_TRUE(stage.standStillUntil([&] {
      return server.recentRequests("myshopdp").size() > saves &&
             fileOnServer()["fmap"].asString() == (isCarriedOut ? told() : before);
    }));
    leaveBehind(home_);
    std::raise(SIGKILL);
  }
  /// Ends the game while it sends the same save again, as if it had crashed over the reply.
  void endOverTheSameSave() {
    std::filesystem::remove_all(files::toDiskPath(tableFolder));
    unpackResources(stage);
    server.setFault("myshopdp", {Fault::heldBack});
    enter();
    ASSERT_TRUE(stage.waitFor([&] { return !server.recentRequests("myshopdp").empty(); }));
    leaveBehind(home_);
    std::raise(SIGKILL);
  }
  void comeBack(bool isRefused, const std::string& expected) {
    if (isRefused) server.setFault("myshopdp", {Fault::refused});
    moveIn();
    stage.run(2);  // the shop may be opened again
    settle();
    clearMessages();
    EXPECT_EQ(told(), expected);
    const auto here = everything();
    EXPECT_EQ(everythingOnServer(), here);
  }

 private:
  const std::filesystem::path home_;
};

enum Found { before, moved, elsewhere };
struct Return {
  const char* name;
  Fault::Kind fault;  // what happens to the save
  bool isRefused;     // whether the server refuses the save when it is sent again
  Found found;
  int endings = 0;  // how often the game ends while it sends the save again
};

class Moving : public testing::TestWithParam<Return> {};

TEST_P(Moving, LastsWhenThePhoneEndsTheGameBeforeTheAnswer) {
  const auto [name, fault, isRefused, found, endings] = GetParam();
  const TemporaryFolder home;
  setenv("TMPDIR", home.path.c_str(), true);  // where a killed game leaves its folders
  ASSERT_TRUE(isKilled([&] { Mover(home.path).move(fault); }));
  std::string expected[3];
  std::ifstream diary(home.path / "diary");
  std::getline(std::getline(diary, expected[before]), expected[moved]);
  if (found == elsewhere) {
    const auto path = home.path / "players" / "10001.json";
    Json::Value file;
    std::ifstream(path) >> file;
    auto pieces = shopReply::piecesIn(expected[before]);
    std::erase_if(pieces, [](const PieceRecord& piece) { return piece.order > 0; });  // pieces on top of others
    file["fmap"] = expected[elsewhere] = shopReply::toJson(pieces);
    std::ofstream(path) << file;
  }
  for (int i = 0; i < endings; ++i) ASSERT_TRUE(isKilled([&] { Mover(home.path).endOverTheSameSave(); }));
  EXPECT_FALSE(isKilled([&] { Mover(home.path).comeBack(isRefused, expected[found]); }));
}

INSTANTIATE_TEST_SUITE_P(Furniture, Moving,
                         testing::Values(Return{"WithoutANetwork", Fault::heldBack, false, moved},
                                         Return{"CarriedOut", Fault::carriedOutTwice, false, moved},
                                         Return{"ChangedElsewhere", Fault::heldBack, false, elsewhere},
                                         Return{"RefusedAfterwards", Fault::heldBack, true, before},
                                         Return{"EndedOnceMore", Fault::heldBack, false, moved, 1},
                                         Return{"EndedEachTime", Fault::heldBack, false, before, 2}),
                         [](const auto& info) { return std::string(info.param.name); });

TEST_F(Decorating, WhatMayBeSoldIsNotPutUpAgain) {
  answersGetLost = true;
  const int sofa = pieces.firstOf(furniture::sofa)->getType();
  pickUp(pieces.firstOf(furniture::sofa)->tile());
  deco().processAfterKeepButton();
  everything();
  server.setFault("myshopdp", {Fault::previousReply});
  server.setFault("myitem", {Fault::refused}, 9);  // the game can't ask what the player has
  const InvenFurnitureInfo* stored = FurnitureInven::getInstance()->getFurniture(sofa);
  ASSERT_TRUE(stored && stored->amount == 1);
  sell(sofa);
  EXPECT_FALSE(FurnitureInven::getInstance()->getFurniture(sofa));
}

TEST_F(Decorating, WhoeverLeavesBeforeTheAnswerLosesNothing) {
  take(plant);
  deco().processAfterSelectButton();
  server.setFault("myshopdp", {Fault::heldBack});
  answerQuestion(true);
  deco().exitDecoMode();
  server.endFaults();
  settle();
  EffectManager::addAllToTotals();
  const int64_t points = DecoPop::points().furniture;
  DecoPopPoint::setPopPointWithShopDeco();
  EXPECT_EQ(points, DecoPop::points().furniture) << "the plant must have been counted when the player left";
  const auto here = everything();
  EXPECT_EQ(player.getM_gold(), gold - 100);
  EXPECT_EQ(everythingOnServer(), here);
}

TEST_F(Decorating, AMarkTurnsUntilHeCanGoOn) {
  const auto buyAPlant = [&] {
    take(plant);
    deco().processAfterSelectButton();
    answerQuestion(true);
  };
  const auto moveSomething = [&] {
    deco().startRelocateMode();
    deco().openShop();
    ASSERT_TRUE(stage.waitFor([&] { return play->screen(); }));
    play->screen()->returnToShop();
    take(plant);
  };
  for (const std::function<void()>& act : {std::function<void()>(buyAPlant), {moveSomething}}) {
    server.setFault("myshopdp", {Fault::heldBack});
    act();
    play->setNetworkLock(false);  // as if the reply to another request had arrived
    stage.run(0.5);
    EXPECT_TRUE(shopSave::isSavePending() && isMarkShown());
    server.endFaults();
    settle();
    stage.run(0.5);
    EXPECT_FALSE(shopSave::isSavePending() || isMarkShown());
  }
}

TEST_F(Decorating, TheLastDoorStays) {
  const auto before = everything();
  hand.setSelectFurniture(map.getDoorsObjectID().front());
  deco().processAfterKeepButton();
  EXPECT_EQ(message(), decoratingMessages::lastDoor);
  deco().exitDecoMode();
  EXPECT_EQ(everything(), before);
}

TEST_F(Decorating, WhatHoldsSomethingIsNotStored) {
  Furniture* cabinet = pieces.firstOf(furniture::cabinet);
  const auto& catalogue = FurnituresManager::getInstance()->getList();
  const auto standType = std::ranges::find(catalogue, int{furniture::stand}, &FurnitureData::kind);
  ASSERT_NE(standType, catalogue.end());
  Furniture* stand = map.setNewFurnitureByType({10, 32}, (*standType)->ObjectNum, 0, 1, furniture::stand);
  ASSERT_TRUE(cabinet && stand);
  EXPECT_GT(stand->getTimeForDB(), 0) << "a new stand must need time to sell";
  cabinet->setOrder(Furniture::ordered, 20);
  stand->setKeyForDB(99);
  stand->setTimeForDB(0);
  const auto keep = [this](int piece) {
    hand.setSelectFurniture(piece);
    deco().processAfterKeepButton();
    return pieces.getFurniture(piece) != nullptr;
  };
  for (const auto& [piece, why] :
       {std::pair(cabinet, decoratingMessages::orderInCabinet), {stand, decoratingMessages::goldInStand}}) {
    EXPECT_TRUE(keep(piece->getM_objectID()));
    EXPECT_EQ(message(), why);
    PopupManager::sharedManager()->removeAllPopupWindow();
  }
  cabinet->setOrder(Furniture::idle, 0);
  stand->setTimeForDB(60);

  WorkData work;
  work.nLicenseID = LicenseManager::getInstance()->getList().front()->LicenseNum;
  work.isDoneByCash = true;
  WorkInven::getInstance()->work_add(work);
  const auto chairs = [&] { return pieces.getFurnitureCount(furniture::cut); };
  while (chairs() > 1) ASSERT_FALSE(keep(pieces.firstOf(furniture::cut)->mainPiece().getM_objectID()));
  EXPECT_TRUE(keep(pieces.firstOf(furniture::cut)->mainPiece().getM_objectID()));
  EXPECT_EQ(message(), decoratingMessages::goldAtLastPiece);
  PopupManager::sharedManager()->removeAllPopupWindow();
  EXPECT_FALSE(keep(cabinet->getM_objectID()));
  EXPECT_FALSE(keep(stand->getM_objectID()));
}

TEST_F(Decorating, AQuestionIsAboutWhatHeHoldsAndNothingElse) {
  const auto before = everything();
  take(whiteWall);
  deco().processAfterSelectButton();
  ASSERT_TRUE(play->childByTag(inFront::question));
  deco().exitDecoMode();
  EXPECT_FALSE(play->childByTag(inFront::question));
  EXPECT_TRUE(PlayState::current().isShopInFront());

  GameSceneDeco::begin();
  hand.setSelectFurniture(map.getDoorsObjectID().front());
  furnitureTrade::buy(*FurnituresManager::getInstance()->getItemByID(whiteWall), false, [] {});
  settle();
  deco().exitDecoMode();
  EXPECT_EQ(everything(), before);
}

TEST_F(Decorating, WhatIsNotPlacedIsWhereItWas) {
  const Furniture& sofa = *pieces.firstOf(furniture::sofa);
  const IntPoint tile = sofa.tile();
  const int direction = sofa.getDirection();
  deco().startRelocateMode();
  pickUp(tile);
  hand.carryTo({10, 32});
  deco().processAfterRotateButton();
  ASSERT_NE(sofa.tile(), tile);
  ASSERT_NE(sofa.getDirection(), direction);
  deco().exitDecoMode();
  EXPECT_EQ(sofa.tile(), tile);
  EXPECT_EQ(sofa.getDirection(), direction);

  GameSceneDeco::begin();
  FurnitureInven::getInstance()->set(plant, 1);
  take(plant, true);
  deco().processAfterKeepButton();
  EXPECT_EQ(FurnitureInven::getInstance()->getFurniture(plant)->amount, 1);
}

TEST_F(Decorating, WhatStandsAtHomeIsNotInStoreWhileHeIsAway) {
  const auto storeWhenAsked = [this] {
    ZupSendDataItem::callMyShopItem();  // as the game does after a lost reply
    settle();
    std::map<int, int> store;
    for (const auto* stored : FurnitureInven::getInstance()->getList()) store[stored->number] = stored->amount;
    return store;
  };
  deco().exitDecoMode();
  const auto store = storeWhenAsked();
  show(friendOfMine);
  EXPECT_EQ(storeWhenAsked(), store);
  play->visitShopOf(member);
  EXPECT_EQ(storeWhenAsked(), store) << "the store must not change on the way home";
}

TEST_F(Decorating, WhatHeOnlyTriesStaysInStore) {
  everything();
  take(plant, true);
  const int tried = hand.getM_selectedFurnitureID();
  ZupSendDataItem::callMyShopItem();  // the reply may come late
  settle();
  deco().processAfterSelectButton();
  EXPECT_TRUE(pieces.getFurniture(tried)) << "the piece must stay at its place";
  EXPECT_FALSE(FurnitureInven::getInstance()->getFurniture(plant));
}

TEST_F(Decorating, AFingerCarriesWhatItTouches) {
  deco().startRelocateMode();
  const Furniture& sofa = *pieces.firstOf(furniture::sofa);
  const auto placeInWindow = [](IntPoint tile) {
    return PlayStage::mapLayer()->toWindow().apply(grid::positionOnMap(tile));
  };
  const IntPoint from = sofa.tile(), to{10, 32};
  const Point finger = placeInWindow(from) + Point{0, 12};
  deco().touchBegan(finger);
  ASSERT_EQ(hand.getSelectedFurniture(), &sofa);
  EXPECT_TRUE(deco().isDisableMapTileMove());
  deco().touchMoved(finger + placeInWindow(to) - placeInWindow(from));
  EXPECT_EQ(sofa.tile(), to);
  deco().touchEnded(finger);
  deco().processAfterCancelButton();
  EXPECT_EQ(sofa.tile(), from);
}

TEST_F(Decorating, WhoeverZoomsTakesNothingUp) {
  constexpr Point toAButton{95, 31};
  deco().startRelocateMode();
  const Furniture& sofa = *pieces.firstOf(furniture::sofa);
  map.lookAt(sofa.tile(), 1);
  const Point finger = PlayStage::mapLayer()->toWindow().apply(sofa.picturePosition()) + Point{0, 20};
  touches::wheel(finger + Point{40, 0}, 1);
  EXPECT_FALSE(hand.getSelectedFurniture());

  map.lookAt(sofa.tile(), 1);
  touches::began({{0, finger}});
  ASSERT_EQ(hand.getSelectedFurniture(), &sofa);
  stage.frame();
  touches::began({{1, finger + toAButton}});
  EXPECT_FALSE(hand.getSelectedFurniture());
  touches::moved({{1, finger + toAButton * 1.2f}});
  EXPECT_GT(PlayStage::mapLayer()->scaleX(), 1.1f);
  touches::ended({{0, finger}, {1, finger + toAButton * 1.2f}});
  stage.frame();
  EXPECT_FALSE(hand.getSelectedFurniture());

  map.lookAt(sofa.tile(), 1);
  touches::began({{0, finger}});
  ASSERT_EQ(hand.getSelectedFurniture(), &sofa);
  stage.run(1.1);
  touches::began({{1, finger + toAButton}});
  EXPECT_NE(hand.getSelectedFurniture(), &sofa) << "the first finger only rested there, so the sofa must be let go";
}

TEST_F(Decorating, FloorOnNewGroundIsNotInStore) {
  const IntPoint corner = grid::shopTile(player.shopSize, player.shopSize);
  UIDecoShop::processAfterShopExtend(player.shopSize + 1);
  take(greyFloor);
  hand.carryTo(corner);
  deco().processAfterSelectButton();
  answerQuestion(true);
  settle();
  hand.cancel();
  everything();
  EXPECT_EQ(map.getTileArrayElement(corner), greyFloor);
  EXPECT_FALSE(FurnitureInven::getInstance()->getFurniture(greyFloor));
}

TEST_F(Decorating, NobodyPaysForWhatLiesEverywhereAlready) {
  constexpr int otherFloor = 21062;
  const auto asksToCoverAll = [&](int item) {
    take(item);
    deco().processAllBatchButton();
    const bool isAsked = play->childByTag(inFront::question);
    if (isAsked) answerQuestion(false);
    return isAsked;
  };
  for (const int cover : {greyFloor, stripes}) {
    EXPECT_TRUE(asksToCoverAll(cover)) << cover;
    buy(cover, true);
    EXPECT_FALSE(asksToCoverAll(cover)) << cover;
    EXPECT_EQ(PopupManager::sharedManager()->getCurrentPopupKind(), decoratingMessages::coversWholeShop) << cover;
    popups::closeAll();
  }
  buy(otherFloor);
  EXPECT_TRUE(asksToCoverAll(greyFloor)) << "one tile has another floor, so the game must offer to cover all";
}

TEST_F(Decorating, OnlyWhatStandsInTheShopGoesIntoTheStore) {
  for (const int item : {plant, whiteWall, greyFloor})
    for (const bool fromStore : {false, true}) {
      take(item, fromStore);
      EXPECT_FALSE(isShown("보관")) << item;
      EXPECT_EQ(isShown("모두배치"), item != plant && !fromStore) << item;
    }
  deco().startRelocateMode();
  deco().touchBegan(PlayStage::mapLayer()->toWindow().apply(pieces.firstOf(furniture::sofa)->picturePosition()) +
                    Point{0, 20});
  ASSERT_TRUE(hand.getSelectedFurniture());
  deco().touchEnded({});
  EXPECT_TRUE(isShown("보관"));
}

TEST_F(Decorating, ButtonsStayWithinReachWhereverTheMapGoes) {
  deco().startRelocateMode();
  const Furniture& sofa = *pieces.firstOf(furniture::sofa);
  deco().touchBegan(PlayStage::mapLayer()->toWindow().apply(grid::positionOnMap(sofa.tile())) + Point{0, 12});
  ASSERT_EQ(hand.getSelectedFurniture(), &sofa);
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

TEST_F(Decorating, ANewPlayerIsShownHowToPlaceIt) {
  QuestBook& book = *QuestBook::getInstance();
  for (const bool isLesson : {false, true}) {
    book.IntQuestMan();
    book.StartQuest({QuestData::fromServer({1, 0, isLesson ? 5 : 6, 1})});
    take(sofaType);
    stage.run(0.5);
    const auto shownArrow = [&] { return Stage::find<UIArrowAni>(stage.find<CursorCircle>()); };
    ASSERT_EQ(shownArrow() != nullptr, isLesson);
    if (!isLesson) continue;
    const IntPoint tile = *hand.tile();
    hand.carryTo(pieces.firstOf(furniture::sofa)->tile());
    stage.frame();
    EXPECT_FALSE(shownArrow()) << "no arrow may be shown where another piece stands";
    hand.carryTo(tile);
    stage.run(0.5);
    const auto* arrow = shownArrow();
    ASSERT_TRUE(arrow);
    stage.tap(arrow->middleInWindow() - Point{0, arrow->size().height});
    stage.frame();
    answerQuestion(true);
    settle();
    const Furniture* piece = pieces.getFurnitureByTileXY(tile.x, tile.y);
    ASSERT_TRUE(piece);
    EXPECT_EQ(piece->getType(), sofaType);
  }
}

TEST_F(Decorating, WhatClerksWearCountsThoughTheyComeMeanwhile) {
  const int64_t worn = std::exchange(DecoPop::points().clothes, 0);
  ASSERT_GT(worn, 0);
  ZupSendDataClerk::callClerkList();
  settle();
  EXPECT_EQ(DecoPop::points().clothes, worn);
}

TEST_F(Decorating, NothingLiesOverTheFurniture) {
  CCareMng::sharedMng()->showCarers({{friendOfMine, 1, ""}});
  EffectManager::addEffectAction(Reward::goldKey, 1, {200, 100});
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

TEST_F(Decorating, ABeginnersRubbishStays) {
  player.setM_level(2);
  player.isCleaningDue = true;  // as if the last visit was hours ago
  deco().exitDecoMode();
  play->cleaning()->startCleaningMode(3);
  const size_t before = play->cleaning()->rubbish().size();
  ASSERT_GT(before, 0u);
  GameSceneDeco::begin();
  deco().exitDecoMode();
  EXPECT_EQ(play->cleaning()->rubbish().size(), before);
}

TEST_F(Decorating, AnotherPlayerFindsTheShopAsItWasLeft) {
  buy(plant);
  buy(stripes, true);
  const std::string furniture = told(), tiles = shopReply::toJson(map.SerchAllShopTile());
  leave();

  constexpr int64_t second = 78;
  Account::current().userId = std::to_string(second);
  Account::current().nickname = "이웃";
  platform.setMemberNo(second);
  enter();
  ASSERT_TRUE(plays());
  settle();
  ASSERT_NE(told(), furniture) << "the second player must have another shop";
  show(member);
  EXPECT_EQ(told(), furniture);
  EXPECT_EQ(shopReply::toJson(map.SerchAllShopTile()), tiles);
  show(second);
  EXPECT_NE(told(), furniture);
}

TEST_F(Decorating, NewWallsStandBehindTheFurniture) {
  buy(stripes, true);
  const Furniture* cabinet = pieces.firstOf(furniture::cabinet);
  const auto& drawn = PlayStage::objectLayer()->children();
  const auto place = [&](const Furniture& piece) {
    return std::ranges::find(drawn, piece.getIso_Sprite(), [](const auto& node) { return node.get(); });
  };
  int behind = 0;
  for (const auto& piece : pieces.getM_furnitureObjectIDList()) {
    if (!piece->isWall() || piece->depth() >= cabinet->depth()) continue;
    ++behind;
    EXPECT_LT(place(*piece), place(*cabinet));
  }
  EXPECT_GT(behind, 0);
}

}  // namespace
