#include <gtest/gtest.h>

#include "engine/Clock.h"
#include "engine/Files.h"
#include "engine/Utf8.h"
#include "src/app/PlistTable.h"
#include "src/app/Season.h"
#include "src/app/paths.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/quests/QuestChain.h"
#include "src/features/decorating/ShopExtension.h"
#include "src/play/GameScene.h"
#include "src/world/map/shopSize.h"
#include "tests/AllTables.h"
#include "tests/Stage.h"
#include "tests/game/Tables.h"

namespace {

class Tables : public testing::Test {
 protected:
  void writeXml(const std::string& file, const std::string& rows) {
    files::write(tableFolder + file, "<?xml version=\"1.0\"?><plist><array>" + rows + "</array></plist>");
  }
  /// Writes and reads a table. Each line is a row, such as "num=1 name=Ann".
  void writeAndLoad(const std::string& file, const std::vector<std::string>& lines) {
    Rows rows;
    for (const std::string& line : lines) {
      rows.emplace_back();
      for (const std::string& cell : ZupUtility::ArrayByString(line, " "))
        rows.back().emplace(cell.substr(0, cell.find('=')), cell.substr(cell.find('=') + 1));
    }
    loadTable(file, rows);
  }
  using Numbers = std::vector<int>;

  Stage stage;
  cZupPlistManager& loader = *cZupPlistManager::GetInstance();
  ZupGameData& player = *ZupGameData::sharedData();
};

TEST_F(Tables, PlistFilesAreParsedCorrectly) {
  const struct {
    const char* what;
    std::string xml;
    Rows rows;
  } cases[] = {
      {"empty values count as 0, true as 1",
       "<dict><key>a</key><string/><key>b</key><true/><key>c</key><false/><key>d</key><array><string>x</string></"
       "array>"
       "</dict>",
       {{{"a", "0"}, {"b", "1"}, {"c", "0"}, {"d", "0"}}}},
      {"a key without a value is 0",
       "<dict><key>a</key><string>x</string><key>b</key></dict>",
       {{{"a", "x"}, {"b", "0"}}}},
      {"the first of two equal keys counts",
       "<dict><key>a</key><integer>1</integer><key>a</key><integer>2</integer></dict>",
       {{{"a", "1"}}}},
      {"rows begin with the first dict; later ones may have any name",
       "<row><key>a</key><string>1</string></row><dict/><row><key>a</key><string>2</string></row>",
       {{}, {{"a", "2"}}}},
      {"entities are decoded, and comments are ignored",
       "<dict><!-- c --><key>a</key>\n<!-- c --> <string>1 &lt; &#50;\r\n</string> stray </dict>",
       {{{"a", "1 < 2\n"}}}},
      {"no rows", "", {}},
  };
  for (const auto& [what, xml, rows] : cases) {
    writeXml("x.plist", xml);
    EXPECT_EQ(ZupUtility::getListFromXml(tableFolder + std::string("x.plist")), rows) << what;
  }
}

TEST_F(Tables, FilesMayBeInUtf16) {
  const std::string file = tableFolder + std::string("x.plist");
  const std::u16string units =
      utf8::toUtf16("\uFEFF<plist><array><dict><key>이름</key><string>미용실 \"💇\"</string></dict></array></plist>");
  files::write(file, std::string(reinterpret_cast<const char*>(units.data()), units.size() * 2));
  const PlistTable table = PlistTable::read(file);
  EXPECT_EQ(table.toRows(), (Rows{{{"이름", "미용실 \"💇\""}}}));
}

TEST_F(Tables, BrokenFilesMakeEmptyTables) {
  const std::string file = tableFolder + std::string("Cash.plist");
  writeTable("Cash.plist", {{{"Cash", "10"}}});
  const std::string whole = *files::read(file);
  std::string nested = "<plist>";
  for (int i = 0; i < 200000; ++i) nested += "<array>";
  for (int i = 0; i < 200000; ++i) nested += "</array>";
  nested += "</plist>";
  const std::pair<std::string, int> cases[] = {
      {whole.substr(0, whole.size() - 20), 1}, {nested, 0}, {std::string("\0\xFF\xFE<", 4), 1}, {"<a/>", 0}};
  for (const auto& [bytes, lines] : cases) {
    files::write(file, bytes);
    testing::internal::CaptureStderr();
    EXPECT_TRUE(ZupUtility::getListFromXml(file).empty());
    const std::string log = testing::internal::GetCapturedStderr();
    EXPECT_EQ(std::count(log.begin(), log.end(), '\n'), lines) << log;
  }
  // This has to come after the checks of the log, because here background threads read all tables and write into it.
  for (const auto& [bytes, lines] : cases) {
    files::write(file, bytes);
    loader.loadAllPlistFiles();
    const CashDataManager table;
    EXPECT_TRUE(table.getList().empty());
    EXPECT_EQ(table.getItemByIdx(0), nullptr);
  }
}

TEST_F(Tables, InvalidAndMissingValuesAreReplacedByDefaults) {
  writeAndLoad("license.plist",
               {"LicenseNum=4 mtrl=7,8,9,10 ServiceArray=1,2,3,4,5,6,7,8,9 SupplyArray=5", "Level=x Name="});
  const LicenseManager licenses;
  const LicenseData& first = *licenses.getItemByID(4);
  EXPECT_EQ(first.mtrl, (std::array{7, 8, 9}));
  EXPECT_EQ(first.ServiceArray, (Numbers{1, 2, 3, 4, 5, 6}));
  EXPECT_EQ(first.SupplyArray, (Numbers{5, 0, 0, 0, 0, 0}));
  const LicenseData& second = *licenses.getItemByID(-1);
  EXPECT_EQ(second.Level, 0);
  EXPECT_EQ(second.customerGender, 2);
  EXPECT_EQ(second.index, 1);

  writeAndLoad("NPC.plist", {"npc_id=1 tip=5,,6 kind=2", "npc_id=2 kind=0"});
  const NpcManager people;
  EXPECT_EQ(people.getItemByNpcID(1)->tip, (std::array{5, 6, -1}));
  EXPECT_TRUE(people.getItemByNpcID(1)->kind);
  EXPECT_FALSE(people.getItemByNpcID(2)->kind);

  writeAndLoad("Cash.plist", {"Won=1900.5 Cash=+3x", "Cash=1"});
  const CashDataManager packs;
  EXPECT_EQ(packs.getItemByIdx(0)->Won, 1900.5f);
  EXPECT_EQ(packs.getItemByIdx(0)->cashAmount, 3);
  EXPECT_EQ(packs.getItemByIdx(1)->Won, -1);
}

TEST_F(Tables, SampleFilesFillAllTables) {
  loadSampleTables();
  const AllTables all;
  const auto expectFilled = [](const auto& table) { EXPECT_FALSE(table.getList().empty()) << typeid(table).name(); };
  std::apply([&](const auto&... tables) { (expectFilled(tables), ...); }, all);
  EXPECT_TRUE(TutorialDataManager().getItemByStoryNo(5));

  loader.loadAllPlistFiles();  // again, because the tables have taken their rows
  for (int level = 1; level <= 60; ++level) {
    EXPECT_TRUE(std::get<LevelDataManager>(all).getItemByLevel(level)) << level;
    EXPECT_TRUE(std::get<ShopClassManager>(all).getItemByLevel(level)) << level;
  }
}

TEST_F(Tables, EarlyLookupDoesNotPreventLaterOnes) {
  EXPECT_EQ(SoundManager::getInstance()->getItemByID(29), nullptr);
  writeAndLoad("sound.plist", {"SoundNum=29 SoundFile=found"});
  const SoundData* sound = SoundManager::getInstance()->getItemByID(29);
  ASSERT_TRUE(sound);
  loader.loadAllPlistFiles();
  EXPECT_EQ(SoundManager::getInstance()->getItemByID(29), sound);
}

TEST_F(Tables, LicenceOfAGroupDependsOnThePlayersLevel) {
  writeAndLoad("license.plist", {"LicenseNum=1 Group=9 max_level=5 Level=3",
                                 "LicenseNum=2 Group=9 max_level=10 Level=3", "LicenseNum=3 Level=3"});
  const LicenseManager licenses;
  player.level = 6;
  EXPECT_EQ(licenses.getItemByID(9, true)->LicenseNum, 2);
  player.level = 11;
  EXPECT_EQ(licenses.getItemByID(9, true), nullptr);
  EXPECT_EQ(memberOfEach(licenses.getListByLevel(3), &LicenseData::LicenseNum), Numbers{3});
}

TEST_F(Tables, SaleDoesNotChangeRecordsThatAreInUse) {
  writeAndLoad("licenseMTRL.plist", {"mtrlNum=1 mtrlCash=9 종류=2", "mtrlNum=2 mtrlCash=9 종류=3"});
  LicenseMtrlManager materials;
  const LicenseMtrlData* before = materials.getItemByID(2);
  for (const int index : {1, 2, -1}) materials.setItemSaleByIndex(index);
  EXPECT_EQ(before->mtrlCash, 9);
  EXPECT_EQ(materials.getItemByID(2)->mtrlCash, 3);
  EXPECT_EQ(memberOfEach(materials.getListByKind(3), &LicenseMtrlData::isOnSale), std::vector<bool>{true});
  EXPECT_EQ(materials.getAllLicenseMtrlItemCount(), 2);
}

TEST_F(Tables, LastRowForALevelDecidesWhetherMaterialsAreFound) {
  writeAndLoad("dropBase.plist", {"lowlevel=1 uplevel=60 myChance=0 friendChance=0",
                                  "lowlevel=5 uplevel=9 myChance=100 friendChance=0"});
  const LicenseMtrlDropManage drops;
  const struct {
    int level, place;
    bool found;
  } cases[] = {{4, 0, false}, {5, 0, true},  {9, 0, true},  {10, 0, false},
               {5, 1, false}, {5, 2, false}, {61, 0, false}};
  for (const auto& [level, place, found] : cases)
    EXPECT_EQ(drops.getItemDropState(level, place), found) << level << " " << place;
}

TEST_F(Tables, NewPlayersChooseFromTheDefaultClothes) {
  writeAndLoad("CharacItems.plist", {"Kind=2 Type=1 SEX=1 Block=1 SortNum=9", "Kind=2 Type=2 SEX=1 Block=1 SortNum=3",
                                     "Kind=2 Type=3 SEX=1 isDefault=1 SortNum=8", "Kind=2 Type=4 SEX=0 Block=1",
                                     "Kind=2 Type=1 Popularity_Point=7"});
  const CharacItemsManager clothes;
  EXPECT_EQ(memberOfEach(clothes.getListByKind(2, 1), &CharacItemsData::Type), (Numbers{2, 1}));
  EXPECT_EQ(clothes.getListByKind(-1, 1).size(), 5u);
  EXPECT_EQ(clothes.getItemByID(10, 3), clothes.getItemByKindAndType(2, 3));
  EXPECT_EQ(clothes.getPopularTotalPoint(2, 1), 7);

  auto* scene = new GameScene;
  PlayState::current().isNewUser = true;
  stage.scene().addChild(scene, 3, GameScene::stageTag);
  EXPECT_EQ(memberOfEach(clothes.getListByKind(2, 1), &CharacItemsData::Type), Numbers{3});
}

TEST_F(Tables, FurnitureShopSortsAndFiltersItsItems) {
  player.level = 12;
  writeAndLoad("ShopItems.plist", {"ObjectNum=1 kind=3 SortNum=20", "ObjectNum=2 kind=3 SortNum=99 new=1",
                                   "ObjectNum=3 kind=3 partition=1", "ObjectNum=4 kind=3 SortNum=11 Special_F=1",
                                   "ObjectNum=5 kind=3 view=1", "ObjectNum=6 kind=3 Price_type=3",
                                   "ObjectNum=7 kind=3 heartsort=2 Price_type=3", "ObjectNum=8 kind=3 heartsort=1",
                                   "ObjectNum=9 kind=3 heartsort=3 Price_type=3 partition=1"});
  const FurnituresManager shop;
  const auto numbers = [&](const FurnituresManager::List& list) {
    return memberOfEach(list, &FurnitureData::ObjectNum);
  };
  EXPECT_EQ(numbers(shop.getListByKind(3, false, false)), (Numbers{8, 4, 2, 1}));
  EXPECT_EQ(numbers(shop.getListByKind(3, true, false)), Numbers{2});
  EXPECT_EQ(numbers(shop.getListByKind(3, false, true)), Numbers{4});
  EXPECT_EQ(numbers(shop.getListByKind(FurnituresManager::partitionTab, false, false)), Numbers{3});
  EXPECT_EQ(numbers(shop.getListByKind(3, Money::hearts, false)), (Numbers{8, 7}));
  EXPECT_EQ(numbers(shop.getListByKind(FurnituresManager::partitionTab, Money::hearts, false)), Numbers{9});
}

TEST_F(Tables, MysteryBoxHoldsItemsForThePlayersLevel) {
  const std::string row = "BoxType=2 BoxID=5 Mark=1 ItemID=";
  writeAndLoad("BoxItems.plist",
               {row + "7 ItemLevel=1", row + "7 ItemLevel=5", row + "7 ItemLevel=10", row + "3 ItemLevel=1",
                "BoxType=2 BoxID=5 Mark=2 ItemID=9 ItemLevel=2", "BoxType=1 BoxID=5 ItemID=4"});
  const BoxItemsDataManager items;
  player.level = 7;
  EXPECT_EQ(memberOfEach(items.getBoxList(1, 5), &BoxItemsData::ItemID), (Numbers{9, 3, 7}));
  EXPECT_EQ(items.getBoxList(1, 5).back()->ItemLevel, 5);
  BoxListData box;
  box.BoxType = 1;
  box.BoxID = 5;
  EXPECT_EQ(items.firstLevelWithContent(box), 1) << "a box without a level must be available at every level";
  box.BoxID = 6;
  EXPECT_EQ(items.firstLevelWithContent(box), 0);

  writeAndLoad("BoxList.plist",
               {"BoxType=1 BoxID=3 GoldView=0", "BoxType=1 BoxID=8 GoldView=-1", "BoxType=2 BoxID=9 New=1"});
  const BoxListDataManager boxes;
  EXPECT_EQ(memberOfEach(boxes.getBoxList(0), &BoxListData::BoxID), (Numbers{8, 3}));
  EXPECT_EQ(memberOfEach(boxes.getBoxList(0), &BoxListData::GoldView), (std::vector<bool>{false, true}));
  EXPECT_FALSE(boxes.getBoxListTypeFindNew(0));
  EXPECT_TRUE(boxes.getBoxListTypeFindNew(1));
  EXPECT_EQ(boxes.getBoxIconString(), nullptr);
}

TEST_F(Tables, CollectionEventsIncludeTheirFirstAndLastDay) {
  writeAndLoad("collect.plist",
               {"num=1 start=261223 end=261223", "num=2 start=261201 end=261222", "num=3 end=270101"});
  const CollectDataManager events;
  EXPECT_EQ(memberOfEach(events.getListCollect(), &CollectData::num), (Numbers{1, 3}));
  gameClock::advance(9 * 24 * 3600);
  EXPECT_EQ(memberOfEach(events.getListCollect(), &CollectData::num), Numbers{3});

  constexpr Season once{270101, 270131}, summer{601, 831}, winter{1201, 228};
  static_assert(once.includes(270101) && !once.includes(280101) && !once.includes(270201));
  static_assert(summer.includes(260601) && summer.includes(390831) && !summer.includes(260901));
  static_assert(winter.includes(261201) && winter.includes(270228) && !winter.includes(270301));
}

TEST_F(Tables, EachNewServiceIsAnnouncedOnce) {
  writeAndLoad("newservice.plist", {"level=6 exp=100", "level=6 exp=200", "level=7 exp=0"});
  NewServiceDataManager services;
  EXPECT_FALSE(services.IsPopUpNewService(6, 99));
  EXPECT_EQ(services.GetLevelNewService(), 0);
  EXPECT_TRUE(services.IsPopUpNewService(6, 150));
  EXPECT_FALSE(services.IsPopUpNewService(6, 150));
  EXPECT_TRUE(services.IsPopUpNewService(7, 0));
  EXPECT_EQ(services.GetLevelNewService(), 6);
  EXPECT_EQ(services.GetLevelNewService(), 7);
  EXPECT_EQ(services.GetLevelNewService(), 0);
}

TEST_F(Tables, JobLevelsKeepValuesThatLaterRowsLeaveOut) {
  writeAndLoad("JoblevelCap.plist", {"hair=5 body=9", "hair=6"});
  const LevelDataManager levels;
  EXPECT_EQ(levels.getJobLevel(0), 6);
  EXPECT_EQ(levels.getJobLevel(1), -1);
  EXPECT_EQ(levels.getJobLevel(3), 9);
  EXPECT_EQ(levels.getJobLevel(4), -1);
}

TEST_F(Tables, RowsForALevelAreFoundInAnyOrder) {
  writeAndLoad("monthsale.plist", {"level=20 value1=120", "level=1 value1=50", "level=10 value1=80"});
  const MonthSaleDataManager months;
  EXPECT_EQ(months.bonusForLevel(9)->amount1, 50);
  EXPECT_EQ(months.bonusForLevel(60)->amount1, 120);
  EXPECT_FALSE(months.bonusForLevel(0));

  writeAndLoad("ShopExtendTable.plist",
               {"ShopLevel=2 X=7 price=1 gold=3000000000", "ShopLevel=0 X=5", "ShopLevel=1 X=6"});
  EXPECT_EQ(getShopSizeWithShopLevel(1), 6);
  EXPECT_EQ(getShopSizeWithShopLevel(3), 8)
      << "beyond the last step, the shop must be one tile larger than the largest size in the table";
  EXPECT_EQ(ShopExtension::offers().front().price.amount, 3'000'000'000);
}

TEST_F(Tables, NextQuestChainHasTheNextLineNumber) {
  writeAndLoad("exquest1.plist", {"lev=5 line=1", "lev=5 line=3", "lev=5 line=2 count=4", "lev=6 line=4"});
  const ExtQuestInfoManger chains;
  EXPECT_EQ(chains.getItemByLevelNext(5, 1)->questCount, 4);
  EXPECT_EQ(chains.getItemByLevelNext(5, 3), nullptr);
}

TEST_F(Tables, LaterOfTwoQuestsWithTheSameNumberCounts) {
  for (const char* file : {"story_quest2.plist", "story_quest_ment2.plist", "episode2.plist"})
    writeAndLoad(file, {"story_no=4 story=4 story_title=old quest_ment_bef=old",
                        "story_no=4 story_title=new quest_ment_bef=new", "story_title=nobody's"});
  QuestData quest = QuestData::fromServer({2, 0, 4});
  QuestChain chain;
  ASSERT_TRUE(chain.load(quest) && chain.fillIn(quest));
  EXPECT_EQ(quest.title, "new");
  EXPECT_EQ(chain.questTexts(4).textBefore, "new");
  EXPECT_EQ(chain.episode(4).quests[2].title, "") << "a row without a number must be ignored";
}

TEST_F(Tables, NumbersOfQuestChainsAreLimited) {
  writeAndLoad("exquest1.plist", {"lev=5 line=2147483647"});
  writeAndLoad("evequest.plist", {"lev=4242 line=1 period=2147483647"});
  EXPECT_EQ(ExtQuestInfoManger().getItemByLevelNext(5, 1)->line, 99);
  EXPECT_EQ(EventQuestInfoManger().getItemByLevel(4242, 1)->period, 999999);
}

TEST_F(Tables, ClerksLinesAboutGiftsAreRead) {
  writeAndLoad("giftMent.plist", {"NPC_id=3 good1_2=thanks bad0_3=no"});
  const CNpcMentDataManager ments;
  EXPECT_EQ(ments.getItemByID(3)->good[1][1], "thanks");
  EXPECT_EQ(ments.getItemByID(3)->bad[0][2], "no");
}

}  // namespace
