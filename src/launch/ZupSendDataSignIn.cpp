#include "src/launch/ZupSendDataSignIn.h"

#include "src/data/Account.h"
#include "src/net/Request.h"

/// The server expects a "0" with this request.
void ZupSendDataUser::callGetGuestSocialID() { Request("getguestid").addText("0").send(ServerScript::user); }

void ZupSendDataUser::callGiveCafeJoin() {
  Request("givecafejoin").addText(Account::current().userId).send(ServerScript::user);
}
