#pragma once

#include "src/net/Reply.h"

/// The replies about part-time jobs that friends do in one another's shops.
namespace ZupCallBackTraining {

void callBackMyTrainingList(const Reply& reply);
void callBackTrainingBuy(const Reply& reply);
/// Who has asked whom, of the player or of the friend who is visited. Work that is done is announced.
void callBackTrainingOrderList(const Reply& reply);
void callBackTrainingOrder(const Reply& reply);
void callBackTrainingRefuse(const Reply& reply);
void callBackTrainingAccept(const Reply& reply);
/// The pay of who worked, and of who let him.
void callBackTrainingGreceipt(const Reply& reply);
void callBackTrainingComplete(const Reply& reply);

}  // namespace ZupCallBackTraining
