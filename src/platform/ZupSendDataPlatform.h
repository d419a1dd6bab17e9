#pragma once

#include <array>
#include <string>

#include "src/data/PlayerRecord.h"

/// A purchase in the platform's store, and who made it. When the store replies, somebody else may be playing.
struct Payment {
  /// Returns what the player is buying now, with this key.
  static Payment withKey(const std::string& key);

  std::string key;  // from the game server; empty if the store wasn't asked
  int buyer = 0;
  PlayerRecord::Purchase purchase;
};

/// Requests to the game server about the store, the device, and the friends on the messenger.
namespace ZupSendData {

// The store
void callGetPaymentKey(const std::string& product, float price);
/// Reports to the game server that the store has received the money. `answer` is the store's reply, which the server
/// checks. If the buyer is no longer signed in, the report is sent when the buyer returns. Returns false if the
/// device has no room to save the report.
///
/// The server's reply repeats three values (its "echo"): the payment key, the member who gets the cash ("0" for the
/// player), and the number of the daily sale (0 for none).
bool callPurchaseDone(const Payment& payment, const std::array<std::string, 5>& answer);
/// Sends all reports again that the server hasn't accepted yet, including those from earlier runs.
void callPurchaseAgain();
/// Deletes the saved report of a purchase. Call this when the server has accepted it.
void forgetReceipt(const std::string& paymentKey);
/// Requests the reward of an event. For coupons, which count as an event, `coupon` is the number that was typed.
void callEventReward(int eventNumber, const std::string& coupon = "");
void callEventRewardList();

// The device
/// Sends the id under which the device receives messages while the game is closed.
void callPushDeviceToken();
/// Sends the id of the device itself.
void callDeviceID();

// The messenger
void callChangeNickName(const std::string& nickname);

}  // namespace ZupSendData

namespace ZupSendDataSocial {

/// Requests the player's friends, whom the server knows. Sends only the player's user id.
void callFriends();
/// Like callFriends(), but also sends `memberNumbers`: numbers of members of the messenger, separated by commas.
void callFriends(const std::string& memberNumbers);
/// The usual request for the friends. Sends the player's user id and the player's own member number.
void requestFriends();

}  // namespace ZupSendDataSocial
