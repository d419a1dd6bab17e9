#pragma once

class Reply;

/// Handlers for the replies to the requests in ZupSendDataCollections.h.
namespace ZupCallBackCollections {

void callBackGetCollectItem(const Reply& reply);
void callBackSetCollectItem(const Reply& reply);
void callBackExchangeCollectItem(const Reply& reply);
void callBackBuyCashCollectItem(const Reply& reply);

}  // namespace ZupCallBackCollections
