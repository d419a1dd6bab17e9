#include "src/platform/resources.h"

#include "engine/Files.h"
#include "engine/Log.h"
#include "src/app/ZupUtility.h"
#include "src/platform/cPatchManager.h"

namespace {

cPatchManager& patcher() { return *cPatchManager::GetInstance(); }

/// Whether the device has the same version of the file as the server.
bool isUpToDate(const std::string& folder, const std::string& file) {
  const std::string path = ZupUtility::getResourceFilePath(folder, file);
  return files::exists(path) && ZupUtility::getCRC32(path) == patcher().getCRC(folder, file);
}

}  // namespace

bool ZupUtility::isExistResourceFile(const std::string& folder, const std::string& file,
                                     const Callback<const std::string&>& onArrived) {
  if (isUpToDate(folder, file)) return true;
  patcher().addDownloadFile(folder, file, /*waitsForBatch=*/false, onArrived);
  return false;
}

void ZupUtility::addToDownloadBatch(const std::string& folder, const std::string& file) {
  if (!isUpToDate(folder, file)) patcher().addDownloadFile(folder, file, /*waitsForBatch=*/true, {});
}

bool ZupUtility::isExistResourceDeleteFile(const std::string& folder, const std::string& file) {
  const std::string path = getResourceFilePath(folder, file);
  if (!files::exists(path)) return true;
  const unsigned long deviceChecksum = getCRC32(path);
  const unsigned long serverChecksum = cPatchManager::GetInstance()->getCRC(folder, file);
  if (deviceChecksum == serverChecksum) return false;
  logLine("checksum %lu instead of %lu: %s", deviceChecksum, serverChecksum, file.c_str());
  return true;
}

void ZupUtility::removeDownloadCallBack(Ref* target) { cPatchManager::GetInstance()->removeReserveDownload(target); }
