#pragma once

/// Requests about the things that are collected, and about the furniture that the player gets for them.
namespace ZupSendDataSocial {

/// Requests how many things the player has collected.
void callGetCollectItem();
/// How the player gets things for a collection, with the server's numbers: by asking a friend who doesn't have the
/// game, by asking one who has it, or by paying.
enum { askedFriendWithoutGame = 1, askedFriendWithGame = 2, thingBought = 3 };
/// Tells the server that the player has asked a friend for things, or buys one. `type` is one of the numbers above.
void callSetCollectItem(int type, int collectionNumber);
/// Exchanges collected things for a piece of furniture. `cost` is the number of things that it costs.
void callExchangeCollectItem(int collection, int furniture, int cost);
/// Buys a piece of furniture from a collection for cash, without any collected things.
void callBuyCashCollectItem(int collection, int furniture, int price);

}  // namespace ZupSendDataSocial
