#include "src/data/quests/ZupSendDataQuest.h"

#include "src/data/quests/QuestData.h"
#include "src/net/Request.h"

namespace {

JsonList questToJson(const QuestData& quest) {
  JsonList numbers;
  for (const int number : quest.forServer()) numbers.add(number);
  return numbers;
}

}  // namespace

void ZupSendDataQuest::callGameQuestState() { Request("qstatus").addUserId().send(ServerScript::quest); }

void ZupSendDataQuest::callGameQuestUpdate(const QuestData& quest) {
  // The reply has to repeat the quest, because its handler must know which request was answered.
  Request("qupdate").addUserId().addList(questToJson(quest)).addDataAsEcho().send(ServerScript::quest);
}

void ZupSendDataQuest::callGameQuestUpdateMulti(const std::vector<const QuestData*>& quests) {
  JsonList data;
  for (const QuestData* quest : quests) data.add(questToJson(*quest));
  Request("qupdatem").addUserId().addList(data).send(ServerScript::quest);
}

void ZupSendDataQuest::callGameJoinDays() { Request("dailycnt").addUserId().send(ServerScript::quest); }
