#include <algorithm>

#include "engine/Log.h"
#include "src/data/LevelUpManager.h"
#include "src/data/applyTotals.h"
#include "src/data/quests/QuestBook.h"
#include "src/features/quests/GameSceneQuest.h"
#include "src/net/ZupCallBack.h"
#include "src/play/GameScene.h"
#include "src/play/hud/GameSceneUI.h"

namespace {

QuestBook& quests() { return *QuestBook::getInstance(); }

void callBackQuestState(const Reply& reply) {
  if (!reply.ok()) return logLine("no quests: the server refused them with %d", reply.code());
  std::vector<QuestData> kept;
  for (const Reply row : reply["data"]) {
    QuestData::Numbers numbers{};
    for (size_t i = 0; i < std::min(row.size(), numbers.size()); ++i) numbers[i] = row.at(i).asInt();
    kept.push_back(QuestData::fromServer(numbers));
  }
  quests().StartQuest(kept);
}

/// Below 0 the quest goes on, otherwise it was rewarded.
void answer(int slot, int result) {
  quests().Response_OK(slot, result < 0 ? QuestBook::Answer::stored : QuestBook::Answer::finished);
}

void refreshQuestScreen() {
  if (GameScene* play = ZupUtility::getGameScene()) play->tell(&GameSceneQuest::resetGoldCash);
}

/// A reward comes with all totals, or with none that counts.
void applyReward(const Reply& sdata) {
  if (!hasTotals(sdata, {Total::cash, Total::experience, Total::level, Total::hearts})) return;
  if (applyTotals(sdata, {Total::gold, Total::cash, Total::experience, Total::level, Total::hearts}))
    LevelUpManager::getInstance()->setM_bLevelUp(true);
  refreshQuestScreen();
}

void callBackGameQuestUpdate(const Reply& reply) {
  const int slot = reply.echo().at(1).at(0).asInt();
  if (!reply.ok()) return quests().putBack(slot);
  const int result = reply["data"].at(0).asInt();
  answer(slot, result);
  if (result >= 0) return applyReward(reply["sdata"]);
  applyTotals(reply["sdata"], {Total::cash});
  refreshQuestScreen();
}

void callBackGameQuestUpdateMulti(const Reply& reply) {
  if (reply.ok())
    for (const Reply row : reply["data"]) answer(row.at(0).asInt(), row.at(3).asInt());
  quests().putBackAll();
  if (reply.ok()) applyReward(reply["sdata"]);
}

const Replies replies({
    {"qstatus", callBackQuestState},
    {"qupdate", callBackGameQuestUpdate},
    {"qupdatem", callBackGameQuestUpdateMulti},
});

}  // namespace
