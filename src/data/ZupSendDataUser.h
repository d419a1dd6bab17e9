#pragma once

#include <cstdint>
#include <span>
#include <string>

#include "src/data/Price.h"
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
namespace ZupSendDataUser {

// ActivitySave.cpp: small gains are gathered and saved together
/// Something was earned. `saveNow` doesn't wait for more.
void callSaveActivityArray(int gold, int experience, int beautyProducts, int hearts, bool saveNow);
/// Saves what was earned and opens the screen when that is done, at once when there is nothing to save. Does
/// nothing while a save is on its way.
void callSaveActivityToServer(tActivityNextMenuType menu = {}, int a = 0, int b = 0, int c = 0, int d = 0);
/// Whether anything is stored that was not saved. Repairs the store.
bool callSaveDataValueZore();

// Accounts and shops
void callGameInit();
/// Loads the shop that is to be shown, a friend's or the player's own.
void callFriendInit();
/// `worn` is what the new player's paper doll wears, an item for each of its parts.
void callNewCharacMake(int gender, std::span<const int> worn);
void callGetGuestSocialID();
void callGetServerTime();
void callExtendMap(int newSize, Money money);

// Gold, sales and gifts
void callBuyGold();
void callCrossPromotion();
void callGiveCafeJoin();
/// The reply opens the sale when `origin` is 0.
void callMonthSale(int origin);
void callDailySale();
void callGiftCashReceive();
void callGiftCashThank();
void callGetAutoTrashInfo();
void callBuyAutoTrash(int number, const Price& price, int time);

// Notices that the device shows while the game is closed
void callGetPushToken(int userId);
void callSetPushToken();
void callSetPushclerkwork(int64_t seconds, const std::string& clerkName);

}  // namespace ZupSendDataUser

namespace ZupSendData {

/// How many action points there are, and since when the next one grows.
void saveAP();
void callConfirmLevelUp();

}  // namespace ZupSendData
