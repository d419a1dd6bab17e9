#include <algorithm>

#include "src/data/DecoPop.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/tables/Levels.h"

namespace {

/// Seconds from one customer to the next, if the shop has all decoration points that the player's level allows. At
/// most a day. 0 if the table has no row for the level.
int shortestCustomerInterval(int level) {
  constexpr int day = 24 * 60 * 60;
  const PopularityData* row = PopularityManager::getInstance()->getItemByLevel(level);
  return row ? std::clamp(row->secondsBetweenCustomers, 0, day) : 0;
}

}  // namespace

void ZupGameData::setPopularity(unsigned value) {
  popularity = static_cast<float>(std::min<int64_t>(value, DecoPop::getCurrentPopPoint()));
}

void ZupGameData::addPopularity(int delta) {
  const auto maximum = static_cast<float>(DecoPop::getCurrentPopPoint());
  if (delta <= 0) popularity = std::max(popularity + delta, 0.f);
  else if (popularity < maximum) popularity = std::min(popularity + delta, maximum);
  // Also updates the time between customers. It depends on the decoration points, not on `popularity`.
  setM_createClientTime(getTimeForNewGuest());
}

int ZupGameData::getTimeForNewGuest() const {
  // Customers come less often if the shop has fewer decoration points than the level allows. The time between them is
  // 5 % longer if up to 10 % of the points are missing, 10 % longer for up to 20 %, and so on.
  const int missingPercent = 100 - DecoPop::getPopPointPercent();
  const int extraPercent = (missingPercent + 9) / 10 * 5;
  const int seconds = shortestCustomerInterval(level);
  constexpr double roundingTerm = 0.9;  // rounds up, unless the fraction is below 0.1
  return static_cast<int>(seconds + seconds * extraPercent / 100. + roundingTerm);
}

int ZupGameData::getGuestNumberPerHour() const {
  const int seconds = getTimeForNewGuest();
  return seconds ? 3600 / seconds : 0;
}

void ZupGameData::setM_createClientTime(int seconds) {
  // 0 means that the table is missing. A customer would come in every frame then.
  if (seconds >= 1 && !isVisitingFriend()) secondsBetweenCustomers = seconds;
}
