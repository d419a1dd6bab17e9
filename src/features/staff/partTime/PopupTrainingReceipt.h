#pragma once

struct TrainingRequest;

/// Tells the player that a part-time job is finished. The OK button requests the pay.
namespace PopupTrainingReceipt {

enum Kind { forWorker = 1, forOwner = 2 };
void open(Kind kind, const TrainingRequest& request);

}  // namespace PopupTrainingReceipt
