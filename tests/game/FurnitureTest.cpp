#include "src/world/furniture/CFurnitureMng.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <functional>
#include <vector>

#include "engine/Files.h"
#include "src/app/ZupUtility.h"
#include "src/app/paths.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/world/furniture/CFurnitureData.h"
#include "src/world/map/CIsometricMap.h"
#include "tests/SampleShop.h"
#include "tests/game/Tables.h"

namespace {

using namespace furniture;

constexpr int plant = 6001, picture = 4001, woodenFloor = 21064, wallpaper = 22023;

/// One piece of each kind that people use, with space between them. Also a door, a plant, a plant on a rug, a
/// picture, and a picture above a plant.
const std::vector<SampleShop::Piece> oneOfEach{{9, 28, 3004, door},
                                               {8, 30, picture, wallDecoration},
                                               {10, 29, 6001, floorDecoration},
                                               {13, 35, 9006, cut},
                                               {11, 37, 10006, shampoo},
                                               {10, 32, 11001, furniture::perm},
                                               {8, 34, 13001, makeup},
                                               {11, 42, 14001, nail},
                                               {9, 39, 12007, cabinet},
                                               {7, 42, 17001, massage},
                                               {5, 38, 18001, tanning},
                                               {13, 41, 18101, footcare},
                                               {15, 38, 18201, spa},
                                               {9, 46, 18301, henna},
                                               {7, 34, 15003, sofa},
                                               {12, 44, 6003, carpet},
                                               {12, 44, 6001, floorDecoration},
                                               {7, 32, 6001, floorDecoration},
                                               {7, 32, picture, wallDecoration}};

class FurnitureInShop : public testing::Test {
 protected:
  static Stage& withTables(Stage& stage) {
    loadSampleTables();
    std::filesystem::copy(SAMPLE_RESOURCES "/patch_new/Furniture",
                          files::toDiskPath(PATH_ANDROID_RESOURCE) + "Furniture");
    return stage;
  }
  Furniture* pieceOn(IntPoint tile, int slot = 0) { return pieces.getFurnitureByTileXY(tile.x, tile.y, slot); }

