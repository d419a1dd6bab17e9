#pragma once

#include "src/features/progress/NoticePager.h"

/// The notices that appear before play begins. The player can hide them for the rest of the day.
class MenuSceneNotice : public NoticePager {
 public:
  /// The setting "NOTICE_VIEW".
  enum View { show = 1, hideToday = 2 };

  /// `rewarded` is called when the player opens a notice that has a reward. It gets the kind of the reward.
  explicit MenuSceneNotice(const Callback<int>& rewarded);

  /// Doesn't remove the notices. The title does this, and then starts play.
  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;
  void followed(const NoticeData& notice) override;

 private:
  void setNoticeView() { check_->setVisible(!check_->isVisible()); }

  const Callback<int> rewarded_;
  Ptr<cUIButton> check_;
};
