#include "src/data/ZupGameData.h"
#include "src/data/applyTotals.h"
#include "src/features/decorating/ZupSendDataItem.h"
#include "src/features/social/recommending/PirkoLink.h"
#include "src/features/social/recommending/PopupRecommendInput.h"
#include "src/net/Refused.h"
#include "src/net/ZupCallBack.h"
#include "src/play/callIfOpen.h"
#include "src/play/hud/HudFriends.h"
#include "src/ui/messages/refusal.h"

namespace {

void earnCash(const Reply& amount) { player().addCash(amount.asAmount()); }

// Rewards for invitations on the messenger. These replies have an older format, in which isReturnOk() replaces ok().

/// The reply contains the player's new amount of cash.
void callBackCash(const Reply& reply) {
  if (reply.isReturnOk()) applyTotals(reply["data"], {Total::cash});
}

void callBackPirkoAcceptReward(const Reply& reply) {
  if (!reply.isReturnOk()) return;
  callBackCash(reply);
  PirkoLink::getInstance()->setAcceptReward(true);
  PirkoLink::dialogReward(static_cast<int>(reply["data"]["pirkocash"].asInt64()));
}

/// Reads whether the player already has the reward for following an invitation. Some replies don't say it, and then
/// nothing changes.
void callBackPirkoInfoReward(const Reply& reply) {
  const Reply reward = reply["data"]["pirkoreward"];
  const bool isTaken = reply["return"].asText() == "ALREADY_REWARD";
  if (isTaken || !reward.isMissing()) PirkoLink::getInstance()->setAcceptReward(isTaken || reward.asInt64() != 0);
}

}  // namespace

namespace ZupCallBackSocial {

/// Called after the player has named a recommender. The server refuses an unknown nickname.
void callBackRecommendSend(const Reply& reply) {
  if (reply.ok()) earnCash(reply["data"].at(0));
  auto* input = findScreen<PopupRecommendInput>();
  if (!input) return;
  if (reply.ok()) input->onFindFriend();
  else if (reply.wasRefused() && reply.code() != refused::maintenance) input->onNotFindFriend();
  else showRefusal(reply, "추천인을 확인하지 못했어요.");
}

/// The cash is the player's reward for being named as a recommender.
void callBackRecommendCash(const Reply& reply) {
  if (reply.ok()) earnCash(reply["data"].at(0));
  else showRefusal(reply, "추천인 보너스를 받지 못했어요.");
}

/// Reads who has named this player as the recommender.
void callBackRecommendList(const Reply& reply) {
  if (!reply.ok()) return;
  std::vector<recommendFriendinfo> recommendedPlayers;
  for (const Reply row : reply["data"])  // [the reward's number, member number, name, state]
    recommendedPlayers.push_back({row.at(0).asInt(), row.at(1).asInt64(), row.at(2).asText(), row.at(3).asText()});
  player().setRcommendFriend(recommendedPlayers);
  if (!recommendedPlayers.empty()) callIfOpen(&HudFriends::showRecommendIcon);
}

}  // namespace ZupCallBackSocial

namespace {

/// Called if the reply about a reward was lost. The reply to callMyShopItem() also contains the player's cash.
constexpr auto requestCash = &ZupSendDataItem::callMyShopItem;

// `elementsNeeded`: a reply with fewer elements in "data" counts as lost.
const ReplyHandlers handlers({
    {"recmddo", ZupCallBackSocial::callBackRecommendSend, /*elementsNeeded=*/1},
    {"recmdreward", ZupCallBackSocial::callBackRecommendCash, /*elementsNeeded=*/1},
    {"recmdlist", ZupCallBackSocial::callBackRecommendList, harmlessIfLost},
    {"checkpromotion", callBackCash, requestCash},
    {"setpirkoinvite", callBackCash, requestCash},
    {"setpirkoreward", callBackPirkoAcceptReward, requestCash},
    {"infopirkoreward", callBackPirkoInfoReward, harmlessIfLost},
});

}  // namespace
