#pragma once

#include "src/data/inventories/workRequests.h"

struct InvenTrainingInfo;
struct TrainingRequest;

/// Requests about part-time jobs.
namespace ZupSendDataTraining {

enum JobListType { ownJobs = 1, friendsJobs = 2 };
constexpr int noFriend = -1;
/// Requests the list of jobs in a shop. `type` is a JobListType. `friendId` is the friend's user id, or `noFriend`
/// for the player's own jobs.
void callDataMyTrainingList(int type, int friendId);
/// Registers a job in the player's shop.
void callDataTrainingBuy(int jobNumber);
/// Asks the visited friend for a job. The pay depends on the job's grade. If the player has just sent the friend a
/// message, the pay is doubled.
void callDataTrainingOrder(const InvenTrainingInfo& job);
/// Requests the pay for the player's work in a friend's shop.
void callDataTrainingGreceipt(const TrainingRequest& sent);
/// Requests the pay for a friend's work in the player's shop.
void callDataTrainingComplete(const TrainingRequest& received);

}  // namespace ZupSendDataTraining
