#include "src/data/QuestData.h"

std::array<int, 10> QuestData::forServer() const {
  return {
      slot,       chain,   number, isRead, goals[0].progress, goals[1].progress, serverRewardType, serverRewardValue,
      isRewarded, cashUsed};
}
