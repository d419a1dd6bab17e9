#include "tests/Archive.h"

#include <minizip/zip.h>

void writeArchive(const std::string& diskPath, const std::vector<std::pair<std::string, std::string>>& entries) {
  zipFile archive = zipOpen64(diskPath.c_str(), APPEND_STATUS_CREATE);
  for (const auto& [name, bytes] : entries) {
    zipOpenNewFileInZip64(archive, name.c_str(), nullptr, nullptr, 0, nullptr, 0, nullptr, Z_DEFLATED,
                          Z_DEFAULT_COMPRESSION, 0);
    zipWriteInFileInZip(archive, bytes.data(), static_cast<unsigned>(bytes.size()));
    zipCloseFileInZip(archive);
  }
  zipClose(archive, nullptr);
}
