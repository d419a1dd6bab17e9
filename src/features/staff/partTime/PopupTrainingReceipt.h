#pragma once

struct TrainingRequest;

/// A part-time job is done: its OK asks for the pay.
namespace PopupTrainingReceipt {

enum Kind { forWorker = 1, forOwner = 2 };
void open(Kind kind, const TrainingRequest& request);

}  // namespace PopupTrainingReceipt
