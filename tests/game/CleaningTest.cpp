#include <gtest/gtest.h>

#include "engine/Settings.h"
#include "src/data/StoredActivity.h"
#include "src/data/ZupRuleData.h"
#include "src/data/tables/AllClean.h"
#include "src/play/cleaning/CPannelAllClean.h"
#include "src/play/cleaning/CleaningController.h"
#include "src/play/cleaning/DirtyThing.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"
#include "tests/SampleShop.h"
#include "tests/game/Tables.h"

namespace {

class Cleaning : public testing::Test {
 protected:
  Cleaning() {
    loadSampleTables();
    PlayState::current().gameState = PlayState::playing;
    PlayState::current().screenInFront = inFront::shop;
    rules.CleanBonus_chance = rules.allCleanBonus_chance = {100, 100};
    rules.CleanBonus_bonus = {10, 3};
    rules.allCleanBonus_bonus = {120, 30};
    rules.trash_friend = {5, 100};
    rules.trash_myshop = {20, 100};
    player().activity.gainsPerSave = 100;
  }

  void passTime(double seconds) {
    for (const double frame = director::frameInterval(); seconds > 0; seconds -= frame) {
      cleaning->updateFrame(static_cast<float>(frame));
      stage.frame();
    }
  }
  void tap(const DirtyThing& thing) {
    EXPECT_TRUE(cleaning->touchCleanEndedWithLocation(PlayStage::mapLayer()->toWindow().apply(thing.position())));
  }
  void sweepAll() {
    for (int i = 0; i < 5 && !cleaning->rubbish().empty(); ++i) {
      tap(*cleaning->rubbish().front());
      passTime(0.7);
    }
  }
  /// Shows a small shop that is full of plants, except for three tiles.
  void furnishCrowdedShop() {
    constexpr int plant = 6001, size = 5;
    std::vector<SampleShop::Piece> plants;
    for (int right = 0; right < size; ++right)
      for (int down = 0; down < size; ++down)
        if (const IntPoint tile = grid::shopTile(right, down); right > 0 || down > 2)
          plants.push_back({tile.x, tile.y, plant, furniture::floorDecoration});
    shop.furnish(size, plants);
  }
  size_t countRubbish() const { return cleaning->rubbish().size(); }
  bool isBonusShown() const { return stage.find<CPannelAllClean>(); }

