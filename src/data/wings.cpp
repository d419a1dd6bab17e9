#include "src/data/wings.h"

#include <cstdlib>
#include <string>

#include "engine/Settings.h"
#include "src/data/ZupGameData.h"

namespace {

std::string endTimeSettingName() { return player().settingKey("WINGS_UNTIL"); }

}  // namespace

void wings::setEndTime(int64_t endTime) {
  player().wingsEndTime = endTime;
  settings::setText(endTimeSettingName(), std::to_string(endTime));
  settings::flush();
}

void wings::loadEndTime() { player().wingsEndTime = std::atoll(settings::getText(endTimeSettingName()).c_str()); }
