#pragma once

struct TrainingRequest;

/// Tells the player that a part-time job is finished. The OK button requests the pay.
namespace PopupTrainingReceipt {

/// Whom the message is for: the player has worked in a friend's shop, or a friend in the player's shop.
enum Kind { forWorker = 1, forOwner = 2 };
void announceFinishedJob(Kind kind, const TrainingRequest& request);

}  // namespace PopupTrainingReceipt
