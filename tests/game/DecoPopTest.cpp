#include <gtest/gtest.h>

#include "src/app/FurnitureKind.h"
#include "src/data/DecoPop.h"
#include "src/data/ZupGameData.h"
#include "src/features/decorating/DecoPopPointUI.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/people/DecoPopPoint.h"
#include "tests/SampleShop.h"
#include "tests/game/Tables.h"

namespace {

TEST(DecoPop, PointsAreLimitedByTheLevel) {
  Stage stage;
  loadTable("popBase.plist", {{{"level", "1"}, {"max", "100"}}, {{"level", "2"}, {"max", "100000000"}}});
  const struct {
    int level, furniture, clothes, extra, points, percent;
  } cases[] = {{1, 0, 0, 0, 0, 0},
               {1, 40, 25, 0, 65, 65},
               {1, 40, 25, 20, 85, 65},
               {1, 120, 30, 0, 100, 100},
               {2, 50'000'000, 0, 0, 50'000'000, 50},
               {3, 40, 25, 0, 0, 0}};
  for (const auto& c : cases) {
    player().setM_level(c.level);
    DecoPop::points() = {c.furniture, c.clothes};
    EXPECT_EQ(DecoPop::getMaxPopularPoint(c.extra), c.points) << c.level << ' ' << c.furniture;
    EXPECT_EQ(DecoPop::getPopPointPercent(), c.percent) << c.level << ' ' << c.furniture;
  }
  for (const auto& [points, level] : {std::pair{100, 1}, {101, 2}, {100'000'001, 0}})
    EXPECT_EQ(DecoPop::getLowestLevelFor(points), level) << points;
}

class Decoration : public testing::Test {
 protected:
  Decoration() {
    loadSampleTables();
    player().setM_level(10);  // at this level at most 760 points count
  }

  Stage stage;
  SampleShop shop{stage};
};

TEST_F(Decoration, FurnitureMakesTheShopPopular) {
  shop.furnish(10, {{9, 32, 15003, furniture::sofa}, {13, 35, 9006, furniture::cut}});
  DecoPopPoint::setPopPointWithShopDeco();
  constexpr int both = 10 + 12;
  EXPECT_EQ(DecoPop::getCurrentPopPoint(), both);

  const int interval = player().getTimeForNewGuest();
  DecoPopPoint::addFurniturePopPoint(100);
  EXPECT_EQ(DecoPop::getCurrentPopPoint(), both + 100);
  EXPECT_LT(player().getM_createClientTime(), interval)
      << "customers must come more often when the shop is more popular";
  DecoPopPoint::addFurniturePopPoint(1000);
  EXPECT_EQ(DecoPop::getPopPointPercent(), 100);
  DecoPopPoint::updatePoint();
  EXPECT_EQ(DecoPop::getCurrentPopPoint(), both);
}

TEST_F(Decoration, PopularityChangesOnlyIfFurnitureHasMoved) {
  constexpr IntPoint inside{10, 32}, far{10, 40}, elsewhere{12, 40};
  std::vector<SampleShop::Piece> plants;
  for (int direction = grid::upLeft; direction <= grid::right; ++direction) {
    const IntPoint tile = grid::neighbour(inside, static_cast<grid::Direction>(direction));
    plants.push_back({tile.x, tile.y, 6001, furniture::floorDecoration});
  }
  shop.furnish(10, plants);
  CIsometricMap& map = *CIsometricMap::sharedMap();
  EXPECT_FALSE(map.checkAccessableTile(far, inside));
  DecoPopPoint::updatePoint();
  const int points = DecoPop::getCurrentPopPoint();
  EXPECT_GT(points, 0);
  EXPECT_FALSE(map.checkAccessableTile(far, inside));
  DecoPopPoint::addFurniturePopPoint(10);

  const IntPoint place{plants[0].x, plants[0].y};
  Furniture* plant = CFurnitureMng::sharedMng()->getFurnitureByTileXY(place.x, place.y, 0);
  map.selection().setSelectFurniture(plant->getM_objectID());
  for (const IntPoint tile : {elsewhere, place}) plant->moveByTile(tile);
  EXPECT_FALSE(DecoPopPoint::updatePoint(true));
  EXPECT_EQ(DecoPop::getCurrentPopPoint(), points + 10)
      << "the points must not be counted again if nothing has changed";

  plant->moveByTile(elsewhere);
  EXPECT_FALSE(map.checkAccessableTile(far, inside)) << "paths must not be examined again before updatePoint()";
  EXPECT_TRUE(DecoPopPoint::updatePoint(true));
  EXPECT_EQ(DecoPop::getCurrentPopPoint(), points);
  EXPECT_TRUE(map.checkAccessableTile(far, inside));
}

TEST_F(Decoration, ClerksClothesMakeTheShopPopular) {
  shop.furnish(10, {{9, 32, 15003, furniture::sofa}});
  Shop::shown().areClerksLoaded = false;
  player().popularity = 100;
  DecoPopPoint::setPopPointWithShopDeco();
  DecoPopPoint::updatePoint();
  EXPECT_EQ(player().getM_Popularity(), 100) << "popularity must not change before the clerks are known";

  Shop::shown().areClerksLoaded = true;
  Shop::shown().clerks.emplace_back().clothes = {{1, 58}, {6, 162}, {9, 375}};  // hair, shoes and a dress
  DecoPopPoint::UpdatePopularPoint();
  EXPECT_EQ(DecoPop::getCurrentPopPoint(), 10 + 5 + 5 + 4);
  EXPECT_EQ(player().getM_Popularity(), 24);
}

TEST_F(Decoration, PanelShowsAndHidesInformationWhenTapped) {
  DecoPopPointUI::showUI();
  auto* panel = stage.find<DecoPopPointUI>();
  ASSERT_TRUE(panel);
  constexpr Point bar{300, 310}, information{420, 275}, shop{200, 150};
  EXPECT_FALSE(panel->touchPopPointEnded(shop));
  EXPECT_TRUE(panel->touchPopPointEnded(information))
      << "the information is open at first, so this touch must close it";
  EXPECT_FALSE(panel->touchPopPointEnded(information))
      << "the information is closed, so this touch must be left to the shop";
  EXPECT_TRUE(panel->touchPopPointEnded(bar));
  EXPECT_TRUE(panel->touchPopPointEnded(information));
  DecoPopPointUI::hideUI();
  stage.frame();
  EXPECT_FALSE(stage.find<DecoPopPointUI>());
}

}  // namespace
