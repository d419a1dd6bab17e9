#pragma once

#include "engine/Value.h"
#include "src/data/inventories/ZupSendDataLicenseMtrl.h"

struct LicenseData;

/// Where the player learns a licence. The licence screen is the only such place.
enum MSG_LEARN_LC { MSG_LEARN_LC_SHOP = 0 };
/// The kind of reward for a complete set of licences.
enum MSG_REWARD_KIND { MSG_REWARD_LICENSE = 0, MSG_REWARD_FURNITURE = 1 };

/// Requests about the licences that the player has learnt, and the rewards for complete sets of them.
namespace ZupSendDataLicense {

/// Requests the licences that the player has.
void callLicenseList();
void callLicenseLearn(const LicenseData& licence, MSG_LEARN_LC place);
void callLicenseLevelup(const LicenseData& licence);
/// Requests the sets whose reward the player has received.
void callRewardSetList();
/// Requests the reward for a complete set. `rewardNumber` is the number of the licence or of the furniture.
void callLicenseReward(int licenceSetId, int rewardNumber, MSG_REWARD_KIND kind);
/// Requests the bonus that sometimes follows the reward for a set.
void callSetRewardExtra(int licenceSetId);
/// Asks for the materials that the player is sure to find next while cleaning.
void callBaseLicenseMaterial();

}  // namespace ZupSendDataLicense

/// Requests about the materials that licences are levelled up with. The one that buys them is in
/// data/inventories/ZupSendDataLicenseMtrl.h, because the shop uses it, too.
namespace ZupSendDataLicenseMtrl {

/// Requests the materials that the player has.
void callLicenseMtrlList();
/// Not used. Requests the materials that are on sale today.
void callTodayLicenseMtrl();

}  // namespace ZupSendDataLicenseMtrl

namespace ZupSendData {

/// Not used. Sells clothes immediately, without waiting for customers. `sales` is a list of pairs: the number of the
/// licence with which the clothes were made, and how many of them are sold.
void callSlicsale(const Value::List& sales);

}  // namespace ZupSendData
