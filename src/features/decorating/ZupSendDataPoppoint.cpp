#include "src/features/decorating/ZupSendDataPoppoint.h"

#include "src/net/Request.h"

void ZupSendDataPoppoint::callAddPopDeco() { Request("updatepoppoint").userId().send(Procedure::poppoint); }

void ZupSendDataPoppoint::callAddPopDeco(int points, int step) {
  Request("updatepoppoint").userId().number(points).number(step).send(Procedure::poppoint);
}

void ZupSendDataPoppoint::callRewardPopDeco() { Request("rewardpoppoint").userId().send(Procedure::poppoint); }
