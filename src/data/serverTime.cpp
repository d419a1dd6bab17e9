#include "src/data/serverTime.h"

#include "engine/Settings.h"
#include "src/app/ZupUtility.h"
#include "src/data/ZupGameData.h"

int64_t ZupUtility::calcRemainTimeForSec(const std::string& endTime) {
  return calcTotalSec(endTime) - player().serverSeconds;
}

int64_t ZupUtility::calcRemainTime(const std::string& endTime) {
  return calcTotalSec(endTime) - calcTotalSec(player().serverTime);
}

bool ZupUtility::IsSameTodayWithOtherDay(const std::string& time) {
  constexpr size_t serverDateLength = 6;
  const std::string today = player().getM_sYYMMDD();
  return today.size() == serverDateLength && time.starts_with(today);
}

int ZupUtility::CheckEventNoticShow() {
  const ZupGameData& data = player();
  if (settings::getBool("TodayBlindEventNotice")) {
    if (settings::getText("TodayDate") == data.getM_sYYMMDD()) return 0;
    settings::setBool("TodayBlindEventNotice", false);
    settings::flush();
  }
  return data.eventNoticeKind;
}
