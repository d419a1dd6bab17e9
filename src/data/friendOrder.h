#pragma once

/// How the friend list is sorted. Built-in friends and those whom the player has never visited are always at the top.
/// The comments say who comes next.
namespace friendOrder {
enum {
  highestFirst = 0,   // those with the highest level
  heartsFirst = 1,    // those in whose shops the player can still get hearts today
  careFirst = 2,      // those in whose shop the player can still care for furniture today
  jobsFirst = 3,      // those who have a part-time job for the player
  rubbishFirst = 4,   // those whose shops the player can still clean today
  lowestFirst = 100,  // those with the lowest level; the numbers from 5 to 99 aren't used
};
}  // namespace friendOrder
