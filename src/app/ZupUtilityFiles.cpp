#include <zlib.h>

#include <array>
#include <filesystem>
#include <fstream>

#include "engine/Files.h"
#include "engine/Log.h"
#include "src/app/ZupUtility.h"
#include "src/app/paths.h"

namespace fs = std::filesystem;

std::string ZupUtility::getResourceFilePath(const std::string& folder, const std::string& file) {
  return PATH_ANDROID_RESOURCE_NOS + folder + "/" + file;
}

bool ZupUtility::isExistFile(const std::string& folder, const std::string& file) {
  if (files::exists(getResourceFilePath(folder, file))) return true;
  logLine("파일이 없습니다! -> %s", file.c_str());  // "There is no such file!"
  return false;
}

bool ZupUtility::isExistFileDelete(const std::string& folder, const std::string& file) {
  const std::string path = getResourceFilePath(folder, file);
  logLine("파일 확인중... : %s", path.c_str());  // "Checking the file ..."
  const bool existed = files::remove(path);
  logLine("%s", existed ? "파일 발견 - 삭제" : "파일 사용 불가");  // "File found, deleted" : "File not available"
  return existed;
}

bool ZupUtility::removeDirectoryContents(const std::string& path) {
  std::error_code error;
  fs::directory_iterator entry(files::toDiskPath(path), error);
  if (error) return false;
  for (; !error && entry != fs::directory_iterator(); entry.increment(error)) fs::remove_all(entry->path(), error);
  return true;
}

uint32_t ZupUtility::calcCRC(const void* data, size_t length, uint32_t previous) {
  return static_cast<uint32_t>(crc32_z(previous, static_cast<const Bytef*>(data), length));
}

uint32_t ZupUtility::getCRC32(const std::string& path) {
  std::ifstream file(files::toDiskPath(path), std::ios::binary);
  std::array<char, 32768> chunk;
  uint32_t crc = 0;
  while (file.read(chunk.data(), chunk.size()), file.gcount() > 0)
    crc = calcCRC(chunk.data(), static_cast<size_t>(file.gcount()), crc);
  return crc;
}
