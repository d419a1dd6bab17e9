#pragma once

/// How the player has his friends sorted: by level, or those first who have something for him.
namespace friendOrder {
enum { highestFirst = 0, heartsFirst = 1, careFirst = 2, jobsFirst = 3, rubbishFirst = 4, lowestFirst = 100 };
}  // namespace friendOrder
