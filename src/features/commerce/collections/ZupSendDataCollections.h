#pragma once

/// Requests about the things that are collected and the furniture they are changed into.
namespace ZupSendDataSocial {

void callGetCollectItem();
/// What the last message to a friend was about makes a type 2 one of its own.
void callSetCollectItem(int type, int value);
void callExchangeCollectItem(int collection, int furniture, int cost);
void callBuyCashCollectItem(int collection, int furniture, int price);

}  // namespace ZupSendDataSocial
