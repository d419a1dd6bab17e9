#pragma once

#include "src/ui/UIBase.h"

struct LicenseData;

/// The legends of a set side by side, and which other set each is the reward of as long as that hasn't begun. The one
/// that is asked about is marked.
class PopupMagazineDP : public UIBase {
 public:
  explicit PopupMagazineDP(const LicenseData& reward);

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  void showLegend(Node& ground, const LicenseData& licence, bool isReward);

  std::vector<Ptr<Sprite>> grounds_;
};
