#pragma once

#include <cstdint>
#include <map>
#include <optional>
#include <string>

/// One resource that the server offers.
struct tPatchFileInfo {
  std::string folder;  // begins and ends with "/"
  std::string file;
  uint32_t crc = 0;  // checksum
};

/// All resources on the resource server. The key is folder + file, such as "/Plist/Cash.plist".
using DownloadList = std::map<std::string, tPatchFileInfo>;

/// Reads the list of all resources from the text that the resource server has sent. Returns nullopt if the text is
/// incomplete, or if a file is missing without which play can't begin.
std::optional<DownloadList> parseDownloadList(const std::string& text);
