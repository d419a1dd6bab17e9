#include "src/features/decorating/ZupSendDataPoppoint.h"

#include "src/net/Request.h"

void ZupSendDataPoppoint::callAddPopDeco() { Request("updatepoppoint").addUserId().send(ServerScript::poppoint); }

void ZupSendDataPoppoint::callAddPopDeco(int points, int step) {
  Request("updatepoppoint").addUserId().addNumber(points).addNumber(step).send(ServerScript::poppoint);
}

void ZupSendDataPoppoint::callRewardPopDeco() { Request("rewardpoppoint").addUserId().send(ServerScript::poppoint); }
