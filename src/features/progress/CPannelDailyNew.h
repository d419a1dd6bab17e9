#pragma once

#include <array>
#include <string>

#include "src/ui/UIBase.h"

/// The daily bonuses for seven days in a row. The days on which the player has already come are stamped.
class CPannelDailyNew : public UIBase {
 public:
  /// Creates a panel that only shows the bonuses. To let the player collect today's bonus, open a PopupDailyBonus,
  /// which derives from this class.
  static CPannelDailyNew* create();

 protected:
  /// `caption` is the text of the panel's only button.
  explicit CPannelDailyNew(const std::string& caption);

  void createControl(const SpriteResource& element) override;
  /// Called when the player has tapped the button. Closes the panel.
  virtual void onBuyYes();

 private:
  void addBonusTexts();
  void setViewCount(int days);

  const std::string buttonCaption_;
  static constexpr int daysPerWeek = 7;
  /// For each day, a stamp and a light over the day's card. Both are hidden for days that are still to come.
  std::array<Ptr<cZupSprite>, daysPerWeek> stamps_, reachedLights_;
};
