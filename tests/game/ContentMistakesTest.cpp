#include <gtest/gtest.h>

#include <array>
#include <cstdio>
#include <fstream>
#include <initializer_list>
#include <memory>
#include <sstream>
#include <tuple>

#include "content/publish/Stories.h"
#include "content/publish/Table.h"
#include "src/platform/DownloadList.h"
#include "tests/TemporaryFolder.h"

namespace {

/// If a file in content/ has a mistake, the programs that build the content must say what is wrong, and where.
class ContentMistakes : public testing::Test {
 protected:
  std::string write(const std::string& text) const {
    const std::string file = folder.path / "file.txt";
    std::ofstream(file) << text;
    return file;
  }

  /// Runs a command and returns the first line of its output.
  static std::string firstOutputLine(std::initializer_list<std::string> words) {
    std::ostringstream command;
    for (const std::string& word : words) {
      for (const char letter : word) command << '\\' << letter;
      command << ' ';
    }
    const std::unique_ptr<FILE, int (*)(FILE*)> output(popen((command.str() + "2>&1").c_str(), "r"), pclose);
    std::array<char, 200> line{};
    return std::fgets(line.data(), line.size(), output.get()) ? line.data() : "";
  }

  TemporaryFolder folder;
};

TEST_F(ContentMistakes, AreReportedInTables) {
  EXPECT_EQ(readTable(write("sex = 1\n---\nid | name | sex\n1-2 | a |\n3 | | 2")),
            (Rows{{{"id", "1"}, {"name", "a"}, {"sex", "1"}},
                  {{"id", "2"}, {"name", "a"}, {"sex", "1"}},
                  {{"id", "3"}, {"sex", "2"}}}));
  EXPECT_EQ(readTable(write("id = 1\nname = a\n\nid = 2\n")), (Rows{{{"id", "1"}, {"name", "a"}}, {{"id", "2"}}}));
  EXPECT_EQ(readTable(write("\uFEFFid\r\n1\r\n\r\n")), (Rows{{{"id", "1"}}}));
  EXPECT_EQ(readTable(write("id\t| price\n1\t| 5\n\t\n")), (Rows{{{"id", "1"}, {"price", "5"}}}));

  const std::pair<const char*, const char*> mistakes[] = {{"id = 1\nname= a\n", "name= a"},
                                                          {"id= 1\nname = a\n", "name = a"},
                                                          {"id = 1\nname = a\nid = 2\nname = b\n", "id = 2"},
                                                          {"id | name\n1 | \xB0\xA1\n", "UTF-8"},
                                                          {"id | name\n1 | a | b\n", "1 | a | b"},
                                                          {"id | price\n1 | 5\n2 | 18oo\n3 | 7\n", "18oo"},
                                                          {"id | price\n1 | 5\n2 | 1,800\n3 | 7\n", "1,800"},
                                                          {"id | price\n1 | 5\n2 | 1.800\n3 | 7\n", "1.800"},
                                                          {"id | price\n1 | 5\n2 | -18\n3 | -1\n", "-18"},
                                                          {"id | sets\n1 | 5,6\n2 | 7,B\n3 | 7,8\n", "7,B"},
                                                          {"id | sets\n1 | 5,6\n2 | 7,,8\n3 | 7,8\n", "7,,8"},
                                                          {"image = {number}\n---\nid\n1\n", "{number}"}};
  for (const auto& [text, message] : mistakes) try {
      readTable(write(text));
      ADD_FAILURE() << text;
    } catch (const std::exception& error) {
      EXPECT_TRUE(std::string(error.what()).ends_with(message)) << error.what();
    }
}

TEST_F(ContentMistakes, AreReportedInCustomersRequests) {
  const auto publish = [&](const std::string& chain, const std::string& wish, const std::string& voice) {
    std::ofstream(folder.path / "customers.txt")
        << "npc_01 | npc_01_name | reward_type | reward | more_per_level\n1 | Ann | 4 | 200 | 10\n";
    std::ofstream(folder.path / "chains.txt") << "lev | lines | count\n" << chain;
    std::ofstream(folder.path / "wishes.txt") << "from_level = 1\nstory_title = Hair\n" << wish;
    std::ofstream(folder.path / "voices.txt") << "npc_01 | npc_ment_01\n" << voice;
    Tables tables;
    addRequests(tables, folder.path);
    return tables;
  };
  const Tables tables =
      publish("20 | 1 | 1\n", "value = 4\nmore_per_10_levels = 2\npays = 50\nAnn = Please!\n", "1 | Hello!\n");
  EXPECT_EQ(tables.at("story_quest2001"), (Rows{{{"level", "20"},
                                                 {"reward_type", "4"},
                                                 {"reward_value", "200"},
                                                 {"story_no", "1"},
                                                 {"story_quest01_cash", "4"},
                                                 {"story_quest01_value", "8"},
                                                 {"story_title", "Hair"}}}));
  EXPECT_EQ(tables.at("story_quest_ment2001"), (Rows{{{"npc_01", "1"},
                                                      {"npc_01_name", "Ann"},
                                                      {"npc_ment_01", "Hello!"},
                                                      {"npc_ment_03", "Please!"},
                                                      {"story_no", "1"}}}));

  const std::tuple<const char*, const char*, const char*, const char*> mistakes[] = {
      {"7 | one | 1\n", "Ann = Please!\n", "1 | Hello!\n", "requests: lines is no number: one"},
      {"7 | 1 | 1\n", "Bob = Please!\n", "1 | Hello!\n", "requests: there is no \"Ann\" in"},
      {"7 | 1 | 1\n", "Ann = Please!\n", "2 | Hello!\n", "requests: voices.txt has no words for customer 1"}};
  for (const auto& [chain, wish, voice, message] : mistakes) try {
      publish(chain, wish, voice);
      ADD_FAILURE() << message;
    } catch (const std::exception& error) {
      EXPECT_TRUE(std::string(error.what()).starts_with(message)) << error.what();
    }
}

TEST_F(ContentMistakes, CannotEndAnEventBeforeItsStory) {
  Tables tables{{"evequest", {{{"period", "1"}}}}};
  addStory(tables, "event_quest1", {{{"story_no", "1"}}, {{"story_no", "3"}}});
  EXPECT_EQ(tables["evequest"], (Rows{{{"period", "1"}, {"count", "3"}}}));
}

TEST_F(ContentMistakes, AreReportedInMovements) {
  const std::pair<const char*, const char*> mistakes[] = {{"walk 3 front 0 1 wobble", "what is wobble?"},
                                                          {"walk x front 0 1", "what is x?"},
                                                          {"5", "something is missing"},
                                                          {"pose sit\n5 sit", "something is missing"},
                                                          {"5 hover 3", "there is no pose hover"}};
  for (const auto& [text, mistake] : mistakes) {
    const std::string file = write(text);
    const std::string line = firstOutputLine({CONTENT_BUILD "/make-movements", file, file + ".out"});
    EXPECT_TRUE(line.starts_with(file) && line.ends_with(mistake + std::string("\n"))) << line;
  }
}

TEST_F(ContentMistakes, AreReportedBeforeAnythingIsPublished) {
  namespace fs = std::filesystem;
  const fs::path content = folder.path / "content", tables = content / "tables", served = folder.path / "served";
  fs::create_directory(content);
  fs::copy(SOURCE_DIR "/content/clientinfo.txt", content);
  fs::create_directory(served);
  std::ofstream(served / "before");
  const auto restoreTables = [&] {
    fs::remove_all(tables);
    fs::copy(SOURCE_DIR "/content/tables", tables, fs::copy_options::recursive);
  };
  const auto publish = [&] {
    return firstOutputLine(
        {CONTENT_BUILD "/publish-content", content, CONTENT_BUILD "/pictures", CONTENT_BUILD "/movements", served});
  };
  const struct {
    const char *table, *text, *message;
  } mistakes[] = {
      {"sounds.txt", "SoundNum = 1\n", "The game doesn't fetch Plist/sounds.plist"},
      {"advice.txt", "good = license_1.png\n", "advice: good is license_1.png, but license has no such ImageName"},
      {"stories/event_quest1.txt",
       "story_no = 1\nstory_quest01_kind = 2\nstory_quest01_target = 9999\nstory_quest01_value = 1\n",
       "event_quest1: story_quest01_target is 9999, but license has no such LicenseNum"},
      {"stories/event_quest1.txt", "story_no = 1\nlevel = 30\n\nstory_no = 2\nlevel = 3\n",
       "event_quest1: numbers and levels rise, but not those of quest 2"},
      {"stories/event_quest1.txt", "story_no = 1\n\nstory_no = 1\n",
       "event_quest1: numbers and levels rise, but not those of quest 1"},
      {"CharacItems.txt", "ItemName | Kind | Type | SEX\ntop_218 | 1 | 218 | 0\ntop_222 | 1 | 218 | 0\n",
       "CharacItems: two rows have Kind 1 SEX 0 Type 218"},
      {"ShopItems.txt",
       "ObjectNum | Price_type | Price | Price_cash | view\n1 | 1 | | | 1\n2 | 1 | 18 | |\n3 | 2 | 90 | 9 |\n",
       "ShopItems: 3 needs the price of its Price_type and no other"},
      {"BoxItems.txt", "BoxID = 1\nItemType = 7\nType1 = 999\n", "BoxItems: Type1 is 999, but license has no such"},
      {"CharacItems.txt", "ItemName | Kind | Type | SEX\ntop_218 | 1 | 222 | 0\n",
       "CharacItems: top_218 doesn't end with its Type 222"},
      {"collect.txt", "num = 5\nreward = 6009,6019\npop = 25\n", "collect: each reward of 5 needs its pop"},
      {"collect.txt", "num = 5\nstart = 20261201\nend = 20270131\n",
       "collect: from 20261201 to 20270131? Days are YYMMDD, or MMDD every year"},
      {"collect.txt", "num = 5\nstart = 1201\nend = 270131\n", "collect: from 1201 to 270131?"},
      {"collect.txt", "num = 5\nstart = 1201\n", "collect: from 1201 to ?"},
      {"notice.txt", "notice = 1\nstart = 261220\nend = 261201\n",
       "notice: from 261220 to 261201? Days are YYMMDD, the first before the last"},
      {"notice.txt", "notice = 1\nstart = 1201\nend = 1220\n", "notice: from 1201 to 1220?"},
      {"stories/event_quest1.txt", "story_no = 1\nstory_quest02_kind = 99\nstory_quest02_value = 1\n",
       "event_quest1: quest 1 needs a story_quest02_value, and a _kind below "},
      {"stories/event_quest1.txt", "story_no = 1\nstory_quest01_kind = 2\n",
       "event_quest1: quest 1 needs a story_quest01_value, and a _kind below "},
      {"notice.txt", "notice = 1\nstart = 200101\nend = 991231\nimg = notice_91.png\n",
       "notice: nobody has drawn Notice/notice_91.png"},
  };
  for (const auto& [table, text, message] : mistakes) {
    restoreTables();
    std::ofstream(tables / table) << text;
    EXPECT_TRUE(publish().starts_with(message)) << message;
  }
  restoreTables();
  fs::remove(tables / "sound.txt");
  EXPECT_EQ(publish(), "Nobody could play without Plist/sound.plist\n");
  EXPECT_TRUE(fs::exists(served / "before"));

  restoreTables();
  std::ofstream(tables / "sound.txt~") << "an editor's copy";
  std::ofstream(tables / "requests/chains.txt") << "lev | lines | count\n7 | 1 | 2\n";
  const std::time_t now = std::time(nullptr);
  EXPECT_EQ(publish(), "");
  EXPECT_FALSE(fs::exists(served / "before"));
  std::stringstream list;
  list << std::ifstream(served / "patch/downloadlist.txt").rdbuf();
  EXPECT_TRUE(parseDownloadList(list.str()));
  std::time_t version = 0;
  std::ifstream(served / "patch/patchversion.txt") >> version;
  EXPECT_GE(version, now) << "the version must rise, otherwise players would keep their old tables";
}

}  // namespace
