#pragma once

struct AlbaReqExtendData;
struct CashData;
struct GoldData;

/// The shops that sell cash and gold: what they and the rest of the game ask about money. They wait while the player
/// answers.
namespace cashShops {

// By their numbers, where money is short: PopupTwoButton::open(cashShops::cashShort)
enum Kind { cashShort = 0, goldShort = 1, cashShortForCollection = 14 };
// PopupXmlOneButton::notice(cashShops::reward, ...), and the others
enum Notice { reward = 44, collected = 49, packChosen = 50, ordersExtended = 51, cashShortAtFriends = 52 };
// PopupXmlTwoButton::open(cashShops::moreCash)
enum Question { moreCash = 2 };

void askToBuy(const GoldData& pack);
void askToBuy(const CashData& pack);
/// As a present for a friend.
void askToGive(const CashData& pack);
void askToBuySale(const CashData& pack);
/// Room for more part-time jobs.
void askToExtendOrders(const AlbaReqExtendData& extension);

/// Stands over everything without a button, from the way to the platform's store until the payment is done, refused
/// or given up.
void showPaymentWait(const char* title, const char* message);
void endPaymentWait();

}  // namespace cashShops
