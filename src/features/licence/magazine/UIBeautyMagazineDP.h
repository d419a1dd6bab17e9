#pragma once

#include "src/data/inventories/LicenseInven.h"
#include "src/ui/lists/cUIScrollitem.h"

/// A licence on a page of the magazine, and the button that leads to it. A legend stays a secret until the player has
/// it, or has begun the set that has it as its reward.
class UIBeautyMagazineDP : public cUICmdTarget {
 public:
  explicit UIBeautyMagazineDP(const LicenseData& licence);

  const LicenseData& licence() const { return licence_; }

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  bool isElementShown(const std::string& element) const;
  const char* buttonCaption() const;
  void showLicence();
  void showRewardingSet();

  const LicenseData& licence_;
  const LicenseInven::State state_;
  const LicenseSetData* rewardingSet_ = nullptr;  // the set that has this legend as its reward
  bool isSecret_ = false;
};
