#pragma once

#include <cstdint>
#include <functional>
#include <string>

struct AlbaReqExtendData;
struct CashData;
struct GoldData;

/// The questions, messages and rules that the cash shops and the offers share.
namespace cashShops {

inline constexpr int firstLevelWithSales = 5;
/// The values of getMonthSaleState(). The sale is on until the player has bought something in this month.
inline constexpr int monthSaleOff = 0, monthSaleOn = 1;
/// The highest number of part-time jobs that can be requested at the same time. More can't be bought.
inline constexpr int maxJobRequests = 30;

// Messages, shown with PopupXmlOneButton::openWithText(cashShops::purchaseResult, title, message)
enum Notice {
  purchaseResult = 44,
  rewardBought = 49,
  soldOut = 50,
  jobRequestsExtended = 51,
  cashShortAtFriends = 52
};

/// The text above the goods of a page that has no text of its own.
std::string defaultAdvice();
/// Returns "친구" (friend) if the name is unknown.
std::string friendName(int64_t memberNo);
/// Whether the player gets the presents for the first purchase with this pack. `packIndex` is an index in the table.
bool isFirstPurchase(int packIndex);
/// Whether the player gets presents with every pack, because it would be the first purchase of the month.
bool isMonthSale();

void askToBuy(const GoldData& pack);
void askToBuy(const CashData& pack);
/// Asks whether to buy cash as a present for the friend who is being visited.
void askToGive(const CashData& pack);
/// Asks whether to buy today's sale. `onAccepted` has to start the payment.
void askToBuySale(const CashData& pack, const std::function<void()>& onAccepted);
/// Asks whether to buy an extension for part-time jobs, or says that the player already has the highest number.
void askToExtendJobRequests(const AlbaReqExtendData& extension);

}  // namespace cashShops
