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

/// Lets quests continue. They wait until the daily bonus was given or refused.
void setDailyBonusHandled() {
  StateManager::sharedManager()->state.isDailyBonusHandled = true;
  QuestBook::getInstance()->Change_Quest_Now();  // updates the quests without waiting
}

/// Counts the beauty products of the bonus as an order. The bonuses can keep the cabinets full, and then the player
/// can't order any products. Quests that ask for an order would never end.
void countBonusAsOrder() { QuestBook::getInstance()->Change_Quest_Value(QuestKind::productsOrdered, 0, 1); }

/// Lets quests continue, and requests the news that the game shows after the daily bonus, such as thanks and presents
/// from friends. This is also called if there is no bonus.
void continueAfterBonus() {
  setDailyBonusHandled();
  ZupSendDataUser::callGiftCashThank();
}

/// Handles the reply that says whether the player can collect a daily bonus now.
void callBackGameJoinDays(const Reply& reply) {
  const Reply daysInARow = reply["data"].at(0);
  if (!reply.ok() || !daysInARow.isNumber()) {
    logLine("no daily bonus: the server answered with %d", reply.code());
    // The request will be repeated, but the quests don't wait for that.
    if (!StateManager::sharedManager()->state.isDailyBonusHandled) continueAfterBonus();
    return;
  }
  player().daysInARow = daysInARow.asInt();
  const bool isAlreadyCollected = reply["data"].at(1).asInt() == 1;
  // The pop-up appears as soon as nothing else covers the shop.
  player().isDailyBonusPopupDeferred = !isAlreadyCollected;
  if (isAlreadyCollected) continueAfterBonus();
}

void dropBonus(const Reply& kind, const Reply& amount) {
  enum Kind { gold = 1, cash = 4, beautyProducts = 5 };
  constexpr Point dropPosition{200, 100};
  // Reward::bonusProducts are beauty products that the player hasn't ordered.
  switch (kind.asInt()) {
    case gold: return EffectManager::dropReward(Reward::gold, amount.asInt(), dropPosition);
    case cash: return EffectManager::dropReward(Reward::cash, amount.asInt(), dropPosition);
    case beautyProducts: return EffectManager::dropReward(Reward::bonusProducts, amount.asInt(), dropPosition);
    default: return;
  }
}

/// Gives the player a bonus that is only one reward. The game doesn't request it at present.
void callBackMyDailyBonus(const Reply& reply) {
  setDailyBonusHandled();
  if (reply.ok()) dropBonus(reply["data"].at(0), reply["data"].at(1));
}

/// Gives the player the bonus of the day, which is two rewards.
void callBackMyDailyBonusTwo(const Reply& reply) {
  GameScene* gameScene = ZupUtility::getGameScene();
  if (!gameScene || !reply.ok()) {
    if (gameScene) showRefusal(reply, "출석 선물을 받지 못했어요.", "다시 접속하면 받을 수 있어요.");
    return continueAfterBonus();
  }
  setDailyBonusHandled();  // what the player does from now on counts for quests
  const bool areCabinetsFull = player().areCabinetsFull();
  // The reply contains two rewards of three values each: the kind, a value without a meaning, and the amount.
  for (const size_t start : {0, 3}) dropBonus(reply["data"].at(start), reply["data"].at(start + 2));
  constexpr float secondsToCollect = 3;  // meanwhile no pop-up may cover the bonus, which the player taps
  gameScene->run(actions::sequence({actions::delay(secondsToCollect), actions::call([=](Node&) {
                                      if (areCabinetsFull) countBonusAsOrder();
                                      continueAfterBonus();
                                    })}));
}

const ReplyHandlers handlers({
    {"dailycnt", callBackGameJoinDays, harmlessIfLost, ZupSendDataQuest::callGameJoinDays},
    {"rewarddaily", callBackMyDailyBonus},
    {"rewarddailynew", callBackMyDailyBonusTwo},
});

}  // namespace
