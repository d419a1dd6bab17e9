#include "src/features/progress/CPannelEventNotice.h"

#include "engine/Settings.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/ui/CDownloadObjIcon.h"
#include "src/ui/messages/PopupManager.h"

namespace {

/// Values of the player's `eventNoticeKind`. The two pages are opened by the notice's button, in the browser or
/// within the game. A notice of any other kind has no such button.
enum NoticeKind { noNotice = 0, pageInBrowser = 2, pageInGame = 3 };

bool hasPage() { return player().eventNoticeKind == pageInBrowser || player().eventNoticeKind == pageInGame; }

}  // namespace

CPannelEventNotice::CPannelEventNotice() {
  load("UI_Resources/eventnotice.xml");
  const Label* caption = addText("오늘 하루 이 창을 열지 않음", 11, {255, 255, 255}, {38, 20}, {0, 0.5f});
  if (tick_) tick_->makeCaptionTappable(*caption);
  setPopupAnimation();
}

void CPannelEventNotice::createControl(const SpriteResource& element) {
  constexpr Color white{255, 255, 255};
  if (element.id == "btn_close") addButton(element.id, {this, &CPannelEventNotice::onClose}, "닫기");
  else if (element.id == "btn_go") {
    if (hasPage()) addButton(element.id, {this, &CPannelEventNotice::openPromotionPage}, "바로가기", 13, white);
  } else if (element.id == "check") {
    tick_ = addButton(element.id, {this, &CPannelEventNotice::toggleHiddenToday});
    if (tick_) tick_->setOpacity(0);  // the player can still tap the transparent tick
  } else if (element.id == "banner") {
    addChild(new CDownloadObjIcon(
        {.folder = "/EventNotice", .file = "EventNotice_AD-hd.png", .position = element.position, .anchor = {0, 0}}));
  }
}

void CPannelEventNotice::toggleHiddenToday() {
  isHiddenToday_ = !isHiddenToday_;
  tick_->setOpacity(isHiddenToday_ ? 255 : 0);
}

void CPannelEventNotice::openPromotionPage() {
  const bool isInGame = player().eventNoticeKind == pageInGame;
  if (!player().eventNoticeUrl.empty()) platform().openEventUrl(player().eventNoticeUrl, isInGame);
  close();
}

void CPannelEventNotice::onClose() {
  close();
  player().checkDailyBonus();  // asks the server; the daily bonus appears after this notice
}

void CPannelEventNotice::close() {
  playEffect(ZupSoundManager::click);
  player().eventNoticeKind = noNotice;
  if (isHiddenToday_) {
    settings::setBool("TodayBlindEventNotice", true);
    settings::setText("TodayDate", player().getM_sYYMMDD());
    settings::flush();
  }
  PopupManager::sharedManager()->pop(this);
}
