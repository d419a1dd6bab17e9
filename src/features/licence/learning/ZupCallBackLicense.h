#pragma once

#include "src/net/Reply.h"

struct LicenseData;

/// Replies about licences and the rewards for complete sets of them.
namespace ZupCallBackLicense {

/// The licences of the shop that is shown, as [[number, level]].
void processForLicenseList(const Reply& licences);

/// Those of the player's own shop have come with the way back to it.
void ownListHasComeHome();

/// The server has granted it: it is the player's, and counts for its set.
void receive(const LicenseData& licence);

void callBackLicenseList(const Reply& reply);
void callBackLicenseLearn(const Reply& reply);
void callBackLicenseLevelup(const Reply& reply);
void callBackLicenseReward(const Reply& reply);
void callBackSetRewardExtra(const Reply& reply);
void callBackRewardSetList(const Reply& reply);
void callBackBaseLicenseMaterial(const Reply& reply);

}  // namespace ZupCallBackLicense

/// Replies about the materials that licences are levelled up with.
namespace ZupCallBackLicenseMtrl {

void callBackLicenseMtrlList(const Reply& reply);
void callBackLicenseMtrlBuy(const Reply& reply);
void callBackTodayLicenseMtrl(const Reply& reply);

}  // namespace ZupCallBackLicenseMtrl
