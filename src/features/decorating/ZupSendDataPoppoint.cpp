#include "src/features/decorating/ZupSendDataPoppoint.h"

#include "src/net/Request.h"

void ZupSendDataPoppoint::callAddPopDeco() { Request("updatepoppoint").id().send(Procedure::poppoint); }

void ZupSendDataPoppoint::callAddPopDeco(int points, int step) {
  Request("updatepoppoint").id().num(points).num(step).send(Procedure::poppoint);
}

void ZupSendDataPoppoint::callRewardPopDeco() { Request("rewardpoppoint").id().send(Procedure::poppoint); }
