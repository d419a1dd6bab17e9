#pragma once

#include <array>
#include <string>

#include "src/ui/UIBase.h"

/// The daily bonuses of a week. The days on which the player has come without a break are stamped.
class CPannelDailyNew : public UIBase {
 public:
  /// Creates the panel of a message that only shows the week.
  static CPannelDailyNew* create();

 protected:
  /// `caption` is the text of its only button.
  explicit CPannelDailyNew(const std::string& caption);

  void createControl(const SpriteResource& element) override;
  /// Called when the player has tapped the button.
  virtual void onBuyYes();

 private:
  void writeDays();
  /// Shows stamps for this number of days.
  void setViewCount(int days);

  const std::string caption_;
  static constexpr int daysOfAWeek = 7;
  std::array<Ptr<cZupSprite>, daysOfAWeek> stamps_, lights_;
};
