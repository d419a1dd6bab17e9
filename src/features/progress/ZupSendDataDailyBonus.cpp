#include "src/features/progress/ZupSendDataDailyBonus.h"

#include "src/net/Request.h"

void ZupSendDataQuest::callMyDailyBonus() { Request("rewarddailynew").userId().send(Procedure::quest); }
