#pragma once

struct TrainingData;

/// The messages and questions about part-time jobs.
namespace jobMessages {

/// The number of a message for PopupManager::pushPopupOneButton(). It says that the friend couldn't be asked for a
/// job.
constexpr int jobRequestFailed = 131;

/// Asks whether the player wants to pay for registering a job. Friends can then do this job in the player's shop.
void askToRegister(const TrainingData& job);

}  // namespace jobMessages
