#include "src/data/ZupGameData.h"
#include "src/data/applyTotals.h"
#include "src/data/cFriendManager.h"
#include "src/features/social/PirkoLink.h"
#include "src/features/social/PopupRecommendInput.h"
#include "src/features/social/UIFriendList.h"
#include "src/features/social/ZupCallBackSocial.h"
#include "src/features/social/finding/UIFriendAdd.h"
#include "src/features/social/finding/UIFriendAddReward.h"
#include "src/features/social/socialMessages.h"
#include "src/net/ZupCallBack.h"
#include "src/play/GameScene.h"
#include "src/play/hud/HudFriends.h"
#include "src/play/tellPlay.h"

namespace {

void earnCash(const Reply& amount) {
  if (amount.asInt() > 0) player().addCash(amount.asInt());
}

// Of the messenger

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

const Replies replies({
    {"setinvitefriend", ZupCallBackSocial::callBackAddInviteFriend},
    {"setfriendreward", ZupCallBackSocial::callBackAddAccrueFriend},
    {"recmddo", ZupCallBackSocial::callBackRecommendSend},
    {"recmdreward", ZupCallBackSocial::callBackRecommendCash},
    {"recmdlist", ZupCallBackSocial::callBackRecommendList},
    {"checkpromotion", callBackCash},
    {"setpirkoinvite", callBackCash},
    {"setpirkoreward", callBackPirkoAcceptReward},
    {"infopirkoreward", callBackPirkoInfoReward},
});

}  // namespace

void ZupCallBackSocial::callBackAddInviteFriend(const Reply& reply) {
  const Reply reward = reply["data"];
  if (reply.ok() && reward.size() == 0) return;
  // The messenger has sent the message, whatever the server makes of it.
  player().messagedFriends.push_back({player().invitedFriend, player().getM_sYYMMDD(), 1});
  tellScreen(&UIFriendAdd::resetAddFriendCount);
  if (reply.ok())
    socialMessages::showInvitationReward(static_cast<socialMessages::Reward>(reward.at(0).asInt()),
                                         reward.at(1).asInt(), reward.at(2).asInt());
}

void ZupCallBackSocial::callBackAddAccrueFriend(const Reply& reply) {
  const Reply taken = reply["data"];
  if (!reply.ok() || taken.size() == 0) return;
  cFriendManager::GetInstance()->markRewardTaken(taken.at(0).asInt());
  applyTotals(reply["sdata"], {Total::cash});
  tellScreen(&UIFriendList::showFriends);  // it says how many are missing for the next one
  tellScreen(&UIFriendAddReward::setViewRewardPop, taken.at(1).asInt());
}

void ZupCallBackSocial::callBackRecommendSend(const Reply& reply) {
  if (reply.ok()) earnCash(reply["data"].at(0));
  auto* input = findScreen<PopupRecommendInput>();
  if (!input) return;
  if (reply.ok()) input->onFindFriend();
  else input->onNotFindFriend();
}

void ZupCallBackSocial::callBackRecommendCash(const Reply& reply) {
  if (reply.ok()) earnCash(reply["data"].at(0));
}

void ZupCallBackSocial::callBackRecommendList(const Reply& reply) {
  if (!reply.ok()) return;
  std::vector<recommendFriendinfo> newcomers;
  for (const Reply row : reply["data"])
    newcomers.push_back({row.at(0).asInt(), row.at(1).asInt64(), row.at(2).asText(), row.at(3).asAnyText()});
  player().setRcommendFriend(newcomers);
  if (!newcomers.empty()) tellScreen(&HudFriends::showRecommendIcon);
}
