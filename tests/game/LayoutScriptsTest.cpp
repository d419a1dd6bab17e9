#include <gtest/gtest.h>

#include <array>
#include <filesystem>
#include <random>

#include "engine/Files.h"
#include "src/app/paths.h"
#include "src/ui/UIBase.h"
#include "src/ui/UIScript.h"
#include "src/ui/cZupSprite.h"
#include "tests/Stage.h"

namespace {

/// The ids of a script's elements in drawing order.
std::vector<std::string> idsIn(const std::string& script) {
  std::vector<std::string> ids;
  if (const UIContiner* read = UIScriptMgr::get(script))
    for (const SpriteResource& element : read->elements)
      if (!element.id.empty()) ids.push_back(element.id);
  return ids;
}

}  // namespace

/// A wrong file name in a script would leave a gap in a screen, and might not be noticed for a long time.
TEST(LayoutScripts, NamePicturesThatExist) {
  Stage stage;
  const std::filesystem::path folder = CONTENT_FILES;
  int scripts = 0;
  for (const auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
    if (entry.path().extension() != ".xml") continue;
    const std::string name = entry.path().lexically_relative(folder);
    const UIContiner* script = UIScriptMgr::get(name);
    ASSERT_TRUE(script) << name;
    for (const SpriteResource& element : script->elements)
      EXPECT_TRUE(files::exists(element.image)) << name << " needs a picture that doesn't exist: " << element.image;
    ++scripts;
  }
  EXPECT_GT(scripts, 0);
}

/// Screens need all their elements. For example, a screen without its button couldn't be closed.
TEST(LayoutScripts, AreCompleteEvenIfDamagedOnTheDevice) {
  Stage stage;
  const std::string patched = PATH_ANDROID_RESOURCE;
  std::mt19937 dice{1};
  const std::filesystem::path folder = CONTENT_FILES;
  for (const auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
    if (entry.path().extension() != ".xml") continue;
    const std::string name = entry.path().lexically_relative(folder);
    const std::string whole = *files::read(name);
    files::write(patched + "whole/" + name, whole);
    const auto expected = idsIn("whole/" + name);
    std::string damaged = whole.substr(0, dice() % whole.size());
    const size_t element = whole.find("<image", dice() % whole.size());
    if (dice() % 2 && element != std::string::npos)
      damaged = whole.substr(0, element) + whole.substr(whole.find("/>", element) + 2);
    files::write(patched + name, damaged);
    EXPECT_EQ(idsIn(name), expected) << name << " must be complete, although only this is left of it:\n" << damaged;
  }
}

/// Screens number their tabs in the order in which they get them.
TEST(LayoutScripts, ListEachTabOnceInNumericalOrder) {
  Stage stage;
  std::string script = "<scene>";
  for (const char* id : {"tab_bg2", "tab_2", "tab_2_body", "box", "tab_1", "tab_10", "tab_1", "tab_1_body", "tab_3"})
    script += std::string("<image id=\"") + id + "\"/>";
  files::write(std::string(PATH_ANDROID_RESOURCE) + "tabs.xml", script + "</scene>");
  EXPECT_EQ(idsIn("tabs.xml"), (std::vector<std::string>{"tab_bg2", "tab_1", "tab_1_body", "box", "tab_2", "tab_3",
                                                         "tab_10", "tab_2_body"}));
}

TEST(LayoutScripts, CanBeNestedVeryDeeply) {
  Stage stage;
  constexpr int levels = 1'000'000;
  std::string script = "<scene><image id=\"before\"/>";
  for (int i = 0; i < levels; ++i) script += "<a>";
  const std::string cut = script;
  for (int i = 0; i < levels; ++i) script += "</a>";
  files::write(std::string(PATH_ANDROID_RESOURCE) + "deep.xml", script + "<image id=\"behind\"/></scene>");
  files::write(std::string(PATH_ANDROID_RESOURCE) + "cut.xml", cut);
  EXPECT_EQ(idsIn("deep.xml"), (std::vector<std::string>{"before", "behind"}));
  EXPECT_FALSE(UIScriptMgr::get("cut.xml"));
}

/// A script from the server may have more tabs than this version of the game, or damaged names.
TEST(LayoutScripts, MayContainMoreElementsThanTheScreenSupports) {
  struct Bench : UIBase {
    std::array<Node*, 2> seats{};
    using UIBase::load;
    void createControl(const SpriteResource& element) override {
      seats.at(static_cast<size_t>(element.id.back() - '1')) = createSprite(element.id);
    }
  };
  Stage stage;
  std::string script = R"(<scene width="960" height="640">)";
  for (const char* id : {"seat1", "seat9", "seat2"})
    script += std::string(R"(<image openglX="0" openglY="0" img="UI_Resources/lock.png" id=")") + id + R"("/>)";
  files::write(std::string(PATH_ANDROID_RESOURCE) + "bench.xml", script + "</scene>");
  const Ptr<Bench> bench(new Bench);
  EXPECT_TRUE(bench->load("bench.xml"));
  EXPECT_TRUE(bench->seats[0] && bench->seats[1]);
}
