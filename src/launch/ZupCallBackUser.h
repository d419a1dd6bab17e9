#pragma once

class Reply;

/// Answers about the player himself: his account, the shop that opens and his money. The start-up reply leads to a
/// shop's resources; when they are here, the play scene calls CallSeverAfterLoadResource.
class ZupCallBackUser {
 public:
  // ZupCallBackUser.cpp: the way into play
  static void callBackGameInit(const Reply& reply);
  static void callBackNewCharacMake(const Reply& reply);
  static void callBackServerTime(const Reply& reply);
  static void callBackgetpushoption(const Reply& reply);
  static void callBackGetGuestSocialID(const Reply& reply);
  /// Asks for all that play needs, the first time; then only for the clerks' work in the shop that is shown.
  static void CallSeverAfterLoadResource();

  // ZupCallBackUserVisit.cpp: from shop to shop
  static void callBackFriendInit(const Reply& reply);
  /// Loads the player's own shop, whichever was to be shown.
  static void loadOwnShop();

  // ZupCallBackUserMoney.cpp: what was paid for, and sales
  static void callBackExtendMap(const Reply& reply);
  static void callBackBuyGold(const Reply& reply);
  static void callBackCrossProm(const Reply& reply);
  /// The platform's store has sold cash; the player's first purchase brings presents.
  static void callBackBuyCash(const Reply& reply);
  static void callBackBuyFirstCash(const Reply& reply);
  static void callBackIsMonthSale(const Reply& reply);
  static void callBackDailySale(const Reply& reply);
  static void callBackGetAutoTrashInfo(const Reply& reply);
  static void callBackBuyAutoTrash(const Reply& reply);
};
