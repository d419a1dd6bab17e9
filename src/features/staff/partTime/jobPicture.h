#pragma once

#include "engine/Geometry.h"

class Node;
struct TrainingData;

/// What is done in a part-time job, about that point of the parent. It is 104 x 90 points at scale 1.
void addJobPicture(Node& parent, const TrainingData& job, Point at, float scale = 1, int z = 0);
