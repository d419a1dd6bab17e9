#pragma once

#include <cstdint>
#include <string>

// Times as the server writes them, held against its clock.
namespace ZupUtility {

/// Seconds until then by the server's running clock, and by its last message; below 0 once it has passed.
int64_t calcRemainTimeForSec(const std::string& serverTime);
int64_t calcRemainTime(const std::string& serverTime);
bool IsSameTodayWithOtherDay(const std::string& serverTime);
/// The kind of event notice to show today; 0 when there is none or the player has hidden it.
int CheckEventNoticShow();

}  // namespace ZupUtility
