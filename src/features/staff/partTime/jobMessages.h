#pragma once

struct TrainingData;

/// What the part-time jobs ask and say.
namespace jobMessages {

/// For the PopupManager: a friend could not be asked for one.
constexpr int notAsked = 131;

/// Whether the player wants it to be learnt.
void askToLearn(const TrainingData& job);

}  // namespace jobMessages
