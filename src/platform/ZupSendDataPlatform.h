#pragma once

#include <array>
#include <string>

#include "src/data/PlayerRecord.h"

/// A purchase in the platform's store, and the player who makes it. That player is stored because somebody else may
/// be signed in when the store replies.
struct Payment {
  /// Creates the payment for what the player is buying now. `key` comes from the game server.
  static Payment withKey(const std::string& key);

  std::string key;  // the game server's key for this payment
  int buyerUserId = 0;
  PlayerRecord::Purchase purchase;
};

/// Requests to the game server about the store, the device, and the friends on the messenger.
namespace ZupSendData {

// The store
/// Requests the game server's key for a payment. The store is asked for the money when the key has arrived. `product`
/// is the product's id in the store, and `price` is in won.
void callGetPaymentKey(const std::string& product, float price);
/// Reports to the game server that the store has received the money. `storeReply` contains the five texts that
/// the store has sent; the game server checks them. If the buyer is no longer signed in, the report is sent when the
/// buyer returns. Returns false if the device has no room to save the report.
///
/// The game server's reply repeats three values (its "echo"): the payment key, the member who gets the cash ("0" for
/// the player), and the number of the daily sale to which the product belongs (0 for none).
bool sendPurchaseReport(const Payment& payment, const std::array<std::string, 5>& storeReply);
/// Sends all reports again that the server hasn't accepted yet, including those from earlier runs.
void resendPurchaseReports();
/// Deletes the saved report of a purchase. Call this when the server has accepted it.
void deletePurchaseReport(const std::string& paymentKey);
/// Requests the reward of an event. Redeeming a coupon is an event, too: `coupon` is then the number that the player
/// has typed.
void callEventReward(int eventNumber, const std::string& coupon = "");
/// Asks for which events the player has already got the reward.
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

// These three functions request the list of the player's friends from the game server. They only differ in what they
// send. Usually, call the last one.

/// Sends only the player's user id.
void callFriends();
/// Also sends `memberNumbers`, the numbers of members of the messenger, separated by commas.
void callFriends(const std::string& memberNumbers);
/// Also sends the player's own member number.
void requestFriendList();

}  // namespace ZupSendDataSocial
