#pragma once

#include <filesystem>
#include <map>
#include <vector>

#include "content/movements/Skeleton.h"

/// An animation, a pose for each frame.
using Movement = std::vector<Pose>;

/// All animations by their numbers, as content/movements/movements.txt tells them; its head says how.
std::map<int, Movement> readMovements(const std::filesystem::path& file);
