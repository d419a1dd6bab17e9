#include "src/data/wings.h"

#include <cstdlib>
#include <string>

#include "engine/Settings.h"
#include "src/data/ZupGameData.h"

namespace {

std::string endKey() { return player().settingKey("WINGS_UNTIL"); }

}  // namespace

void wings::setEndTime(int64_t end) {
  player().wingsEndTime = end;
  settings::setText(endKey(), std::to_string(end));
  settings::flush();
}

void wings::loadEndTime() { player().wingsEndTime = std::atoll(settings::getText(endKey()).c_str()); }
