#include <pugixml.hpp>

#include "engine/Files.h"
#include "src/app/paths.h"
#include "src/data/cZupPlistManager.h"
#include "tests/AllTables.h"
#include "tests/Stage.h"
#include "tests/game/Tables.h"
#include "tools/bench/Comparison.h"

double measure::tables() {
  const Stage stage;
  loadSampleTables();
  const auto loadTables = [] {
    cZupPlistManager::GetInstance()->loadAllPlistFiles();
    AllTables();
  };
  const auto parseTables = [] {
    for (const std::string file : tableFiles)
      pugi::xml_document().load_file(files::toDiskPath(tableFolder + file).c_str());
  };
  return timeRatio(301, loadTables, parseTables);
}
