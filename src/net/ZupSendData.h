#pragma once

#include <array>
#include <cstdint>
#include <initializer_list>
#include <mutex>
#include <string>

#include "engine/Value.h"

/// What all requests to the game server share. A feature's builders are static functions of a class derived from this
/// one, a Request each.
class ZupSendData {
 public:
  static void initMutex() { buildMutex(); }
  /// Held while a request is built: they leave one by one.
  static std::recursive_mutex& buildMutex();

  /// Whether requests of this mode carry the session; those that open an account or the session itself don't.
  static bool isNeedSesskeyDB(const std::string& mode);
  /// Compact, members by name, UTF-8 as it stands. What is empty is written as null.
  static std::string getJsonString(const Value& value);

  /// What a request leaves for its reply where two kinds of requests share a mode.
  enum CallType { completedOrder = 2, freeMaterial = 3 };
  static std::string getCallType(unsigned slot) { return slot < callTypes.size() ? callTypes[slot] : ""; }
  inline static std::array<std::string, 5> callTypes;

  // Events and the store
  /// `coupon` goes along when there is one.
  static void callEventReward(int number, const std::string& coupon = "");
  static void callEventRewardList();
  static void callGetPaymentKey(const std::string& product, float price);
  /// The platform's store has taken the money: `answer` is what it said, for the server to check.
  static void callPurchaseDone(const std::string& paymentKey, const std::array<std::string, 5>& answer);

  // ZupSendDataOlder.cpp: requests that name their values
  static void callAppPlayFriendsInfo(const std::string& memberNumbers);
  static void callUInfo();
  static void callUInfo(const std::string& memberNo);
  static void callShopGrade(const std::string& userId);
  static void callSystemAlert();
  static void callChangeNickName(const std::string& nickname);
  static void callConfirmLevelUp();
  static void callUpdateDpGame(int experience);
  static void callSaveExt(unsigned width, unsigned height);
  static void saveEtcFuncs(const std::string& freeItems);
  static void callPushDeviceToken();
  static void callDeviceID();
  /// How many action points there are, and since when the next one grows.
  static void saveAP();

  static void callMyMtrlLoad();
  static void callHangerStackLoad();
  static void callGetFSlot();
  static void callDefaultTileInfo();
  static void callDefaultFurnitureInfo();
  static void callPurchaseFunctionalItem(int code);
  static void callAddMagicBox(int box, int moneyType);
  static void callMaterialPurchase(const Value::List& materials);
  /// Pairs of a material and how many.
  static void callMaterialFree(const Value::List& materials, int type);
  static void callMaterialFreeDaily(const Value::List& materials);
  static void callBatchClothesSet(const Value::List& clothes);
  /// Pairs of a licence and how many were sold.
  static void callSlicsale(const Value::List& sales);
  static void callHireStaff(const std::string& memberNo, const std::string& nickname, int gender, int cash);

  // Clothes orders between friends
  static void callOrderable(const std::string& fromUser, const std::string& toUser);
  static void callOrderListO();
  static void callOrderListR(int status);
  static void callSaveOrder(const std::string& license, int number, const std::string& message, int type);
  static void acceptOrder(int order);
  static void callRefuseOder(int order);
  static void callConfirmCompleteOrder(const Value::List& orders);
  static void callConfirmCompleteReceive(const Value::List& orders);

  // Friends
  static void callSaveVisitBonus(int actionPoints, int experience);
  static void callViralUpdate(int flag, const Value::List& userIds);
  static void callInbox();
  static void callLetterRemove(int letter);
  static void callPirkoAcceptReward(int64_t inviter);
  static void callPirkoInviteReward();

 protected:
  /// How the server knows this client among those of other devices.
  static constexpr int device = 2;
  static Value numbers(std::initializer_list<int> list);
  /// The user id of the friend whose shop is shown.
  static int visitedFriend();
};
