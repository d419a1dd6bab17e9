#pragma once

#include <cstdint>
#include <functional>
#include <string>

struct AlbaReqExtendData;
struct CashData;
struct GoldData;

/// The questions, messages and rules that the cash shops and the offers share.
namespace cashShops {

/// The player's level from which daily and monthly sales are offered.
inline constexpr int firstLevelWithSales = 5;
/// The values of getMonthSaleState(). The sale is on until the player has bought cash in this month.
inline constexpr int monthSaleOff = 0, monthSaleOn = 1;
/// The pack of cash that comes with the presents for the first purchase: its index in the table.
inline constexpr int packForFirstPurchase = 3;
/// The highest number of part-time jobs that can be requested at the same time. More can't be bought.
inline constexpr int maxJobRequests = 30;

/// Numbers of messages, for PopupXmlOneButton::open() and openWithText().
enum Notice {
  purchaseResult = 44,         // how a purchase has ended, or whether a coupon was accepted
  rewardBought = 49,           // the player has paid cash for a reward of a collection
  extensionLimitReached = 50,  // the player already has the highest number of extensions
  jobRequestsExtended = 51,    // one more part-time job can be requested
  tooLittleCashAtFriends = 52  // the player wants to buy something in a friend's shop, and can't pay for it
};

/// The text above the goods of a page that has no text of its own.
std::string defaultAdvice();
/// The nickname of the friend with this member number, or "친구" (friend) if it is unknown.
std::string friendName(int64_t memberNo);
/// Whether this pack of cash comes with the presents for the first purchase. Only one pack does, and only if the
/// player has never bought cash. `packIndex` is an index in the table.
bool hasFirstPurchasePresents(int packIndex);
/// Whether the shops offer presents with every pack, because it would be the first purchase of the month.
bool isMonthSaleOn();

void askToBuy(const GoldData& pack);
void askToBuy(const CashData& pack);
/// Asks the player whether to buy cash as a present for the friend who is being visited.
void askToGiveCash(const CashData& pack);
/// Asks the player whether to buy today's sale. `onAccepted` has to start the payment.
void askToBuySale(const CashData& pack, const std::function<void()>& onAccepted);
/// Asks the player whether to buy an extension for part-time jobs, or says that no more can be bought.
void askToExtendJobRequests(const AlbaReqExtendData& extension);

}  // namespace cashShops
