#pragma once

/// How the friend list is sorted: by level, or with those friends first who have a certain mark: hearts, care,
/// part-time jobs or rubbish.
namespace friendOrder {
enum { highestFirst = 0, heartsFirst = 1, careFirst = 2, jobsFirst = 3, rubbishFirst = 4, lowestFirst = 100 };
}  // namespace friendOrder
