#include "engine/Actions.h"
#include "engine/Log.h"
#include "src/data/StateManager.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSendDataUser.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/quests/ZupSendDataQuest.h"
#include "src/net/ZupCallBack.h"
#include "src/play/GameScene.h"
#include "src/play/effects/EffectManager.h"
#include "src/ui/messages/refusal.h"

namespace {

/// Quests have waited for it. They go on without a bonus that was refused, too.
void setDayHandled() {
  StateManager::sharedManager()->state.isDailyHandled = true;
  QuestBook::getInstance()->Change_Quest_Now();
}

/// Full shelves take no order, and the bonuses may bring more than he uses: his stories would wait for one.
void countAsOrder() { QuestBook::getInstance()->Change_Quest_Value(QuestKind::productsOrdered, 0, 1); }

/// Thanks, presents and sales come after it, whether there was one or not.
void goOn() {
  setDayHandled();
  ZupSendDataUser::callGiftCashThank();
}

void callBackGameJoinDays(const Reply& reply) {
  const Reply days = reply["data"].at(0);
  if (!reply.ok() || !days.isNumber()) {
    logLine("no daily bonus: the server answered with %d", reply.code());
    // It is asked for again after a refusal, but nobody waits for that.
    if (!StateManager::sharedManager()->state.isDailyHandled) goOn();
    return;
  }
  player().dailyBonusCombo = days.asInt();
  const bool isTaken = reply["data"].at(1).asInt() == 1;
  // Its popup comes as soon as nothing else is in front.
  player().isDailyBonusPopupDeferred = !isTaken;
  if (isTaken) goOn();
}

void drop(const Reply& kind, const Reply& amount) {
  enum Kind { gold = 1, cash = 4, material = 5 };
  constexpr Point place{200, 100};
  switch (kind.asInt()) {
    case gold: return EffectManager::addEffectAction(Reward::gold, amount.asInt(), place);
    case cash: return EffectManager::addEffectAction(Reward::cash, amount.asInt(), place);
    case material: return EffectManager::addEffectAction(Reward::foundProducts, amount.asInt(), place);
    default: return;
  }
}

void callBackMyDailyBonus(const Reply& reply) {
  setDayHandled();
  if (reply.ok()) drop(reply["data"].at(0), reply["data"].at(1));
}

void callBackMyDailyBonusTwo(const Reply& reply) {
  GameScene* play = ZupUtility::getGameScene();
  if (!play || !reply.ok()) {
    if (play) showRefusal(reply, "출석 선물을 받지 못했어요.", "다시 접속하면 받을 수 있어요.");
    return goOn();
  }
  setDayHandled();  // what he does from here on counts for his quests
  const bool areShelvesFull = player().areShelvesFull();
  for (const size_t reward : {0, 3}) drop(reply["data"].at(reward), reply["data"].at(reward + 2));
  constexpr float untilPickedUp = 3;  // nothing is to hide what he was given
  play->run(actions::sequence({actions::delay(untilPickedUp), actions::call([=](Node&) {
                                 if (areShelvesFull) countAsOrder();
                                 goOn();
                               })}));
}

const Replies replies({
    {"dailycnt", callBackGameJoinDays, harmless, ZupSendDataQuest::callGameJoinDays},
    {"rewarddaily", callBackMyDailyBonus},
    {"rewarddailynew", callBackMyDailyBonusTwo},
});

}  // namespace
