#pragma once

namespace ZupSendDataQuest {

/// Requests the daily bonus.
void callMyDailyBonus();

}  // namespace ZupSendDataQuest
