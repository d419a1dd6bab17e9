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

/// What the resource server offers, by key: folder + "/" + file.
using DownloadList = std::map<std::string, tPatchFileInfo>;

/// Nothing unless the list is whole: of one that was cut, half the tables would count as damaged.
std::optional<DownloadList> parseDownloadList(const std::string& text);
