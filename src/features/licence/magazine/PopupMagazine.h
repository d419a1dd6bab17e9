#pragma once

#include "src/features/licence/magazine/claimSetReward.h"
#include "src/ui/UIBase.h"

class PopupMagazineDP;

/// What completing a set of licences brings. When it is complete, the player takes it here.
class PopupMagazine : public UIBase {
 public:
  /// Null when the set brings nothing.
  static PopupMagazine* create(const LicenseSetData& set, bool isComplete);

  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  PopupMagazine(const LicenseSetData& set, const SetReward& reward, bool isComplete);
  void showPiece(const FurnitureData& piece);
  void showLicence(const LicenseData& licence);
  void onBuyYes();
  void onQuestion();

  const LicenseSetData& set_;
  const SetReward reward_;
  const bool isComplete_;
  Ptr<PopupMagazineDP> origins_;  // of the legends that the licence belongs to
};
