#include <stdexcept>
#include <vector>

#include "engine/Log.h"
#include "src/data/LevelUpManager.h"
#include "src/data/ZupGameData.h"
#include "src/data/applyTotals.h"
#include "src/data/quests/QuestBook.h"
#include "src/net/NetworkEvents.h"
#include "src/net/ZupCallBack.h"

namespace {

QuestBook& quests() { return *QuestBook::getInstance(); }

QuestData readQuest(const Reply& row) {
  constexpr size_t receivedNumbers = 9;
  QuestData::Numbers numbers{};
  for (size_t i = 0; i < receivedNumbers; ++i) {
    if (!row.at(i).isNumber()) throw std::invalid_argument("a quest is made of numbers");
    numbers[i] = row.at(i).asInt();
  }
  return QuestData::fromServer(numbers);
}

/// If the player has no quests, he is new, and the tutorial begins. So a reply that can't be read must not look like
/// an empty list, or the tutorial would replace his quests. Some servers send no list at all to a new player.
void callBackQuestState(const Reply& reply) {
  const bool isNew = player().getM_level() == 1;
  const bool isListValid = reply["data"].isList() || (reply["data"].isMissing() && isNew);
  if (!reply.ok()) return logLine("the quests can't be loaded: the server answered with %d", reply.code());
  if (!isListValid) throw std::invalid_argument("the quests are missing");
  std::vector<QuestData> storedQuests;
  for (const Reply row : reply["data"]) storedQuests.push_back(readQuest(row));
  quests().StartQuest(storedQuests);
}

/// Whether the server says that the quest was rewarded. If not, the quest goes on.
bool isRewarded(const Reply& result) { return result.isNumber() && result.asInt() >= 0; }

void passOnResult(int slot, const Reply& result) {
  quests().Response_OK(slot,
                       isRewarded(result) ? QuestBook::UpdateResult::finished : QuestBook::UpdateResult::stored);
}

/// Takes over the totals that come with a reward, but only if they are complete.
void applyReward(const Reply& sdata) {
  if (!hasTotals(sdata, {Total::cash, Total::experience, Total::level, Total::hearts})) return;
  if (applyTotals(sdata, {Total::gold, Total::cash, Total::experience, Total::level, Total::hearts}))
    LevelUpManager::getInstance()->setM_bLevelUp(true);  // announces the new level
}

/// Adds the reward of the quest, for servers that send no totals.
void giveReward(int kind, int value) {
  switch (kind) {
    case QuestData::gold: return player().addGold(value);
    case QuestData::experience: return player().addEXP(value);
    case QuestData::cash: return player().addCash(value);
    case QuestData::hearts: return player().addHearts(value);
    default: return;
  }
}

/// The positions of some QuestData::Numbers in the request that the reply repeats.
enum SentNumber { sentSlot = 0, sentRewardType = 6, sentRewardValue = 7, sentIsRewarded = 8, sentCashUsed = 9 };

void callBackGameQuestUpdate(const Reply& reply) {
  const Reply sentQuest = reply.echo().at(1);
  const int slot = sentQuest.at(sentSlot).asInt();
  const Reply result = reply["data"].at(0);
  const bool isRewardRequest = sentQuest.at(sentIsRewarded).asInt() == 1,
             isPayment = sentQuest.at(sentCashUsed).asInt() > 0;
  // This reply doesn't include a later payment or reward, whose own reply is still missing.
  if (!isRewardRequest && !isPayment && quests().isPaymentOrRewardPending(slot)) return;
  if (reply.isInDoubt() && (isRewardRequest || isPayment)) {
    quests().markInDoubt(slot);
    return NetworkEvents::current().resyncShop();
  }
  if (!reply.ok() || (isRewardRequest && !isRewarded(result))) {
    quests().revertUpdate(slot);
    // The reward may already have been given. If so, the next quest is due, and the server knows it.
    if (isRewardRequest) QuestBook::request_quest_data();
    return;
  }
  passOnResult(slot, result);
  if (isRewardRequest && reply["sdata"].size() == 0)
    return giveReward(sentQuest.at(sentRewardType).asInt(), sentQuest.at(sentRewardValue).asAmount());
  if (isRewarded(result)) return applyReward(reply["sdata"]);
  applyTotals(reply["sdata"], {Total::cash});
}

void callBackGameQuestUpdateMulti(const Reply& reply) {
  constexpr size_t slotColumn = 0, resultColumn = 3;
  if (reply.ok())
    for (const Reply row : reply["data"])
      if (const int slot = row.at(slotColumn).asInt(); !quests().isPaymentOrRewardPending(slot))
        passOnResult(slot, row.at(resultColumn));
  quests().revertUpdates();  // only affects quests that this reply hasn't confirmed
  if (reply.ok()) applyReward(reply["sdata"]);
}

const ReplyHandlers handlers({
    {"qstatus", callBackQuestState, harmlessIfLost, QuestBook::request_quest_data},
    {"qupdate", callBackGameQuestUpdate, QuestBook::request_quest_data},
    {"qupdatem", callBackGameQuestUpdateMulti, harmlessIfLost},
});

}  // namespace
