#include "src/features/progress/ZupSendDataDailyBonus.h"

#include "src/net/Request.h"

void ZupSendDataQuest::callMyDailyBonus() { Request("rewarddailynew").id().send(Procedure::quest); }
