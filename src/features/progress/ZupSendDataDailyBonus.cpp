#include "src/features/progress/ZupSendDataDailyBonus.h"

#include "src/net/Request.h"

/// Asks the server to give the player today's bonus.
void ZupSendDataQuest::callMyDailyBonus() { Request("rewarddailynew").addUserId().send(ServerScript::quest); }
