#pragma once

class Reply;

/// Replies about the things that are collected through friends.
namespace ZupCallBackCollections {

/// How many things the player has collected.
void callBackGetCollectItem(const Reply& reply);
/// The player has got things by asking a friend or by paying.
void callBackSetCollectItem(const Reply& reply);
// The player has got a reward in exchange for collected things, or for cash
void callBackExchangeCollectItem(const Reply& reply);
void callBackBuyCashCollectItem(const Reply& reply);

}  // namespace ZupCallBackCollections
