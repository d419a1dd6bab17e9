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
/// The highest number of part-time jobs that can be requested at the same time. More can't be bought.
inline constexpr int maxJobRequests = 30;

// Messages, shown with PopupXmlOneButton::openWithText(cashShops::result, title, message)
enum Notice { result = 44, rewardBought = 49, soldOut = 50, jobRequestsExtended = 51, cashShortAtFriends = 52 };

/// The text of a page that has nothing special to say.
std::string defaultAdvice();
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
