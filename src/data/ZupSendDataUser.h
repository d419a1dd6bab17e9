#pragma once

#include <cstdint>
#include <span>
#include <string>

#include "src/net/ZupSendData.h"

/// The screen to open once what was earned is saved. The numbers travel with the request.
enum class tActivityNextMenuType {
  none = 0,
  questMenu = 1,  // of a slot
  cashShop = 2,   // on a tab
  training = 3,   // two arguments of onStartTrainingScene
  styleBook = 4,  // three of onStartStyleBook
  decoShop = 5,   // on a tab
  employees = 6,
  licenses = 7,        // of a kind, on a licence
  beautyMagazine = 8,  // on a licence
  options = 9,
  mysteryShop = 10,
  collections = 11,  // on a page
  shopClass = 12,    // not 0 when asked for from the menu
  friendVisit = 13,
  beautyProducts = 14,  // four of onStartBeautyProducts
  friendAdd = 15
};

/// Requests about the player himself.
class ZupSendDataUser : public ZupSendData {
 public:
  // ActivitySave.cpp: small gains are gathered and saved together
  /// Something was earned. `saveNow` doesn't wait for more.
  static void callSaveActivityArray(int gold, int experience, int beautyProducts, int hearts, bool saveNow);
  /// Saves what was earned and opens the screen when that is done, at once when there is nothing to save. Does
  /// nothing while a save is on its way.
  static void callSaveActivityToServer(tActivityNextMenuType menu = {}, int a = 0, int b = 0, int c = 0, int d = 0);
  /// Whether anything is stored that was not saved. Repairs the store.
  static bool callSaveDataValueZore();

  // Accounts and shops
  static void callGameInit();
  /// Loads the shop that is to be shown, a friend's or the player's own.
  static void callFriendInit();
  /// `worn` is what the new player's paper doll wears, an item for each of its parts.
  static void callNewCharacMake(int gender, std::span<const int> worn);
  static void callGetGuestSocialID();
  static void callGetServerTime();
  /// `money` is 0 for nothing, 1 for gold, 2 for cash, 3 for hearts.
  static void callExtendMap(int newSize, int money);

  // Gold, sales and gifts
  static void callBuyGold();
  static void callCrossPromotion();
  static void callGiveCafeJoin();
  /// The reply opens the sale when `origin` is 0.
  static void callMonthSale(int origin);
  static void callDailySale();
  static void callGiftCashReceive();
  static void callGiftCashThank();
  static void callGetAutoTrashInfo();
  static void callBuyAutoTrash(int number, int costType, int cost, int time);

  // Notices that the device shows while the game is closed
  static void callSavePushToken();
  static void callGetPushToken(int userId);
  static void callSetPushToken();
  static void callSetPushclerkwork(int64_t seconds, const std::string& clerkName);
};
