#pragma once

struct TrainingData;

/// The messages and questions about part-time jobs.
namespace jobMessages {

/// A message of PopupManager: the friend couldn't be asked for a job.
constexpr int jobRequestFailed = 131;

/// Asks whether the player wants to register a job for its price.
void askToRegister(const TrainingData& job);

}  // namespace jobMessages
