#pragma once

#include <array>

#include "src/world/people/People.h"

// Rules for the staff screen (UIEmployees), its cards, and the bubble in which the player chooses a job.

/// Whether the tutorial locks everything on the staff screen except hiring.
bool isOnlyHiringAllowed();

/// A job that a clerk can be given.
struct ClerkJob {
  int number;     // a people::Job
  int jobFamily;  // 0 for hair, 1 for make-up, 2 for nails and 3 for body care
  const char* title;
  const char* badge;  // picture next to the title
  const char* buttonPicture;
  const char* currentJobPicture;  // picture in place of the button if the clerk has this job

  /// The player's level from which on clerks can have this job.
  int requiredLevel() const;
  bool isUnlocked() const;
};

/// All jobs, in the order of their buttons.
inline constexpr std::array clerkJobs{
    ClerkJob{people::hairStylist, 0, "헤어 디자이너", "job_icon_hair-hd", "job_hair_off-hd", "job_hair-hd"},
    ClerkJob{people::nailArtist, 2, "네일 아티스트", "job_icon_nail-hd", "job_nailart_off-hd", "job_nailart-hd"},
    ClerkJob{people::makeupArtist, 1, "메이크업 아티스트", "job_icon_makeup-hd", "job_makeup_off-hd",
             "job_makeup2-hd"},
    ClerkJob{people::therapist, 3, "바디케어 매니져", "job_icon_body-hd", "job_body_off-hd", "job_body-hd"}};

/// The number of clerks in the shop, without the shop master.
struct StaffCount {
  static StaffCount current();
  bool isFull() const { return hired >= maxHired; }
  /// Whether there is no place for another special clerk. Special clerks only stay for some days. Those who have no
  /// job yet count, too, because their days have already begun.
  bool isFullForSpecialClerks() const { return hired + idleSpecialClerks >= maxHired; }

  int hired = 0;
  int idleSpecialClerks = 0;
  int maxHired = 0;  // at the player's level
};
