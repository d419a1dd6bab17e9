#include "src/launch/MenuSceneNotice.h"

#include "engine/Settings.h"
#include "src/data/ZupGameData.h"

MenuSceneNotice::MenuSceneNotice(const Callback<int>& onRewardEarned) : onRewardEarned_(onRewardEarned) {
  showNotices("UI_Resources/noticeUi.xml");
  addText("오늘 하루 그만보기", {56, 29}, {0, 0.5f});  // "don't show again today"
}

void MenuSceneNotice::createControl(const SpriteResource& element) {
  if (element.id != "btn_check") return NoticePager::createControl(element);
  tick_ = createSpriteButton(element.id);
  tick_->setForceTouch();  // takes taps even while it is hidden
  tick_->setVisible(false);
  tick_->setCallback({this, &MenuSceneNotice::setNoticeView});
}

void MenuSceneNotice::onLinkOpened(const NoticeData& notice) {
  if (notice.reward_type > 0) onRewardEarned_(notice.reward_type);
}

void MenuSceneNotice::BackToGamePlay() {
  settings::setInt("NOTICE_VIEW", tick_ && tick_->isVisible() ? hideToday : show);
  settings::flush();
  player().isStartNoticeClosed = true;
}
