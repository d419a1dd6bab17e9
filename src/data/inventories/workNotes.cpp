#include "src/data/inventories/workNotes.h"

#include <algorithm>
#include <sstream>
#include <string>

#include "engine/Settings.h"
#include "src/data/ZupGameData.h"

namespace {

std::string nameOf(const char* what) { return player().ownKey("WORK_" + std::string(what)); }

}  // namespace

std::map<int, int> workNotes::read(const char* what) {
  std::map<int, int> numbers;
  std::istringstream text(settings::getText(nameOf(what)));
  for (int work = 0, number = 0; text >> work >> number;) numbers[work] = std::max(number, 0);
  return numbers;
}

void workNotes::write(const char* what, const std::map<int, int>& numbers) {
  std::ostringstream text;
  for (const auto& [work, number] : numbers) text << work << ' ' << number << ' ';
  settings::setText(nameOf(what), text.str());
  settings::flush();
}
