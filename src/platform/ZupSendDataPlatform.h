#pragma once

#include <array>
#include <string>

/// Requests that the platform sends, or that carry what only it knows: about the store, the device and the
/// messenger's friends.
namespace ZupSendData {

// The store
void callGetPaymentKey(const std::string& product, float price);
/// The platform's store has taken the money: `answer` is what it said, for the server to check.
void callPurchaseDone(const std::string& paymentKey, const std::array<std::string, 5>& answer);
/// The same for a purchase whose report has found no server, in this run or an earlier one.
void callPurchaseAgain();
/// The server has answered.
void forgetReceipt();
/// `coupon` goes along when there is one.
void callEventReward(int number, const std::string& coupon = "");
void callEventRewardList();

// The device
void callPushDeviceToken();
void callDeviceID();

// The messenger
void callAppPlayFriendsInfo(const std::string& memberNumbers);
void callChangeNickName(const std::string& nickname);

}  // namespace ZupSendData

namespace ZupSendDataUser {

/// Notices that the device shows while the game is closed go to it.
void callSavePushToken();

}  // namespace ZupSendDataUser
