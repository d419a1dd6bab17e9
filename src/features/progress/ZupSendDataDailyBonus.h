#pragma once

namespace ZupSendDataQuest {

/// The bonus for coming every day is taken.
void callMyDailyBonus();

}  // namespace ZupSendDataQuest
