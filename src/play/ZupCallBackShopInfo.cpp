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

// Handlers for replies with a shop's tiles, its furniture and its owner, and for notices and letters. The game
// doesn't request the tiles and the furniture at present, because the first reply at the start already contains them
// (shopReply.h). So the first two handlers aren't called.

namespace {

void callBackDefaultTileInfo(const Reply& reply) {
  const GameScene* gameScene = ZupUtility::getGameScene();
  if (!gameScene || !reply.isReturnOk()) return;
  ShopPictures::addFloorsToDownloads(Shop::shown().tiles);
  ZupSendData::callDefaultFurnitureInfo();
}

void callBackDefaultFurnitureInfo(const Reply& reply) {
  const GameScene* gameScene = ZupUtility::getGameScene();
  if (!gameScene || !reply.isReturnOk()) return;
  ShopPictures::addFurnitureToDownloads(Shop::shown().furniturePieces);
  ZupSendData::callUInfo();
}

/// Shows the panel of a friend's shop when the player has entered that shop, and hides it when the player has left.
void updateFriendShopPanel(GameScene& gameScene) {
  const int state = popups::stateBehindAllPopups();  // the screen or shop behind the pop-ups: an inFront::State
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

/// Adds the action points that have grown since the server last counted them. They grow several at once, at the end
/// of each period. `secondsSinceGrowth` is how long ago they last grew by the server's count. A new player gets the
/// maximum.
void addGrownActionPoints(int points, int64_t secondsSinceGrowth) {
  const int level = player().getM_level();
  const int periodMilliseconds = ZupGameData::getAddAPWaitTime(level);
  const int64_t periodSeconds = periodMilliseconds / 1000;
  const int millisecondsPerPoint = ZupGameData::getAddAPinterval(level);
  const int64_t periodsPassed =
      periodSeconds > 0 && millisecondsPerPoint > 0 ? secondsSinceGrowth / periodSeconds : 0;
  const int64_t now = ZupUtility::getCurrentTimeSecond();
  const int64_t grownPoints = periodsPassed > 0 ? periodMilliseconds / millisecondsPerPoint * periodsPassed : 0;
  player().setM_AP(static_cast<int>(std::min<int64_t>(points + grownPoints, std::numeric_limits<int>::max())));
  // If points were added, they grew at the end of the last full period. Otherwise the server's time counts.
  player().actionPointsGrewAt =
      now - (player().getM_AP() > points ? secondsSinceGrowth % periodSeconds : secondsSinceGrowth);
  if (!std::exchange(PlayState::current().isNewUser, false)) return;
  player().maxActionPoints = ZupGameData::getAPLimit(level) + ZupGameData::getTotalAPLimitWithLevel(level);
  player().setM_AP(player().maxActionPoints);
}

/// Reads a size such as "10^10". Both sides of a shop are equal, so the first one is enough.
void applyShopSize(const std::string& size) {
  const auto sides = ZupUtility::ArrayByString(size, "^");
  if (!sides.empty()) player().shopSize = shopReply::validShopSize(std::atoi(sides.front().c_str()));
}

/// Stores the player's level and totals. If the server has raised the level, the new one is announced later.
void applyOwnState(const Reply& reply) {
  const Row user = reply.membersAsTexts();
  player().setM_level(ZupUtility::valueForKeyInt("level", user));
  applyTotals(reply, {Total::gold, Total::cash, Total::experience});
  const int levelBefore = ZupUtility::valueForKeyInt("before_level", user);
  if (levelBefore >= player().getM_level()) return;
  LevelUpManager& levels = *LevelUpManager::getInstance();
  // Only levels above `levelBefore` are announced. If some of them are already waiting for their announcement, they
  // must not be added a second time.
  if (levelBefore > 0 && !levels.isAnnouncementDue()) levels.markAnnouncedUpTo(levelBefore);
  PlayState::current().isLevelUnconfirmed = true;
}

/// Shows a notice that has arrived after the player's own shop was opened. It appears as soon as nothing else is in
/// front. If the shop isn't open yet, this does nothing, because notices appear by themselves when the shop opens.
void showLateNotice(const GameScene& gameScene, const std::function<void()>& showNotice) {
  if (gameScene.getGameState() == GameScene::playing && !isVisitingFriend())
    popups::callWhenShopIsInFront(showNotice);
}

/// Announces events in two ways: requests the texts of current notices from the server, and shows the one event whose
/// web page the reply contains.
void announceEvents(const GameScene& gameScene, const Reply& data) {
  ZupSendData::callSystemAlert();
  shopReply::applyEvent(data);
  if (player().eventNoticeKind)
    showLateNotice(gameScene, [] {
      // If the loading screen is open, the notice appears by itself when loading is finished.
      const bool willLoadingShowNotice = PlayState::current().isLoadingShown;
      if (player().eventNoticeKind && !willLoadingShowNotice)
        PopupManager::sharedManager()->pushPopupOneButton(PopupManager::eventNotice);
    });
}

/// Returns when the player's wings stop working, or 0 if the player has no wings. The list of end times is only read
/// up to the first one that has passed. The last one before it counts.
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

/// Stores the data about the shop's owner. At present, the game requests it only for the player's own shop.
void callBackSetUserInfoMain(GameScene& gameScene, const Reply& data) {
  const Row user = data["user"].membersAsTexts();
  const bool isOwn = !isVisitingFriend();
  // During play, the player may already have earned more than the reply says.
  const bool isInPlay = gameScene.getGameState() >= GameScene::playing;
  player().shownOwnerUserId = ZupUtility::valueForKeyString("qz_user_id", user);
  player().shownOwnerGender = ZupUtility::valueForKeyInt("gender", user);
  if (isOwn) player().gender = player().shownOwnerGender;
  updateFriendShopPanel(gameScene);
  if (const std::string time = data["sdate"].asText(); !time.empty()) player().serverTime = time;
  if (isOwn && data["bitem"].isList()) wings::setEndTime(endOfWings(data["bitem"]));
  if (user.contains("dp_level")) player().dressUpGameLevel = ZupUtility::valueForKeyInt("dp_level", user);
  const bool isSessionStart = player().areStartupRequestsDue;
  sendStartupRequests(user);
  applyShopSize(ZupUtility::valueForKeyString("hsize", user));
  if (isOwn && !isInPlay) applyOwnState(data["user"]);
  player().popularity = ZupUtility::valueForKeyFloat("pop_point", user);
  if (!isOwn) {
    player().shownFriendLevel = ZupUtility::valueForKeyInt("level", user);
    ZupSendData::callShopGrade(player().shownOwnerUserId);
  }
  ShopPictures::addFloorsToDownloads(Shop::shown().tiles);
  ShopPictures::addFurnitureToDownloads(Shop::shown().furniturePieces);
  if (isSessionStart) announceEvents(gameScene, data);  // later replies repeat events that the player has seen
  if (isOwn && user.contains("ap"))
    addGrownActionPoints(ZupUtility::valueForKeyInt("ap", user), ZupUtility::valueForKeyInt("ap_time", user));
}

/// Handles the data about the shop's owner, and starts to download the shop if that hasn't happened yet.
void callBackSetUserInfo(const Reply& reply) {
  GameScene* gameScene = ZupUtility::getGameScene();
  if (!gameScene) return;
  const std::string result = reply["return"].asText();
  if (result == "USER_NOT_EXIST") return shopReply::downloadForNewPlayer(*gameScene);
  if (result == "DUPLICATE_SEQ")  // the server has refused the request as a duplicate
    return PopupManager::sharedManager()->pushPopupOneButton(PopupManager::networkTrouble);
  const Reply owner = reply["data"]["user"]["qz_user_id"];
  if (!reply.isReturnOk() || owner.isMissing()) return;
  // If the player has gone to a friend's shop meanwhile, this data about the own shop is requested again later.
  if (isVisitingFriend() && owner.asInt() == player().userId())
    return NetworkEvents::current().sendLater(ZupSendData::callUInfo);
  callBackSetUserInfoMain(*gameScene, reply["data"]);
  if (!isVisitingFriend())
    cFriendManager::GetInstance()->SetMyInfo(Account::current().nickname, platform().getMemberNo(),
                                             player().getM_level());
  ZupSendData::getOneTimeMtrlInfo();  // the player's materials for clothes
  // A shop that is already being loaded needn't be opened again.
  if (gameScene->getGameState() < GameScene::downloading) shopReply::downloadShop(*gameScene);
}

/// Chooses one of the events' notices at random. Prompts decides whether to show it.
void callBackSystemAlert(const Reply& reply) {
  GameScene* gameScene = ZupUtility::getGameScene();
  const Reply alerts = reply["data"];
  if (!reply.isReturnOk() || !gameScene || alerts.size() == 0) return;
  const Reply alert = alerts.at(chance::randomNumber() % alerts.size());
  constexpr size_t type = 0, title = 3, text = 4, link = 5;  // indices of the values in an alert
  gameScene->prompts()->setEventSystemAlert(alert.at(title).asText(), alert.at(text).asText(),
                                            alert.at(link).asText(), static_cast<int>(alert.at(type).asInt64()));
  showLateNotice(*gameScene, [] { callIfOpen(&Prompts::showEventSystemAlert); });
}

/// Stores the letters to the player that are still unread. At present, no screen shows them.
void callBackInbox(const Reply& reply) {
  if (!reply.isReturnOk()) return;
  constexpr int unread = 0;
  player().inbox.clear();
  for (const Reply letter : reply["data"]["li"])
    if (letter["r"].asInt() == unread) player().inbox.push_back(letter.membersAsTexts());
}

// A "uinfo" request is repeated until the server answers. Because of `answered`, a refusal also counts as an answer.
const ReplyHandlers handlers({{"gblist", callBackInbox, harmlessIfLost},
                              {"dtileinfo", callBackDefaultTileInfo, harmlessIfLost},
                              {"dmapinfo", callBackDefaultFurnitureInfo, harmlessIfLost},
                              {"uinfo", callBackSetUserInfo, harmlessIfLost, ZupSendData::callUInfo,
                               ReplyHandlers::answered},
                              {"getsystemalert", callBackSystemAlert, harmlessIfLost}});

}  // namespace
