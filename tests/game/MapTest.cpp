#include "src/world/map/CIsometricMap.h"

#include <gtest/gtest.h>

#include <cmath>
#include <string>
#include <vector>

#include "src/data/ZupGameData.h"
#include "src/data/inventories/FurnitureInven.h"
#include "src/net/JsonWriter.h"
#include "src/play/shopReply.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/AStar.h"
#include "src/world/map/city.h"
#include "src/world/map/shopSize.h"
#include "tests/SampleShop.h"
#include "tests/game/Tables.h"
#include "tests/net/sendReply.h"

namespace {

constexpr int plant = 6001, rug = 6003, picture = 4001, entrance = 3004, chair = 9006, machine = 11001,
              wallpaper = 22021;

class ShopMap : public testing::Test {
 protected:
  /// Shows a shop with `size` tiles on each side. `pieces` and `tiles` are written as in the server's replies.
  void show(int size, const std::string& pieces, const std::string& tiles = "null") {
    player().shopSize = size;
    map.show({{}, {}, shopReply::readTiles(tiles), shopReply::readFurniture(pieces)}, size);
  }
  std::vector<int> kindsOn(IntPoint tile) const {
    std::vector<int> kinds;
    for (int slot = 0; slot < MapTiles::shown().furniture.pieceCount(tile); ++slot)
      kinds.push_back(CFurnitureMng::sharedMng()->getFurnitureByTileXY(tile.x, tile.y, slot)->getKind());
    return kinds;
  }

