#pragma once

#include "src/features/licence/learning/PrizePopup.h"

struct LicenseData;

/// Tells the player about a licence that has been learnt, levelled up or received as a reward. After a complete set,
/// `bonus` shows the extra licence that the set has brought, and `noBonus` says that there is none.
class PopupLicense : public PrizePopup {
 public:
  enum Kind { learnt = 0, middleGrade = 1, highGrade = 2, legend = 3, levelledUp = 4, bonus = 5, noBonus = 6 };

  /// `licence` is null for `noBonus`. `onClosed` is called after the player has closed the pop-up and the screen
  /// below it is in front again.
  static void open(Kind kind, const LicenseData* licence, const std::function<void()>& onClosed);

 private:
  PopupLicense(Kind kind, const LicenseData* licence, const OnClosed& onClosed);

  void showLicence(const LicenseData& licence);
  void showEarnings(const LicenseData& licence);
  void showLevel(const LicenseData& licence);
  void showExperience(const LicenseData& licence);
  void showGuide();

  const Kind kind_;
};
