#pragma once

#include <string>

/// Functions for whole folders on the device.
class QJBundleCopy {
 public:
  enum Result { done = 0, noFolder = 2, unreadable = 3 };

  /// Deletes the regular files of a folder and leaves everything else in it.
  static Result deleteDirectoryAllFiles(const std::string& path);
};