  Stage stage;
  SampleShop shop{stage};
  ZupRuleData& rules = *ZupRuleData::sharedData();
  const Ptr<CleaningController> cleaning = new CleaningController;
};

TEST_F(Cleaning, PaysForEachPieceOfRubbishAndABonusAtTheEnd) {
  shop.furnish(8, {{10, 32, 9006, furniture::cut}});
  cleaning->startCleaningMode();
  ASSERT_EQ(countRubbish(), 5);
  const Ptr<DirtyThing> first = cleaning->rubbish().front();
  tap(*first);
  tap(*cleaning->rubbish().front());
  EXPECT_EQ(countRubbish(), 4) << "only one thing may be swept up at a time";
  passTime(0.7);
  sweepAll();
  passTime(0.1);
  EXPECT_TRUE(isBonusShown());
  passTime(2);
  EXPECT_FALSE(isBonusShown());
  EXPECT_EQ(PlayState::current().screenInFront, inFront::shop);
  EXPECT_EQ(player().activity.earned, (ZupGameData::Amounts{5 * 10 + 120, 5 * 3 + 30, 0, 0}));
  EXPECT_FALSE(cleaning->startOrContinueCleanUp(false))
      << "a clean-up must not begin again, otherwise it would be paid each time";
}

TEST_F(Cleaning, ResumedCleanUpHasAtMostFivePiecesOfRubbish) {
  shop.furnish(8, std::vector<SampleShop::Piece>{});
  constexpr std::pair<int, size_t> cases[] = {{3, 3}, {1'000'000, 5}, {-7, 0}};
  for (const auto& [stored, expected] : cases) {
    cleaning->finishCleaningMode();
    settings::setInt(player().settingKey("CLEAN_UP_LEFT") + '_' + std::to_string(player().shownOwnerMemberNo),
                     stored);
    EXPECT_EQ(cleaning->startOrContinueCleanUp(false), expected > 0);
    EXPECT_EQ(countRubbish(), expected) << stored;
  }
}

TEST_F(Cleaning, BonusAppearsOnlyWhenTheShopIsInFront) {
  shop.furnish(8, std::vector<SampleShop::Piece>{});
  cleaning->startCleaningMode();
  PlayState::current().screenInFront = inFront::options;
  sweepAll();
  passTime(1);
  EXPECT_FALSE(isBonusShown());
  PlayState::current().screenInFront = inFront::shop;
  passTime(0.1);
  EXPECT_TRUE(isBonusShown());
}

TEST_F(Cleaning, CrowdedShopHasLessRubbishAndNoBonus) {
  furnishCrowdedShop();
  cleaning->startCleaningMode();
  EXPECT_EQ(countRubbish(), 3);
  sweepAll();
  passTime(0.1);
  EXPECT_FALSE(isBonusShown());
  passTime(5);
  EXPECT_EQ(countRubbish(), 1) << "new rubbish must appear as time passes";
}

TEST_F(Cleaning, RubbishDisappearsWhenFurnitureIsSoldOrPlacedThere) {
  shop.furnish(8, {{10, 32, 9006, furniture::cut}});
  const auto findRubbish = [this](bool onChair) {
    const auto& all = cleaning->rubbish();
    const auto found = std::ranges::find_if(
        all, [=](const Ptr<DirtyThing>& thing) { return (thing->kind() == DirtyThing::kindOnChair) == onChair; });
    return found == all.end() ? Ptr<DirtyThing>() : *found;
  };
  for (int i = 0; i < 100 && !findRubbish(true); ++i) cleaning->startCleaningMode();
  ASSERT_TRUE(findRubbish(true));
  const Furniture& chair = *CFurnitureMng::sharedMng()->firstPieceOf(furniture::cut);
  EXPECT_TRUE(chair.getLinkedFurniture()->hasRubbish);

  CIsometricMap::sharedMap()->removeFurnitureByObjectID(chair.getM_objectID());
  passTime(0.1);
  EXPECT_EQ(countRubbish(), 4);
  constexpr int plant = 6001;
  ASSERT_TRUE(CIsometricMap::sharedMap()->setNewFurnitureByType(findRubbish(false)->tile(), plant, 0, 1,
                                                                furniture::floorDecoration));
  passTime(0.1);
  EXPECT_EQ(countRubbish(), 3);
  cleaning->finishCleaningMode();
  cleaning->startOrContinueCleanUp(false);
  EXPECT_EQ(countRubbish(), 3) << "rubbish that was removed must not come back";
}

TEST_F(Cleaning, PaidCleanerWorksInFriendsShops) {
  shop.furnish(8, std::vector<SampleShop::Piece>{});
  PlayState::current().isVisitingFriend = true;
  PlayState::current().screenInFront = inFront::friendShop;
  cleaning->startCleaningMode();
  AllCleanDataManager& service = *AllCleanDataManager::getInstance();
  service.state = AllCleanDataManager::running;
  passTime(1);
  EXPECT_EQ(countRubbish(), 5) << "the cleaner must wait until the player asks for it";
  service.cleaning = AllCleanDataManager::requested;
  passTime(3);
  EXPECT_TRUE(isBonusShown());
  passTime(2);
  EXPECT_EQ(PlayState::current().screenInFront, inFront::friendShop);
  EXPECT_EQ(service.cleaning, AllCleanDataManager::done);

  furnishCrowdedShop();
  cleaning->startCleaningMode();
  EXPECT_EQ(service.cleaning, AllCleanDataManager::idle) << "the next friend's shop needs the cleaner, too";
}

}  // namespace
