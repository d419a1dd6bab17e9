#include "src/platform/resources.h"

#include "engine/Files.h"
#include "engine/Log.h"
#include "src/app/ZupUtility.h"
#include "src/platform/cPatchManager.h"

bool ZupUtility::isExistResourceFile(const std::string& folder, const std::string& file, bool batch,
                                     const Callback<const std::string&>& arrived, bool checkQueued, bool acceptAny) {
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
  logLine(">> CRC값이 다름니다.(%lu == %lu) -> %s", found, listed, file.c_str());
  return true;
}

void ZupUtility::removeDownloadCallBack(Ref* target) { cPatchManager::GetInstance()->removeReserveDownload(target); }
