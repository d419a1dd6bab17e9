#include "src/data/quests/ZupSendDataQuest.h"

#include "src/data/quests/QuestData.h"
#include "src/net/Request.h"

namespace {

JsonList listOf(const QuestData& quest) {
  JsonList numbers;
  for (const int number : quest.forServer()) numbers.add(number);
  return numbers;
}

}  // namespace

void ZupSendDataQuest::callGameQuestState() { Request("qstatus").addUserId().send(Procedure::quest); }

void ZupSendDataQuest::callGameQuestUpdate(const QuestData& quest) {
  Request("qupdate").addUserId().addList(listOf(quest)).addDataAsEcho().send(Procedure::quest);
}

void ZupSendDataQuest::callGameQuestUpdateMulti(const std::vector<const QuestData*>& quests) {
  JsonList data;
  for (const QuestData* quest : quests) data.add(listOf(*quest));
  Request("qupdatem").addUserId().addList(data).send(Procedure::quest);
}

void ZupSendDataQuest::callGameJoinDays() { Request("dailycnt").addUserId().send(Procedure::quest); }
