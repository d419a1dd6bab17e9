#pragma once

#include <cstdint>
#include <string>

// These compare times in the server's format with the server's clock.
namespace ZupUtility {

/// The seconds until a time; below 0 if it has passed. The first function compares it with the server's running
/// clock, the second one with the last time that the server has sent.
int64_t calcRemainTimeForSec(const std::string& serverTime);
int64_t calcRemainTime(const std::string& serverTime);
/// Whether the time is on the same day as the server's last time.
bool IsSameTodayWithOtherDay(const std::string& serverTime);
/// The kind of event notice to show today; 0 when there is none or the player has hidden it.
int CheckEventNoticShow();

}  // namespace ZupUtility
