#pragma once

#include <array>
#include <vector>

#include "engine/Ref.h"

/// The numbers that balance the game. Each is named after its key in gameData.plist. Times are in milliseconds.
struct ZupRuleData : Ref {
  static ZupRuleData* sharedData();

  /// Reads the table, which must have been loaded. Rules that it doesn't contain keep their values.
  void initData();
  /// If the screen of shop classes shows `n` friends: the chance in percent that one of them stays silent. Returns
  /// 100 if the table has no value for that number.
  int getM_waiting_level(int n) const;

  // Not in the table
  static constexpr int guestWaitShort = 500;
  static constexpr int guestWaitLong = 2000;
  static constexpr int hairWaitShort = 2000;
  static constexpr int hairWaitLong = 3000;
  static constexpr int actionWait = 10000;
  /// How long a customer takes if only one clerk is working, as a multiple of the time between two customers.
  static constexpr float workTimeFactor = 1.3f;

  // How long people are busy with something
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
  int motion_moveDelay = 0;

  // How long people wait
  int wait_advice = 0;
  int wait_accident = 0;
  int wait_wait = 0;
  int wait_serviceWait = 0;
  int wait_demandWait = 0;
  int Service_ment = 0;  // the pause before somebody speaks again

  // Chances of events: those of type int are in percent, those of type float go from 0 to 1
  int chance_advice = 0;
  int chance_accident = 0;
  int chance_demand = 0;
  int AdviceReward_chance = 0;
  float ClerkTip_chance = 0;
  float voice_chance = 0;
  float voice_chanceEnter = 0;

  // Rewards
  std::array<int, 2> demandchance_reward{};
  std::array<int, 3> accident_reward{};
  std::array<int, 3> AdviceReward_reward1{};
  std::array<int, 3> AdviceReward_reward2{3, 3, 3};
  std::array<int, 3> AdviceReward_reward3{};
  int care_heart = 0;

  // Cleaning: gold and experience, with chances in percent
  std::array<int, 2> CleanBonus_chance{};
  std::array<int, 2> CleanBonus_bonus{};
  std::array<int, 2> allCleanBonus_chance{};
  std::array<int, 2> allCleanBonus_bonus{};
  // Rubbish: the seconds until some may appear, and the chance in percent that it does. The table has the seconds the
  // wrong way round: those of trash_myshop are for a friend's shop, and those of trash_friend for the player's own.
  std::array<int, 2> trash_myshop{};
  std::array<int, 2> trash_friend{};

  std::vector<int> waiting_level;

  // Events; days are numbers, YYMMDD
  int cash_sale_percent = 0;
  int cash_sale_start = 0;
  int cash_sale_end = 0;
  int noticeNPC_start = 0;
  int noticeNPC_end = 0;
};
