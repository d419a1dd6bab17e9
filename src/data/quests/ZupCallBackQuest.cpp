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

/// Called with the player's quests. An empty list means that the player is new, so the tutorial begins. A damaged
/// reply must not be taken for an empty list: the tutorial would replace the player's quests. Some servers send no
/// list at all to a new player.
void callBackQuestState(const Reply& reply) {
  const bool isNewPlayer = player().getM_level() == 1;
  const bool isListValid = reply["data"].isList() || (reply["data"].isMissing() && isNewPlayer);
  if (!reply.ok()) return logLine("the quests can't be loaded: the server answered with %d", reply.code());
  if (!isListValid) throw std::invalid_argument("the quests are missing");
  std::vector<QuestData> storedQuests;
  for (const Reply row : reply["data"]) storedQuests.push_back(readQuest(row));
  quests().StartQuest(storedQuests);
}

/// Whether the server has given the reward. `result` is below 0 if it has only stored the quest's progress.
bool isRewarded(const Reply& result) { return result.isNumber() && result.asInt() >= 0; }

void reportToQuestBook(int slot, const Reply& result) {
  quests().Response_OK(slot,
                       isRewarded(result) ? QuestBook::UpdateResult::finished : QuestBook::UpdateResult::stored);
}

/// After a reward, the reply contains how much gold, cash and so on the player has now. Takes over these totals.
/// Does nothing if one of them is missing, except for the gold.
void applyReward(const Reply& sdata) {
  if (!hasTotals(sdata, {Total::cash, Total::experience, Total::level, Total::hearts})) return;
  if (applyTotals(sdata, {Total::gold, Total::cash, Total::experience, Total::level, Total::hearts}))
    LevelUpManager::getInstance()->setM_bLevelUp(true);  // announces the new level
}

/// Adds the quest's reward to what the player has. This is only needed if the reply contains no totals.
void giveReward(int rewardType, int amount) {
  switch (rewardType) {
    case QuestData::gold: return player().addGold(amount);
    case QuestData::experience: return player().addEXP(amount);
    case QuestData::cash: return player().addCash(amount);
    case QuestData::hearts: return player().addHearts(amount);
    default: return;  // furniture isn't counted here
  }
}

/// The reply repeats the quest that was sent, as QuestData::Numbers. These are the positions of some of its numbers.
enum SentNumber { sentSlot = 0, sentRewardType = 6, sentRewardValue = 7, sentIsRewarded = 8, sentCashUsed = 9 };

/// Called when the server has stored a quest's progress or given its reward, or has refused to.
void callBackGameQuestUpdate(const Reply& reply) {
  const Reply sentQuest = reply.echo().at(1);  // element 0 is the player's user id
  const int slot = sentQuest.at(sentSlot).asInt();
  const Reply result = reply["data"].at(0);
  const bool isRewardRequest = sentQuest.at(sentIsRewarded).asInt() == 1,
             isPayment = sentQuest.at(sentCashUsed).asInt() > 0;
  // Since this request was sent, the player has paid for a goal or taken the reward. The reply to that is still
  // missing, and this older reply says nothing about it.
  if (!isRewardRequest && !isPayment && quests().isPaymentOrRewardPending(slot)) return;
  if (reply.isInDoubt() && (isRewardRequest || isPayment)) {
    quests().markInDoubt(slot);
    return NetworkEvents::current().resyncShop();
  }
  if (!reply.ok() || (isRewardRequest && !isRewarded(result))) {
    quests().revertUpdate(slot);
    // The server may have given this reward before. Then the player's quests have changed, so they are requested.
    if (isRewardRequest) QuestBook::request_quest_data();
    return;
  }
  reportToQuestBook(slot, result);
  if (isRewardRequest && reply["sdata"].size() == 0)
    return giveReward(sentQuest.at(sentRewardType).asInt(), sentQuest.at(sentRewardValue).asAmount());
  if (isRewarded(result)) return applyReward(reply["sdata"]);
  applyTotals(reply["sdata"], {Total::cash});
}

/// Called when the server has stored the progress of several quests, or has refused to.
void callBackGameQuestUpdateMulti(const Reply& reply) {
  constexpr size_t slotColumn = 0, resultColumn = 3;
  if (reply.ok())
    for (const Reply row : reply["data"])
      if (const int slot = row.at(slotColumn).asInt(); !quests().isPaymentOrRewardPending(slot))
        reportToQuestBook(slot, row.at(resultColumn));
  quests().revertUpdates();  // the quests that this reply hasn't confirmed are sent again later
  if (reply.ok()) applyReward(reply["sdata"]);
}

/// The handler of each reply, and what to do if the reply gets lost (see net/ZupCallBack.h).
const ReplyHandlers handlers({
    {"qstatus", callBackQuestState, harmlessIfLost, QuestBook::request_quest_data},
    {"qupdate", callBackGameQuestUpdate, QuestBook::request_quest_data},
    {"qupdatem", callBackGameQuestUpdateMulti, harmlessIfLost},
});

}  // namespace
