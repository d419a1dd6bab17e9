#include "src/launch/ZupSendDataSignIn.h"

#include "src/data/Account.h"
#include "src/net/Request.h"

/// Requests an id for a new guest. The server expects a "0" with this request.
void ZupSendDataUser::callGetGuestSocialID() { Request("getguestid").addText("0").send(ServerScript::user); }

/// Requests the reward for opening the link of any notice.
void ZupSendDataUser::callGiveCafeJoin() {
  Request("givecafejoin").addText(Account::current().userId).send(ServerScript::user);
}
