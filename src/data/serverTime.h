#pragma once

#include <cstdint>
#include <string>

// Times are texts in the server's format, YYMMDDhhmmss.
namespace ZupUtility {

/// The seconds from now until `endTime`, by the server's clock. Below 0 if that time has passed.
int64_t calcRemainTimeForSec(const std::string& endTime);
/// The seconds from the last time that the server has sent until `endTime`. Use this for data that came together with
/// that time, because the game's clock may not have been set yet.
int64_t calcRemainTime(const std::string& endTime);
/// Whether `time` is on the same day as the last time that the server has sent.
bool IsSameTodayWithOtherDay(const std::string& time);
/// The kind of event notice to show today; 0 when there is none or the player has hidden it.
int CheckEventNoticShow();

}  // namespace ZupUtility
