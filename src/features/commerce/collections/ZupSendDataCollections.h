#pragma once

/// Requests about the things that are collected, and about the furniture that the player gets for them.
namespace ZupSendDataSocial {

void callGetCollectItem();
/// `type` is 1 if a friend without the game was asked, 2 if one with the game, and 3 for a purchase. If the friend
/// hadn't played for some days, 2 is sent as 4. `value` is the number of the collection.
void callSetCollectItem(int type, int value);
void callExchangeCollectItem(int collection, int furniture, int cost);
void callBuyCashCollectItem(int collection, int furniture, int price);

}  // namespace ZupSendDataSocial
