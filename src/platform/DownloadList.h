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

/// Returns nullopt if the list is incomplete. Otherwise the game would treat the missing tables as damaged.
std::optional<DownloadList> parseDownloadList(const std::string& text);
