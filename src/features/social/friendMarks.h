#pragma once

#include "src/data/tFriendInfo.h"

/// Marks that show what the player can still do in a friend's shop today, such as cleaning it. A friend's card only
/// shows the most important mark.
namespace friendMarks {

/// Updates the marks in the friend's record.
void update(tFriendInfo& person);
/// Whether an element of a card's layout script is one of the marks.
bool isMark(const std::string& element);
/// Updates the marks, and returns the layout element of the most important one. Returns an empty text if there is
/// nothing more to do in this friend's shop today.
std::string mostImportant(tFriendInfo& person);

}  // namespace friendMarks