  Stage stage;
  SampleShop shop{withTables(stage)};
  CIsometricMap& map = *CIsometricMap::sharedMap();
  CFurnitureMng& pieces = *CFurnitureMng::sharedMng();
};

// Seats

TEST_F(FurnitureInShop, SeatsCanBeReservedAndReleased) {
  constexpr int first = 3, second = 4;
  constexpr IntPoint seat{10, 36}, besideLeft{9, 37}, besideRight{10, 37};
  const struct {
    int type, kind, direction;
    IntPoint customer, clerk;
  } seats[] = {{9006, cut, 0, seat, besideLeft},
               {9006, cut, 1, seat, besideRight},
               {11001, perm, 0, seat, besideRight},
               {11001, perm, 1, seat, besideLeft},
               {13001, makeup, 0, seat, besideRight},
               {14001, nail, 0, {10, 35}, seat},
               {14001, nail, 1, {9, 35}, seat},
               {10006, shampoo, 0, seat, {11, 34}},
               {10006, shampoo, 1, seat, {9, 34}},
               {17001, massage, 0, seat, {10, 34}},
               {18001, tanning, 0, besideRight, besideRight},
               {18001, tanning, 1, besideLeft, besideLeft},
               {18101, footcare, 0, seat, besideRight},
               {18201, spa, 0, seat, besideLeft},
               {18301, henna, 1, seat, {10, 34}},
               {15003, sofa, 0, seat, besideRight}};
  for (const auto& [type, kind, direction, customer, clerk] : seats) {
    SCOPED_TRACE(std::to_string(type) + ", " + std::to_string(direction));
    shop.furnish(18, std::vector<SampleShop::Piece>{{seat.x, seat.y, type, kind, direction}});
    EXPECT_EQ(pieces.getLocationForAI(kind, first), customer);
    EXPECT_EQ(pieces.GetPosOccupiedFurniture(first, kind), clerk);
    EXPECT_TRUE(map.isWalkable(customer, first) && map.isWalkable(clerk, first));
    EXPECT_FALSE(pieces.getLocationForAI(kind, second) || pieces.getLocationFree(kind))
        << "a reserved seat must not be offered to others";

    pieces.setUnusedForAI(second);
    EXPECT_FALSE(pieces.getLocationFree(kind)) << "people may only release their own seats";
    pieces.setUnusedForAI(first);
    EXPECT_EQ(pieces.getLocationForAI(kind, second), customer);
    EXPECT_FALSE(pieces.reservedPiece(first, kind));
    EXPECT_FALSE(map.isWalkable(seat, first));
  }
}

TEST_F(FurnitureInShop, FreeSeatThatWasPlacedFirstIsReservedFirst) {
  shop.furnish(18, {{10, 32, 9006, cut}, {10, 36, 9006, cut}, {10, 40, 9006, cut}});
  for (const int row : {32, 36, 40}) EXPECT_EQ(pieces.getLocationForAI(cut, row), (IntPoint{10, row}));
  pieces.setUnusedForAI_One(cut, 36);
  EXPECT_EQ(pieces.getLocationForAI(cut, 1), (IntPoint{10, 36}));
}

TEST_F(FurnitureInShop, LevelLimitsTheNumberOfPieces) {
  // At level 1 the limits are two chairs for haircuts and 0 nail tables.
  player().setM_level(1);
  shop.furnish(18, {{10, 32, 9006, cut}, {10, 36, 9006, cut}, {10, 40, 14001, nail}});
  EXPECT_FALSE(pieces.isLimitForFuncFuniture(cut));
  EXPECT_FALSE(pieces.isLimitForFuncFuniture(nail)) << "a limit of 0 means that there is no limit";
  map.setNewFurnitureByType({10, 44}, 9006, 0, 2, cut);
  EXPECT_TRUE(pieces.isLimitForFuncFuniture(cut));
}

// Pieces that the player is moving or trying out

class Furnishing : public FurnitureInShop {
 protected:
  Furnishing() {
    shop.furnish(18, oneOfEach);
    PlayState::current().isFurnishingShop = true;
  }

