#include <cstdlib>
#include <ctime>

#include "engine/Clock.h"
#include "src/app/ZupUtility.h"

namespace {

/// The server writes times as YYMMDDhhmmss.
constexpr size_t serverTimeLength = 12;

int twoDigits(const std::string& text, size_t start) { return std::atoi(text.substr(start, 2).c_str()); }

}  // namespace

int64_t ZupUtility::getCurrentTime() { return gameClock::steadyMilliseconds(); }

int64_t ZupUtility::getCurrentTimeSecond() { return getCurrentTime() / 1000; }

int64_t ZupUtility::calcTotalSec(const std::string& serverTime) {
  if (serverTime.size() < serverTimeLength) return 0;
  std::tm time{};
  time.tm_year = 2000 + twoDigits(serverTime, 0) - 1900;
  time.tm_mon = twoDigits(serverTime, 2) - 1;
  time.tm_mday = twoDigits(serverTime, 4);
  time.tm_hour = twoDigits(serverTime, 6);
  time.tm_min = twoDigits(serverTime, 8);
  time.tm_sec = twoDigits(serverTime, 10);
  return timegm(&time);
}

int ZupUtility::calcDateTimeInterval(const std::string& first, const std::string& second) {
  return static_cast<int>(calcTotalSec(second) - calcTotalSec(first));
}

int ZupUtility::getToday() {
  const std::time_t now = gameClock::wallMilliseconds() / 1000;
  std::tm date{};
  localtime_r(&now, &date);
  return date.tm_year % 100 * 10000 + (date.tm_mon + 1) * 100 + date.tm_mday;
}
