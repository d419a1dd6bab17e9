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
  virtual void onBuyYes();

 private:
  void writeDays();
  void setViewCount(int days);

  const std::string caption_;
  static constexpr int daysOfAWeek = 7;
  std::array<Ptr<cZupSprite>, daysOfAWeek> stamps_, lights_;
};
