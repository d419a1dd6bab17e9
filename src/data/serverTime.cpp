#include "src/data/serverTime.h"

#include "engine/Settings.h"
#include "src/app/ZupUtility.h"
#include "src/data/ZupGameData.h"

// Both return the seconds until a time. The first counts from now, the second from the last time that the server
// sent.

int64_t ZupUtility::calcRemainTimeForSec(const std::string& serverTime) {
  return calcTotalSec(serverTime) - player().serverSeconds;
}

int64_t ZupUtility::calcRemainTime(const std::string& serverTime) {
  return calcTotalSec(serverTime) - calcTotalSec(player().serverTime);
}

bool ZupUtility::IsSameTodayWithOtherDay(const std::string& serverTime) {
  constexpr size_t serverDateLength = 6;
  const std::string today = player().getM_sYYMMDD();
  return today.size() == serverDateLength && serverTime.starts_with(today);
}

/// Returns the kind of event notice to show, or 0.
int ZupUtility::CheckEventNoticShow() {
  const ZupGameData& data = player();
  if (settings::getBool("TodayBlindEventNotice")) {
    if (settings::getText("TodayDate") == data.getM_sYYMMDD()) return 0;
    settings::setBool("TodayBlindEventNotice", false);
    settings::flush();
  }
  return data.eventPromotionKind;
}
