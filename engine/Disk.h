#pragma once

#include <fcntl.h>
#include <unistd.h>

#include <filesystem>
#include <fstream>
#include <string>
#include <string_view>
#include <system_error>

/// How files outlive a loss of power, by their paths on this machine. The game's servers write theirs with it too, so
/// it needs nothing else of the engine.
namespace disk {

/// Hands an open file or folder to a function of the system that waits for the disk.
inline bool waitFor(const std::string& path, int (*sync)(int) = fsync) {
  const int file = open(path.c_str(), O_RDONLY | O_CLOEXEC);
  if (file < 0) return false;
  const bool isSafe = sync(file) == 0;
  close(file);
  return isSafe;
}

/// A new file, to be put in the place of an old one once it is whole. Put there before its content is on the disk, a
/// loss of power would leave an empty file.
inline bool write(const std::string& path, std::string_view bytes, bool waits = true) {
  std::ofstream file(path, std::ios::binary);
  // Keys and what players own are among them: nobody else on this machine reads along.
  std::error_code error;
  std::filesystem::permissions(path, std::filesystem::perms::owner_read | std::filesystem::perms::owner_write, error);
  file.write(bytes.data(), static_cast<std::streamsize>(bytes.size()));
  file.close();
  return file && (!waits || waitFor(path));
}

}  // namespace disk
