#pragma once

#include "engine/Geometry.h"

class Node;
struct TrainingData;

/// Adds the picture of a part-time job to `parent`. Its middle is at `position`, and its size is 104 x 90
/// points at scale 1.
void addJobPicture(Node& parent, const TrainingData& job, Point position, float scale = 1, int z = 0);
