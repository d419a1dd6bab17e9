#include <gtest/gtest.h>

#include <filesystem>

#include "engine/Files.h"
#include "src/ui/UIScript.h"
#include "tests/Stage.h"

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
