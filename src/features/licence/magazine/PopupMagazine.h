#pragma once

#include "src/features/licence/magazine/claimSetReward.h"
#include "src/ui/UIBase.h"

class PopupMagazineDP;

/// Shows the reward for a complete set of licences. If the player has completed the set, the reward can be collected
/// here.
class PopupMagazine : public UIBase {
 public:
  /// Returns null if the set has no reward.
  static PopupMagazine* create(const LicenseSetData& set, bool isComplete);

  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  PopupMagazine(const LicenseSetData& set, const SetReward& reward, bool isComplete);
  void showFurniture(const FurnitureData& piece);
  void showLicence(const LicenseData& licence);
  void onBuyYes();
  void onQuestion();

  const LicenseSetData& set_;
  const SetReward reward_;
  const bool isComplete_;
  /// Shows where the legends of the reward's set come from. Null if the reward isn't a legend.
  Ptr<PopupMagazineDP> legendSources_;
};
