#include "src/data/inventories/workNotes.h"

#include <algorithm>
#include <sstream>
#include <string>

#include "engine/Settings.h"
#include "src/data/ZupGameData.h"

namespace {

std::string settingName(const char* listName) { return player().settingKey("WORK_" + std::string(listName)); }

}  // namespace

std::map<int, int> workNotes::read(const char* listName) {
  std::map<int, int> numbers;
  std::istringstream text(settings::getText(settingName(listName)));
  for (int work = 0, number = 0; text >> work >> number;) numbers[work] = std::max(number, 0);
  return numbers;
}

void workNotes::write(const char* listName, const std::map<int, int>& numbers) {
  std::ostringstream text;
  for (const auto& [work, number] : numbers) text << work << ' ' << number << ' ';
  settings::setText(settingName(listName), text.str());
  settings::flush();
}
