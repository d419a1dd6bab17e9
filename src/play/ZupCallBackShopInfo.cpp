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
  const GameScene* play = ZupUtility::getGameScene();
  if (!play || !reply.isConfirmed()) return;
  ShopPictures::fetchTiles(Shop::shown().tiles);
  ZupSendData::callDefaultFurnitureInfo();
}

void callBackDefaultFurnitureInfo(const Reply& reply) {
  const GameScene* play = ZupUtility::getGameScene();
  if (!play || !reply.isConfirmed()) return;
  ShopPictures::fetchFurniture(Shop::shown().pieces);
  ZupSendData::callUInfo();
}

/// Shows the panel over a friend's shop when the player has entered it, and hides it when he has left.
void updateFriendShopPanel(GameScene& play) {
  const int state = popups::stateBehindAll();
  if (state != inFront::enteringFriendShop && state != inFront::leavingFriendShop) return;
  CPannelFriendShop* panel = play.friendShopPanel();
  const bool isEntering = state == inFront::enteringFriendShop;
  if (isEntering) play.setGamePopupState(inFront::friendShop);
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

/// Adds the action points that have grown since the last one, `seconds` ago. A new player gets as many as possible.
void restoreActionPoints(int points, int64_t seconds) {
  const int level = player().getM_level();
  const int wait = ZupGameData::getAddAPWaitTime(level);
  const int64_t period = wait / 1000;
  const int interval = ZupGameData::getAddAPinterval(level);
  const int64_t periods = period > 0 && interval > 0 ? seconds / period : 0;
  const int64_t now = ZupUtility::getCurrentTimeSecond();
  const int64_t grown = periods > 0 ? wait / interval * periods : 0;
  player().setM_AP(static_cast<int>(std::min<int64_t>(points + grown, std::numeric_limits<int>::max())));
  player().lastAddAPtime = now - (player().getM_AP() > points ? seconds % period : seconds);
  if (!std::exchange(PlayState::current().isNewUser, false)) return;
  player().actionPointLimit = ZupGameData::getAPLimit(level) + ZupGameData::getTotalAPLimitWithLevel(level);
  player().setM_AP(player().actionPointLimit);
}

/// Reads a size such as "10^10". Both sides of a shop are equal, so the first one is enough.
void takeSize(const std::string& size) {
  const auto sides = ZupUtility::ArrayByString(size, "^");
  if (!sides.empty()) player().shopSize = shopReply::validShopSize(std::atoi(sides.front().c_str()));
}

void takeOwnState(const Reply& reply) {
  const Row user = reply.asRow();
  player().setM_level(ZupUtility::valueForKeyInt("level", user));
  applyTotals(reply, {Total::gold, Total::cash, Total::experience});
  const int levelBefore = ZupUtility::valueForKeyInt("before_level", user);
  if (levelBefore >= player().getM_level()) return;
  LevelUpManager& levels = *LevelUpManager::getInstance();
  if (levelBefore > 0 && !levels.isAnnouncementDue()) levels.markAnnounced(levelBefore);
  PlayState::current().isLevelUnconfirmed = true;
}

/// Shows a notice that has come late. Notices normally appear when the player's own shop opens. If the shop is
/// already open, `showNotice` is called as soon as nothing else is in front.
void showLateNotice(const GameScene& play, const std::function<void()>& showNotice) {
  if (play.getGameState() == GameScene::playing && !isVisitingFriend()) popups::whenShopIsUncovered(showNotice);
}

void takeEvents(const GameScene& play, const Reply& data) {
  ZupSendData::callSystemAlert();
  shopReply::takeEvent(data);
  if (player().eventPromotionKind)
    showLateNotice(play, [] {
      const bool isShownAfterLoading = PlayState::current().isLoadingShown;
      if (player().eventPromotionKind && !isShownAfterLoading)
        PopupManager::sharedManager()->pushPopupOneButton(PopupManager::eventNotice);
    });
}

/// When the player's wings end, which make the clerks work faster; 0 if he has none. The last valid item counts.
int64_t endOfWings(const Reply& items) {
  int64_t end = 0;
  for (const Reply item : items) {
    const std::string time = item.at(0).asText();
    if (time.empty()) continue;
    const int64_t rest = ZupUtility::calcRemainTime(time);
    if (rest <= 0) break;
    end = ZupUtility::getCurrentTimeSecond() + rest;
  }
  return end;
}

void callBackSetUserInfoMain(GameScene& play, const Reply& data) {
  const Row user = data["user"].asRow();
  const bool isOwn = !isVisitingFriend();
  const bool isInPlay = play.getGameState() >= GameScene::playing;  // by then the player has more than the reply says
  player().shownUserId = ZupUtility::valueForKeyString("qz_user_id", user);
  player().shownShopGender = ZupUtility::valueForKeyInt("gender", user);
  if (isOwn) player().gender = player().shownShopGender;
  updateFriendShopPanel(play);
  if (const std::string time = data["sdate"].asText(); !time.empty()) player().serverTime = time;
  if (isOwn && data["bitem"].isList()) wings::setEnd(endOfWings(data["bitem"]));
  if (user.contains("dp_level")) player().dpGameLevel = ZupUtility::valueForKeyInt("dp_level", user);
  const bool isSessionStart = player().areStartupRequestsDue;
  sendStartupRequests(user);
  takeSize(ZupUtility::valueForKeyString("hsize", user));
  if (isOwn && !isInPlay) takeOwnState(data["user"]);
  player().popularity = ZupUtility::valueForKeyFloat("pop_point", user);
  if (!isOwn) {
    player().friendLevel = ZupUtility::valueForKeyInt("level", user);
    ZupSendData::callShopGrade(player().shownUserId);
  }
  ShopPictures::fetchTiles(Shop::shown().tiles);
  ShopPictures::fetchFurniture(Shop::shown().pieces);
  if (isSessionStart) takeEvents(play, data);  // later replies repeat events that the player has seen
  if (isOwn && user.contains("ap"))
    restoreActionPoints(ZupUtility::valueForKeyInt("ap", user), ZupUtility::valueForKeyInt("ap_time", user));
}

void callBackSetUserInfo(const Reply& reply) {
  GameScene* play = ZupUtility::getGameScene();
  if (!play) return;
  const std::string result = reply["return"].asText();
  if (result == "USER_NOT_EXIST") return shopReply::downloadForNewPlayer(*play);
  if (result == "DUPLICATE_SEQ")
    return PopupManager::sharedManager()->pushPopupOneButton(PopupManager::networkTrouble);
  const Reply owner = reply["data"]["user"]["qz_user_id"];
  if (!reply.isConfirmed() || owner.isMissing()) return;
  if (isVisitingFriend() && owner.asInt() == player().userId())  // the player has left his own shop meanwhile
    return NetworkEvents::current().retryLater(ZupSendData::callUInfo);
  callBackSetUserInfoMain(*play, reply["data"]);
  if (!isVisitingFriend())
    cFriendManager::GetInstance()->SetMyInfo(Account::current().nickname, platform().getMemberNo(),
                                             player().getM_level());
  ZupSendData::getOneTimeMtrlInfo();
  // A shop that is already being loaded needn't be opened again.
  if (play->getGameState() < GameScene::downloading) shopReply::downloadShop(*play);
}

void callBackSystemAlert(const Reply& reply) {
  GameScene* play = ZupUtility::getGameScene();
  const Reply alerts = reply["data"];
  if (!reply.isConfirmed() || !play || alerts.size() == 0) return;
  const Reply alert = alerts.at(chance::next() % alerts.size());
  play->prompts()->setEventSystemAlert(alert.at(3).asText(), alert.at(4).asText(), alert.at(5).asText(),
                                       static_cast<int>(alert.at(0).asInt64()));
  showLateNotice(*play, [] { callIfOpen(&Prompts::showEventSystemAlert); });
}

void callBackInbox(const Reply& reply) {
  if (!reply.isConfirmed()) return;
  player().inbox.clear();
  for (const Reply letter : reply["data"]["li"])
    if (letter["r"].asInt() == 0) player().inbox.push_back(letter.asRow());
}

const Replies replies({{"gblist", callBackInbox, harmless},
                       {"dtileinfo", callBackDefaultTileInfo, harmless},
                       {"dmapinfo", callBackDefaultFurnitureInfo, harmless},
                       {"uinfo", callBackSetUserInfo, harmless, ZupSendData::callUInfo, Replies::answered},
                       {"getsystemalert", callBackSystemAlert, harmless}});

}  // namespace
