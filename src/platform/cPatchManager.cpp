#include "src/platform/cPatchManager.h"

#include "src/app/NotBuilt.h"

cPatchManager* cPatchManager::GetInstance() {
  static auto& manager = *new Ptr<cPatchManager>(new cPatchManager);
  return manager;
}

uint32_t cPatchManager::getCRC(const std::string&, const std::string&) {
  notBuilt("cPatchManager::getCRC");
  return 0;
}

bool cPatchManager::isExistDownloadList(const std::string&) {
  notBuilt("cPatchManager::isExistDownloadList");
  return false;
}

void cPatchManager::addDownloadFile(const std::string&, const std::string&, bool, const Arrived&) {
  notBuilt("cPatchManager::addDownloadFile");
}

void cPatchManager::removeReserveDownload(Ref*) { notBuilt("cPatchManager::removeReserveDownload"); }
