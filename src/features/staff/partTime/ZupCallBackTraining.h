#pragma once

#include "src/net/Reply.h"

/// The replies about part-time jobs that friends do in one another's shops.
namespace ZupCallBackTraining {

void callBackMyTrainingList(const Reply& reply);
void callBackTrainingBuy(const Reply& reply);
/// The requests that the player has sent and received, or those of the friend who is visited. If some work is
/// finished, the player is told.
void callBackTrainingOrderList(const Reply& reply);
void callBackTrainingOrder(const Reply& reply);
void callBackTrainingRefuse(const Reply& reply);
void callBackTrainingAccept(const Reply& reply);
/// Called with the pay for finished work. The first function is for the player's work in a friend's shop, the second
/// for a friend's work in the player's shop.
void callBackTrainingGreceipt(const Reply& reply);
void callBackTrainingComplete(const Reply& reply);

}  // namespace ZupCallBackTraining
