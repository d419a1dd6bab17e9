#include "src/app/ZupUtility.h"
#include "src/data/LevelUpManager.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/applyTotals.h"
#include "src/net/ZupCallBack.h"
#include "src/play/GameScene.h"
#include "src/ui/messages/PopupManager.h"

// Replies about what the player has earned: money, levels, and sales while the application was in the background. At
// present, the game sends none of these requests except "confirmlevelup".

namespace {

void showMessage(int message) { PopupManager::sharedManager()->pushPopupOneButton(message); }
bool hasData(const Reply& reply) { return reply.isReturnOk() && reply["data"].size() > 0; }

void callBackSaveActivityNotLevelUp(const Reply& reply) {
  if (hasData(reply)) applyListedTotals(reply["data"], {Total::gold, Total::experience});
}

/// In spite of its name, LevelUp() doesn't raise the level, but confirms the new one to the server.
void callBackMakeSave(const Reply& reply) {
  if (reply["return"].asText() == "DUPLOGIN") showMessage(PopupManager::playedElsewhere);
  if (hasData(reply) && applyListedTotals(reply["data"], {Total::gold, Total::cash, Total::experience, Total::level}))
    player().LevelUp();
}

/// Called when the server has confirmed a new level. The level is announced later, when the shop is in front, because
/// the player may be busy now.
void callBackConfirmLevelUp(const Reply& reply) {
  if (reply.isReturnOk() && !reply["data"].isMissing()) LevelUpManager::getInstance()->onLevelRaisedByServer();
}

/// Announces that the player has reached a new level in the dress-up game, in which he chooses clothes for customers.
/// This level is separate from his normal one.
void callBackUpdateDpGame(const Reply& reply) {
  const Reply data = reply["data"];
  if (!hasData(reply)) return;
  if (const int level = data["dp_level"].asInt(); level > player().dressUpGameLevel) {
    player().dressUpGameLevel = level;
    showMessage(PopupManager::newDressUpLevel);
  }
}

/// Tells the player what was sold while the application was in the background.
void callBackAppEnterForeground(const Reply& reply) {
  if (!hasData(reply)) return;
  const Row sold = reply["data"].membersAsTexts();
  player().earnedInBackground = {ZupUtility::valueForKeyInt("gold", sold), ZupUtility::valueForKeyInt("exp", sold),
                                 ZupUtility::valueForKeyInt("bonus_gold", sold),
                                 ZupUtility::valueForKeyInt("bonus_exp", sold)};
  const std::string shopEntryTime = reply["last_vdt"].asText();  // when the player last entered a shop
  if (shopEntryTime.empty()) return;
  constexpr int sessionTimeout = 2 * 60 * 60 + 59;  // seconds; after a longer pause, the session has expired
  if (ZupUtility::calcDateTimeInterval(shopEntryTime, player().lastVisitTime) > sessionTimeout) {
    PopupManager::sharedManager()->removeAllPopupWindow();
    showMessage(PopupManager::signedOutInBackground);
  } else if (player().earnedInBackground.experience || player().earnedInBackground.gold) {
    const GameScene* gameScene = ZupUtility::getGameScene();
    const int state = ZupUtility::getGamePopupState();
    // The player may be paying now, so no message appears over the cash shop or its questions. The next reply is then
    // compared with the same `lastVisitTime` as this one.
    if (state == inFront::cashShop ||
        (gameScene && gameScene->getGameOldPopupState() == inFront::cashShop && state == inFront::question))
      return;
    if (PopupManager::sharedManager()->isShowBackgroundSalePopop()) showMessage(PopupManager::soldInBackground);
  }
  player().lastVisitTime = shopEntryTime;
}

const ReplyHandlers handlers({{"savenoexp", callBackSaveActivityNotLevelUp},
                              {"product", callBackMakeSave},
                              {"confirmlevelup", callBackConfirmLevelUp, harmlessIfLost},
                              {"addexpdp", callBackUpdateDpGame},
                              {"reinit", callBackAppEnterForeground}});

}  // namespace
