#include "src/platform/cPatchManager.h"

#include "src/app/NotBuilt.h"

cPatchManager* cPatchManager::GetInstance() {
  static cPatchManager manager;
  return &manager;
}

uint32_t cPatchManager::getCRC(const std::string&, const std::string&) {
  notBuilt("cPatchManager::getCRC");
  return 0;
}

bool cPatchManager::isExistDownloadList(const std::string&) {
  notBuilt("cPatchManager::isExistDownloadList");
  return false;
}

void cPatchManager::addDownloadFile(const std::string&, const std::string&, bool, Ref*, Arrived) {
  notBuilt("cPatchManager::addDownloadFile");
}

void cPatchManager::removeReserveDownload(Ref*) { notBuilt("cPatchManager::removeReserveDownload"); }
