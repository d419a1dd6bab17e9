#include "src/data/quests/QuestData.h"

QuestData::Numbers QuestData::forServer() const {
  return {slot,
          chain,
          number,
          isAccepted,
          goals[0].progress,
          goals[1].progress,
          serverRewardType,
          serverRewardValue,
          isRewarded,
          cashUsed};
}

QuestData QuestData::fromServer(const Numbers& numbers) {
  QuestData quest;
  quest.slot = numbers[0];
  quest.chain = numbers[1];
  quest.number = numbers[2];
  quest.isAccepted = numbers[3] == 1;
  quest.goals[0].progress = numbers[4];
  quest.goals[1].progress = numbers[5];
  quest.serverRewardType = numbers[6];
  quest.serverRewardValue = numbers[7];
  quest.isRewarded = numbers[8] != 0;
  return quest;
}
