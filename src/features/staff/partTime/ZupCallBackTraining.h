#pragma once

#include "src/net/Reply.h"

/// The replies about part-time jobs that friends do in one another's shops.
namespace ZupCallBackTraining {

/// Called with the jobs of the player's shop, or those of the friend who is visited.
void callBackMyTrainingList(const Reply& reply);
/// The reply to the registration of a job in the player's shop.
void callBackTrainingBuy(const Reply& reply);
/// Called with the requests that the player has sent and received, or with those of the friend who is visited. If
/// some work is finished, tells the player.
void callBackTrainingOrderList(const Reply& reply);
/// Called after the player has asked a friend for a job.
void callBackTrainingOrder(const Reply& reply);
/// Called after the player has refused a friend who has asked for a job.
void callBackTrainingRefuse(const Reply& reply);
/// Called after the player has accepted a friend who has asked for a job.
void callBackTrainingAccept(const Reply& reply);
/// Called with the pay for the player's work in a friend's shop.
void callBackTrainingGreceipt(const Reply& reply);
/// Called with the pay for a friend's work in the player's shop.
void callBackTrainingComplete(const Reply& reply);

}  // namespace ZupCallBackTraining
