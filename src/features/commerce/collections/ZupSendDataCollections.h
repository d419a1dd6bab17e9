#pragma once

/// Requests about the things that are collected and the furniture they are changed into.
namespace ZupSendDataSocial {

void callGetCollectItem();
void callExchangeCollectItem(int collection, int furniture, int cost);
void callBuyCashCollectItem(int collection, int furniture, int price);

}  // namespace ZupSendDataSocial
