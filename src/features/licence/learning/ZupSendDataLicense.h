#pragma once

#include "engine/Value.h"
#include "src/data/inventories/ZupSendDataLicenseMtrl.h"

struct LicenseData;

enum MSG_LEARN_LC { MSG_LEARN_LC_SHOP = 0 };
/// The kind of reward for a complete set of licences.
enum MSG_REWARD_KIND { MSG_REWARD_LICENSE = 0, MSG_REWARD_FURNITURE = 1 };

/// Requests about the licences that the player has learnt, and the rewards for complete sets of them.
namespace ZupSendDataLicense {

void callLicenseList();
void callLicenseLearn(const LicenseData& license, MSG_LEARN_LC kind);
void callLicenseLevelup(const LicenseData& license);
void callRewardSetList();
void callLicenseReward(int set, int reward, MSG_REWARD_KIND kind);
void callSetRewardExtra(int set);
/// Asks for the materials that the player is sure to find next while cleaning.
void callBaseLicenseMaterial();

}  // namespace ZupSendDataLicense

/// Requests about the materials that licences are levelled up with. The one that buys them is in
/// data/inventories/ZupSendDataLicenseMtrl.h, because the shop uses it, too.
namespace ZupSendDataLicenseMtrl {

void callLicenseMtrlList();
void callTodayLicenseMtrl();

}  // namespace ZupSendDataLicenseMtrl

namespace ZupSendData {

/// `sales` is a list of pairs: a licence, and how many of it were sold.
void callSlicsale(const Value::List& sales);

}  // namespace ZupSendData
