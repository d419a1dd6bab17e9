#pragma once

#include <array>
#include <cstdint>
#include <string>
#include <vector>

#include "src/app/Row.h"
#include "src/data/SalesAndEvents.h"

/// What the game remembers of the player himself, grouped by the feature that owns it. It goes with him: nothing here
/// outlives his session. ZupGameData has the functions for what follows rules.
struct PlayerRecord : SalesAndEvents {
  std::string shownUserId;    // of the owner of the shop shown, as the server writes it
  int64_t shownMemberNo = 0;  // his member number; the player's own at home
  std::array<int, 4> pushOptions{};

  // Money
  int64_t gold = 0;
  int cash = 0;
  int hearts = 0;
  int64_t goldKeys = 0;
  int64_t goldKeyMaximum = 0;
  int64_t remainWing = 0;  // when the wing's effect ends, in seconds

  // Level and experience
  int level = 1;
  int experience = 0;
  int friendLevel = 1;  // of the friend whose shop is shown

  // Beauty products
  int beautyProducts = 0;
  int beautyProductLimit = 0;

  // Action points, popularity, and the customers it draws
  int actionPoints = 100;
  int actionPointLimit = 1;
  int64_t lastAddAPtime = 0;  // device seconds; 0 when nothing is growing
  float popularity = 5;
  int createClientTime = 20;
  int popularityRewardGold = 0;

  // The shop
  int shopSize = 6;
  int shopExtensionStep = 1;
  int shopExtendLv = 1;
  int gender = 2;           // the player's own
  int shownShopGender = 2;  // of the owner of the shop shown

  // Daily bonus
  int dailyBonusCombo = 1;
  bool isDailyBonusPending = false;        // joined days are to be asked for
  bool isDailyBonusPopupDeferred = false;  // its popup waits until the shop is in front
  int64_t deliveryKeeper = 0;              // the friend who has taken one in, until the player is told
  int reviveStatus = 0;

  // Shops and events
  int selectGold = 0;
  int firstBuyFlag = -1;       // 1 once cash was bought
  int eventPromotionKind = 0;  // not 0 when there is an event notice to show
  std::string eventPromotionUrl;

  /// What the player is buying in the platform's store.
  struct Purchase {
    std::string product = "0";
    int amount = 0;              // in won
    std::string receiver = "0";  // the member who gets it, or nobody but the player himself
    bool isFirst = false;        // with the presents of a first purchase
    int saleOfTheDay = 0;        // its number, or none
  } purchase;

  // Gold, experience, beauty products and hearts that were earned in play
  using Amounts = std::array<int, 4>;
  struct Activity {
    Amounts earned{};  // and in no save yet
    int gains = 0;     // how many, since the last save was carried out
    int gainsForASave = 0;
    /// Until the server says what became of it the same is sent again, under the same key, and so counts once.
    struct Save {
      enum State { settled, onItsWay, unheard } state = settled;
      Amounts gains{};
      std::string key;
      bool isRepeated = false;
      bool areTotalsOld = false;  // those of the answer to come: newer ones are asked for then

      /// What the server tells now may count it already, or not.
      bool isInDoubt() const { return state == unheard || isRepeated; }
    } save{};
    bool isRestored = false;    // what an earlier run has left is in here, too
    bool areTotalsDue = false;  // the next answer's, all of them
  } activity;
  std::string cipherKey;  // 32 hexadecimal digits each, from the start-up reply
  std::string cipherVector;

  // While the application was away
  struct Away {
    int gold = 0;
    int experience = 0;
    int bonusGold = 0;
    int bonusExperience = 0;
  } away;
  std::string lastVisitDate;  // as the server writes times
  std::string lastDay;        // on which he was seen in his shop, YYMMDD

  // The road from launch to play
  bool areFirstStepsDue = false;    // once the player is known
  bool isFirstResourceLoad = true;  // the first shop of a session sends the start-up requests

  // Visits
  bool isSwitchingShop = false;  // another shop is being loaded: the one shown rests
  bool isCleaningDue = false;    // dirt has gathered since the last visit
  bool isThankYouDue = false;    // for the gifts of those who visited
  int visitReward = -1;

  // Friends, as the screens about them leave them
  int friendSortMode = 0;
  int64_t invitedFriend = 0;            // his member number
  std::vector<int> friendsWithoutJobs;  // user ids of those who can't take one more
  /// Friends of the messenger who were written to.
  struct Messaged {
    int64_t memberNo = 0;
    std::string date;  // YYMMDD
    int state = 0;
  };
  std::vector<Messaged> messagedFriends;

  // What waits for the player
  Rows orderListR;  // clothes orders received, and the player's own
  Rows orderListO;
  Rows inbox;                            // unread letters
  std::vector<int> guaranteedMaterials;  // the next drops, in order
  bool isGoldKeyGiftPending = false;     // it has still to drop into his shop
  int goldKeyGift = 0;

  // Clerks, and the screens about them
  int giftClerk = 0;
  bool isClerkDressInFlight = false;
  bool isBeautyOrderInFlight = false;

  // The coordination game
  int dpGameLevel = 1;
};
