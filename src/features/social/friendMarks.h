#pragma once

#include "src/data/tFriendInfo.h"

/// Marks that show what the player can do in a friend's shop today. A friend's card only shows the most important
/// one.
namespace friendMarks {

/// Updates the marks in the friend's record. The friend list can be sorted by them.
void update(tFriendInfo& person);
/// Whether an element of a card's layout script is one of the marks.
bool isMark(const std::string& element);
/// Updates the marks, and returns the layout element of the most important one. Empty if the player can do nothing
/// more in this friend's shop today.
std::string mostImportant(tFriendInfo& person);

}  // namespace friendMarks
