#pragma once

#include "engine/Files.h"
#include "src/app/Places.h"
#include "src/app/Row.h"
#include "src/data/cZupPlistManager.h"

/// Puts a table onto the stage's device and reads it, with all others, as the game does when it starts.
inline void loadTable(const std::string& file, const Rows& rows) {
  std::string xml = "<plist><array>";
  for (const Row& row : rows) {
    xml += "<dict>";
    for (const auto& [key, value] : row) xml += "<key>" + key + "</key><string>" + value + "</string>";
    xml += "</dict>";
  }
  files::write(std::string(PATH_ANDROID_RESOURCE) + "Plist/" + file, xml + "</array></plist>");
  cZupPlistManager::GetInstance()->loadAllPlistFiles();
}
