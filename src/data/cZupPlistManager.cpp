#include "src/data/cZupPlistManager.h"

#include <algorithm>
#include <array>
#include <utility>

#include "engine/Ahead.h"
#include "src/app/Places.h"

namespace {

/// Their tables leave out what others read row by row, so the rows stay when the tables have been made.
constexpr std::array readByRow = {"ShopItems.plist", "license.plist"};

using Files = std::map<std::string, PlistTable>;

/// They are read beside the game, until somebody asks for them.
std::map<std::string, Ahead<PlistTable>>& coming() {
  static auto& files = *new std::map<std::string, Ahead<PlistTable>>;
  return files;
}

PlistTable& arrived(Files& files, const std::string& file) {
  if (const auto read = coming().extract(file)) files[file] = std::move(read.mapped().get());
  return files[file];
}

}  // namespace

cZupPlistManager* cZupPlistManager::GetInstance() {
  static cZupPlistManager manager;
  return &manager;
}

void cZupPlistManager::loadAllPlistFiles() {
  ClearData();
  for (const std::string file : tableFiles)
    coming().try_emplace(file, [file] { return PlistTable::read(tableFolder + file); }).first->second.begin();
  isLoaded_ = true;
}

void cZupPlistManager::ClearData() {
  coming().clear();
  files_.clear();
  rows_.clear();
  isLoaded_ = false;
}

std::shared_ptr<const Rows> cZupPlistManager::rows(const std::string& file) {
  auto& rows = rows_[file];
  if (!rows) rows = std::make_shared<const Rows>(arrived(files_, file).toRows());
  return rows;
}

PlistTable cZupPlistManager::take(const std::string& file) {
  const bool isReadByRow = std::ranges::find(readByRow, file) != readByRow.end();
  PlistTable& table = arrived(files_, file);
  return isReadByRow ? table : std::exchange(table, {});
}
