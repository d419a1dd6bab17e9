#pragma once

class Reply;

/// Replies about the things that are collected through friends.
namespace ZupCallBackCollections {

void callBackGetCollectItem(const Reply& reply);
void callBackSetCollectItem(const Reply& reply);
void callBackExchangeCollectItem(const Reply& reply);
void callBackBuyCashCollectItem(const Reply& reply);

}  // namespace ZupCallBackCollections
