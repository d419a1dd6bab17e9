#include "src/features/commerce/collections/ZupSendDataCollections.h"

#include <utility>

#include "src/data/Account.h"
#include "src/data/ZupGameData.h"
#include "src/net/Request.h"
#include "src/platform/ZMPManagerAndroid.h"

void ZupSendDataSocial::callGetCollectItem() { Request("getcollectitem").userId().send(Procedure::pirko); }

void ZupSendDataSocial::callSetCollectItem(int type, int collectionNumber) {
  enum { friendWithGame = 2, purchase = 3, absentFriend = 4 };
  enum { missesFriend = 3, missesFriendMuch = 4 };  // kinds of messages
  const int promisedAmount = std::exchange(platform().m_msgSource, 0);
  const int messageKind = std::exchange(platform().m_msgKind, 0);
  const int sentType = type == friendWithGame && (messageKind == missesFriend || messageKind == missesFriendMuch)
                           ? absentFriend
                           : type;
  const std::string member =
      type == purchase ? Account::current().userId : std::to_string(player().lastMessageReceiver);
  Request("setcollectitem")
      .userId()
      .text(member)
      .number(sentType)
      .number(collectionNumber)
      .number(promisedAmount)
      .echo(type, member)
      .send(Procedure::pirko);
}

void ZupSendDataSocial::callExchangeCollectItem(int collection, int furniture, int cost) {
  Request("exchangecollectitem")
      .userId()
      .number(collection)
      .number(furniture)
      .number(cost)
      .sendOnce(Procedure::pirko);
}

void ZupSendDataSocial::callBuyCashCollectItem(int collection, int furniture, int price) {
  Request("buycashcollectitem")
      .userId()
      .number(collection)
      .number(furniture)
      .number(price)
      .sendOnce(Procedure::pirko);
}
