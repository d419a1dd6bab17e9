#pragma once

#include "src/data/tFriendInfo.h"

/// What the player can do at a friend's today. Boxes show only the first of it, so that each tells one thing.
namespace friendMarks {

/// Notes all of it in the friend's record, by which the friend list sorts.
void note(tFriendInfo& person);
/// Whether an element of a box's layout script is one of the marks.
bool isMark(const std::string& element);
/// The element that is to be seen; empty where there is nothing to do. It also notes what there is.
std::string first(tFriendInfo& person);

}  // namespace friendMarks
