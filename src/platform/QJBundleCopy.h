#pragma once

#include <string>

/// Deletes files on the device. In spite of the name, nothing is copied.
class QJBundleCopy {
 public:
  /// `noFolder` means that the folder doesn't exist, `unreadable` that one of its files couldn't be examined.
  enum Result { done = 0, noFolder = 2, unreadable = 3 };

  /// Deletes the files directly in this folder. Its subfolders and links stay.
  static Result deleteDirectoryAllFiles(const std::string& path);
};
