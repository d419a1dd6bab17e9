#include "src/features/commerce/collections/ZupSendDataCollections.h"

#include <utility>

#include "src/data/Account.h"
#include "src/data/ZupGameData.h"
#include "src/net/Request.h"
#include "src/platform/ZMPManagerAndroid.h"

void ZupSendDataSocial::callGetCollectItem() { Request("getcollectitem").userId().send(Procedure::pirko); }

void ZupSendDataSocial::callSetCollectItem(int type, int value) {
  const int messageState = std::exchange(platform().m_msgSource, 0);
  const int messageKind = std::exchange(platform().m_msgKind, 0);
  const int sentType = type == 2 && (messageKind == 3 || messageKind == 4) ? 4 : type;
  const std::string member = type == 3 ? Account::current().userId : std::to_string(player().invitedFriend);
  Request("setcollectitem")
      .userId()
      .text(member)
      .num(sentType)
      .num(value)
      .num(messageState)
      .echo(type, member)
      .send(Procedure::pirko);
}

void ZupSendDataSocial::callExchangeCollectItem(int collection, int furniture, int cost) {
  Request("exchangecollectitem").userId().num(collection).num(furniture).num(cost).sendOnce(Procedure::pirko);
}

void ZupSendDataSocial::callBuyCashCollectItem(int collection, int furniture, int price) {
  Request("buycashcollectitem").userId().num(collection).num(furniture).num(price).sendOnce(Procedure::pirko);
}
