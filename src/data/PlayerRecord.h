#pragma once

#include <array>
#include <cstdint>
#include <string>
#include <vector>

#include "src/app/Row.h"
#include "src/data/SalesAndEvents.h"

/// The data of the player who is signed in, grouped by feature. It is cleared when he leaves. Values that follow
/// rules have functions in ZupGameData.
struct PlayerRecord : SalesAndEvents {
  std::string shownUserId;           // user id of the owner of the shop that is shown
  int64_t shownMemberNo = 0;         // member number of the same owner; at home, the player's own
  std::array<int, 4> pushOptions{};  // which push messages the player wants: 0 for on, 1 for off

  // Money
  int64_t gold = 0;
  int cash = 0;
  int hearts = 0;
  int64_t goldKeys = 0;
  int64_t goldKeyMaximum = 0;
  int64_t wingsEndTime = 0;  // when the wings stop working, in seconds of the device's clock

  // Level and experience
  int level = 1;
  int experience = 0;
  int shownFriendLevel = 1;  // level of the friend whose shop is shown

  // Beauty products
  int beautyProducts = 0;
  int beautyProductLimit = 0;

  // Action points, popularity, and the customers it draws
  int actionPoints = 100;
  int actionPointLimit = 1;        // stays 1 until it is worked out for a new player
  int64_t actionPointsGrewAt = 0;  // when the action points last grew, in device seconds; 0 while they don't grow
  float popularity = 5;
  int secondsBetweenCustomers = 20;  // seconds from one customer to the next
  int popularityRewardGold = 0;

  // The shop
  int shopSize = 6;               // length of a side in tiles
  int shopExtensionStep = 1;      // 1 for a new shop; each extension adds 1
  int levelForShopExtension = 1;  // the level that a message names for the next extension
  int gender = 2;                 // the player's own: 0 for a woman, 1 for a man, 2 until it is known
  int shownOwnerGender = 2;       // gender of the owner of the shop that is shown

  // Daily bonus
  int dailyBonusCombo = 1;                 // how many days in a row the player has come
  bool isDailyBonusPending = false;        // the server has to be asked for it
  bool isDailyBonusPopupDeferred = false;  // its pop-up waits until the shop is in front
  int64_t friendWithDelivery = 0;  // a friend who has kept a delivery for the player; 0 after the player was told
  int savedDeliveryStatus =
      0;  // above 0 if the player has already saved the delivery of the friend whose shop is shown

  // Shops and events
  int selectedGoldPack = 0;       // the gold pack that the player wants to buy
  int earlierCashPurchases = -1;  // 1 if the player has bought cash before, 0 if not, -1 if unknown
  int eventPromotionKind = 0;     // kind of the event notice, or 0
  std::string eventPromotionUrl;

  /// What the player is buying in the platform's store.
  struct Purchase {
    std::string product = "0";
    int amount = 0;              // in won
    std::string receiver = "0";  // member number of the friend who gets it; "0" for the player himself
    bool isFirst = false;        // comes with the presents for a first purchase
    int saleOfTheDay = 0;        // number of the daily sale, or 0
  } purchase;

  // What was earned in play: gold, experience, beauty products and hearts, in this order
  using Amounts = std::array<int, 4>;
  struct Activity {
    Amounts earned{};      // not part of any save yet
    int gains = 0;         // number of gains since the last successful save
    int gainsPerSave = 0;  // a save starts after this many gains
    /// The last save. Until its result is known, it is repeated with the same key, so that the server counts it only
    /// once.
    struct Save {
      enum State { settled, pending, unanswered } state = settled;
      Amounts gains{};
      std::string key;
      bool isRepeated = false;
      bool areTotalsOld = false;  // the next reply may contain old totals, so new ones are requested after it

      /// Whether it is unknown if the server's totals already include this save.
      bool isInDoubt() const { return state == unanswered || isRepeated; }
    } save{};
    bool isRestored = false;    // what an earlier run left on the device has been added
    bool areTotalsDue = false;  // all totals of the next reply have to be taken over
  } activity;
  // 32 hexadecimal digits each. Both come with the start-up reply, and a new vector comes with each save.
  std::string cipherKey;
  std::string cipherVector;

  // Earned while the application was away
  struct Away {
    int gold = 0;
    int experience = 0;
    int bonusGold = 0;
    int bonusExperience = 0;
  } away;
  std::string lastVisitDate;  // as the server writes times
  std::string lastDay;        // the last day on which the player was in his shop, YYMMDD

  // From the start of the application to play
  bool areStartupRequestsDue = false;  // some requests have to be sent when the data about the player arrives
  bool isFirstResourceLoad = true;     // the first shop of a session still has to send the start-up requests

  // Visits
  bool isSwitchingShop = false;  // another shop is being loaded, and the one on the screen stands still
  bool isCleaningDue = false;    // dirt has gathered since the last visit
  bool isThankYouDue = false;    // the server has to be asked which friends thank the player for a gift
  int visitReward = -1;          // hearts for the last visit to a friend; -1 before the first one

  // What the screens about friends remember
  int friendSortMode = 0;               // a value of friendOrder
  int64_t lastMessageReceiver = 0;      // member number of the friend who was sent the last message
  std::vector<int> friendsWithoutJobs;  // user ids of friends who can't give another part-time job
  /// A friend on the messenger to whom the player has sent a message.
  struct MessagedFriend {
    int64_t memberNo = 0;
    std::string date;  // YYMMDD
    int state = 0;     // 1 after a message, 2 if no other message is possible today
  };
  std::vector<MessagedFriend> messagedFriends;

  // What waits for the player
  Rows receivedClothesOrders;            // clothes orders from friends
  Rows ownClothesOrders;                 // the player's own clothes orders
  Rows inbox;                            // unread letters
  std::vector<int> guaranteedMaterials;  // numbers of the next materials to be found, in this order
  bool isGoldKeyGiftPending = false;     // the gift still has to drop into the player's shop
  int goldKeyGift = 0;                   // number of keys in the gift

  // Clerks, and the screens about them
  int giftClerk = 0;  // the clerk who gets the present
  // The server hasn't answered yet: the purchase of clothes, and the order of beauty products
  bool isClothesPurchasePending = false;
  bool isProductOrderPending = false;

  // The coordination game
  int coordinationGameLevel = 1;  // the player's level in this game
};
