#include "sandbox/game/ShopProperties.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <set>

#include "sandbox/game/Clerks.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/createShop.h"
#include "src/data/DecoPop.h"
#include "src/data/ZupGameData.h"
#include "src/features/licence/work/workLimits.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/furniture/FurnitureProperties.h"
#include "src/world/map/AStar.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/people/DecoPopPoint.h"
#include "tests/SampleShop.h"
#include "tests/game/Tables.h"

namespace {

/// The shops that the sandbox furnishes for new players and neighbours.
class Rooms : public testing::Test {
 protected:
  /// Returns whether there are paths from the door to the piece and to the place of its clerk.
  bool isReachable(const FurnitureRecord& piece) {
    const FurnitureProperties& row = FurnitureProperties::of(piece.kind);
    const IntPoint tile{piece.x, piece.y}, secondTile = secondHalfTile(tile, piece.direction);
    const IntPoint entrance = CIsometricMap::sharedMap()->customersDoor()->tile();
    const auto hasPathOnto = [&](IntPoint seat) {
      AStar search(entrance, seat);
      search.SetOccupideTile(seat);
      return !search.getSolve().empty();
    };
    const auto clerk = row.clerkTile(tile, piece.direction);
    return (hasPathOnto(tile) || (piece.size > 1 && hasPathOnto(secondTile))) &&
           (!clerk || !AStar(entrance, *clerk).getSolve().empty());
  }

  Stage stage;
  SampleShop shop{(loadSampleTables(), stage)};
  const Tables tables{SAMPLE_RESOURCES "/patch_new/Plist"};
};

TEST_F(Rooms, FurnitureIsReachableAndAvailableAtEveryLevel) {
  for (int level = 1; level <= 60; ++level) {
    SCOPED_TRACE(level);
    shop.furnish(shopSizeForLevel(level, tables), level);
    const auto levelOf = [&](int furniture) {
      return tables.row("ShopItems", "ObjectNum", furniture).number("Level");
    };
    for (const TileRecord& tile : Shop::shown().tiles) ASSERT_LE(levelOf(tile.type), level) << tile.type;
    EXPECT_EQ(CIsometricMap::sharedMap()->SearchAllShopFurniture().size(), Shop::shown().furniturePieces.size());
    for (const FurnitureRecord& piece : Shop::shown().furniturePieces) {
      EXPECT_LE(levelOf(piece.type), level) << piece.type;
      EXPECT_TRUE(!FurnitureProperties::of(piece.kind).isFunctional() || isReachable(piece))
          << piece.type << " at " << piece.x << ", " << piece.y;
    }
  }
}

/// There must be room for the work that clerks already have, and for work that the others can get.
TEST_F(Rooms, ClerksHaveWorkAtEveryLevel) {
  for (int level = 1; level <= 60; ++level) {
    SCOPED_TRACE(level);
    Json::Value file;
    file["level"] = level;
    Player player{file, tables, 1'800'000'000, ""};
    createShop(player, "나의 샵", 0, {});
    shop.furnish(file["shopsize"].asInt(), level);
    const auto kindOf = [&](const Json::Value& licence) {
      return tables.row("license", "LicenseNum", licence.asInt()).number("Kind");
    };
    std::set<int> services;
    for (const Json::Value& licence : player.listOwned("licences")) services.insert(kindOf(licence[0]));
    size_t availableServices = 1;  // haircuts are available from the start
    for (const TableRow& service : tables.rows("newservice")) availableServices += service.number("level") <= level;
    EXPECT_EQ(services.size(), availableServices);

    auto counts = workLimits::Counts::ofShop();
    for (const int kind : services) EXPECT_EQ(workLimits::missingFurnitureMessage(kind, counts), 0) << kind;
    const auto startWork = [&](int kind) {
      return !workLimits::missingFurnitureMessage(kind, counts) && ++counts.clerks[kind];
    };
    for (const Json::Value& work : file["work"]) EXPECT_TRUE(startWork(kindOf(work[2]))) << work[2];
    for (const Json::Value& someone : file["clerks"]) {
      const int job = someone[clerk::job].asInt();
      if (job == shopMaster || clerk::isBusy(player, someone[clerk::id].asInt())) continue;
      const auto suits = [&](int kind) { return clerk::jobForLicenceKind(kind) == job && startWork(kind); };
      EXPECT_TRUE(std::ranges::any_of(services, suits)) << someone[clerk::name];
    }
  }
}

/// A new shop must be half as popular as it can be, so that furniture and clothes can make it better or worse.
TEST_F(Rooms, NewShopHasHalfOfThePossiblePopularity) {
  Json::Value file;
  file["level"] = 1;
  Player newcomer{file, tables, 1'800'000'000, ""};
  createShop(newcomer, "나의 샵", 0, {});
  shop.furnish(file["shopsize"].asInt(), 1);
  player().setM_level(1);
  DecoPopPoint::setPopPointWithShopDeco();
  for (const Json::Value& someone : file["clerks"]) {
    CzupCharacter::Items worn{};
    for (const Json::Value& garment : someone[clerk::clothesWorn]) worn[garment[0].asUInt()] = garment[1].asInt();
    DecoPop::points().clothes += DecoPopPoint::popularityOfClothes(worn);
  }
  EXPECT_NEAR(DecoPop::getPopPointPercent(), 50, 10);
}

}  // namespace
