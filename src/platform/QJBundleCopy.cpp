#include "src/platform/QJBundleCopy.h"

#include <filesystem>

#include "engine/Files.h"

namespace fs = std::filesystem;

QJBundleCopy::Result QJBundleCopy::deleteDirectoryAllFiles(const std::string& path) {
  std::error_code error;
  fs::directory_iterator entry(files::toDiskPath(path), error);
  if (error) return noFolder;
  for (; entry != fs::directory_iterator(); entry.increment(error)) {
    const fs::file_status status = entry->symlink_status(error);
    if (error) return unreadable;
    if (fs::is_regular_file(status)) fs::remove(entry->path(), error);
  }
  return done;
}
