#include "src/features/progress/ZupSendDataDailyBonus.h"

#include "src/net/Request.h"

void ZupSendDataQuest::callMyDailyBonus() { Request("rewarddailynew").addUserId().send(ServerScript::quest); }
