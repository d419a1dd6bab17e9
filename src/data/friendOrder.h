#pragma once

/// How the friend list is sorted: by level, or with those friends first in whose shops the player can do something
/// today: get hearts, look after customers, do a part-time job, or clean up.
namespace friendOrder {
enum { highestFirst = 0, heartsFirst = 1, careFirst = 2, jobsFirst = 3, rubbishFirst = 4, lowestFirst = 100 };
}  // namespace friendOrder
