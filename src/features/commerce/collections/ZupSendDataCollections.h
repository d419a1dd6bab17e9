#pragma once

/// Requests about the things that are collected, and about the furniture that the player gets for them.
namespace ZupSendDataSocial {

/// Requests how many things the player has collected.
void callGetCollectItem();
/// Tells the server that the player has asked a friend for things, or buys one. `type` is 1 if the friend doesn't
/// have the game, 2 if the friend has it, and 3 for a purchase. If the friend hadn't played for some days, 2 is sent
/// as 4.
void callSetCollectItem(int type, int collectionNumber);
void callExchangeCollectItem(int collection, int furniture, int cost);
void callBuyCashCollectItem(int collection, int furniture, int price);

}  // namespace ZupSendDataSocial
