#include <algorithm>
#include <cstdlib>
#include <limits>
#include <utility>

#include "engine/Chance.h"
#include "src/app/ZupUtility.h"
#include "src/data/Account.h"
#include "src/data/LevelUpManager.h"
#include "src/data/PlayState.h"
#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/data/applyTotals.h"
#include "src/data/cFriendManager.h"
#include "src/data/serverTime.h"
#include "src/data/wings.h"
#include "src/net/NetworkEvents.h"
#include "src/net/ZupCallBack.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/platform/ZupSendDataPlatform.h"
#include "src/play/GameScene.h"
#include "src/play/Prompts.h"
#include "src/play/ZupSendDataPlay.h"
#include "src/play/ZupSendDataShop.h"
#include "src/play/callIfOpen.h"
#include "src/play/hud/CPannelFriendShop.h"
#include "src/play/shopReply.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/messages/popups.h"
#include "src/world/map/ShopPictures.h"

// Replies with a shop's tiles, its furniture and its owner. Only the owner is still requested separately, because the
// start-up reply contains the rest (shopReply.h).

namespace {

void callBackDefaultTileInfo(const Reply& reply) {
  const GameScene* gameScene = ZupUtility::getGameScene();
  if (!gameScene || !reply.isConfirmed()) return;
  ShopPictures::fetchTiles(Shop::shown().tiles);
  ZupSendData::callDefaultFurnitureInfo();
}

void callBackDefaultFurnitureInfo(const Reply& reply) {
  const GameScene* gameScene = ZupUtility::getGameScene();
  if (!gameScene || !reply.isConfirmed()) return;
  ShopPictures::fetchFurniture(Shop::shown().furniturePieces);
  ZupSendData::callUInfo();
}

/// Shows the panel over a friend's shop when the player has entered it, and hides it when he has left.
void updateFriendShopPanel(GameScene& gameScene) {
  const int state = popups::stateBehindAll();
  if (state != inFront::enteringFriendShop && state != inFront::leavingFriendShop) return;
  CPannelFriendShop* panel = gameScene.friendShopPanel();
  const bool isEntering = state == inFront::enteringFriendShop;
  if (isEntering) gameScene.setGamePopupState(inFront::friendShop);
  if (!panel) return;
  if (isEntering) panel->showFriendShop();
  else panel->BackToGamePlay();
}

void sendStartupRequests(const Row& user) {
  if (!std::exchange(player().areStartupRequestsDue, false)) return;
  if (const std::string* name = ZupUtility::valueForKey("nickname", user)) platform().setNickName(*name);
  ZupSendData::callPushDeviceToken();
  ZupSendData::callDeviceID();
  ZupSendData::callInbox();
}

/// Adds the action points that have grown since the last one, `secondsSinceLast` ago. A new player gets as many as
/// possible.
void restoreActionPoints(int points, int64_t secondsSinceLast) {
  const int level = player().getM_level();
  const int waitMilliseconds = ZupGameData::getAddAPWaitTime(level);
  const int64_t waitSeconds = waitMilliseconds / 1000;
  const int millisecondsPerPoint = ZupGameData::getAddAPinterval(level);
  const int64_t waitsPassed = waitSeconds > 0 && millisecondsPerPoint > 0 ? secondsSinceLast / waitSeconds : 0;
  const int64_t now = ZupUtility::getCurrentTimeSecond();
  const int64_t grownPoints = waitsPassed > 0 ? waitMilliseconds / millisecondsPerPoint * waitsPassed : 0;
  player().setM_AP(static_cast<int>(std::min<int64_t>(points + grownPoints, std::numeric_limits<int>::max())));
  player().actionPointsGrewAt =
      now - (player().getM_AP() > points ? secondsSinceLast % waitSeconds : secondsSinceLast);
  if (!std::exchange(PlayState::current().isNewUser, false)) return;
  player().actionPointLimit = ZupGameData::getAPLimit(level) + ZupGameData::getTotalAPLimitWithLevel(level);
  player().setM_AP(player().actionPointLimit);
}

/// Reads a size such as "10^10". Both sides of a shop are equal, so the first one is enough.
void applyShopSize(const std::string& size) {
  const auto sides = ZupUtility::ArrayByString(size, "^");
  if (!sides.empty()) player().shopSize = shopReply::validShopSize(std::atoi(sides.front().c_str()));
}

void applyOwnState(const Reply& reply) {
  const Row user = reply.asRow();
  player().setM_level(ZupUtility::valueForKeyInt("level", user));
  applyTotals(reply, {Total::gold, Total::cash, Total::experience});
  const int levelBefore = ZupUtility::valueForKeyInt("before_level", user);
  if (levelBefore >= player().getM_level()) return;
  LevelUpManager& levels = *LevelUpManager::getInstance();
  if (levelBefore > 0 && !levels.isAnnouncementDue()) levels.markAnnouncedUpTo(levelBefore);
  PlayState::current().isLevelUnconfirmed = true;
}

/// Shows a notice that has come late. Notices normally appear when the player's own shop opens. If the shop is
/// already open, `showNotice` is called as soon as nothing else is in front.
void showLateNotice(const GameScene& gameScene, const std::function<void()>& showNotice) {
  if (gameScene.getGameState() == GameScene::playing && !isVisitingFriend()) popups::whenShopIsUncovered(showNotice);
}

void announceEvents(const GameScene& gameScene, const Reply& data) {
  ZupSendData::callSystemAlert();
  shopReply::applyEvent(data);
  if (player().eventPromotionKind)
    showLateNotice(gameScene, [] {
      const bool isShownAfterLoading = PlayState::current().isLoadingShown;
      if (player().eventPromotionKind && !isShownAfterLoading)
        PopupManager::sharedManager()->pushPopupOneButton(PopupManager::eventNotice);
    });
}

/// When the player's wings end, which make the clerks work faster; 0 if he has none. The last valid item counts.
int64_t endOfWings(const Reply& items) {
  int64_t end = 0;
  for (const Reply item : items) {
    const std::string endTime = item.at(0).asText();
    if (endTime.empty()) continue;
    const int64_t secondsLeft = ZupUtility::calcRemainTime(endTime);
    if (secondsLeft <= 0) break;
    end = ZupUtility::getCurrentTimeSecond() + secondsLeft;
  }
  return end;
}

void callBackSetUserInfoMain(GameScene& gameScene, const Reply& data) {
  const Row user = data["user"].asRow();
  const bool isOwn = !isVisitingFriend();
  // During play, the player may already have earned more than the reply says.
  const bool isInPlay = gameScene.getGameState() >= GameScene::playing;
  player().shownUserId = ZupUtility::valueForKeyString("qz_user_id", user);
  player().shownOwnerGender = ZupUtility::valueForKeyInt("gender", user);
  if (isOwn) player().gender = player().shownOwnerGender;
  updateFriendShopPanel(gameScene);
  if (const std::string time = data["sdate"].asText(); !time.empty()) player().serverTime = time;
  if (isOwn && data["bitem"].isList()) wings::setEnd(endOfWings(data["bitem"]));
  if (user.contains("dp_level")) player().coordinationGameLevel = ZupUtility::valueForKeyInt("dp_level", user);
  const bool isSessionStart = player().areStartupRequestsDue;
  sendStartupRequests(user);
  applyShopSize(ZupUtility::valueForKeyString("hsize", user));
  if (isOwn && !isInPlay) applyOwnState(data["user"]);
  player().popularity = ZupUtility::valueForKeyFloat("pop_point", user);
  if (!isOwn) {
    player().shownFriendLevel = ZupUtility::valueForKeyInt("level", user);
    ZupSendData::callShopGrade(player().shownUserId);
  }
  ShopPictures::fetchTiles(Shop::shown().tiles);
  ShopPictures::fetchFurniture(Shop::shown().furniturePieces);
  if (isSessionStart) announceEvents(gameScene, data);  // later replies repeat events that the player has seen
  if (isOwn && user.contains("ap"))
    restoreActionPoints(ZupUtility::valueForKeyInt("ap", user), ZupUtility::valueForKeyInt("ap_time", user));
}

void callBackSetUserInfo(const Reply& reply) {
  GameScene* gameScene = ZupUtility::getGameScene();
  if (!gameScene) return;
  const std::string result = reply["return"].asText();
  if (result == "USER_NOT_EXIST") return shopReply::downloadForNewPlayer(*gameScene);
  if (result == "DUPLICATE_SEQ")
    return PopupManager::sharedManager()->pushPopupOneButton(PopupManager::networkTrouble);
  const Reply owner = reply["data"]["user"]["qz_user_id"];
  if (!reply.isConfirmed() || owner.isMissing()) return;
  if (isVisitingFriend() && owner.asInt() == player().userId())  // the player has left his own shop meanwhile
    return NetworkEvents::current().retryLater(ZupSendData::callUInfo);
  callBackSetUserInfoMain(*gameScene, reply["data"]);
  if (!isVisitingFriend())
    cFriendManager::GetInstance()->SetMyInfo(Account::current().nickname, platform().getMemberNo(),
                                             player().getM_level());
  ZupSendData::getOneTimeMtrlInfo();
  // A shop that is already being loaded needn't be opened again.
  if (gameScene->getGameState() < GameScene::downloading) shopReply::downloadShop(*gameScene);
}

/// Chooses one of the events' notices at random and shows it.
void callBackSystemAlert(const Reply& reply) {
  GameScene* gameScene = ZupUtility::getGameScene();
  const Reply alerts = reply["data"];
  if (!reply.isConfirmed() || !gameScene || alerts.size() == 0) return;
  const Reply alert = alerts.at(chance::randomNumber() % alerts.size());
  constexpr size_t type = 0, title = 3, text = 4, link = 5;  // indices of the values in an alert
  gameScene->prompts()->setEventSystemAlert(alert.at(title).asText(), alert.at(text).asText(),
                                            alert.at(link).asText(), static_cast<int>(alert.at(type).asInt64()));
  showLateNotice(*gameScene, [] { callIfOpen(&Prompts::showEventSystemAlert); });
}

/// Stores the letters that the player hasn't read.
void callBackInbox(const Reply& reply) {
  if (!reply.isConfirmed()) return;
  constexpr int unread = 0;
  player().inbox.clear();
  for (const Reply letter : reply["data"]["li"])
    if (letter["r"].asInt() == unread) player().inbox.push_back(letter.asRow());
}

const Replies replies({{"gblist", callBackInbox, harmless},
                       {"dtileinfo", callBackDefaultTileInfo, harmless},
                       {"dmapinfo", callBackDefaultFurnitureInfo, harmless},
                       {"uinfo", callBackSetUserInfo, harmless, ZupSendData::callUInfo, Replies::answered},
                       {"getsystemalert", callBackSystemAlert, harmless}});

}  // namespace
