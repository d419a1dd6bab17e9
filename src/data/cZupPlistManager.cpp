#include "src/data/cZupPlistManager.h"

#include <algorithm>
#include <array>
#include <future>

#include "src/app/Places.h"
#include "src/app/ZupUtility.h"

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
  // The player waits for this, so all processors take part.
  std::map<std::string, std::future<Rows>> reading;
  for (const std::string file : tableFiles)
    reading[file] = std::async(ZupUtility::getListFromXml, tableFolder + file);
  for (auto& [file, rows] : reading) files_[file] = std::make_shared<const Rows>(rows.get());
}

std::shared_ptr<const Rows> cZupPlistManager::rows(const std::string& file) const {
  static const auto none = std::make_shared<const Rows>();
  const auto found = files_.find(file);
  return found == files_.end() ? none : found->second;
}

std::shared_ptr<const Rows> cZupPlistManager::take(const std::string& file) {
  const auto taken = rows(file);
  if (std::ranges::find(readByRow, file) == readByRow.end()) files_.erase(file);
  return taken;
}
