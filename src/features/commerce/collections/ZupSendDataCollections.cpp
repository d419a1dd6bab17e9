#include "src/features/commerce/collections/ZupSendDataCollections.h"

#include <utility>

#include "src/data/Account.h"
#include "src/data/ZupGameData.h"
#include "src/net/Request.h"
#include "src/platform/ZMPManagerAndroid.h"

/// Requests how many things the player has collected.
void ZupSendDataSocial::callGetCollectItem() { Request("getcollectitem").addUserId().send(Procedure::pirko); }

/// Tells the server that the player has asked a friend for things of a collection, or buys one.
void ZupSendDataSocial::callSetCollectItem(int type, int collectionNumber) {
  constexpr int askedAbsentFriend = 4;  // the server's number for a friend who has the game, but hasn't played lately
  enum { missesFriend = 3, missesFriendMuch = 4 };  // kinds of messages to friends who haven't played for some days
  const int giftCount = std::exchange(platform().m_msgSource, 0);
  const int messageKind = std::exchange(platform().m_msgKind, 0);
  const int sentType = type == askedFriendWithGame && (messageKind == missesFriend || messageKind == missesFriendMuch)
                           ? askedAbsentFriend
                           : type;
  const std::string member =
      type == thingBought ? Account::current().userId : std::to_string(player().lastMessageReceiver);
  Request("setcollectitem")
      .addUserId()
      .addText(member)
      .addNumber(sentType)
      .addNumber(collectionNumber)
      .addNumber(giftCount)
      .addEcho(type, member)
      .send(Procedure::pirko);
}

/// Exchanges collected things for a piece of furniture.
void ZupSendDataSocial::callExchangeCollectItem(int collection, int furniture, int cost) {
  Request("exchangecollectitem")
      .addUserId()
      .addNumber(collection)
      .addNumber(furniture)
      .addNumber(cost)
      .sendOnce(Procedure::pirko);
}

/// Buys a piece of furniture from a collection for cash.
void ZupSendDataSocial::callBuyCashCollectItem(int collection, int furniture, int price) {
  Request("buycashcollectitem")
      .addUserId()
      .addNumber(collection)
      .addNumber(furniture)
      .addNumber(price)
      .sendOnce(Procedure::pirko);
}
