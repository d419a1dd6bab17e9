#include "src/features/decorating/ZupSendDataPoppoint.h"

#include "src/net/Request.h"

/// Tells the server that the shop's popularity has changed.
void ZupSendDataPoppoint::callAddPopDeco() { Request("updatepoppoint").addUserId().send(ServerScript::poppoint); }

/// Tells the server how popular the shop is, and which step of the bonus for popularity the player has reached.
void ZupSendDataPoppoint::callAddPopDeco(int points, int step) {
  Request("updatepoppoint").addUserId().addNumber(points).addNumber(step).send(ServerScript::poppoint);
}

/// Requests the gold that the player gets for the shop's popularity.
void ZupSendDataPoppoint::callRewardPopDeco() { Request("rewardpoppoint").addUserId().send(ServerScript::poppoint); }
