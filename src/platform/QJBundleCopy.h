#pragma once

#include <string>

/// Deletes the files of whole folders on the device. In spite of the name, nothing is copied.
class QJBundleCopy {
 public:
  /// What deleteDirectoryAllFiles() returns: done, or why it couldn't delete the files.
  enum Result { done = 0, noFolder = 2, unreadable = 3 };

  /// Deletes the regular files of a folder and leaves everything else in it.
  static Result deleteDirectoryAllFiles(const std::string& path);
};
