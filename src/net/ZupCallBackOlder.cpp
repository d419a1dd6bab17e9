#include <algorithm>
#include <array>

#include "engine/Chance.h"
#include "src/data/NGameData.h"
#include "src/data/ZupGameData.h"
#include "src/data/applyTotals.h"
#include "src/data/cFriendManager.h"
#include "src/data/quests/QuestBook.h"
#include "src/features/commerce/CPannelAddAngel.h"
#include "src/features/commerce/CmyMtrlInven.h"
#include "src/features/social/PirkoLink.h"
#include "src/net/ZupCallBack.h"
#include "src/net/ZupSendData.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/GameScene.h"
#include "src/play/Prompts.h"
#include "src/play/cleaning/CleaningController.h"
#include "src/play/hud/QuestGuide.h"
#include "src/play/tellPlay.h"
#include "src/ui/PopupManager.h"

// The replies to requests that name their values.
namespace {

// Purchases

void callBackGetPaymentKey(const Reply& reply) {
  const std::string key = reply["data"].at(0).asAnyText();
  if (reply.ok() && !key.empty()) return ZMPManagerAndroid::getInstance()->reqBuyCashItemStep2(key);
  player().set_SelectFirstBuy(false);
  ZMPManagerAndroid::getInstance()->endPurchase();
}

/// Customers fly in for a while: so many hours by the item's code, from 41.
void extendWing(int code) {
  constexpr std::array hours = {1, 8, 24, 7 * 24, 15 * 24, 30 * 24};
  const int offer = code - 41;
  if (offer < 0 || offer >= static_cast<int>(hours.size())) return;
  player().remainWing =
      std::max(player().remainWing, ZupUtility::getCurrentTimeSecond()) + int64_t{hours[offer]} * 60 * 60;
  tellScreen(&CPannelAddAngel::BuyCompleteWing);
  tellScreen(&CPannelAddAngel::AngelLabelTTF);
}

void callBackPurchaseFunctionalItem(const Reply& reply) {
  constexpr int tooFewButtons = 49;
  const std::string result = reply["return"].asText();
  if (reply.isOkay()) {
    applyTotals(reply["data"], {Total::gold, Total::cash});
    extendWing(static_cast<int>(reply["data"]["fitem_cd"].asInt64()));
  } else if (result == "NOT_ENOUGH_CASH") {
    PopupManager::sharedManager()->pushPopupOneButton(tooFewButtons);
  } else if (result == "FREE_LIMIT") {
    tellScreen(&CPannelAddAngel::BuyFreeFailedWing);
  }
  // To have tried is enough for the tutorial.
  constexpr int buyWing = 4;
  QuestBook& quests = *QuestBook::getInstance();
  if (!quests.IsLiveQuestKind(buyWing)) return;
  QuestGuide::getInstance()->HideArrowPositon();
  quests.Change_Quest_Value(buyWing, 0, 1);
}

/// After invitations and promotions, all that changes is the player's cash.
void callBackCash(const Reply& reply) {
  if (reply.isOkay()) applyTotals(reply["data"], {Total::cash});
}

/// The player has come by a friend's invitation.
void callBackPirkoAcceptReward(const Reply& reply) {
  if (!reply.isOkay()) return;
  callBackCash(reply);
  PirkoLink::getInstance()->setAcceptReward(true);
  PirkoLink::dialogReward(static_cast<int>(reply["data"]["pirkocash"].asInt64()));
}

void callBackPirkoInfoReward(const Reply& reply) {
  const Reply reward = reply["data"]["pirkoreward"];
  const bool isTaken = reply["return"].asText() == "ALREADY_REWARD";
  if (isTaken || !reward.isMissing()) PirkoLink::getInstance()->setAcceptReward(isTaken || reward.asInt64() != 0);
}

void callBackHireStaff(const Reply& reply) {
  if (reply["data"]["cash"].asInt() != 0) callBackCash(reply);
}

// Materials for clothes

void callBackMyMtrlLoad(const Reply& reply) {
  const Reply data = reply["data"];
  if (!reply.isOkay() || !data.isMap()) return;
  std::vector<std::pair<int, int>> owned;
  for (const Reply row : data["mlist"]) owned.emplace_back(row.at(0).asInt(), row.at(1).asInt());
  CmyMtrlInven::getInstance()->oneTimeInitWithData(owned);
  NGameData::getInstance()->todayMaterials.clear();
  for (const Reply material : data["mtoday"]) NGameData::getInstance()->todayMaterials.push_back(material.asInt());
}

void callBackMaterialFree(const Reply& reply) {
  if (!reply.isOkay()) return;
  if (ZupSendData::getCallType(ZupSendData::freeMaterial) == "daily_bonus") {
    PopupManager::sharedManager()->pushPopupOneButton(PopupManager::dailyBonus);
    return ZupSendData::saveEtcFuncs(std::to_string(player().dailyBonusCombo) + '/' + player().getM_sYYMMDD());
  }
  for (const Reply row : reply["data"]["mtrl"])
    CmyMtrlInven::getInstance()->addMtrl(row.at(0).asInt(), row.at(1).asInt());
}

void callBackFirstAddHanger(const Reply& reply) {
  if (reply.isOkay()) ZupSendData::callHangerStackLoad();
}

// People

void callBackViralUpdate(const Reply& reply) {
  if (!reply.isOkay()) return;
  for (const Reply row : reply["data"])
    if (const Friend person = cFriendManager::GetInstance()->GetFriendInfoByUserID(row.at(0).asInt()))
      person->nViral = row.at(1).asInt();
  tellHud(&GameSceneUI::LabelTTF);
}

void callBackChangeNickName(const Reply& reply) {
  if (reply.isOkay()) tellHud(&GameSceneUI::LabelTTF);
}

void callBackInbox(const Reply& reply) {
  if (!reply.isOkay()) return;
  player().inbox.clear();
  for (const Reply letter : reply["data"]["li"])
    if (letter["r"].asInt() == 0) player().inbox.push_back(letter.asRow());
  if (reply["data"]["li"].size() > 0) tellHud(&GameSceneUI::showMainUI);
}

/// How long nobody has been here: dirt has gathered since.
void callBackVisitTerm(const Reply& reply) {
  GameScene* play = ZupUtility::getGameScene();
  if (!reply.isOkay() || !play) return;
  player().lastVisitDate = reply["data"]["dt"].asText();
  if (play->isVisitingFriend()) {
    const Friend owner = cFriendManager::GetInstance()->GetFriendInfoByMemberNo(player().shownMemberNo);
    if (!owner || !owner->bCanClean) return;
    owner->bCanClean = false;
    owner->lastVisitDt = reply["data"]["dt"].asInt64();
  }
  play->startCleaning();
  if (play->cleaning()) play->cleaning()->MakeAllTrashWithTime(reply["data"]["visit_term"].asInt64());
}

void callBackSystemAlert(const Reply& reply) {
  GameScene* play = ZupUtility::getGameScene();
  const Reply alerts = reply["data"];
  if (!reply.isOkay() || !play || alerts.size() == 0) return;
  const Reply alert = alerts.at(chance::next() % alerts.size());
  play->prompts()->setEventSystemAlert(alert.at(3).asText(), alert.at(4).asText(), alert.at(5).asText(),
                                       static_cast<int>(alert.at(0).asInt64()));
}

const Replies replies({
    {"getpaymentkey", callBackGetPaymentKey},
    {"purchasefitem", callBackPurchaseFunctionalItem},
    {"checkpromotion", callBackCash},
    {"setpirkoinvite", callBackCash},
    {"setpirkoreward", callBackPirkoAcceptReward},
    {"infopirkoreward", callBackPirkoInfoReward},
    {"hirestaff", callBackHireStaff},
    {"mmylist", callBackMyMtrlLoad},
    {"mfree", callBackMaterialFree},
    {"addfirstlic", callBackFirstAddHanger},
    {"addlikerate", callBackViralUpdate},
    {"setusernm", callBackChangeNickName},
    {"gblist", callBackInbox},
    {"visitterm", callBackVisitTerm},
    {"getsystemalert", callBackSystemAlert},
});

}  // namespace
