#include "src/play/cleaning/cleaningBonus.h"

#include <cstddef>

#include "src/app/ZupMath.h"
#include "src/play/effects/EffectManager.h"

std::array<int, 2> dropCleaningBonus(const std::array<int, 2>& chances, const std::array<int, 2>& amounts,
                                     Point mapPosition) {
  std::array<int, 2> won{};
  for (size_t i = 0; i < won.size(); ++i)
    if (ZupMath::sharedMath()->randomWithMinMax(0, 100) < chances[i]) won[i] = amounts[i];
  const auto& [gold, experience] = won;
  EffectManager::dropAndSave({{Reward::gold, gold}, {Reward::experience, experience}}, mapPosition);
  return won;
}
