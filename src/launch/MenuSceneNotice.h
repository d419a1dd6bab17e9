#pragma once

#include "src/features/progress/NoticePager.h"

/// The notices that appear before play begins. The player can hide them for the rest of the day.
class MenuSceneNotice : public NoticePager {
 public:
  /// The values of the setting "NOTICE_VIEW": whether the notices appear again at the next start on the same day.
  enum View { show = 1, hideToday = 2 };

  /// `onRewardEarned` is called with the kind of the reward when the player opens a notice that has one.
  explicit MenuSceneNotice(const Callback<int>& onRewardEarned);

  /// Doesn't remove the notices. The title does this, and then starts play.
  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;
  void onLinkOpened(const NoticeData& notice) override;

 private:
  /// Called when the player has tapped the box. Sets or removes its tick.
  void setNoticeView() { tick_->setVisible(!tick_->isVisible()); }

  const Callback<int> onRewardEarned_;
  Ptr<cUIButton> tick_;
};
