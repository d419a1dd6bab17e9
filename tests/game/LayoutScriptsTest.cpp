#include <gtest/gtest.h>

#include <filesystem>
#include <random>

#include "engine/Files.h"
#include "src/app/Places.h"
#include "src/ui/UIScript.h"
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

/// A slip in a hand-written script would only show as a hole in a screen that is seldom seen.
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
      EXPECT_TRUE(files::exists(element.image)) << name << " names " << element.image;
    ++scripts;
  }
  EXPECT_GT(scripts, 0);
}

/// Screens rely on their elements, and without its button nobody could close one.
TEST(LayoutScripts, LackNothingHoweverTheDeviceHasDamagedThem) {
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
    EXPECT_EQ(idsIn(name), expected) << name << " of which is left:\n" << damaged;
  }
}
