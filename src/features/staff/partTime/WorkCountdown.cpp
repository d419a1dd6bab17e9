#include "src/features/staff/partTime/WorkCountdown.h"

#include "engine/Timers.h"
#include "src/app/Text.h"
#include "src/app/paths.h"
#include "src/data/serverTime.h"

WorkCountdown::WorkCountdown(const std::string& endTime, int fontSize, Color color)
    : Label("", fontFile, static_cast<float>(fontSize), color), endTime_(endTime) {
  showTimeLeft();
}

void WorkCountdown::onEnter() {
  showTimeLeft();
  timers::callEvery(1, {this, &WorkCountdown::showTimeLeft});
}

/// All jobs take less than a day.
std::string WorkCountdown::textFor(int64_t seconds) {
  if (seconds < 0) return "친구의 완료 확인 중";
  const auto unitCount = [=](int unitSeconds, int limit) { return static_cast<int>(seconds / unitSeconds % limit); };
  return MakeStr("%02d : %02d : %02d", unitCount(3600, 24), unitCount(60, 60), unitCount(1, 60));
}

void WorkCountdown::showTimeLeft() { setText(textFor(ZupUtility::calcRemainTimeForSec(endTime_))); }
