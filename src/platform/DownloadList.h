#pragma once

#include <cstdint>
#include <map>
#include <optional>
#include <string>

/// One resource that the server offers.
struct tPatchFileInfo {
  std::string folder;
  std::string file;
  uint32_t crc = 0;
};

/// All resources on the resource server. The key is folder + "/" + file.
using DownloadList = std::map<std::string, tPatchFileInfo>;

/// Reads the list of all resources, as the resource server sends it. Returns nullopt if the end of the list is
/// missing, or a file without which play can't begin.
std::optional<DownloadList> parseDownloadList(const std::string& text);
