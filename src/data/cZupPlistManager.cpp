#include "src/data/cZupPlistManager.h"

#include <algorithm>
#include <array>
#include <utility>

#include "src/app/Places.h"

namespace {

/// Some are read row by row, too, so their rows stay when a table has been made of them.
constexpr std::array readByRow = {"gameData.plist", "CharacItems.plist",     "ShopItems.plist",
                                  "license.plist",  "ShopExtendTable.plist", "popBase.plist"};

}  // namespace

cZupPlistManager* cZupPlistManager::GetInstance() {
  static cZupPlistManager manager;
  return &manager;
}

void cZupPlistManager::loadAllPlistFiles() {
  ClearData();
  for (const std::string file : tableFiles) files_[file] = PlistTable::read(tableFolder + file);
  isLoaded_ = true;
}

void cZupPlistManager::ClearData() {
  files_.clear();
  rows_.clear();
  isLoaded_ = false;
}

std::shared_ptr<const Rows> cZupPlistManager::rows(const std::string& file) {
  auto& rows = rows_[file];
  if (!rows) rows = std::make_shared<const Rows>(files_[file].toRows());
  return rows;
}

PlistTable cZupPlistManager::take(const std::string& file) {
  const bool isReadByRow = std::ranges::find(readByRow, file) != readByRow.end();
  return isReadByRow ? files_[file] : std::exchange(files_[file], {});
}
