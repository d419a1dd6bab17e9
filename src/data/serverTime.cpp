#include "src/data/serverTime.h"

#include "engine/Settings.h"
#include "src/app/ZupUtility.h"
#include "src/data/ZupGameData.h"

/// The seconds from now until `endTime`.
int64_t ZupUtility::calcRemainTimeForSec(const std::string& endTime) {
  return calcTotalSec(endTime) - player().serverSeconds;
}

/// The seconds until `endTime`, counted from the time that the server has sent last.
int64_t ZupUtility::calcRemainTime(const std::string& endTime) {
  return calcTotalSec(endTime) - calcTotalSec(player().serverTime);
}

bool ZupUtility::IsSameTodayWithOtherDay(const std::string& time) {
  constexpr size_t serverDateLength = 6;
  const std::string today = player().getM_sYYMMDD();
  return today.size() == serverDateLength && time.starts_with(today);
}

/// Returns the kind of the event notice that has to be shown. 0 if there is none, or if the player has hidden it for
/// today. The settings contain whether he has hidden it, and on which day.
int ZupUtility::CheckEventNoticShow() {
  const ZupGameData& data = player();
  if (settings::getBool("TodayBlindEventNotice")) {
    if (settings::getText("TodayDate") == data.getM_sYYMMDD()) return 0;
    settings::setBool("TodayBlindEventNotice", false);
    settings::flush();
  }
  return data.eventNoticeKind;
}
