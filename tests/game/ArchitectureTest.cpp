#include <gtest/gtest.h>

#include <algorithm>
#include <array>
#include <filesystem>
#include <fstream>
#include <regex>
#include <string>

namespace {

namespace fs = std::filesystem;

/// The folders of the game. Each may only include files from itself and from the folders before it.
constexpr std::array layers = {
    "engine",
    "src/app",
    "src/net",
    "src/data",
    "src/platform",
    "src/ui",
    "src/world",
    "src/play",
    "src/features/decorating",
    "src/features/quests",
    "src/features/licence",
    "src/features/progress",
    "src/features/staff",
    "src/features/commerce",
    "src/features/social",
    "src/features/options",
    "src/launch",
};

/// Returns the entry of `layers` that contains the file, or the end if there is none.
auto layerOf(const std::string& file) {
  return std::ranges::find_if(layers, [&](const char* layer) { return file.starts_with(std::string(layer) + "/"); });
}

TEST(Architecture, EachLayerIncludesOnlyItselfAndLowerLayers) {
  const fs::path root = SOURCE_DIR;
  const std::regex include("^#include \"([^\"]+)\"");
  int files = 0;
  for (const char* folder : {"engine", "src"})
    for (const auto& entry : fs::recursive_directory_iterator(root / folder)) {
      if (!entry.is_regular_file() || entry.path().extension() == ".md") continue;
      const std::string file = entry.path().lexically_relative(root).generic_string();
      const auto own = layerOf(file);
      ASSERT_NE(own, layers.end()) << file << " is in none of the folders in `layers`";
      ++files;
      std::ifstream text(entry.path());
      std::smatch found;
      for (std::string line; std::getline(text, line);) {
        if (!std::regex_search(line, found, include)) continue;
        const std::string included = found[1];
        EXPECT_TRUE(layerOf(included) != layers.end()) << file << " includes " << included;
        EXPECT_LE(layerOf(included), own) << file << " includes " << included << ", which comes later in `layers`";
      }
    }
  EXPECT_GT(files, 300);
}

}  // namespace