  Stage stage;
  SampleShop shop{(loadSampleTables(), stage)};
  CIsometricMap& map = *CIsometricMap::sharedMap();
};

// Layouts

TEST_F(ShopMap, KeepsLayoutsOfEverySizeWhenSavedAndLoaded) {
  for (int size = 5; size <= 18; ++size) {
    shop.furnish(size, 45);
    const std::string pieces = shopReply::toJson(map.SearchAllShopFurniture());
    const std::string tiles = shopReply::toJson(map.SerchAllShopTile());
    EXPECT_EQ(shopReply::readFurniture(pieces).size(), Shop::shown().furniturePieces.size()) << size;
    EXPECT_EQ(shopReply::readTiles(tiles).size(), Shop::shown().tiles.size()) << size;
    show(size, pieces, tiles);
    EXPECT_EQ(shopReply::toJson(map.SearchAllShopFurniture()), pieces);
    EXPECT_EQ(shopReply::toJson(map.SerchAllShopTile()), tiles);
  }
}

TEST_F(ShopMap, SkipsInvalidRowsAndKeepsTheOthers) {
  const std::string validRows = "[9,28,3004,1,1,0,0],[8,34,6001,3,1,0,0],[13,35,9006,0,2,0,1]";
  for (const std::string invalidRow : {
           "[8,340,6001,3,1,0,0]", "[-1,-1,6001,3,1,0,0]", "[4294967304,34,6001,3,1,0,0]",  // off the map
           "[3,50,6001,3,1,0,0]", "[8,27,6001,3,1,0,0]", "[11,28,9006,0,2,0,0]",    // street, wall, half in the wall
           "[8,34,22021,5,1,0,0]", "[8,34,21062,4,1,0,0]", "[8,34,6001,77,1,0,0]",  // wall, floor, unknown kind
           "[8,34,0,3,1,0,0]", "[8,34,30001,3,1,0,0]",                              // type
           "[8,34,6001,3,0,0,0]", "[8,34,6001,3,3,0,0]", "[8,34,6001,3,1,0,4]",     // size, direction
           "[\"x\",34,6001,3,1,0,0]", "[8,34]", "8,{\"8\":[34]}"                    // no row of numbers
       }) {
    SCOPED_TRACE(invalidRow);
    show(10, "[" + validRows + "," + invalidRow + "]", "[[10,26,21064]," + invalidRow + "]");
    std::vector<FurnitureRecord> pieces = map.SearchAllShopFurniture();
    const auto walls =
        std::erase_if(pieces, [](const FurnitureRecord& piece) { return piece.kind == furniture::wall; });
    EXPECT_EQ(shopReply::toJson(pieces), "[" + validRows + "]");
    EXPECT_EQ(walls, 20u);
    const std::vector<TileRecord> floor = map.SerchAllShopTile();
    EXPECT_EQ(floor.size(), 100u);
    EXPECT_EQ(floor.front().type, 21064);
  }
}

TEST_F(ShopMap, SurvivesTenThousandRowsOfFurniture) {
  // Five plants for each tile of the map, and for some tiles around it. Two plants on the same tile remove each
  // other, so that the fifth one stays.
  JsonList rows;
  for (int i = 0; i < 10'000; ++i)
    rows.addRow(i % 25 - 2, i / 25 % 80 - 5, plant, int{furniture::floorDecoration}, 1, 0, 0);
  show(10, rows.json());
  EXPECT_EQ(map.searchAllShopDecoFurniture().size(), 100u);
}

/// Describes the ground on each tile and its picture, and what stands there.
std::vector<std::string> describeTiles() {
  std::vector<std::string> descriptions;
  const CIsometricMap& map = *CIsometricMap::sharedMap();
  grid::forEachTile([&](IntPoint tile) {
    std::string description = std::to_string(tile.x) + ", " + std::to_string(tile.y) + ": ";
    description += std::to_string(map.getTileArrayElement(tile));
    if (const Sprite* picture = map.getTileSprite(tile)) {
      const Rect part = picture->frame().textureArea;
      description += " shown by " + std::to_string(part.x) + ", " + std::to_string(part.y);
    }
    for (int slot = 0; slot < FurnitureStacks::slotCount; ++slot)
      if (const Furniture* piece = CFurnitureMng::sharedMng()->getFurnitureByTileXY(tile.x, tile.y, slot))
        description += ", " + std::to_string(piece->getType()) + (piece->isTurned() ? " mirrored" : "");
    descriptions.push_back(description);
  });
  return descriptions;
}

TEST_F(ShopMap, ExtendedShopLooksLikeOneCreatedAtThatSize) {
  for (int size = 6; size <= 18; ++size) {
    if (size == CIsometricMap::firstSizeWithPavement) continue;
    show(size - 1, "null");
    const IntPoint nearest = grid::shopTile(0, 0), added = grid::shopTile(size - 1, size - 1);
    EXPECT_FALSE(map.checkAccessableTile(nearest, added));
    map.extendShop();
    EXPECT_TRUE(map.checkAccessableTile(nearest, added));
    const auto grown = describeTiles();
    show(size, "null");
    EXPECT_EQ(grown, describeTiles()) << "size " << size;
  }
}

TEST_F(ShopMap, ShowsUnwalkableLawnWhereTheShopCanStillGrow) {
  for (int size = 5; size <= 18; ++size) {
    show(size, "null");
    int lawnTiles = 0;
    for (const IntPoint tile : getListExtendAreaTilePoint(size + 1)) {
      EXPECT_FALSE(map.isWalkable(tile)) << size << ": " << tile.x << ", " << tile.y;
      const int type = map.getTileArrayElement(tile);
      lawnTiles += type == city::leftLawn || type == city::rightLawn;
    }
    EXPECT_EQ(lawnTiles, size < 18 ? 2 * size : 0) << size;
  }
}

TEST_F(ShopMap, RugChairAndPictureCanShareATile) {
  const std::string furnished = "[[8,30,6003,20,1,0,0],[8,30,4001,2,1,2,0],[7,31,9006,0,2,0,0]]";
  show(10, furnished);
  std::vector<FurnitureRecord> pieces = map.SearchAllShopFurniture();
  std::erase_if(pieces, [](const FurnitureRecord& piece) { return piece.kind == furniture::wall; });
  EXPECT_EQ(shopReply::toJson(pieces), furnished);
}

TEST_F(ShopMap, FurnitureWithoutRoomGoesIntoStorage) {
  // Two plants are on the same tile, and one is on the road.
  show(10, "[[8,34,6001,3,1,0,0],[8,34,6001,3,1,0,0],[10,34,6001,3,1,0,0],[3,66,6001,3,1,0,0]]");
  sendReply("myitem", R"({"data": [[6001, 4]]})");
  const InvenFurnitureInfo* stored = FurnitureInven::getInstance()->getFurniture(plant);
  ASSERT_TRUE(stored);
  EXPECT_EQ(stored->amount, 3);
  sendReply("myitem", R"({"data": [[6001, -2147483648]]})");
  EXPECT_FALSE(FurnitureInven::getInstance()->getFurniture(plant))
      << "a senseless amount from the server must be ignored";
}

// Rules for placing furniture

using namespace furniture;

TEST_F(ShopMap, FurnitureStandsOnlyWhereItsKindMayStand) {
  constexpr IntPoint middle{10, 32}, besideMiddle{9, 33}, leftWall{8, 30}, rightWall{10, 27}, entry{9, 28};
  const struct {
    const char* name;
    std::vector<SampleShop::Piece> pieces;  // placed one after the other
    IntPoint tile;
    std::vector<int> kinds;  // the pieces on the tile in the end, beginning with the lowest
  } cases[] = {
      {"a plant", {{10, 32, plant, floorDecoration}}, middle, {floorDecoration}},
      {"two plants", {{10, 32, plant, floorDecoration}, {10, 32, plant, floorDecoration}}, middle, {}},
      {"a plant on a rug",
       {{10, 32, rug, carpet}, {10, 32, plant, floorDecoration}},
       middle,
       {carpet, floorDecoration}},
      {"a plant under a picture",
       {{8, 30, picture, wallDecoration}, {8, 30, plant, floorDecoration}},
       leftWall,
       {floorDecoration, wallDecoration}},
      {"two plants under a picture",
       {{8, 30, picture, wallDecoration}, {8, 30, plant, floorDecoration}, {8, 30, plant, floorDecoration}},
       leftWall,
       {wallDecoration}},
      {"a picture on the right", {{10, 27, picture, wallDecoration}}, rightWall, {wallDecoration}},
      {"a picture without a wall", {{10, 32, picture, wallDecoration}}, middle, {}},
      {"a door", {{9, 28, entrance, door}}, entry, {door}},
      {"a door on the right", {{10, 27, entrance, door}}, rightWall, {}},
      {"a door without a wall", {{10, 32, entrance, door}}, middle, {}},
      {"two doors", {{9, 28, entrance, door}, {9, 28, entrance, door}}, entry, {door}},
      {"a plant in the door", {{9, 28, entrance, door}, {9, 28, plant, floorDecoration}}, entry, {door}},
      {"two wallpapers", {{8, 28, wallpaper, wall}, {8, 28, wallpaper + 1, wall}}, {8, 28}, {wall}},
      {"nothing where the clerk stands", {{10, 32, chair, cut}}, besideMiddle, {clerkPlaceMarker}},
      {"a plant where the clerk stands",
       {{10, 32, chair, cut}, {9, 33, plant, floorDecoration}},
       besideMiddle,
       {floorDecoration}},
      {"a plant on a rug where the clerk stands",
       {{9, 33, rug, carpet}, {10, 32, chair, cut}, {9, 33, plant, floorDecoration}},
       besideMiddle,
       {carpet, floorDecoration}},
      {"a picture where the clerk stands",
       {{8, 30, picture, wallDecoration}, {8, 29, machine, perm, 1}},
       leftWall,
       {clerkPlaceMarker, wallDecoration}},
      {"a chair half on a plant", {{10, 31, plant, floorDecoration}, {10, 32, chair, cut}}, middle, {}},
  };
  for (const auto& [name, pieces, tile, kinds] : cases) {
    shop.furnish(10, pieces);
    EXPECT_EQ(kindsOn(tile), kinds) << name;
  }
}

// Paths

/// Returns the number of steps on the shortest path from `start` to each tile, or 0 if there is no path. It doesn't
/// use the game's search, and finds neighbouring tiles by their distance on the map.
TileLayer<int> stepsFrom(IntPoint start) {
  struct Step {
    IntPoint from, to;
  };
  const CIsometricMap& map = *CIsometricMap::sharedMap();
  std::vector<Step> steps;
  grid::forEachTile([&](IntPoint from) {
    grid::forEachTile([&](IntPoint to) {
      const Point distance = grid::middleOf(to) - grid::middleOf(from);
      const float across = std::abs(distance.x) / grid::tileSize.width,
                  up = std::abs(distance.y) / grid::tileSize.height;
      const bool leadsThroughDoors = across == up && distance.x * distance.y < 0;
      const bool staysInOrOut = map.isRealShopTile(from) == map.isRealShopTile(to);
      if (across + up == 1 && (staysInOrOut || leadsThroughDoors) && map.isWalkable(to)) steps.push_back({from, to});
    });
  });
  TileLayer<int> count;
  for (bool hasChanged = true; hasChanged;) {
    hasChanged = false;
    for (const auto& [from, to] : steps) {
      if (to == start || (from != start && !count.at(from))) continue;
      const int steps = count.at(from) + 1;
      if (count.at(to) && count.at(to) <= steps) continue;
      count.set(to, steps);
      hasChanged = true;
    }
  }
  return count;
}

TEST_F(ShopMap, FindsTheShortestPaths) {
  shop.furnish(14, 40);
  IntPoint street;
  grid::forEachTile([&](IntPoint tile) {
    if (map.isWalkable(tile) && !map.isCharacterInShop(tile)) street = tile;
  });
  for (const IntPoint start : {map.customersDoor()->tile(), *map.getDoorOpenPosition(), street}) {
    ASSERT_TRUE(map.isWalkable(start)) << start.x << ", " << start.y;
    const TileLayer<int> stepCounts = stepsFrom(start);
    int reachedTiles = 0;
    grid::forEachTile([&](IntPoint goal) {
      if (goal == start) return;
      const std::vector<IntPoint> path = AStar(start, goal).getSolve();
      EXPECT_EQ(int(path.size()), stepCounts.at(goal)) << goal.x << ", " << goal.y;
      reachedTiles += !path.empty();
    });
    EXPECT_GT(reachedTiles, 200);
  }
}

std::vector<SampleShop::Piece> plantsAround(IntPoint tile) {
  std::vector<SampleShop::Piece> plants;
  for (const grid::Direction direction : grid::walkDirections) {
    const IntPoint beside = grid::neighbour(tile, direction);
    plants.push_back({beside.x, beside.y, plant, floorDecoration});
  }
  return plants;
}

TEST_F(ShopMap, EnclosedTileCanBeReachedAfterFurnitureIsRemoved) {
  constexpr IntPoint enclosed{10, 32}, outside{10, 40};
  const auto plants = plantsAround(enclosed);
  shop.furnish(10, plants);
  EXPECT_FALSE(map.checkAccessableTile(outside, enclosed));
  map.removeFurnitureByObjectID(MapTiles::shown().furniture.objectIdAt({plants[0].x, plants[0].y}));
  map.initAccessableTile();
  EXPECT_TRUE(map.checkAccessableTile(outside, enclosed));
}

TEST_F(ShopMap, PathFromAnEnclosedTileDoesNotAffectOtherPaths) {
  constexpr IntPoint enclosed{10, 32}, outside{10, 40}, alsoOutside{10, 38};
  auto pieces = plantsAround(enclosed);
  pieces.push_back({9, 28, entrance, door});
  shop.furnish(10, pieces);
  EXPECT_FALSE(map.checkAccessableTile(enclosed, outside));
  EXPECT_TRUE(map.checkAccessableTile(alsoOutside, outside));
}

}  // namespace
