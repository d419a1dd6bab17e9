#include <gtest/gtest.h>

#include <fstream>
#include <numeric>
#include <pugixml.hpp>
#include <set>
#include <utility>

#include "src/app/FurnitureKind.h"
#include "src/app/Row.h"
#include "src/app/ZupUtility.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupRuleData.h"
#include "src/data/quests/QuestChain.h"
#include "src/data/quests/QuestSlots.h"
#include "src/features/commerce/mysteryBoxes/BoxPrize.h"
#include "src/features/decorating/FurnitureTabs.h"
#include "tests/AllTables.h"
#include "tests/Stage.h"
#include "tests/game/Tables.h"

namespace {

const std::string resources = SAMPLE_RESOURCES "/patch_new";

Rows readTable(const std::string& name) {
  pugi::xml_document document;
  EXPECT_TRUE(document.load_file((resources + "/Plist/" + name + ".plist").c_str())) << name;
  Rows rows;
  for (const pugi::xml_node row : document.child("plist").child("array")) {
    rows.emplace_back();
    for (const pugi::xml_node key : row.children("key"))
      rows.back()[key.child_value()] = key.next_sibling().child_value();
  }
  return rows;
}

/// Returns a number from a row, or 0 if the row doesn't have it.
int numberIn(const Row& row, const char* key) {
  const auto value = row.find(key);
  return value == row.end() ? 0 : std::atoi(value->second.c_str());
}

/// Returns all values of a column. Lists are split into their elements.
std::set<std::string> columnValues(const Rows& rows, const std::string& key) {
  std::set<std::string> values;
  for (const Row& row : rows) {
    if (!row.contains(key)) continue;
    std::istringstream list(row.at(key));
    for (std::string value; std::getline(list, value, ',');) values.insert(value);
  }
  return values;
}

TEST(SampleResources, HaveTheChecksumsInTheDownloadList) {
  std::ifstream list(SAMPLE_RESOURCES "/patch/downloadlist.txt");
  size_t count = 0;
  std::string folder, name;
  for (unsigned long checksum = 0; list >> folder >> name >> checksum; ++count) {
    EXPECT_EQ(folder.front(), '/');
    EXPECT_EQ(folder.back(), '/');
    EXPECT_EQ(ZupUtility::getCRC32(resources + folder + name), checksum) << folder << name;
  }
  EXPECT_TRUE(list.eof());
  EXPECT_GE(count, 306u);
}

TEST(SampleResources, TablesHaveNoColumnsThatTheGameIgnores) {
  const Stage stage;
  loadSampleTables();
  testing::internal::CaptureStderr();
  const AllTables tables;
  const TutorialDataManager lessons;
  ZupRuleData::sharedData()->initData();
  std::vector<std::pair<int, int>> chains{{1, 0}, {2, 0}, {3, 0}, {questSlots::event, questSlots::eventLineFactor}};
  for (const ExtQuestInfo* chain : std::get<ExtQuestInfoManger>(tables).getList())
    chains.emplace_back(questSlots::firstExtra, chain->lev * questSlots::extraLevelFactor + chain->line);
  for (const auto& [slot, chain] : chains) {
    QuestData first = QuestData::fromServer({slot, chain, 1});
    QuestChain files;
    EXPECT_TRUE(files.load(first) && files.fillIn(first)) << slot << ' ' << chain;
    files.questTexts(1);
    files.episode(1);
  }
  const std::string log = testing::internal::GetCapturedStderr();
  EXPECT_EQ(log.substr(0, log.find('\n')), "");
}

TEST(SampleResources, EveryPieceOfFurnitureHasItsPictures) {
  for (const Row& piece : readTable("ShopItems"))
    for (int tile = 0; tile < std::stoi(piece.at("Tile")); ++tile) {
      const std::string number = std::to_string(std::stoi(piece.at("ImgNum")) + tile);
      const char* folder = piece.at("kind") == "4" ? "/Tile" : "/Furniture";
      EXPECT_TRUE(std::ifstream(resources + folder + "/Furniture" + number + ".png")) << piece.at("Name") << number;
    }
}

/// Otherwise players would buy the same thing twice, or couldn't tell two beds apart.
TEST(SampleResources, NoTwoThingsForSaleLookTheSame) {
  std::set<std::pair<std::string, uint32_t>> known;
  const auto isNewPicture = [&](const std::string& category, const std::string& picture) {
    return known.emplace(category, ZupUtility::getCRC32(resources + "/UI_Resources/" + picture + ".png")).second;
  };
  for (const Row& garment : readTable("CharacItems"))
    EXPECT_TRUE(garment.at("Block") == "0" || isNewPicture(garment.at("SEX"), "CharacItem/" + garment.at("ItemName")))
        << garment.at("ItemName");
  for (const Row& piece : readTable("ShopItems"))
    EXPECT_TRUE(isNewPicture("furniture", "Icon_Furniture/FurnitureIcon" + piece.at("ImgNum"))) << piece.at("Name");
}

TEST(SampleResources, LicencesSetsJobsCollectionsAndNoticesHavePictures) {
  const auto expectPicture = [](const std::string& file) { EXPECT_TRUE(std::ifstream(resources + file)) << file; };
  for (const Row& licence : readTable("license"))
    expectPicture("/UI_Resources/Icon_License/Icon_" + licence.at("ImageName"));
  for (const Row& set : readTable("license_set"))
    expectPicture("/UI_Resources/Icon_Set/" + set.at("Setimg") + "-hd.png");
  for (const Row& collection : readTable("collect"))
    expectPicture("/UI_Resources/Image_UI_Collection/collecting_icon_" + collection.at("num") + "-hd.png");
  for (const Row& notice : readTable("notice")) expectPicture("/Notice/" + notice.at("img"));
  for (const Row& job : readTable("Trainning")) {
    const std::string& image = job.at("TrainningImage");
    EXPECT_TRUE(std::ifstream(CONTENT_BUILD "/pictures/package/UI_Resources/Image_UI_Training/" + image)) << image;
  }
}

TEST(SampleResources, LicenceSetsCanBeCompletedAtAnyLevelAndAreRewarded) {
  for (const Row& set : readTable("license_set")) {
    EXPECT_NE(set.contains("RewardFurniture"), set.contains("Rwdlicense")) << set.at("SetName");
    EXPECT_EQ(numberIn(set, "Traning"), numberIn(set, "SetNum"))
        << "the job must have the number of its set, otherwise the wrong job would pay more";
    if (!set.contains("Special")) continue;
    std::set<std::string> groupsForLastLevel;
    for (const Row& licence : readTable("license"))
      if (licence.contains("Group") && licence.at("max_level") == "60")
        groupsForLastLevel.insert(licence.at("Group"));
    for (const std::string& group : columnValues({set}, "License"))
      EXPECT_TRUE(groupsForLastLevel.contains(group)) << set.at("SetName");
  }
}

TEST(SampleResources, MysteryBoxesHaveUniqueNumbers) {
  std::map<std::string, std::string> boxTypes;
  for (const Row& box : readTable("BoxList"))
    EXPECT_TRUE(boxTypes.emplace(box.at("BoxID"), box.at("BoxType")).second);
  for (const Row& item : readTable("BoxItems")) EXPECT_EQ(item.at("BoxType"), boxTypes[item.at("BoxID")]);
}

TEST(SampleResources, MysteryBoxPrizesMatchTheirDescriptions) {
  const Stage stage;
  loadSampleTables();
  for (const Row& item : readTable("BoxItems")) {
    const std::string& name = item.at("ItemName");
    const BoxPrize prize{BoxPrize::Type(numberIn(item, "ItemType")), numberIn(item, "Type1"),
                         numberIn(item, "Type2")};
    EXPECT_EQ(prize.look().name, name);
    if (numberIn(item, "Reward1") < 0) continue;  // gold and experience
    EXPECT_EQ(prize.look().picture, item.at("Image") + ".png") << name;
    int bonus = 0;
    if (const auto* licence = LicenseManager::getInstance()->getItemByID(prize.numberOrAmount);
        prize.type == BoxPrize::licence && licence)
      bonus = licence->EXP * 10;
    if (const auto* piece = FurnituresManager::getInstance()->getItemByID(prize.numberOrAmount);
        prize.type == BoxPrize::furniture && piece)
      bonus = piece->POP;
    if (prize.type == BoxPrize::costume)
      bonus = CharacItemsManager::getInstance()->getPopularTotalPoint(
          ZupUtility::convertNumWithMagicInput(prize.numberOrAmount), prize.garmentNumber);
    EXPECT_EQ(numberIn(item, "Reward1"), bonus) << name;
  }
}

TEST(SampleResources, MysteryBoxesOnlyGiveLicencesThatTheShopCanUse) {
  const Stage stage;
  loadSampleTables();
  for (const Row& item : readTable("BoxItems")) {
    if (numberIn(item, "ItemType") != BoxPrize::licence) continue;
    const LicenseData& licence = *LicenseManager::getInstance()->getItemByID(numberIn(item, "Type1"));
    const int level = numberIn(item, "ItemLevel");
    if (licence.isLegend()) {
      EXPECT_GE(level, licence.Level) << licence.Name;
      EXPECT_FALSE(LicenseSetManager::getInstance()->getItemByRewardLcId(licence.LicenseNum))
          << licence.Name
          << ": must not be in a box, because it is the reward of a set, which would then bring nothing";
    }
    ZupGameData::sharedData()->setM_level(level);
    EXPECT_TRUE(LicenseManager::isKindOpen(licence.Kind)) << licence.Name;
  }
}

TEST(SampleResources, LicencesCanBeUsedAtTheirFirstLevel) {
  const Stage stage;
  loadSampleTables();
  for (const Row& licence : readTable("license")) {
    SCOPED_TRACE(licence.at("Name"));
    const int kind = numberIn(licence, "Kind"), furnitureKind = furniture::furnitureForService[kind];
    ZupGameData::sharedData()->setM_level(numberIn(licence, "Level"));
    EXPECT_TRUE(LicenseManager::isKindOpen(kind));
    EXPECT_FALSE(furnitureTabs::lockOf(furnitureKind));
    EXPECT_GT(furnitureTabs::FurnitureCount::of(furnitureKind).allowed, 0);
  }
}

TEST(SampleResources, QuestsCanBeCompleted) {
  const std::set<std::string> unreportedKinds{"14", "15", "16", "21", "22", "23"};
  const Stage stage;
  std::map<std::string, size_t> chains;
  for (const std::string story : {"story_quest1", "story_quest2", "story_quest3", "event_quest1"})
    chains[story] = readTable(story).size();
  for (const Row& chain : readTable("exquest1"))
    chains["story_quest" + std::to_string(std::stoi(chain.at("lev")) * 100 + std::stoi(chain.at("line")))] =
        std::stoul(chain.at("count"));
  for (const auto& [name, count] : chains) {
    const Rows quests = readTable(name);
    EXPECT_EQ(quests.size(), count) << name;
    std::string dialogTable = name;
    EXPECT_EQ(columnValues(readTable(dialogTable.insert(dialogTable.find("quest") + 5, "_ment")), "story_no"),
              columnValues(quests, "story_no"));
    int number = 0;
    for (const Row& quest : quests) {
      EXPECT_GT(numberIn(quest, "story_no"), std::exchange(number, numberIn(quest, "story_no"))) << name;
      ZupGameData::sharedData()->setM_level(numberIn(quest, "level"));
      for (const std::string goal : {"story_quest01", "story_quest02"}) {
        if (!quest.contains(goal + "_kind")) continue;
        const std::string& kind = quest.at(goal + "_kind");
        EXPECT_FALSE(unreportedKinds.contains(kind))
            << name << ": the game never reports progress for the kind " << kind;
        const int service =
            kind == "5" ? numberIn(quest, (goal + "_target").c_str()) - QuestKind::completeServiceOffset : 0;
        EXPECT_TRUE(LicenseManager::isKindOpen(service)) << name << ": " << quest.at("story_title");
      }
    }
  }
}

TEST(SampleResources, EveryQuestCustomerHasEveryWish) {
  std::set<std::string> customers, wishes;
  std::set<std::pair<std::string, std::string>> wishesOfCustomers;
  for (const Row& chain : readTable("exquest1")) {
    const int number = std::stoi(chain.at("lev")) * 100 + std::stoi(chain.at("line"));
    for (const Row& quest : readTable("story_quest" + std::to_string(number))) {
      customers.insert(quest.at("rwd_NPCname"));
      wishes.insert(quest.at("story_title"));
      wishesOfCustomers.emplace(quest.at("rwd_NPCname"), quest.at("story_title"));
    }
  }
  EXPECT_GT(customers.size(), 1u);
  EXPECT_EQ(wishesOfCustomers.size(), customers.size() * wishes.size());
}

/// Up to level 10, each level must bring at least two more quests of the main story, and two of the other stories. No
/// quest may ask for a licence that the player can only learn at a higher level.
TEST(SampleResources, EveryLevelBringsNewStoryQuests) {
  std::map<std::string, int> licenceLevels;
  std::set<std::string> soldForCash;
  for (const Row& licence : readTable("license")) {
    licenceLevels[licence.at("LicenseNum")] = numberIn(licence, "Level");
    if (numberIn(licence, "LicenseCostCash") > 0) soldForCash.insert(licence.at("LicenseNum"));
  }
  for (const char* story : {"story_quest1", "story_quest2", "story_quest3"}) {
    int level = 0;
    for (const Row& quest : readTable(story)) {
      SCOPED_TRACE(quest.at("story_title"));
      const int questLevel = numberIn(quest, "level");
      EXPECT_TRUE(questLevel >= level || questLevel == 0);
      level = std::max(level, questLevel);
      const auto licence = licenceLevels.find(quest.at("story_quest01_target"));
      const bool asksForLicence = quest.at("story_quest01_kind") == "2" && licence != licenceLevels.end();
      EXPECT_TRUE(!asksForLicence || licence->second <= level);
      EXPECT_TRUE(!asksForLicence || !soldForCash.contains(licence->first))
          << "this quest would end the story for players without cash";
    }
  }
  for (int level = 3; level <= 10; ++level) {
    const auto countOpenQuests = [&](const char* story) {
      return std::ranges::count_if(readTable(story),
                                   [&](const Row& quest) { return numberIn(quest, "level") <= level; });
    };
    constexpr int tutorialQuests = 5;
    EXPECT_GE(countOpenQuests("story_quest1") - tutorialQuests, 2 * (level - 1)) << level;
    EXPECT_GE(countOpenQuests("story_quest2") + countOpenQuests("story_quest3"), 2 * (level - 2)) << level;
  }
}

TEST(SampleResources, NewServicePopupHasAPictureForEveryService) {
  pugi::xml_document popup;
  ASSERT_TRUE(popup.load_file(CONTENT_FILES "/UI_Resources/new_service_popup.xml"));
  for (const Row& service : readTable("newservice")) {
    const std::string id = "lv" + service.at("level");
    const pugi::xml_node picture = popup.child("scene").find_child_by_attribute("id", id.c_str());
    EXPECT_EQ(picture.attribute("img").value(), "UI_Resources/Popup/" + service.at("img")) << id;
  }
}

TEST(SampleResources, LevelTablesCoverAllLevels) {
  struct {
    const char *table, *first, *last;
  } const tables[] = {{"levelEXP", "level", "level"},     {"levelCap", "level", "level"},
                      {"popBase", "level", "level"},      {"levelup_ment", "level", "level"},
                      {"shopment", "lvl", "lvl"},         {"shopstep", "start", "end"},
                      {"dropBase", "lowlevel", "uplevel"}};
  for (const auto& [name, first, last] : tables) {
    int level = 0;
    for (const Row& row : readTable(name)) {
      EXPECT_EQ(std::stoi(row.at(first)), level + 1) << name;
      level = std::stoi(row.at(last));
    }
    EXPECT_EQ(level, 60) << name;
  }
}

/// The last lesson of the tutorial begins at level 3. The lessons before it must bring enough experience for this
/// level, otherwise the player would be stuck. But none may raise the player by more than one level, because each new
/// level is celebrated.
TEST(SampleResources, TutorialRewardsReachLevel3WithoutSkippingALevel) {
  constexpr int lastLesson = 5, lastLessonLevel = 3;
  std::vector<int> experienceNeeded{0};  // by level
  for (const Row& level : readTable("levelEXP")) experienceNeeded.push_back(std::stoi(level.at("expMAX")));
  int experience = 0;
  size_t level = 1;
  for (const Row& lesson : readTable("story_quest1")) {
    if (std::stoi(lesson.at("story_no")) >= lastLesson || lesson.at("reward_type") != "1") continue;
    const int reward = std::stoi(lesson.at("reward_value"));
    experience += reward;
    EXPECT_LE(reward, experienceNeeded.at(++level))
        << "together with other experience, this reward could raise the player by two levels";
  }
  EXPECT_GE(experience, std::accumulate(experienceNeeded.begin(), experienceNeeded.begin() + lastLessonLevel, 0));
}

}  // namespace
