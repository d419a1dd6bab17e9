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
inline constexpr int mostJobRequests = 30;

// Messages, shown with PopupXmlOneButton::notice(cashShops::reward, title, message)
enum Notice { reward = 44, collected = 49, soldOut = 50, ordersExtended = 51, cashShortAtFriends = 52 };

/// The text of a page that has nothing special to say.
std::string advice();
std::string nameOf(int64_t friendsNumber);
/// Whether the player gets the presents for the first purchase with this pack. `pack` is an index in the table.
bool isFirstPurchase(int pack);
/// Whether the player gets presents with every pack, because it would be the first purchase of the month.
bool isMonthSale();

void askToBuy(const GoldData& pack);
void askToBuy(const CashData& pack);
/// Asks whether to buy cash as a present for the friend who is being visited.
void askToGive(const CashData& pack);
/// Asks whether to buy today's sale. `onOk` has to start the payment.
void askToBuySale(const CashData& pack, const std::function<void()>& onOk);
/// Asks whether to buy an extension for part-time jobs, or says that the player already has the highest number.
void askToExtendOrders(const AlbaReqExtendData& extension);

}  // namespace cashShops
