#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/applyTotals.h"
#include "src/net/ZupCallBack.h"
#include "src/play/GameScene.h"
#include "src/ui/PopupManager.h"

// What the player has earned and the server has added up: money, levels, and sales while he was away.

namespace {

void show(int message) { PopupManager::sharedManager()->pushPopupOneButton(message); }
bool isDone(const Reply& reply) { return reply.isOkay() && reply["data"].size() > 0; }

void callBackSaveActivityNotLevelUp(const Reply& reply) {
  if (isDone(reply)) applyListedTotals(reply["data"], {Total::gold, Total::experience});
}

void callBackMakeSave(const Reply& reply) {
  if (reply["return"].asText() == "DUPLOGIN") show(PopupManager::playedElsewhere);
  if (isDone(reply) && applyListedTotals(reply["data"], {Total::gold, Total::cash, Total::experience, Total::level}))
    player().LevelUp();
}

/// Whatever screen or message is in front.
void closeFront(GameScene& play) {
  PopupManager::sharedManager()->removeAllPopupWindow();
  if (const int state = play.getGamePopupState(); state != inFront::shop) play.removeChildByTag(state);
}

void callBackConfirmLevelUp(const Reply& reply) {
  GameScene* play = ZupUtility::getGameScene();
  if (!play || !reply.isOkay() || !reply["data"].isMap()) return;
  closeFront(*play);
  play->setGamePopupState(play->isVisitingFriend() ? inFront::friendShop : inFront::shop, true, true, false);
  if (play->isVisitingFriend()) return;
  show(PopupManager::levelUp);
}

void callBackUpdateDpGame(const Reply& reply) {
  const Reply data = reply["data"];
  if (!isDone(reply)) return;
  if (const int level = data["dp_level"].asInt(); level > player().dpGameLevel) {
    player().dpGameLevel = level;
    show(PopupManager::newDressUpLevel);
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
  constexpr int longest = 7259;  // seconds; after more his session is over
  if (ZupUtility::calcDateTimeInterval(visit, player().lastVisitDate) > longest) {
    PopupManager::sharedManager()->removeAllPopupWindow();
    show(PopupManager::sessionGone);
  } else if (player().away.experience || player().away.gold) {
    const GameScene* play = ZupUtility::getGameScene();
    const int state = ZupUtility::getGamePopupState();
    if (state == inFront::cashShop ||
        (play && play->getGameOldPopupState() == inFront::cashShop && state == inFront::question))
      return;
    if (PopupManager::sharedManager()->isShowBackgroundSalePopop()) show(PopupManager::soldMeanwhile);
  }
  player().lastVisitDate = visit;
}

const Replies replies({{"savenoexp", callBackSaveActivityNotLevelUp},
                       {"product", callBackMakeSave},
                       {"confirmlevelup", callBackConfirmLevelUp},
                       {"addexpdp", callBackUpdateDpGame},
                       {"reinit", callBackAppEnterForeground}});

}  // namespace
