#include "src/play/cleaning/cleaningBonus.h"

#include "src/app/ZupMath.h"
#include "src/play/ActivitySave.h"
#include "src/play/effects/EffectManager.h"

std::array<int, 2> dropCleaningBonus(const std::array<int, 2>& chances, const std::array<int, 2>& amounts, Point at) {
  constexpr std::array rewards{Reward::gold, Reward::experience};
  std::array<int, 2> won{};
  for (size_t i = 0; i < won.size(); ++i) {
    if (ZupMath::sharedMath()->randomWithMinMax(0, 100) >= chances[i] || amounts[i] <= 0) continue;
    won[i] = amounts[i];
    EffectManager::addEffectAction(rewards[i], won[i], at);
  }
  if (won != std::array<int, 2>{}) ZupSendDataUser::callSaveActivityArray(won[0], won[1], 0, 0, false);
  return won;
}
