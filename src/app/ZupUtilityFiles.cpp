#include <cryptopp/base64.h>
#include <cryptopp/filters.h>
#include <zlib.h>

#include <array>
#include <filesystem>
#include <fstream>

#include "engine/Files.h"
#include "engine/Log.h"
#include "src/app/Places.h"
#include "src/app/ZupUtility.h"
#include "src/net/ZupSendDataSocial.h"
#include "src/platform/cPatchManager.h"

namespace fs = std::filesystem;

namespace {

/// On a single line.
std::string toBase64(const std::string& bytes) {
  std::string text;
  const CryptoPP::StringSource encoded(bytes, true,
                                       new CryptoPP::Base64Encoder(new CryptoPP::StringSink(text), false));
  return text;
}

}  // namespace

std::string ZupUtility::getResourceFilePath(const std::string& folder, const std::string& file) {
  return PATH_ANDROID_RESOURCE_NOS + folder + "/" + file;
}

bool ZupUtility::isExistFile(const std::string& folder, const std::string& file) {
  if (files::exists(getResourceFilePath(folder, file))) return true;
  logLine("파일이 없습니다! -> %s", file.c_str());
  return false;
}

bool ZupUtility::isExistFileDelete(const std::string& folder, const std::string& file) {
  const std::string path = getResourceFilePath(folder, file);
  logLine("파일 확인중... : %s", path.c_str());
  const bool existed = files::remove(path);
  logLine("%s", existed ? "파일 발견 - 삭제" : "파일 사용 불가");
  return existed;
}

bool ZupUtility::isExistResourceFile(const std::string& folder, const std::string& file, bool batch,
                                     const Callback<const std::string&>& arrived, bool checkQueued, bool acceptAny) {
  logLine(">> %s -> %s", __func__, file.c_str());
  cPatchManager* patcher = cPatchManager::GetInstance();
  const std::string path = getResourceFilePath(folder, file);
  const bool exists = files::exists(path);
  if (exists && (acceptAny || getCRC32(path) == patcher->getCRC(folder, file))) return true;
  if (checkQueued && patcher->isExistDownloadList(folder + "/" + file)) {
    if (exists) logLine(">> m_vReserveDownResList에 ");
    return false;
  }
  patcher->addDownloadFile(folder, file, batch, arrived);
  return false;
}

bool ZupUtility::isExistResourceDeleteFile(const std::string& folder, const std::string& file) {
  const std::string path = getResourceFilePath(folder, file);
  if (!files::exists(path)) return true;
  const unsigned long found = getCRC32(path);
  const unsigned long listed = cPatchManager::GetInstance()->getCRC(folder, file);
  if (found == listed) return false;
  logLine(">> CRC값이 다름니다.(%lu == %lu) 삭제합니다. -> %s", found, listed, file.c_str());
  files::remove(path);
  return true;
}

void ZupUtility::removeDownloadCallBack(Ref* target) { cPatchManager::GetInstance()->removeReserveDownload(target); }

bool ZupUtility::removeDirectoryContents(const std::string& path) {
  std::error_code error;
  fs::directory_iterator entry(files::onDisk(path), error);
  if (error) return false;
  for (; !error && entry != fs::directory_iterator(); entry.increment(error)) fs::remove_all(entry->path(), error);
  return true;
}

uint32_t ZupUtility::calcCRC(const void* data, size_t length, uint32_t previous) {
  return static_cast<uint32_t>(crc32_z(previous, static_cast<const Bytef*>(data), length));
}

uint32_t ZupUtility::getCRC32(const std::string& path) {
  std::ifstream file(files::onDisk(path), std::ios::binary);
  std::array<char, 32768> chunk;
  uint32_t crc = 0;
  while (file.read(chunk.data(), chunk.size()), file.gcount() > 0)
    crc = calcCRC(chunk.data(), static_cast<size_t>(file.gcount()), crc);
  return crc;
}

void ZupUtility::userPhotoSendSocial(const std::string& name, bool isFullPath) {
  const std::string path = isFullPath ? name : userPhotoFolder + name;
  const auto photo = files::read(path);
  if (!photo || photo->empty()) return logLine("photo not sent, not readable: %s", path.c_str());
  logLine("userPhotoSave ");
  ZupSendDataSocial::callSaveUserPhoto(toBase64(*photo), isFullPath);
}
