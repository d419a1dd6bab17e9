#pragma once

#include "src/data/inventories/workRequests.h"

struct InvenTrainingInfo;
struct TrainingRequest;

/// Requests about part-time jobs at friends' shops.
namespace ZupSendDataTraining {

/// The jobs that the player has (type 1), or the user with that id (type 2).
void callDataMyTrainingList(int type, int userId);
void callDataTrainingBuy(int job);
/// Asks the friend whose shop is shown. The reward is that of his grade, and double once after a message to him.
void callDataTrainingOrder(const InvenTrainingInfo& job);
/// The pay for work that is done: for who asked for it, and for who let him.
void callDataTrainingGreceipt(const TrainingRequest& sent);
void callDataTrainingComplete(const TrainingRequest& received);

}  // namespace ZupSendDataTraining
