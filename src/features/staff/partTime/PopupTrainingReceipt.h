#pragma once

struct TrainingRequest;

/// Tells the player that a part-time job is finished. The OK button requests the pay.
namespace PopupTrainingReceipt {

/// `forWorker`: the player has worked in a friend's shop. `forOwner`: a friend has worked in the player's shop.
enum Kind { forWorker = 1, forOwner = 2 };
void announceFinishedJob(Kind kind, const TrainingRequest& request);

}  // namespace PopupTrainingReceipt
