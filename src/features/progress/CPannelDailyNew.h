#pragma once

#include <array>
#include <string>

#include "src/ui/UIBase.h"

/// The daily bonuses of a week. The days on which the player has come without a break are stamped.
class CPannelDailyNew : public UIBase {
 public:
  /// Creates a panel that only shows the week, and whose button closes it. With PopupDailyBonus, which derives from
  /// this class, the player can collect today's bonus.
  static CPannelDailyNew* create();

 protected:
  /// `caption` is the text of the panel's only button.
  explicit CPannelDailyNew(const std::string& caption);

  void createControl(const SpriteResource& element) override;
  /// Called when the player has tapped the button.
  virtual void onBuyYes();

 private:
  void addBonusTexts();
  /// Shows stamps for this number of days.
  void setViewCount(int days);

  const std::string buttonCaption_;
  static constexpr int daysPerWeek = 7;
  /// For each day, its stamp, and the cover that marks its card as reached. Both are hidden for days still to come.
  std::array<Ptr<cZupSprite>, daysPerWeek> stamps_, reachedCovers_;
};
