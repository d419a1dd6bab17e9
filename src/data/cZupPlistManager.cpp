#include "src/data/cZupPlistManager.h"

#include <map>
#include <utility>

#include "engine/BackgroundValue.h"
#include "src/app/paths.h"

namespace {

/// The tables that takeTable() hasn't returned yet, by the name of their file. Background threads read the files. If
/// takeTable() needs a file that no thread has begun to read, it reads the file itself.
std::map<std::string, BackgroundValue<PlistTable>>& pendingTables() {
  static auto& tables = *new std::map<std::string, BackgroundValue<PlistTable>>;
  return tables;
}

}  // namespace

cZupPlistManager* cZupPlistManager::GetInstance() {
  static cZupPlistManager manager;
  return &manager;
}

void cZupPlistManager::loadAllPlistFiles() {
  ClearData();
  for (const std::string file : tableFiles)
    pendingTables().try_emplace(file, [file] { return PlistTable::read(tableFolder + file); }).first->second.begin();
  hasBegunLoading_ = true;
}

void cZupPlistManager::ClearData() {
  pendingTables().clear();
  hasBegunLoading_ = false;
}

PlistTable cZupPlistManager::takeTable(const std::string& file) {
  const auto table = pendingTables().extract(file);
  return table ? std::move(table.mapped().get()) : PlistTable();
}
