#pragma once

#include "src/features/progress/NoticePager.h"

/// Shows the notices on the title screen before play begins. The player can hide them for the rest of the day.
class MenuSceneNotice : public NoticePager {
 public:
  /// The values of the setting "NOTICE_VIEW": whether the notices appear again if the game is restarted today.
  enum Visibility { show = 1, hideToday = 2 };

  /// `onRewardEarned` is called when the player opens the link of a notice that has a reward. It gets the kind of
  /// the reward.
  explicit MenuSceneNotice(const Callback<int>& onRewardEarned);

  /// Called when the player closes the notices. The title screen then removes them and starts play.
  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;
  void onLinkOpened(const NoticeData& notice) override;

 private:
  /// Called when the player has tapped the box "don't show again today". Sets or removes its tick.
  void setNoticeView() { tick_->setVisible(!tick_->isVisible()); }

  const Callback<int> onRewardEarned_;
  Ptr<cUIButton> tick_;  // visible if the player wants to hide the notices today
};
