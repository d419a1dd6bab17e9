#pragma once

#include <filesystem>
#include <type_traits>
#include <vector>

#include "engine/Files.h"
#include "src/app/Row.h"
#include "src/app/paths.h"
#include "src/data/cZupPlistManager.h"

/// Puts a table onto the stage's device.
inline void writeTable(const std::string& file, const Rows& rows) {
  std::string xml = "<plist><array>";
  for (const Row& row : rows) {
    xml += "<dict>";
    for (const auto& [key, value] : row) xml += "<key>" + key + "</key><string>" + value + "</string>";
    xml += "</dict>";
  }
  files::write(tableFolder + file, xml + "</array></plist>");
}

/// Also reads it together with all other tables, as the game does when it starts.
inline void loadTable(const std::string& file, const Rows& rows) {
  writeTable(file, rows);
  cZupPlistManager::GetInstance()->loadAllPlistFiles();
}

/// Returns one member of each record, in the order of the list.
template <class List, class Member>
auto memberOfEach(const List& list, Member member) {
  std::vector<std::decay_t<decltype(list[0]->*member)>> values;
  for (const auto* record : list) values.push_back(record->*member);
  return values;
}

/// Puts all tables that ./run uses onto the stage's device, and reads them.
inline void loadSampleTables() {
  files::makeFolderFor(tableFolder);
  std::filesystem::copy(SAMPLE_RESOURCES "/patch_new/Plist", files::toDiskPath(tableFolder));
  cZupPlistManager::GetInstance()->loadAllPlistFiles();
}