  /// Describes everything on the map: the pieces on each tile in their order, how they are turned and coloured, which
  /// walls have a hole, and how many signs there are.
  std::vector<std::vector<int>> describeMap() {
    std::vector<std::vector<int>> description{{int(PlayStage::mapLayer()->children().size())}};
    grid::forEachTile([&](IntPoint tile) {
      description.push_back({tile.x, tile.y, map.getTileArrayElement(tile)});
      for (int slot = 0; slot < FurnitureStacks::slotCount; ++slot)
        if (const Furniture* piece = pieceOn(tile, slot)) {
          const Sprite* sprite = piece->getIso_Sprite();
          description.back().insert(
              description.back().end(),
              {piece->getM_objectID(), piece->getDirection(), sprite->opacity(), sprite->look().flipX,
               sprite->color() == Color(), sprite->texture() == wholeWall()});
        }
    });
    return description;
  }
  const Texture* wholeWall() { return pieceOn({8, 28})->getIso_Sprite()->texture(); }
  FurnitureSelection& selection = map.selection();
};

TEST_F(Furnishing, CancellingAMoveRestoresTheWholeShop) {
  const auto before = describeMap();
  for (const auto& [x, y, type, kind, direction] : oneOfEach)
    for (int slot = 0; slot < 2; ++slot) {  // picked up by each of its halves
      SCOPED_TRACE(std::to_string(type) + (slot ? ", second half" : ""));
      Furniture* piece = pieceOn({x, y});
      if (slot) piece = piece->getLinkedFurniture();
      if (!piece) continue;
      selection.setSelectFurniture(piece->getM_objectID());
      EXPECT_FALSE(selection.isFurnitureMoved());
      for (const IntPoint tile : {IntPoint{9, 34}, {12, 35}, {8, 28}, {9, 43}, {10, 40}}) {
        EXPECT_TRUE(selection.isChangeMousePos(tile));
        piece->moveByTile(tile);
        selection.setSelectFurniture(piece->getM_objectID());
        selection.setSelectedFurnitureDirection();
        piece->setVisibleSignTile(false);
        EXPECT_TRUE(piece->getKind() != wallDecoration || piece->isTurned() == grid::isOnRightSide(tile));
      }
      EXPECT_TRUE(selection.isFurnitureMoved());
      selection.cancel();
      EXPECT_EQ(describeMap(), before);
      EXPECT_FALSE(selection.getSelectedFurniture());
    }
}

TEST_F(Furnishing, PieceThatWasOnlyTriedLeavesNoTrace) {
  const auto before = describeMap();
  struct Tried {
    IntPoint tile;
    int type, kind;
  };
  for (const auto& [tile, type, kind] :
       {Tried{{10, 29}, plant, floorDecoration}, Tried{{13, 35}, 9006, cut}, Tried{{9, 28}, 3008, door},
        Tried{{10, 40}, 3008, door}, Tried{{8, 28}, wallpaper, wall}, Tried{{8, 30}, picture, wallDecoration}}) {
    SCOPED_TRACE(type);
    Furniture* piece = selection.tryFurniture(tile, type, 0, CFurnitureData::getItemSize(type), kind);
    ASSERT_TRUE(piece);
    EXPECT_NE(describeMap(), before);
    piece->moveByTile(kind == wall ? IntPoint{7, 29} : IntPoint{9, 28});
    selection.cancel();
    EXPECT_EQ(describeMap(), before);
  }
}

TEST_F(Furnishing, FloorCanBeTriedOnOneTileAtATime) {
  const auto before = describeMap();
  selection.tryFloor({10, 30}, woodenFloor);
  selection.tryFloor({10, 31}, woodenFloor);
  EXPECT_NE(map.getTileArrayElement({10, 30}), woodenFloor);
  EXPECT_EQ(map.getTileArrayElement({10, 31}), woodenFloor);
  EXPECT_EQ(selection.triedType(), woodenFloor);
  EXPECT_EQ(selection.getM_selectedFurnitureID(), Furniture::none);
  EXPECT_TRUE(selection.isChangeMousePos({10, 30}));
  EXPECT_FALSE(selection.isChangeMousePos({10, 31}));
  selection.cancel();
  EXPECT_EQ(describeMap(), before);

  selection.tryFloor({10, 31}, woodenFloor);
  selection.resetSelectedFurnitureComplete();
  selection.cancel();
  EXPECT_EQ(map.getTileArrayElement({10, 31}), woodenFloor) << "a floor that was bought must stay";
}

TEST_F(Furnishing, OnlyTheHeldPieceIsTransparent) {
  constexpr int solid = 255;
  const Furniture& chair = *pieceOn({13, 35});
  selection.setSelectFurniture(chair.getM_objectID());
  EXPECT_LT(chair.getIso_Sprite()->opacity(), solid);
  EXPECT_EQ(chair.getLinkedFurniture()->getIso_Sprite()->opacity(), chair.getIso_Sprite()->opacity());
  selection.setSelectFurniture(pieceOn({10, 29})->getM_objectID());
  EXPECT_EQ(chair.getIso_Sprite()->opacity(), solid);
  EXPECT_LT(pieceOn({10, 29})->getIso_Sprite()->opacity(), solid);
}

TEST_F(Furnishing, RemovingADoorClosesTheHoleInTheWall) {
  const Sprite* behind = pieceOn({8, 27})->getIso_Sprite();
  EXPECT_NE(behind->texture(), wholeWall());
  map.removeFurnitureByObjectID(pieceOn({9, 28})->getM_objectID());
  EXPECT_EQ(behind->texture(), wholeWall());
}

TEST_F(Furnishing, ClerksTileIsReservedAsSoonAsItIsEmpty) {
  constexpr IntPoint chair{10, 34}, beside{9, 35}, elsewhere{10, 40};
  const auto isReserved = [&](IntPoint tile) {
    return pieceOn(tile) && pieceOn(tile)->getKind() == clerkPlaceMarker;
  };
  const auto carry = [&](IntPoint from, IntPoint to) {
    selection.setSelectFurniture(pieceOn(from)->getM_objectID());
    selection.carryTo(to);
    selection.putDown();
  };
  const std::pair<const char*, std::function<void()>> ways[] = {
      {"the plant is moved", [&] { carry(beside, elsewhere); }},
      {"the plant is put away", [&] { map.removeFurnitureByObjectID(pieceOn(beside)->getM_objectID()); }},
      {"the chair is moved there and back", [&] {
         carry(chair, elsewhere);
         EXPECT_TRUE(isReserved({9, 41}));
         selection.setSelectFurniture(pieceOn(elsewhere)->getM_objectID());
         for (const IntPoint otherSide : {IntPoint{10, 41}, {9, 41}}) {
           EXPECT_TRUE(selection.setSelectedFurnitureDirection());
           EXPECT_TRUE(isReserved(otherSide));
         }
         carry(elsewhere, chair);
         EXPECT_TRUE(pieceOn(elsewhere))
             << "the chair must stay, because its clerk would have no room at the new place";
         map.removeFurnitureByObjectID(pieceOn(beside)->getM_objectID());
         carry(elsewhere, chair);
       }}};
  for (const auto& [name, clearTile] : ways) {
    SCOPED_TRACE(name);
    shop.furnish(10, {{10, 34, 9006, cut}, {9, 35, plant, floorDecoration}});
    ASSERT_FALSE(isReserved(beside));
    clearTile();
    EXPECT_TRUE(isReserved(beside));
  }
}

TEST_F(Furnishing, PieceLooksNormalAgainAfterItIsPutDown) {
  const auto before = describeMap();
  Furniture& chair = *pieceOn({13, 35});
  selection.setSelectFurniture(chair.getM_objectID());
  chair.setVisibleSignTile(true);
  selection.resetSelectedFurnitureComplete();
  EXPECT_EQ(describeMap(), before);
}

TEST_F(Furnishing, OnlyOnePieceCanBeTriedAtATime) {
  const auto before = describeMap();
  selection.tryFurniture({10, 40}, plant, 0, 1, floorDecoration);
  selection.tryFurniture({10, 42}, 9006, 0, 2, cut);
  selection.tryFloor({10, 30}, woodenFloor);
  selection.tryFurniture({8, 28}, wallpaper, 0, 1, wall);
  selection.setSelectFurniture(pieceOn({13, 35})->getM_objectID());
  EXPECT_FALSE(selection.getM_tileClicked());
  selection.cancel();
  EXPECT_EQ(describeMap(), before);
}

TEST_F(Furnishing, WallpaperBehindADoorHasAHoleForIt) {
  constexpr IntPoint behindDoor{8, 27}, beside{8, 28};
  for (const IntPoint tile : {behindDoor, beside}) map.setNewFurnitureByType(tile, wallpaper, 0, 1, wall);
  EXPECT_NE(pieceOn(behindDoor)->getIso_Sprite()->texture(), pieceOn(beside)->getIso_Sprite()->texture());
}

TEST_F(FurnitureInShop, WidePieceCanMoveOntoATileThatItAlreadyCovers) {
  shop.furnish(10, {{8, 29, 9006, cut}, {8, 29, picture, wallDecoration}, {8, 29, picture, wallDecoration}});
  const Furniture* half = pieceOn({9, 28});
  pieceOn({8, 29})->moveByTile({8, 30});
  EXPECT_EQ(pieceOn({8, 29}), half);
  EXPECT_NE(half->getIso_Sprite()->texture(), half->getLinkedFurniture()->getIso_Sprite()->texture());
}

TEST_F(FurnitureInShop, ChairHidesPeopleBehindItButNotOnIt) {
  shop.furnish(10, {{10, 36, 9006, cut}, {8, 30, picture, wallDecoration}, {8, 30, plant, floorDecoration}});
  const auto guestOn = [&](IntPoint tile) {
    GCharacter* guest = shop.characters.addChar(people::customer, people::woman, 100, people::noJob);
    PlayStage::objectLayer()->addChild(guest->m_zupCharacter);
    guest->teleportTo(tile);
    return guest;
  };
  const GameObject* const fromBehind[] = {pieceOn({8, 30}, 1), pieceOn({8, 30}), guestOn({10, 34}), pieceOn({10, 36}),
                                          guestOn({10, 36})};
  shop.shopPeople.reorderObjectInShop();
  const auto& drawn = PlayStage::objectLayer()->children();
  const auto place = [&](const GameObject* one) {
    return std::ranges::find(drawn, one->getIso_Sprite(), &Ptr<Node>::get);
  };
  EXPECT_TRUE(std::ranges::is_sorted(fromBehind, {}, place));
}

TEST_F(FurnitureInShop, AWidePictureTurnsWithTheWall) {
  shop.furnish(10, std::vector<SampleShop::Piece>{});
  Furniture* wide = map.setNewFurnitureByType({8, 30}, picture, 0, 2, wallDecoration);
  ASSERT_TRUE(wide);
  Furniture* half = pieceOn({8, 29});
  wide->moveByTile({12, 30});
  EXPECT_EQ(pieceOn({11, 29}), half);
  EXPECT_TRUE(wide->isTurned() && half->isTurned());
  half->moveByTile({8, 29});
  EXPECT_EQ(pieceOn({8, 30}), wide);
  EXPECT_EQ(pieceOn({8, 29}), half);
  EXPECT_FALSE(wide->isTurned() || half->isTurned());
}

// A chair still knows the number of its marker after the marker was removed. No new piece may get that number,
// otherwise it would be removed together with the chair.
TEST_F(FurnitureInShop, NewPiecesNeverReuseTheNumberOfAnother) {
  shop.furnish(10, std::vector<SampleShop::Piece>{});
  map.setNewFurnitureByType({10, 32}, 9006, 0, 2, cut);
  map.removeFurnitureByObjectID(pieceOn({9, 33})->getM_objectID());
  const Furniture* added = map.setNewFurnitureByType({10, 36}, plant, 0, 1, floorDecoration);
  map.removeFurnitureByObjectID(pieceOn({10, 32})->getM_objectID());
  EXPECT_EQ(pieceOn({10, 36}), added);
}

// Cabinets and stands

TEST_F(FurnitureInShop, CabinetsAndStandsHaveTheirStateFromTheServer) {
  struct Case {
    int state, ordered;
    int64_t secondsLeft;
    int shown;
  };
  constexpr IntPoint tile{10, 32};
  const auto now = &ZupUtility::getCurrentTimeSecond;
  player().shopSize = 10;
  for (const auto& [state, ordered, secondsLeft, shown] :
       {Case{1, 30, 60, 1}, Case{1, 30, -1, Furniture::deliveryArrived},
        Case{1, 30, -7199, Furniture::deliveryArrived}, Case{0, 30, -3600, Furniture::deliveryArrived},
        Case{3, 30, -7200, Furniture::returned}, Case{0, 0, -60, Furniture::idle}}) {
    pieces.cabinetAndStandRecords = {{7, cabinet, tile, state, ordered, now() + secondsLeft}};
    map.show({{}, {}, {}, {{10, 32, 12007, cabinet, 1, 0, 0}}}, 10);
    const FurnitureFunc* piece = pieces.getFuncFurnitureWithKeyForDB(7);
    ASSERT_TRUE(piece);
    EXPECT_EQ(piece->state, shown) << state << ", " << secondsLeft;
  }
  pieces.cabinetAndStandRecords = {{.key = 8, .kind = salesStand, .tile = tile, .endTime = now() + 3725}};
  map.show({{}, {}, {}, {{10, 32, 16001, salesStand, 1, 0, 0}, {10, 36, 16001, salesStand, 1, 0, 0}}}, 10);
  ASSERT_EQ(pieces.getFurnitureCount(salesStand), 1) << "a stand that the server doesn't know must not be shown";
  const auto left = static_cast<CFurnitureStand*>(pieces.firstPieceOf(salesStand))->getFormattedLeftTime();
  EXPECT_EQ(left, (std::array{1, 2, 5}));
}

}  // namespace
