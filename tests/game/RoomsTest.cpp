#include "sandbox/game/Room.h"

#include <gtest/gtest.h>

#include <string>

#include "sandbox/game/Tables.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/furniture/FurnitureRow.h"
#include "src/world/map/AStar.h"
#include "src/world/map/CIsometricMap.h"
#include "tests/SampleShop.h"
#include "tests/game/Tables.h"

namespace {

class Rooms : public testing::Test {
 protected:
  /// From the door on, by who uses it and by the clerk beside it.
  bool isReached(const PieceRecord& piece) {
    const FurnitureRow& row = FurnitureRow::of(piece.kind);
    const IntPoint tile{piece.x, piece.y}, second = secondTile(tile, piece.direction);
    const IntPoint entrance = CIsometricMap::sharedMap()->doorForAI()->tile();
    const auto leadsOnto = [&](IntPoint seat) {
      AStar search(entrance, seat);
      search.SetOccupideTile(seat);
      return !search.getSolve().empty();
    };
    const auto clerk = row.clerkTile(tile, piece.direction);
    return (leadsOnto(tile) || (piece.size > 1 && leadsOnto(second))) &&
           (!clerk || !AStar(entrance, *clerk).getSolve().empty());
  }

  Stage stage;
  const struct Read {
    Read() { loadSampleTables(); }
  } read;
  SampleShop shop{stage};
  const Tables tables{SAMPLE_RESOURCES "/patch_new/Plist"};
};

TEST_F(Rooms, OfEveryLevelHaveAWayToEverythingAndNothingTooDear) {
  for (int level = 1; level <= 60; ++level) {
    SCOPED_TRACE(level);
    shop.furnish(shopSizeAt(level, tables), level);
    const auto levelOf = [&](int what) { return tables.row("ShopItems", "ObjectNum", what).number("Level"); };
    for (const TileRecord& tile : Shop::shown().tiles) ASSERT_LE(levelOf(tile.type), level) << tile.type;
    EXPECT_EQ(CIsometricMap::sharedMap()->SearchAllShopFurniture().size(), Shop::shown().pieces.size());
    for (const PieceRecord& piece : Shop::shown().pieces) {
      EXPECT_LE(levelOf(piece.id), level) << piece.id;
      EXPECT_TRUE(!FurnitureRow::of(piece.kind).isUsed() || isReached(piece))
          << piece.id << " at " << piece.x << ", " << piece.y;
    }
  }
}

}  // namespace
