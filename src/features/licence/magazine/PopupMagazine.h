#pragma once

#include "src/features/licence/magazine/claimSetReward.h"
#include "src/ui/UIBase.h"

class PopupMagazineDP;

/// Shows the reward for a complete set of licences. If the set is complete, the player can collect it here.
class PopupMagazine : public UIBase {
 public:
  /// Returns null if the set has no reward.
  static PopupMagazine* create(const LicenseSetData& set, bool isComplete);

  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  PopupMagazine(const LicenseSetData& set, const LicenceSetReward& reward, bool isComplete);
  void showFurniture(const FurnitureData& piece);
  void showLicence(const LicenseData& licence);
  /// Requests the reward.
  void onBuyYes();
  /// Shows or hides `legendList_`.
  void onQuestion();

  const LicenseSetData& set_;
  const LicenceSetReward reward_;
  const bool isComplete_;
  /// All legends of the set that the reward belongs to. Null if the reward is furniture.
  Ptr<PopupMagazineDP> legendList_;
};
