#include "src/launch/ZupSendDataSignIn.h"

#include "src/data/Account.h"
#include "src/net/Request.h"

/// Requests a number for a new guest.
void ZupSendDataUser::callGetGuestSocialID() { Request("getguestid").addText("0").send(Procedure::user); }

/// Requests the reward for opening the link of a notice.
void ZupSendDataUser::callGiveCafeJoin() {
  Request("givecafejoin").addText(Account::current().userId).send(Procedure::user);
}
