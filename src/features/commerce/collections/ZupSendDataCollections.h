#pragma once

/// Requests about the things that are collected, and about the furniture that the player gets for them.
namespace ZupSendDataSocial {

/// Requests how many things the player has collected.
void callGetCollectItem();
/// How the player gets things for a collection: by asking a friend who doesn't have the game, by asking a friend who
/// has it, or by paying. The server uses the same numbers.
enum { askedFriendWithoutGame = 1, askedFriendWithGame = 2, thingBought = 3 };
/// Tells the server that the player has asked a friend for things, or buys one. `source` is one of the numbers above.
void callSetCollectItem(int source, int collectionNumber);
void callExchangeCollectItem(int collectionNumber, int furnitureNumber, int thingCount);
/// Buys a piece of furniture from a collection for cash, without any collected things.
void callBuyCashCollectItem(int collectionNumber, int furnitureNumber, int cashPrice);

}  // namespace ZupSendDataSocial
