#include "src/platform/DownloadList.h"

#include <algorithm>
#include <cstdlib>

#include "engine/Log.h"
#include "engine/Zip.h"
#include "src/app/ZupUtility.h"
#include "src/platform/initialFiles.h"

namespace {

/// Whether the list contains all files without which play can't begin.
bool hasRequiredFiles(const DownloadList& list) {
  return std::all_of(initialFiles().begin(), initialFiles().end(), [&](const InitialFile& file) {
    if (!file.isRequired || list.contains(file.folder + "/" + file.file)) return true;
    logLine("the download list lacks %s", file.file.c_str());
    return false;
  });
}

}  // namespace

std::optional<DownloadList> parseDownloadList(const std::string& text) {
  DownloadList list;
  const auto lines = ZupUtility::ArrayByString(text, "\r\n");
  const bool isLastLineComplete = text.ends_with('\n') || text.ends_with('\r');
  for (const std::string& line : lines) {
    const auto fields = ZupUtility::ArrayByString(line, "\t");  // folder, file and checksum
    if (fields.size() < 3) {
      // A line with fewer than three fields marks the end of the list. But if this is the last line and has no line
      // break, the text was cut off.
      if (isLastLineComplete || &line != &lines.back()) break;
      logLine("the download list is incomplete, it ends with: %s", line.c_str());
      return {};
    }
    const std::string key = fields[0] + fields[1];  // the folder ends with "/" in this list
    if (key.starts_with('/') && staysInsideFolder(key.substr(1)))
      list.try_emplace(key, fields[0], fields[1], static_cast<uint32_t>(std::strtoul(fields[2].c_str(), nullptr, 0)));
    else logLine("the download list contains an invalid path: %s", key.c_str());
  }
  if (!hasRequiredFiles(list)) return {};
  return list;
}
