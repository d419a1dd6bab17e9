#pragma once

namespace ZupSendDataQuest {

/// Asks the server to give the player today's bonus.
void callMyDailyBonus();

}  // namespace ZupSendDataQuest
