#pragma once

#include <string>
#include <vector>

/// A resource that everybody needs before play begins.
struct DefaultFile {
  std::string folder;
  std::string file;
  /// Play can begin without the others.
  bool isRequired = true;
};

/// In the order in which they are fetched. Whoever publishes asks, too, so this needs nothing else of the game.
const std::vector<DefaultFile>& defaultFiles();
