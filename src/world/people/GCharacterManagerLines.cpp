#include <algorithm>

#include "src/world/people/mindTools.h"

using namespace mind;

namespace {

/// A dye is done where others are cut, and they wait together.
int lineOf(int step) { return step == dye ? cut : step; }

}  // namespace

std::vector<int>& GCharacterManager::lineFor(int step) { return lines_.at(static_cast<size_t>(lineOf(step))); }

bool GCharacterManager::Can_Service_Now(GCharacter& customer) {
  const int step = customer.m_waitService;
  if (!services::of(step)) return false;
  std::vector<int>& line = lineFor(step);
  if (std::ranges::find(line, customer.m_chaIndex) == line.end()) {
    customer.m_wantListService = step;
    line.push_back(customer.m_chaIndex);
  }
  // Whose hair is wet comes first to the cut chairs.
  if (lineOf(step) == cut && !lineFor(dry).empty()) return false;
  return line.front() == customer.m_chaIndex;
}

void GCharacterManager::Del_Char_WantList(GCharacter& customer) {
  const int step = customer.m_wantListService;
  customer.m_wantListService = noStep;
  if (services::of(step) && std::erase(lineFor(step), customer.m_chaIndex) > 0) Compute_Service_Order();
}

bool GCharacterManager::call(int step) {
  const std::vector<int>& line = lineFor(step);
  if (line.empty() || !furnishings().getLocationFree(services::of(step)->furniture)) return false;
  return getM_character(line.front())->ChangeState_SERVICE_START();
}

void GCharacterManager::Compute_Service_Order() {
  // One stylist is called at a time, to whoever has waited longest for the end of his visit.
  for (const int step : {dry, shampoo, perm, cut})
    if (call(step)) break;
  for (const int step : {nail, makeup, massage, tanning, footcare, spa, henna}) call(step);
}

bool GCharacterManager::Is_Guest_Doing_Service() const {
  return std::ranges::any_of(std::array{dry, shampoo, perm},
                             [this](int step) { return !lines_.at(static_cast<size_t>(step)).empty(); });
}
