#pragma once

#include <cstdint>
#include <string>

// Times are texts in the server's format, YYMMDDhhmmss.
namespace ZupUtility {

/// The seconds from now until `endTime`, by the server's clock. Below 0 if that time has passed.
int64_t calcRemainTimeForSec(const std::string& endTime);
/// Like calcRemainTimeForSec(), but counts from the time that the server has sent last. Use it in a function that
/// handles a reply with a new time, because the game's clock is only set after that function.
int64_t calcRemainTime(const std::string& endTime);
/// Whether `time` is on the same day as the last time that the server has sent.
bool IsSameTodayWithOtherDay(const std::string& time);
/// The kind of the event notice that has to be shown. 0 if there is none, or if the player has hidden it for today.
int CheckEventNoticShow();

}  // namespace ZupUtility
