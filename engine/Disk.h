#pragma once

#include <fcntl.h>
#include <unistd.h>

#include <filesystem>
#include <fstream>
#include <string>
#include <string_view>
#include <system_error>

/// Writes files so that they survive a power loss. All paths are real paths on this machine; files::toDiskPath()
/// returns them. The local game servers use this header too, so it must not depend on the rest of the engine.
namespace disk {

/// Waits until the content of a file or folder is on the disk. `sync` is the system function that waits, such as
/// fsync(). Returns false if this fails.
inline bool syncToDisk(const std::string& path, int (*sync)(int) = fsync) {
  const int file = open(path.c_str(), O_RDONLY | O_CLOEXEC);
  if (file < 0) return false;
  const bool isOnDisk = sync(file) == 0;
  close(file);
  return isOnDisk;
}

/// Writes a new file, which the caller then renames to replace the old one. If `waitForDisk` is true, returns only
/// when the content is on the disk. If the file were renamed earlier, a power loss could leave an empty file.
inline bool write(const std::string& path, std::string_view bytes, bool waitForDisk = true) {
  std::ofstream file(path, std::ios::binary);
  // Only the owner may read the file, because some files contain keys or the player's data.
  std::error_code error;
  std::filesystem::permissions(path, std::filesystem::perms::owner_read | std::filesystem::perms::owner_write, error);
  file.write(bytes.data(), static_cast<std::streamsize>(bytes.size()));
  file.close();
  return file && (!waitForDisk || syncToDisk(path));
}

}  // namespace disk
