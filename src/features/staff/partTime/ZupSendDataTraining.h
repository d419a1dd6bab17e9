#pragma once

#include "src/data/inventories/workRequests.h"

struct InvenTrainingInfo;
struct TrainingRequest;

/// Requests about part-time jobs at friends' shops.
namespace ZupSendDataTraining {

/// Asks for the jobs in the player's own shop (type 1), or in the shop of the user with that id (type 2).
void callDataMyTrainingList(int type, int userId);
void callDataTrainingBuy(int job);
/// Asks the visited friend for a job. The pay depends on the job's grade, and is doubled once after a message to the
/// friend.
void callDataTrainingOrder(const InvenTrainingInfo& job);
/// These request the pay for finished work. The first is for the player's work in a friend's shop, the second for a
/// friend's work in the player's shop.
void callDataTrainingGreceipt(const TrainingRequest& sent);
void callDataTrainingComplete(const TrainingRequest& received);

}  // namespace ZupSendDataTraining
