#include "src/features/commerce/ZupSendDataMagicBox.h"

#include "src/data/ZupGameData.h"
#include "src/net/Request.h"
#include "src/net/ZupSendData.h"

void ZupSendDataMagicBox::callGetMagicBox() { Request("getgoldkey").id().send(Procedure::magicbox); }

void ZupSendDataMagicBox::callBuyMagicBox(int box, int payKind, int price) {
  Request("addmagicbox").id().num(box).num(payKind).echo(payKind, price).send(Procedure::magicbox);
}

void ZupSendData::callAddMagicBox(int box, Money money) {
  sendNamed("addmagicbox",
            {{"user_id", player().userId()}, {"box_idx", box}, {"money_type", static_cast<int>(money)}});
}
