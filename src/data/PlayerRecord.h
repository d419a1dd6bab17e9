#pragma once

#include <array>
#include <cstdint>
#include <string>
#include <vector>

#include "src/app/Row.h"
#include "src/data/SalesAndEvents.h"

/// The data of the player who is signed in, grouped by feature. It is cleared when the player signs out. To change a
/// value that has limits or other rules, use the functions of ZupGameData.
struct PlayerRecord : SalesAndEvents {
  std::string shownOwnerUserId;      // user id of the owner of the shop that is shown
  int64_t shownOwnerMemberNo = 0;    // member number of the same owner; at home, the player's own
  std::array<int, 4> pushOptions{};  // which push messages the player wants: 0 for on, 1 for off

  // Money
  int64_t gold = 0;
  int cash = 0;
  int hearts = 0;        // a currency that the player earns by visiting and helping friends
  int64_t goldKeys = 0;  // a currency that opens mystery boxes
  int64_t maxGoldKeys = 0;
  int64_t wingsEndTime = 0;  // until then the clerks walk faster, in seconds of the device's clock (data/wings.h)

  // Level and experience
  int level = 1;
  int experience = 0;        // towards the next level
  int shownFriendLevel = 1;  // level of the friend whose shop is shown

  // Beauty products
  int beautyProducts = 0;
  int maxBeautyProducts = 0;  // as many as the shop's cabinets can hold

  // Action points, which grow with time; nothing costs any. Popularity, which brings customers.
  int actionPoints = 100;
  int maxActionPoints = 1;         // stays 1 until it is worked out for a new player
  int64_t actionPointsGrewAt = 0;  // when the action points last grew, in device seconds; 0 while they don't grow
  float popularity = 5;
  int secondsBetweenCustomers = 20;  // seconds from one customer to the next
  int popularityRewardGold = 0;      // gold for the shop's popularity, as the server says; nothing shows it

  // The shop
  int shopSize = 6;               // length of a side in tiles
  int shopExtensionStep = 1;      // 1 for a new shop; each extension adds 1
  int levelForShopExtension = 1;  // only for a message, which says that the next extension needs this level
  int gender = 2;                 // the player's own: 0 for a woman, 1 for a man, 2 until it is known
  int shownOwnerGender = 2;       // gender of the owner of the shop that is shown

  // Daily bonus
  int daysInARow = 1;                      // how many days in a row the player has come
  bool isDailyBonusPending = false;        // the server has to be asked for it
  bool isDailyBonusPopupDeferred = false;  // its pop-up waits until the shop is in front
  // Deliveries of beauty products that are collected too late go back, unless a friend saves them
  // Member number of a friend who saved a delivery for the player. 0 if there is none, or when a message has said so.
  int64_t friendWhoSavedDelivery = 0;
  int savedDeliveryStatus = 0;  // above 0 if the player has already saved one for the friend whose shop is shown

  // Shops and events
  int selectedGoldPack = 0;       // the pack of gold that the player wants to buy, from 1
  int earlierCashPurchases = -1;  // 1 if the player has bought cash before, 0 if not, -1 if unknown
  int eventPromotionKind = 0;     // kind of the event notice, or 0
  std::string eventPromotionUrl;

  /// What the player is buying in the platform's store.
  struct Purchase {
    std::string product = "0";
    int priceInWon = 0;
    std::string receiver = "0";    // member number of the friend who gets it; "0" for the player himself
    bool isFirstPurchase = false;  // comes with the presents for a first purchase
    int dailySaleNumber = 0;       // number of the daily sale, or 0
  } purchase;

  /// Gold, experience, beauty products and hearts, in this order.
  using Amounts = std::array<int, 4>;
  /// What the player has earned in play. The game adds it up and sends it to the server from time to time: a save.
  struct Activity {
    Amounts earned{};      // not part of any save yet
    int gainCount = 0;     // how often the player has earned something since the last successful save
    int gainsPerSave = 0;  // a save starts when he has earned something this many times
    /// The last save. Until its result is known, it is repeated with the same key, so that the server counts it only
    /// once.
    struct Save {
      /// `settled`: no save is running. `pending`: the reply is still to come. `unanswered`: the reply was lost.
      enum State { settled, pending, unanswered } state = settled;
      Amounts amounts{};  // what it adds to the server's totals
      std::string key;
      bool isRepeated = false;    // was sent before, but got no reply
      bool areTotalsOld = false;  // the next reply may contain old totals, so new ones are requested after it

      /// Whether it is unknown if the server's totals already include this save.
      bool isInDoubt() const { return state == unanswered || isRepeated; }
    } save{};
    bool areStoredGainsIncluded =
        false;  // `earned` already includes what the device had stored when the game ended last
    /// The next reply to a save has to replace all of the player's totals. Otherwise hearts and beauty products stay
    /// as they are, because the player may have earned some since the save.
    bool mustReplaceAllTotals = false;
  } activity;
  // Unsaved earnings are stored on the device with this encryption (StoredActivity.h). 32 hexadecimal digits each.
  // Both come with the start-up reply, and a new vector comes with each save.
  std::string cipherKey;
  std::string cipherVector;

  /// What sold clothes have earned while the application was in the background.
  struct Away {
    int gold = 0;
    int experience = 0;
    int bonusGold = 0;
    int bonusExperience = 0;
  } away;
  std::string lastVisitDate;  // as the server writes times
  std::string lastDay;        // the last day on which the player was in his shop, YYMMDD

  // From the start of the application to play
  // Some requests are only sent once in a session. The first flag is for those that follow the player's own data, the
  // second for those that follow the download of the first shop's pictures: quests, licences and so on.
  bool areStartupRequestsDue = false;
  bool areRequestsAfterDownloadDue = true;

  // Visits
  bool isSwitchingShop = false;  // another shop is being loaded, and the one on the screen stands still
  bool isCleaningDue = false;    // dirt has gathered since the last visit
  bool isThankYouDue = false;    // the server has to be asked which friends thank the player for a gift
  int visitReward = -1;          // hearts for the last visit to a friend; -1 before the first one

  // What the screens about friends remember
  int friendSortMode = 0;                    // a value of friendOrder
  int64_t lastMessageReceiver = 0;           // member number of the friend who was sent the last message
  std::vector<int> friendsWithoutJobOffers;  // user ids of friends who can't give the player another part-time job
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
  int giftClerk = 0;  // the clerk to whom the player gives a present
  // The server hasn't answered yet: the purchase of clothes, and the order of beauty products
  bool isClothesPurchasePending = false;
  bool isProductOrderPending = false;

  // A small game in which the player chooses clothes for customers
  int dressUpGameLevel = 1;  // the player's level in this game
};
