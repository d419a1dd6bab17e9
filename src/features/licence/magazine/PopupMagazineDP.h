#pragma once

#include "src/ui/UIBase.h"

struct LicenseData;

/// Shows the legends of a set side by side. If a legend is the reward for another set that the player hasn't begun,
/// it is a secret, and the name of that set is shown instead. `reward` is one of the legends and gets a frame.
class PopupMagazineDP : public UIBase {
 public:
  explicit PopupMagazineDP(const LicenseData& reward);

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  void showLegend(Node& background, const LicenseData& licence, bool isReward);

  std::vector<Ptr<Sprite>> backgrounds_;
};
