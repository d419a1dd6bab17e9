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
  std::array<int, 4> pushOptions{};  // for each kind of push message: 0 if the player wants it, 1 if not

  // Money
  int64_t gold = 0;
  int cash = 0;
  int hearts = 0;        // a currency that the player earns by visiting friends and by having visitors
  int64_t goldKeys = 0;  // a currency that opens mystery boxes
  int64_t maxGoldKeys = 0;
  /// The clerks walk faster until this time, in seconds of the device's clock (data/wings.h).
  int64_t wingsEndTime = 0;

  // Level and experience
  int level = 1;
  int experience = 0;        // earned since the player reached this level
  int shownFriendLevel = 1;  // level of the friend whose shop is shown

  // Beauty products
  int beautyProducts = 0;
  int maxBeautyProducts = 0;  // how many the shop's cabinets can hold

  // Action points: their number grows with time, but nothing in the game costs any
  int actionPoints = 100;
  int maxActionPoints = 1;         // 1 means that the real limit isn't known yet
  int64_t actionPointsGrewAt = 0;  // when they last grew, in seconds of the device's clock; 0 while they don't grow

  // How often customers come depends on the points in DecoPop, not on `popularity`
  float popularity = 5;
  int secondsBetweenCustomers = 20;
  int popularityRewardGold = 0;  // comes from the server; not used

  // The shop
  int shopSize = 6;               // length of a side in tiles
  int shopExtensionStep = 1;      // 1 for a new shop; each extension adds 1
  int levelForShopExtension = 1;  // not used
  int gender = 2;                 // the player's gender: 0 for a woman, 1 for a man, 2 until it is known
  int shownOwnerGender = 2;       // gender of the owner of the shop that is shown

  // Daily bonus
  int daysInARow = 1;                      // how many days in a row the player has played
  bool isDailyBonusRequestDue = false;     // the server has to be asked for the bonus
  bool isDailyBonusPopupDeferred = false;  // the bonus is shown as soon as the shop is in front

  // Saved deliveries: a friend can save beauty products that the player didn't collect in time
  /// Member number of the friend who has saved a delivery for the player. 0 if there is none, or if the player
  /// already knows it.
  int64_t deliverySaverMemberNo = 0;
  int savedDeliveryStatus = 0;  // above 0 if the player has saved a delivery for the friend whose shop is shown

  // Shops and events
  int selectedGoldPack = 0;       // number of the pack of gold that the player wants to buy, counted from 1
  int earlierPurchaseState = -1;  // 1 if the player has bought cash before, 0 if not, -1 if unknown
  // The notice about the current event: its kind (0 if there is none), and the address of the page that it opens
  int eventNoticeKind = 0;
  std::string eventNoticeUrl;

  /// What the player is buying in the platform's store.
  struct Purchase {
    std::string product = "0";
    int priceInWon = 0;
    /// Member number of the friend who gets the product. "0" for the player himself.
    std::string receiverMemberNo = "0";
    bool isFirstPurchase = false;  // the player also gets the presents for a first purchase
    int dailySaleNumber = 0;       // number of the daily sale to which the product belongs, or 0
  } purchase;

  /// Gold, experience, beauty products and hearts, in this order.
  using Amounts = std::array<int, 4>;
  /// What the player has earned in play. The game adds up the gains. From time to time it sends them to the server:
  /// this is called a save.
  struct Activity {
    Amounts earned{};      // not part of any save yet
    int gainCount = 0;     // how often the player has earned something since the last successful save
    int gainsPerSave = 0;  // a save starts when `gainCount` has reached this number
    /// The last save. Until its result is known, it is repeated with the same key, so that the server counts it only
    /// once.
    struct Save {
      /// `settled`: no save is running. `pending`: the server hasn't answered yet. `unanswered`: the reply was lost.
      enum State { settled, pending, unanswered } state = settled;
      Amounts amounts{};          // what this save adds to the server's totals
      std::string key;            // identifies this save to the server
      bool isRepeated = false;    // this save was sent before, but the reply was lost
      bool areTotalsOld = false;  // the next reply may contain old totals; the game then requests new ones

      /// True if the game can't know whether the server's totals already include this save.
      bool isInDoubt() const { return state == unanswered || isRepeated; }
    } save{};
    /// The device stores unsaved gains, because the game may end at any time. The first save includes those of the
    /// last run, and sets this to true.
    bool areStoredGainsIncluded = false;
    /// The next reply to a save has to replace all of the player's totals. If this is false, the reply doesn't change
    /// his hearts and beauty products, because he may have earned some since the save.
    bool mustReplaceAllTotals = false;
  } activity;
  // The device encrypts the gains that it stores (StoredActivity.h). These are the cipher's key and initial vector,
  // 32 hexadecimal digits each. The server sends both at the start, and a new vector after each save.
  std::string cipherKey;
  std::string cipherVector;

  /// What the shop has earned by selling clothes from hangers while the application was in the background. This game
  /// has no hangers, so the server normally reports no such earnings.
  struct BackgroundEarnings {
    int gold = 0;
    int experience = 0;
    int bonusGold = 0;
    int bonusExperience = 0;
  } earnedInBackground;
  std::string lastVisitTime;  // when the player last entered a shop, YYMMDDhhmmss
  std::string lastDayInShop;  // the last day on which the player signed in or was in his shop, YYMMDD

  // Some requests are only sent once after each sign-in. The first flag is for requests that wait for the player's
  // data. The second is for requests that wait until the shop's pictures are downloaded: quests, licences and so on.
  bool areStartupRequestsDue = false;
  bool areRequestsAfterDownloadDue = true;

  // Visits
  bool isSwitchingShop = false;     // another shop is being loaded, and nobody moves in the shop on the screen
  bool isCleaningDue = false;       // rubbish has gathered in the shop since the player was there last
  bool isThanksRequestDue = false;  // the server has to be asked whether friends thank the player for a gift
  int heartsForLastVisit = -1;      // hearts that the last visit to a friend has earned; -1 before the first visit

  // What the screens about friends remember
  int friendListOrder = 0;                   // how the list of friends is sorted: a value of friendOrder
  int64_t lastRecipientMemberNo = 0;         // member number of the friend who was sent the last message
  std::vector<int> friendsWithoutJobOffers;  // user ids of friends who can't give the player another part-time job
  /// A friend on the messenger to whom the player has sent a message.
  struct MessagedFriend {
    int64_t memberNo = 0;
    std::string date;  // YYMMDD
    int state = 0;     // 1 for somebody without the game, 2 for a player
  };
  std::vector<MessagedFriend> messagedFriends;

  // What waits for the player
  Rows receivedClothesOrders;            // clothes orders from friends
  Rows ownClothesOrders;                 // the player's own clothes orders
  Rows inbox;                            // unread letters
  std::vector<int> guaranteedMaterials;  // materials that the player will find next while cleaning, by their numbers
  bool isGoldKeyGiftPending = false;     // the gift hasn't dropped into the player's shop yet
  int dailyGoldKeys = 0;

  // Clerks, and the screens about them
  int giftClerkId = 0;  // id of the clerk to whom the player gives a present; nothing sets it yet
  // Whether the server still has to answer a request: to dress a clerk, and to order or collect beauty products
  bool isClothesPurchasePending = false;
  bool isCabinetRequestPending = false;

  // A small game in which the player chooses clothes for customers
  int dressUpGameLevel = 1;  // the player's level in this game
};
