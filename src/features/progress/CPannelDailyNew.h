#pragma once

#include <array>
#include <string>

#include "src/ui/UIBase.h"

/// A week of visits: what each day brings, and a stamp on those on which the player has come without a break.
class CPannelDailyNew : public UIBase {
 public:
  /// To be looked at, as a message's panel.
  static CPannelDailyNew* create();

 protected:
  /// `caption` is what its only button says.
  explicit CPannelDailyNew(const std::string& caption);

  void createControl(const SpriteResource& element) override;
  virtual void onBuyYes();

 private:
  void writeDays();
  void setViewCount(int days);

  const std::string caption_;
  static constexpr int daysOfAWeek = 7;
  std::array<Ptr<cZupSprite>, daysOfAWeek> stamps_, lights_;
};
