#pragma once

class Reply;

/// Replies about the things that are collected through friends.
namespace ZupCallBackCollections {

/// How many things the player has collected, for each collection.
void callBackGetCollectItem(const Reply& reply);
/// The player has got things by asking a friend or by paying.
void callBackSetCollectItem(const Reply& reply);
/// The player has exchanged collected things for a reward.
void callBackExchangeCollectItem(const Reply& reply);
/// The player has bought a reward for cash.
void callBackBuyCashCollectItem(const Reply& reply);

}  // namespace ZupCallBackCollections
