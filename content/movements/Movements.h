#pragma once

#include <filesystem>
#include <map>
#include <vector>

#include "content/movements/Skeleton.h"

/// An animation, with one pose for each frame.
using Movement = std::vector<Pose>;

/// Reads all animations from movements.txt. The keys are their numbers. The beginning of that file explains how it is
/// written.
std::map<int, Movement> readMovements(const std::filesystem::path& file);
