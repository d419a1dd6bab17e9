#pragma once

#include <vector>

#include "src/play/effects/EffectManager.h"

/// What friends did together brings them closer: by 1 to 6, what it was. The server hears of it too.
void createRandomViralPoint(const std::vector<int>& userIds, int kind);
/// Drops a reward just inside the shop.
void addEffectRandomPosition(Reward reward, int amount);
