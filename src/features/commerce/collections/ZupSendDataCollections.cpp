#include "src/features/commerce/collections/ZupSendDataCollections.h"

#include "src/net/Request.h"

void ZupSendDataSocial::callGetCollectItem() { Request("getcollectitem").id().send(Procedure::pirko); }

void ZupSendDataSocial::callExchangeCollectItem(int collection, int furniture, int cost) {
  Request("exchangecollectitem").id().num(collection).num(furniture).num(cost).send(Procedure::pirko);
}

void ZupSendDataSocial::callBuyCashCollectItem(int collection, int furniture, int price) {
  Request("buycashcollectitem").id().num(collection).num(furniture).num(price).send(Procedure::pirko);
}
