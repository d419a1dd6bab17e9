#include "src/launch/ZupSendDataSignIn.h"

#include "src/data/Account.h"
#include "src/net/Request.h"

void ZupSendDataUser::callGetGuestSocialID() { Request("getguestid").text("0").send(Procedure::user); }

void ZupSendDataUser::callGiveCafeJoin() {
  Request("givecafejoin").text(Account::current().userId).send(Procedure::user);
}
