#include <gtest/gtest.h>

#include <array>
#include <cstdio>
#include <fstream>
#include <memory>
#include <tuple>

#include "content/publish/Stories.h"
#include "content/publish/Table.h"
#include "tests/TemporaryFolder.h"

namespace {

/// Whoever adds something to content/ is told what he mistyped, and where.
class ContentMistakes : public testing::Test {
 protected:
  std::string write(const std::string& text) const {
    const std::string file = folder.path / "file.txt";
    std::ofstream(file) << text;
    return file;
  }

  TemporaryFolder folder;
};

TEST_F(ContentMistakes, InATable) {
  EXPECT_EQ(readTable(write("sex = 1\n---\nid | name\n1-2 | a\n3 |")),
            (Rows{{{"id", "1"}, {"name", "a"}, {"sex", "1"}},
                  {{"id", "2"}, {"name", "a"}, {"sex", "1"}},
                  {{"id", "3"}, {"sex", "1"}}}));
  EXPECT_EQ(readTable(write("id = 1\nname = a\n\nid = 2\n")), (Rows{{{"id", "1"}, {"name", "a"}}, {{"id", "2"}}}));

  const std::pair<const char*, const char*> mistakes[] = {{"id = 1\nname= a\n", "name= a"},
                                                          {"id= 1\nname = a\n", "name = a"},
                                                          {"id | name\n1 | a | b\n", "1 | a | b"},
                                                          {"image = {number}\n---\nid\n1\n", "{number}"}};
  for (const auto& [text, told] : mistakes) try {
      readTable(write(text));
      ADD_FAILURE() << text;
    } catch (const std::exception& error) {
      EXPECT_TRUE(std::string(error.what()).ends_with(told)) << error.what();
    }
}

TEST_F(ContentMistakes, InWhatCustomersAskFor) {
  const auto publish = [&](const std::string& chain, const std::string& wish, const std::string& voice) {
    std::ofstream(folder.path / "customers.txt") << "npc_01 | npc_01_name | reward_type\n1 | Ann | 0\n";
    std::ofstream(folder.path / "chains.txt") << "lev | lines | count\n" << chain;
    std::ofstream(folder.path / "wishes.txt") << "from_level = 1\nstory_title = Hair\n" << wish;
    std::ofstream(folder.path / "voices.txt") << "npc_01 | npc_ment_01\n" << voice;
    Tables tables;
    addRequests(tables, folder.path);
  };
  EXPECT_NO_THROW(publish("7 | 1 | 1\n", "Ann = Please!\n", "1 | Hello!\n"));

  const std::tuple<const char*, const char*, const char*, const char*> mistakes[] = {
      {"7 | one | 1\n", "Ann = Please!\n", "1 | Hello!\n", "lines is no number: one"},
      {"7 | 1 | 1\n", "Bob = Please!\n", "1 | Hello!\n", "there is no \"Ann\" in"},
      {"7 | 1 | 1\n", "Ann = Please!\n", "2 | Hello!\n", "voices.txt has no words for customer 1"}};
  for (const auto& [chain, wish, voice, told] : mistakes) try {
      publish(chain, wish, voice);
      ADD_FAILURE() << told;
    } catch (const std::exception& error) {
      EXPECT_TRUE(std::string(error.what()).starts_with(told)) << error.what();
    }
}

TEST_F(ContentMistakes, InAMovement) {
  const std::pair<const char*, const char*> mistakes[] = {{"walk 3 front 0 1 wobble", "what is wobble?"},
                                                          {"walk x front 0 1", "what is x?"},
                                                          {"5", "something is missing"},
                                                          {"pose sit\n5 sit", "something is missing"},
                                                          {"5 hover 3", "there is no pose hover"}};
  for (const auto& [text, told] : mistakes) {
    const std::string file = write(text), command = MAKE_MOVEMENTS " " + file + " " + file + ".out 2>&1";
    const std::unique_ptr<FILE, int (*)(FILE*)> output(popen(command.c_str(), "r"), pclose);
    std::array<char, 200> line{};
    ASSERT_TRUE(std::fgets(line.data(), line.size(), output.get())) << text;
    EXPECT_TRUE(std::string(line.data()).starts_with(file) &&
                std::string(line.data()).ends_with(told + std::string("\n")))
        << line.data();
  }
}

}  // namespace
