#pragma once

#include "src/net/Reply.h"

struct LicenseData;

/// Replies about licences and the rewards for complete sets of them.
namespace ZupCallBackLicense {

/// Reads the licences of the current shop, the player's own or a friend's. `licences` is a list of [number, level].
void processForLicenseList(const Reply& licences);

/// Called when the player has come back from a friend's shop and the list of the player's licences has been read.
void onOwnLicencesRestored();

/// Gives the player a licence that the server has granted, and marks it in its set.
void addGrantedLicence(const LicenseData& licence);

void callBackLicenseList(const Reply& reply);
void callBackLicenseLearn(const Reply& reply);
void callBackLicenseLevelup(const Reply& reply);
/// The reward for a complete set of licences.
void callBackLicenseReward(const Reply& reply);
/// The bonus: an extra licence that a complete set sometimes brings besides its reward.
void callBackSetRewardExtra(const Reply& reply);
/// The sets whose reward the player has received.
void callBackRewardSetList(const Reply& reply);
/// The materials that the player is sure to find next while cleaning.
void callBackBaseLicenseMaterial(const Reply& reply);

}  // namespace ZupCallBackLicense

/// Replies about the materials that licences are levelled up with.
namespace ZupCallBackLicenseMtrl {

/// All materials that the player has.
void callBackLicenseMtrlList(const Reply& reply);
/// The materials that the player has just bought, or found while cleaning.
void callBackLicenseMtrlBuy(const Reply& reply);
/// The materials that are on sale today.
void callBackTodayLicenseMtrl(const Reply& reply);

}  // namespace ZupCallBackLicenseMtrl
