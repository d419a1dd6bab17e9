#include "src/features/commerce/collections/ZupSendDataCollections.h"

#include <utility>

#include "src/data/Account.h"
#include "src/data/ZupGameData.h"
#include "src/net/Request.h"
#include "src/platform/ZMPManagerAndroid.h"

void ZupSendDataSocial::callGetCollectItem() { Request("getcollectitem").addUserId().send(ServerScript::pirko); }

void ZupSendDataSocial::callSetCollectItem(int source, int collectionNumber) {
  constexpr int askedAbsentFriend = 4;  // the server's number for a friend who has the game, but hasn't played lately
  enum { missesFriend = 3, missesFriendMuch = 4 };  // kinds of messages to friends who haven't played for some days
  // The next two describe the message that the player has just sent: how many gifts it is about, and its kind.
  const int giftCount = std::exchange(platform().m_msgSource, 0);
  const int messageKind = std::exchange(platform().m_msgKind, 0);
  const int sentSource =
      source == askedFriendWithGame && (messageKind == missesFriend || messageKind == missesFriendMuch)
          ? askedAbsentFriend
          : source;
  // For a bought thing, the request contains the player's own id instead of a friend's number.
  const std::string personId =
      source == thingBought ? Account::current().userId : std::to_string(player().lastRecipientMemberNo);
  Request("setcollectitem")
      .addUserId()
      .addText(personId)
      .addNumber(sentSource)
      .addNumber(collectionNumber)
      .addNumber(giftCount)
      .addEcho(source, personId)
      .send(ServerScript::pirko);
}

void ZupSendDataSocial::callExchangeCollectItem(int collectionNumber, int furnitureNumber, int thingCount) {
  Request("exchangecollectitem")
      .addUserId()
      .addNumber(collectionNumber)
      .addNumber(furnitureNumber)
      .addNumber(thingCount)
      .sendOnce(ServerScript::pirko);
}

void ZupSendDataSocial::callBuyCashCollectItem(int collectionNumber, int furnitureNumber, int cashPrice) {
  Request("buycashcollectitem")
      .addUserId()
      .addNumber(collectionNumber)
      .addNumber(furnitureNumber)
      .addNumber(cashPrice)
      .sendOnce(ServerScript::pirko);
}
