#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/net/ZupCallBack.h"
#include "src/net/ZupSendData.h"
#include "src/play/GameScene.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/ui/PopupManager.h"

// What older requests made of the player's money and level.

namespace {

void show(int message) { PopupManager::sharedManager()->pushPopupOneButton(message); }
bool isDone(const Reply& reply) { return reply.isOkay() && reply["data"].size() > 0; }

void refreshLabels() {
  GameScene* play = ZupUtility::getGameScene();
  if (!play) return;
  for (const auto label : {&GameSceneUI::LabelTTFWithGold, &GameSceneUI::LabelTTFWithCash,
                           &GameSceneUI::LabelTTFWithExp, &GameSceneUI::LabelTTFWithLevel})
    (play->getGameUI()->*label)();
}

void callBackSaveActivityNotLevelUp(const Reply& reply) {
  if (!isDone(reply)) return;
  player().setGold(reply["data"].at(0).asInt64());
  player().setEXP(reply["data"].at(1).asInt());
  refreshLabels();
}

/// Gold, cash, experience and level. False when there are none.
bool takeTotals(const Reply& reply) {
  const Reply data = reply["data"];
  if (!isDone(reply) || data.size() < 4) return false;
  player().setGold(data.at(0).asInt64());
  player().setCash(data.at(1).asInt());
  player().setEXP(data.at(2).asInt());
  if (const int level = data.at(3).asInt(); level > player().getM_level()) {
    player().setM_level(level);
    player().LevelUp();
  }
  refreshLabels();
  return true;
}

void callBackMakeSave(const Reply& reply) {
  constexpr int doubleLogin = 22;
  if (!takeTotals(reply) && reply["return"].asText() == "DUPLOGIN") show(doubleLogin);
}

void callBackSlicsale(const Reply& reply) {
  if (!takeTotals(reply)) return;
  ZupSendData::saveAP();
  constexpr int sold = 59;
  show(sold);
}

constexpr int shop = 1, friendShop = 47;

/// Whatever screen or message is in front.
void closeFront(GameScene& play) {
  PopupManager::sharedManager()->removeAllPopupWindow();
  if (const int state = play.getGamePopupState(); state != shop) play.removeChildByTag(state);
}

void callBackConfirmLevelUp(const Reply& reply) {
  GameScene* play = ZupUtility::getGameScene();
  if (!play || !reply.isOkay() || !reply["data"].isMap()) return;
  closeFront(*play);
  play->setGamePopupState(play->isVisitingFriend() ? friendShop : shop, true, true, false);
  if (play->isVisitingFriend()) return;
  play->getGameUI()->removeMainMenuTouchDelegate();
  show(PopupManager::levelUp);
}

void callBackUpdateDpGame(const Reply& reply) {
  const Reply data = reply["data"];
  if (!isDone(reply)) return;
  constexpr int newLevel = 44;
  if (const int level = data["dp_level"].asInt(); level > player().dpGameLevel) {
    player().dpGameLevel = level;
    show(newLevel);
  }
  player().dpGameExperience = data["dp_exp"].asInt();
}

/// What was sold while the application was away.
void callBackAppEnterForeground(const Reply& reply) {
  if (!isDone(reply)) return;
  const Row sold = reply["data"].asRow();
  player().away = {ZupUtility::valueForKeyInt("gold", sold), ZupUtility::valueForKeyInt("exp", sold),
                   ZupUtility::valueForKeyInt("bonus_gold", sold), ZupUtility::valueForKeyInt("bonus_exp", sold)};
  const std::string visit = reply["last_vdt"].asText();
  if (visit.empty()) return;
  constexpr int longest = 7259, sales = 43, awayTooLong = 53, cashShop = 41, question = 65;
  if (ZupUtility::calcDateTimeInterval(visit, player().lastVisitDate) > longest) {
    PopupManager::sharedManager()->removeAllPopupWindow();
    show(awayTooLong);
  } else if (player().away.experience || player().away.gold) {
    const GameScene* play = ZupUtility::getGameScene();
    const int state = ZupUtility::getGamePopupState();
    if (state == cashShop || (play && play->getGameOldPopupState() == cashShop && state == question)) return;
    if (PopupManager::sharedManager()->isShowBackgroundSalePopop()) show(sales);
  }
  player().lastVisitDate = visit;
}

const Replies replies({{"savenoexp", callBackSaveActivityNotLevelUp},
                       {"product", callBackMakeSave},
                       {"inslicsale", callBackSlicsale},
                       {"confirmlevelup", callBackConfirmLevelUp},
                       {"addexpdp", callBackUpdateDpGame},
                       {"reinit", callBackAppEnterForeground}});

}  // namespace
