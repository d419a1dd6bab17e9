#pragma once

#include <array>
#include <vector>

#include "engine/Ref.h"

/// The numbers the game is tuned with. A rule is named after its key in gameData.plist; times are in milliseconds.
struct ZupRuleData : Ref {
  static ZupRuleData* sharedData();

  /// Takes over the table, once it is there. Rules it doesn't name stay as they are.
  void initData();
  /// The n-th waiting level, from 1; 100 when there are not as many.
  int getM_waiting_level(int n) const;

  // Always the same
  static constexpr int guestWaitShort = 500;
  static constexpr int guestWaitLong = 2000;
  static constexpr int hairWaitShort = 2000;
  static constexpr int hairWaitLong = 3000;
  static constexpr int actionWait = 10000;
  static constexpr float workTimeFactor = 1.3f;  // a piece of work, in intervals between customers

  // How long people are busy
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

  // How long they wait
  int wait_advice = 0;
  int wait_accident = 0;
  int wait_wait = 0;
  int wait_serviceWait = 0;
  int wait_demandWait = 0;
  int Service_ment = 0;  // until somebody speaks again

  // What happens to them: chances in percent, or from 0 to 1 as fractions
  int chance_advice = 0;
  int chance_accident = 0;
  int chance_demand = 0;
  int AdviceReward_chance = 0;
  float ClerkTip_chance = 0;
  float voice_chance = 0;
  float voice_chanceEnter = 0;

  // What it earns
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
  // How many seconds pass before rubbish may come, and the chance that it does. The table has them crosswise: the
  // seconds are the other shop's.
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
