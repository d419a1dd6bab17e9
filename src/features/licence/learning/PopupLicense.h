#pragma once

#include "src/features/licence/learning/GoodNews.h"

struct LicenseData;

/// Good news about a licence, or that there is none.
class PopupLicense : public GoodNews {
 public:
  enum Kind { learnt = 0, middleGrade = 1, highGrade = 2, legend = 3, levelledUp = 4, bonus = 5, noBonus = 6 };

  /// `then` runs once the player has read it and the screen beneath is in front again. Without a licence for noBonus.
  static void open(Kind kind, const LicenseData* licence, const std::function<void()>& then);

 private:
  PopupLicense(Kind kind, const LicenseData* licence, const Then& then);

  void showLicence(const LicenseData& licence);
  void showGains(const LicenseData& licence);
  void showLevel(const LicenseData& licence);
  void showExperience(const LicenseData& licence);
  void showGuide();

  const Kind kind_;
};
