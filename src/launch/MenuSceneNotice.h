#pragma once

#include "src/features/progress/NoticePager.h"

/// The notices before play begins. The player may have them hidden for the rest of the day.
class MenuSceneNotice : public NoticePager {
 public:
  /// The setting "NOTICE_VIEW".
  enum View { show = 1, hideToday = 2 };

  /// `rewarded` is told the kind of reward of a notice that the player has followed.
  explicit MenuSceneNotice(const Callback<int>& rewarded);

  /// Leaves taking it away to the title, which then starts play.
  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;
  void followed(const NoticeData& notice) override;

 private:
  void setNoticeView() { check_->setVisible(!check_->isVisible()); }

  const Callback<int> rewarded_;
  Ptr<cUIButton> check_;
};
