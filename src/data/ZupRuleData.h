#pragma once

#include <array>
#include <vector>

#include "engine/Ref.h"

/// The numbers that balance the game. Each is named after its column in gameData.plist. Times are in milliseconds.
struct ZupRuleData : Ref {
  static ZupRuleData* sharedData();

  /// Reads the table, which must have been loaded. Rules that it doesn't contain keep their values.
  void initData();
  /// On the screen of shop classes, friends stand beside the class of their shops and sometimes speak. Returns the
  /// chance in percent that a friend stays silent if `friendCount` friends stand beside the same class. 100 if the
  /// table has no value for that number.
  int getM_waiting_level(int friendCount) const;

  // These times aren't in the table: how long customers ("guest") and clerks ("hair") wait between two actions
  static constexpr int guestWaitShort = 500;
  static constexpr int guestWaitLong = 2000;
  static constexpr int hairWaitShort = 2000;
  static constexpr int hairWaitLong = 3000;
  static constexpr int actionWait = 10000;  // the longest wait of both, for example of a clerk without work
  /// Decides how long a clerk's work takes for each customer: the time from one customer to the next, multiplied by
  /// this factor and by the number of clerks who are working.
  static constexpr float workTimeFactor = 1.3f;

  // How long people are busy with each service. "Guest" marks the customer's time if it differs from the clerk's.
  int motion_cut = 0;
  int motion_dye = 0;
  int motion_shampoo = 0;
  int motion_dry = 0;
  int motion_permGuest = 0;
  int motion_perm = 0;
  int motion_nail = 0;
  int motion_makeup = 0;
  int motion_massage = 0;
  int motion_tanningGuest = 0;
  int motion_tanning = 0;
  int motion_footcareGuest = 0;
  int motion_footcare = 0;
  int motion_spaGuest = 0;
  int motion_spa = 0;
  int motion_henna = 0;
  int motion_moveDelay = 0;  // before a customer gets up and walks to the next seat

  // How long people wait, and for what
  int wait_advice = 0;       // a customer: for the player's advice
  int wait_accident = 0;     // a customer: for help after an accident
  int wait_wait = 0;         // anybody: before he looks for something to do again
  int wait_serviceWait = 0;  // a customer: for a clerk
  int wait_demandWait = 0;   // a customer on the sofa: for the thing that he wants
  int Service_ment = 0;      // the pause before somebody speaks again

  // Chances of events: those of type int are in percent, those of type float go from 0 to 1
  int chance_advice = 0;        // a customer wants advice
  int chance_accident = 0;      // something goes wrong during a service
  int chance_demand = 0;        // a customer on the sofa wants something
  int AdviceReward_chance = 0;  // somebody who walks past the shop wants advice
  float ClerkTip_chance = 0;    // a clerk gets a tip; multiplied by the minutes from one customer to the next
  float voice_chance = 0;       // a text in a balloon is also spoken
  float voice_chanceEnter = 0;  // a greeting, a farewell or a wish is also spoken

  // Rewards: gold and experience. Those with three numbers begin with popularity, which has no effect.
  std::array<int, 2> demandchance_reward{};          // a customer got what he wanted
  std::array<int, 3> accident_reward{};              // help after an accident
  std::array<int, 3> AdviceReward_reward1{};         // good advice to a customer
  std::array<int, 3> AdviceReward_reward2{3, 3, 3};  // good advice to a passer-by
  std::array<int, 3> AdviceReward_reward3{};         // fair advice to either
  int care_heart = 0;                                // hearts for helping in a friend's shop

  // The bonus for cleaning. Each array has a number for gold and one for experience.
  std::array<int, 2> CleanBonus_chance{};     // for each piece of rubbish: the chance in percent
  std::array<int, 2> CleanBonus_bonus{};      // the amount
  std::array<int, 2> allCleanBonus_chance{};  // when the whole shop is clean: the chance in percent
  std::array<int, 2> allCleanBonus_bonus{};   // the amount
  // Rubbish: the seconds until some may appear, and the chance in percent that it does. The chances are for the shops
  // that the names say. The table has the seconds the wrong way round: in trash_myshop, they are for a friend's shop,
  // and in trash_friend for the player's own.
  std::array<int, 2> trash_myshop{};
  std::array<int, 2> trash_friend{};

  std::vector<int> waiting_level;  // for getM_waiting_level()

  // Events, with their first and last days as YYMMDD. A "noticeNPC" is somebody in the street who advertises an
  // event.
  int cash_sale_percent = 0;  // how much additional cash the cash shop promises with each purchase
  int cash_sale_start = 0;
  int cash_sale_end = 0;
  int noticeNPC_start = 0;
  int noticeNPC_end = 0;
};
