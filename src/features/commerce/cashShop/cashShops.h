#pragma once

#include <cstdint>
#include <functional>
#include <string>

struct AlbaReqExtendData;
struct CashData;
struct GoldData;

/// What the shops for cash, gold and useful things ask and tell, wherever they are opened.
namespace cashShops {

/// There are sales from this level on.
inline constexpr int firstLevelWithSales = 5;
/// So many part-time jobs can be asked for at a time, however much is paid.
inline constexpr int mostJobRequests = 30;

// PopupXmlOneButton::notice(cashShops::reward, ...), and the others
enum Notice { reward = 44, collected = 49, soldOut = 50, ordersExtended = 51, cashShortAtFriends = 52 };

/// What a page says that has nothing else to tell.
std::string advice();
std::string nameOf(int64_t friendsNumber);
/// Whether that pack, by its place in the table, brings the presents of a first purchase.
bool isFirstPurchase(int pack);
/// Whether every pack brings presents, since it is the month's first.
bool isMonthSale();

void askToBuy(const GoldData& pack);
void askToBuy(const CashData& pack);
/// As a present for the friend who is visited.
void askToGive(const CashData& pack);
/// Today's sale, which charges for it itself.
void askToBuySale(const CashData& pack, const std::function<void()>& onOk);
/// Room for more part-time jobs, unless he has all there is.
void askToExtendOrders(const AlbaReqExtendData& extension);

}  // namespace cashShops
