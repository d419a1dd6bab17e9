#include <gtest/gtest.h>

#include "engine/Chance.h"
#include "src/data/NGameData.h"
#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/data/inventories/CharacItemsInven.h"
#include "src/data/inventories/FurnitureInven.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/inventories/LicenseMtrlInven.h"
#include "src/data/inventories/LicenseSetInven.h"
#include "src/data/inventories/TrainingInven.h"
#include "src/play/GameScene.h"
#include "tests/Stage.h"
#include "tests/game/Tables.h"
#include "tests/net/sendReply.h"

namespace {

using Numbers = std::vector<int>;

class Inventories : public testing::Test {
 protected:
  Stage stage;
  ZupGameData& player = *ZupGameData::sharedData();
};

class Licences : public Inventories {
 protected:
  Row licence(int number, Row more = {}) {
    more.merge(Row{{"LicenseNum", std::to_string(number)}, {"Kind", "0"}, {"Level", "1"}, {"IcMaxLicenseNum", "3"}});
    return more;
  }
  LicenseInven& own = *LicenseInven::getInstance();
};

TEST_F(Licences, LevelNeverExceedsTheMaximum) {
  loadTable("license.plist", {licence(1)});
  own.add(1);
  own.upgrade(1, 0);
  EXPECT_EQ(own.get(1)->level, 2);
  own.upgrade(1, 4);
  EXPECT_EQ(own.get(1)->level, 2);
  own.upgrade(1, 3);
  own.upgrade(1, 0);
  own.add(1);
  EXPECT_EQ(own.get(1)->level, 3);
}

TEST_F(Licences, UnknownLicencesFromTheServerAreIgnored) {
  loadTable("license.plist", {licence(1, {{"_Sex", "1"}})});
  own.set(99, 1);
  EXPECT_FALSE(own.getOwnListByRandomOne(1));
  own.set(1, 1);
  EXPECT_EQ(own.getOwnListByRandomOne(1)->LicenseNum, 1);
  EXPECT_FALSE(own.getOwnListByRandomOne(0));
  EXPECT_FALSE(own.getIndex(-1));
  EXPECT_FALSE(own.getIndex(1));
}

TEST_F(Licences, ListShowsOnlyOwnedAndLearnableLicences) {
  player.level = 6;
  loadTable("license.plist",
            {licence(1, {{"Level", "5"}}), licence(2), licence(3, {{"Kind", "1"}}), licence(4, {{"IcType", "1"}}),
             licence(5, {{"view", "-1"}}), licence(6, {{"Group", "7"}, {"max_level", "9"}}),
             licence(7, {{"Group", "7"}, {"max_level", "9"}}), licence(8, {{"Group", "8"}, {"max_level", "5"}}),
             licence(9, {{"Kind", "5"}})});
  const auto shown = [&](int kind) {
    return memberOfEach(
        own.getListByCategoryKindGrade(LicenseInven::Category::beauty, LicenseInven::byLevel, kind, -1),
        &LicenseData::LicenseNum);
  };
  EXPECT_EQ(shown(-1), (Numbers{2, 1, 6, 7}))
      << "the list must leave out perms below level 7, and special and hidden licences that the player doesn't own";
  EXPECT_EQ(shown(1), (Numbers{3}));
  for (const int number : {4, 5, 7}) own.add(number);
  EXPECT_EQ(shown(-1), (Numbers{2, 4, 5, 1, 7}))
      << "other licences of a group must be left out when the player owns one of them";
  EXPECT_EQ(own.getLicenseState(own.get(7)->row), LicenseInven::owned);
}

TEST_F(Licences, SetAppearsWithItsFirstLicence) {
  loadTable("license.plist", {licence(1, {{"SetNum", "1"}}), licence(2, {{"SetNum", "1"}}),
                              licence(3, {{"SetNum", "2"}, {"Group", "30"}, {"max_level", "60"}})});
  loadTable("license_set.plist",
            {{{"SetNum", "1"}, {"License", "1,2,1,2,2,9"}, {"Traning", "5,6"}},
             {{"SetNum", "2"}, {"License", "30,31,32,33,34"}, {"Special", "1"}, {"Traning", "7,8"}}});
  loadTable("Trainning.plist",
            {{{"TrainningNum", "5"}, {"SortNum", "3"}}, {{"TrainningNum", "7"}, {"SortNum", "1"}}});
  LicenseSetInven& sets = *LicenseSetInven::getInstance();
  own.set(1, 1);
  sets.init();
  ASSERT_TRUE(sets.get(1));
  EXPECT_FALSE(sets.get(1)->isNew);
  EXPECT_FALSE(sets.get(2));

  TrainingInven& offered = *TrainingInven::getInstance();
  offered.set(5, 1);
  sets.addLicense(*LicenseManager::getInstance()->getItemByID(2));
  EXPECT_EQ(sets.get(1)->isOwned, (std::array{true, true, true, false, false}))
      << "each licence must fill only one slot";
  EXPECT_EQ(offered.get(5)->grade, 2) << "the grade of the job that belongs to the set must rise";
  own.add(3);
  sets.addLicense(own.get(3)->row[0]);
  ASSERT_TRUE(sets.get(2));
  EXPECT_TRUE(sets.get(2)->isNew);
  EXPECT_EQ(memberOfEach(sets.getSortedListMagazine(LicenseSetInven::newFirst), &InvenLicenseSetInfo::number),
            (Numbers{2, 1}));
  NGameData::getInstance()->setsWithTakenReward = {1};
  EXPECT_EQ(memberOfEach(sets.getSortedListMagazine(LicenseSetInven::rewardedFirst), &InvenLicenseSetInfo::number),
            (Numbers{1, 2}));

  const auto jobs = [&](int mark) {
    sets.setTrainingSorting(mark);
    return memberOfEach(sets.getSetTrainList(), &TrainingData::TrainningNum);
  };
  EXPECT_EQ(jobs(LicenseSetInven::unmarked), (Numbers{7, 5}));
  LicenseSetInven::setTrainingSort(LicenseSetInven::offered, *sets.getSetTrainList()[1]);
  EXPECT_EQ(jobs(LicenseSetInven::offered), (Numbers{5, 7}));
}

TEST_F(Licences, MagazineSortsSetsInTheChosenOrder) {
  loadTable("license.plist", {licence(1)});
  constexpr char complete[] = "1,1,1,1,1", incomplete[] = "1,2,3,4,5";
  loadTable("license_set.plist", {{{"SetNum", "1"}, {"License", incomplete}, {"Legendary", "1"}},
                                  {{"SetNum", "2"}, {"License", complete}, {"Legendary", "1"}},
                                  {{"SetNum", "3"}, {"License", complete}},
                                  {{"SetNum", "4"}, {"License", incomplete}},
                                  {{"SetNum", "5"}, {"License", complete}, {"Legendary", "1"}}});
  LicenseSetInven& sets = *LicenseSetInven::getInstance();
  own.add(1);
  sets.init();
  NGameData::getInstance()->setsWithTakenReward = {3};
  sets.get(4)->isNew = sets.get(5)->isNew = true;
  const std::pair<LicenseSetInven::Order, Numbers> cases[] = {{LicenseSetInven::newFirst, {5, 4, 2, 1, 3}},
                                                              {LicenseSetInven::rewardedFirst, {3, 5, 4, 2, 1}},
                                                              {LicenseSetInven::collectingFirst, {4, 5, 1, 2, 3}},
                                                              {LicenseSetInven::legendaryOnly, {5, 1, 2}}};
  for (const auto& [order, expected] : cases)
    EXPECT_EQ(memberOfEach(sets.getSortedListMagazine(order), &InvenLicenseSetInfo::number), expected) << order;
}

TEST_F(Licences, ShopStyleIsTheBestSetInUse) {
  Rows rows;
  for (int number = 1; number <= 15; ++number) {
    const int set = (number - 1) / 5 + 1;
    rows.push_back(licence(
        number,
        {{"SetNum", std::to_string(set)}, {"IcType", set == 2 ? "2" : "0"}, {"Level", set == 3 ? "9" : "1"}}));
  }
  loadTable("license.plist", rows);
  loadTable("license_set.plist", {{{"SetNum", "1"}}, {{"SetNum", "2"}}, {{"SetNum", "3"}}});
  auto* game = new GameScene;
  stage.scene().addChild(game, 3, GameScene::stageTag);
  const struct {
    const char* what;
    Numbers worked;
    int set, state;
  } cases[] = {
      {"nobody works", {0}, 0, 0},
      {"a licence counts once", {1, 1, 1, 6, 7}, 2, 2},
      {"the highest level decides", {1, 2, 11, 12}, 3, 2},
      {"then the younger set", {1, 2, 6, 7}, 2, 2},
      {"grades decide between whole sets", {6, 7, 8, 9, 10, 11, 12, 13, 14, 15}, 2, 7},
      {"levels do when they have none", {1, 2, 3, 4, 5, 11, 12, 13, 14, 15}, 3, 5},
  };
  for (const auto& c : cases) {
    Shop::shown().clerks.clear();
    for (const int number : c.worked) Shop::shown().clerks.emplace_back().license = number;
    const ShopStyle style = NGameData::getInstance()->getShopStyleSet(1);
    EXPECT_EQ(style.set ? style.set->SetNum : 0, c.set) << c.what;
    EXPECT_EQ(style.state, c.state) << c.what;
    EXPECT_FALSE(NGameData::getInstance()->getShopStyleSet(5).set) << c.what;
  }
}

class Materials : public Licences {
 protected:
  void setDropChances(const char* random, const char* have) {
    loadTable("dropBase.plist", {{{"lowlevel", "1"}, {"uplevel", "60"}, {"random", random}, {"have", have}}});
  }
  std::set<int> findMaterials() {
    chance::setSeed(7);
    std::set<int> numbers;
    for (int i = 0; i < 300; ++i)
      if (const auto* material = LicenseMtrlDropManage::getInstance()->getDropItemByLevel_New(10))
        numbers.insert(material->mtrlNum);
    return numbers;
  }
  void SetUp() override {
    loadTable("licenseMTRL.plist", {{{"mtrlNum", "1"}}, {{"mtrlNum", "2"}}, {{"mtrlNum", "3"}}, {{"mtrlNum", "4"}}});
    loadTable("license.plist", {licence(1, {{"mtrl", "1,1,2"}}), licence(2, {{"Level", "20"}, {"mtrl", "3,3,3"}})});
  }
};

TEST_F(Materials, CanAllBeFoundAtRandom) {
  setDropChances("100", "0");
  EXPECT_EQ(findMaterials(), (std::set{1, 2, 3, 4}));
}

TEST_F(Materials, FoundOnesAreNeededForOwnedLicences) {
  setDropChances("0", "100");
  EXPECT_EQ(findMaterials(), (std::set{1, 2, 3, 4})) << "without a licence, all materials must be found";
  own.add(1);
  own.add(2);
  EXPECT_EQ(findMaterials(), (std::set{1, 2, 3}));
}

TEST_F(Materials, GuaranteedOnesAreFoundBeforeThoseForTheBestLicence) {
  setDropChances("0", "0");
  own.add(1);
  own.add(2);
  player.guaranteedMaterials = {4, 1};
  EXPECT_EQ(findMaterials(), (std::set{1, 3, 4})) << "the materials that the server has guaranteed must come first";
  EXPECT_EQ(findMaterials(), (std::set{3}));
}

TEST_F(Materials, AreConsumedOnlyIfThereAreEnough) {
  LicenseMtrlInven& materials = *LicenseMtrlInven::getInstance();
  materials.add(1, 1);
  materials.add(1, 2);
  materials.consume(1, 5);
  EXPECT_EQ(materials.get(1)->amount, 3);
  materials.consume(1, 3);
  EXPECT_FALSE(materials.get(1));
}

TEST_F(Materials, AreRemovedIfTheServerNoLongerHasThem) {
  LicenseMtrlInven& materials = *LicenseMtrlInven::getInstance();
  materials.add(1, 1);
  materials.add(2, 1);
  sendReply("licensematerialmy", R"({"data": [[2, 0], [3, 4]]})");
  EXPECT_FALSE(materials.get(1)) << "a material that is missing in the reply must be removed";
  EXPECT_FALSE(materials.get(2)) << "a material must be removed when none are left";
  EXPECT_EQ(materials.get(3)->amount, 4);
}

TEST_F(Inventories, ClothesAreCountedWithoutDuplicatesAndWornPieces) {
  loadTable("CharacItems.plist", {{{"Kind", "5"}, {"Type", "8"}, {"SEX", "1"}}, {{"Kind", "2"}, {"Type", "8"}}});
  CharacItemsInven& clothes = *CharacItemsInven::getInstance();
  const int serverKind = 2;
  clothes.set(serverKind, 8, 1);
  clothes.set(serverKind, 8, 3);
  ASSERT_EQ(clothes.getList().size(), 1u);
  EXPECT_EQ(clothes.getCharacItems(5, 8)->amount, 3);

  Clerk wearer;
  wearer.clothes = {{serverKind, 8}, {6, 99}};
  Shop::shown().clerks = {wearer, wearer};
  Shop::shown().idleClerks = {wearer, wearer};
  clothes.updateWornCounts();
  EXPECT_TRUE(clothes.getListByKind(5, 1).empty()) << "clothes that are all worn must not be in the list";
  Shop::shown().idleClerks.pop_back();
  Shop::shown().clerks[0].isTemporary = true;
  clothes.updateWornCounts();
  EXPECT_EQ(clothes.getCharacItems(5, 8)->qty_inven(), 1)
      << "the clothes of clerks who only stay for some days must not count as worn";
}

TEST_F(Inventories, PartitionsInStorageHaveTheirOwnTab) {
  loadTable("ShopItems.plist", {{{"ObjectNum", "1"}, {"kind", "3"}},
                                {{"ObjectNum", "2"}, {"kind", "3"}, {"partition", "1"}, {"Special_F", "1"}}});
  FurnitureInven& storage = *FurnitureInven::getInstance();
  for (const int number : {1, 2, 2, 77}) storage.addAmount(number);
  EXPECT_EQ(memberOfEach(storage.getListByKindbySpecial(3, false), &InvenFurnitureInfo::number), (Numbers{1}));
  EXPECT_EQ(memberOfEach(storage.getListByKindbySpecial(FurnituresManager::partitionTab, true),
                         &InvenFurnitureInfo::amount),
            (Numbers{2}));
}

TEST_F(Inventories, JobRequestsAreStoredUntilTheyAreRemoved) {
  loadTable("Trainning.plist",
            {{{"TrainningNum", "1"}, {"SortNum", "2"}}, {{"TrainningNum", "2"}, {"SortNum", "1"}}});
  TrainingInven& jobs = *TrainingInven::getInstance();
  constexpr int ann = 10, bob = 11;
  EXPECT_TRUE(jobs.getSendRequestTrainingUID(ann));
  TrainingRequest asked(1, ann);
  jobs.setSendRequest(asked);
  EXPECT_FALSE(jobs.getSendRequestTrainingUID(ann));
  asked.state = TrainingRequest::finished;
  jobs.setSendRequest(asked);
  EXPECT_EQ(jobs.getCountSendRequestList(), 1);
  EXPECT_TRUE(jobs.getSendRequestTrainingUID(ann));
  jobs.srRemove(1, bob);
  EXPECT_TRUE(jobs.getSendRequest(1, ann));
  jobs.srRemove(1, ann);
  EXPECT_FALSE(jobs.getSendRequest(1, ann));

  TrainingRequest received(2, bob);
  received.id = "b-2";
  jobs.setReceiveRequest(received);
  jobs.AcceptTrain("b-2", TrainingRequest::accepted, "261222120000");
  EXPECT_EQ(jobs.getReceiveRequest(2)->endTime, "261222120000");
  jobs.removeReceiveRequest("b-2");
  EXPECT_TRUE(jobs.getReceiveRequestList().empty());

  jobs.setFriend(1, 3);
  jobs.setFriend(2, 1);
  jobs.setFriendTraining(2, 4711, "photo.png");
  EXPECT_EQ(memberOfEach(jobs.getListFriend(), &InvenTrainingInfo::number), (Numbers{2, 1}));
  EXPECT_EQ(jobs.getListFriend()[0]->workerMemberNo, 4711);
}

}  // namespace
