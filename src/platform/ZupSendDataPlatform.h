#pragma once

#include <array>
#include <string>

#include "src/data/PlayerRecord.h"

/// What the platform's store is asked for, and by whom: somebody else may play when it answers.
struct Payment {
  /// What the player is buying now.
  static Payment withKey(const std::string& key);

  std::string key;  // from the game server; empty when the store wasn't asked
  int buyer = 0;
  PlayerRecord::Purchase what;
};

/// Requests that the platform sends, or that carry what only it knows: about the store, the device and the
/// messenger's friends.
namespace ZupSendData {

// The store
void callGetPaymentKey(const std::string& product, float price);
/// The platform's store has taken the money: `answer` is what it said, for the server to check. The reply's echo is
/// the key, the member who gets the cash ("0" for the player himself), and the sale of the day, 0 for none. When the
/// buyer has left, the server hears of it once he is back. False when the device has no room to remember it.
bool callPurchaseDone(const Payment& payment, const std::array<std::string, 5>& answer);
/// The same for the purchases that the server has not taken yet, in this run or an earlier one.
void callPurchaseAgain();
/// The server has taken it.
void forgetReceipt(const std::string& paymentKey);
/// `coupon` goes along when there is one.
void callEventReward(int number, const std::string& coupon = "");
void callEventRewardList();

// The device
void callPushDeviceToken();
void callDeviceID();

// The messenger
void callChangeNickName(const std::string& nickname);

}  // namespace ZupSendData

namespace ZupSendDataSocial {

void callFriends();
/// With the messenger's friends: their member numbers, separated by commas.
void callFriends(const std::string& memberNumbers);
/// With the player's own number alone.
void askForFriends();

}  // namespace ZupSendDataSocial
