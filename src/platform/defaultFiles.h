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

/// In the order in which they are fetched.
const std::vector<DefaultFile>& defaultFiles();
