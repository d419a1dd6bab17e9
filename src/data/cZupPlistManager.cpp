#include "src/data/cZupPlistManager.h"

#include <algorithm>
#include <array>
#include <utility>

#include "src/app/Places.h"

namespace {

/// Their tables leave out what others read row by row, so the rows stay when the tables have been made.
constexpr std::array readByRow = {"ShopItems.plist", "license.plist"};

}  // namespace

cZupPlistManager* cZupPlistManager::GetInstance() {
  static cZupPlistManager manager;
  return &manager;
}

void cZupPlistManager::loadAllPlistFiles() {
  ClearData();
  for (const std::string file : tableFiles) {
    const Ahead<PlistTable>& table = files_[file] =
        Ahead<PlistTable>([file] { return PlistTable::read(tableFolder + file); });
    table.begin();
  }
  isLoaded_ = true;
}

void cZupPlistManager::ClearData() {
  files_.clear();
  rows_.clear();
  isLoaded_ = false;
}

std::shared_ptr<const Rows> cZupPlistManager::rows(const std::string& file) {
  auto& rows = rows_[file];
  if (!rows) rows = std::make_shared<const Rows>(files_[file].get().toRows());
  return rows;
}

PlistTable cZupPlistManager::take(const std::string& file) {
  const bool isReadByRow = std::ranges::find(readByRow, file) != readByRow.end();
  return isReadByRow ? files_[file].get() : std::exchange(files_[file].get(), {});
}
