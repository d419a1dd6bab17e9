#include "src/play/hud/LoadingScreen.h"

#include "engine/Director.h"
#include "engine/Label.h"
#include "engine/Timers.h"
#include "src/app/Text.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/PlayHost.h"
#include "src/play/Prompts.h"
#include "src/play/callIfOpen.h"
#include "src/play/hud/HudFriends.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/uiutil.h"

namespace {

constexpr char introFolder[] = "Intro/phone/";

/// Shows the messages that had to wait until the shop was loaded, and reports that play has begun.
void onLoadingEnded() {
  if (!isVisitingFriend()) {
    callIfOpen(&Prompts::showEventSystemAlert);
    if (player().eventNoticeKind) PopupManager::sharedManager()->pushPopupOneButton(PopupManager::eventNotice);
  }
  PlayHost::current().onPlayReady();
  platform().inGameOK();  // tells the Java application that play has begun
}

}  // namespace

void LoadingScreen::showLoadingUI(int kind) {
  showPictures(kind);
  if (kind == friendShop) callIfOpen(&HudFriends::removeVisitorWindows);
  constexpr float secondsToFill = 5;
  constexpr int fullGauge = 100;
  setAniLoadingGauge(0, fullGauge, secondsToFill, fullGauge);
  PlayState::current().isLoadingShown = true;
}

void LoadingScreen::hideWithoutMessages() {
  PlayState::current().isLoadingShown = false;
  timers::stop({this, &LoadingScreen::showPercent});
  removeAllChildren();
  gauge_ = nullptr;
  percent_ = nullptr;
}

void LoadingScreen::hideLoadingUI() {
  if (!PlayState::current().isLoadingShown) return;
  hideWithoutMessages();
  if (PlayStage::current()) onLoadingEnded();
}

void LoadingScreen::showPictures(int kind) {
  removeAllChildren();
  const Size windowSize = director::windowSize();
  const Point middle{windowSize.width / 2, windowSize.height / 2};
  if (kind == friendShop) uiutil::addPicture(*this, "loading-hd", "UI_Resources/", middle);
  else uiutil::addPicture(*this, "intro_back-hd", introFolder, middle);
  gauge_ = new LoadingGauge;
  addChild(gauge_);
  uiutil::addPicture(*this, "login_mg_04-hd", introFolder, middle + Point{10, -133});
  uiutil::addPicture(*this, "login_mg_bubble-hd", introFolder, middle + Point{10, -111});
  percent_ = uiutil::addText(*this, "0%", 12, {98, 46, 132}, middle + Point{10, -109});
  timers::callEvery(timers::eachFrame, {this, &LoadingScreen::showPercent});
}

void LoadingScreen::showPercent() { percent_->setText(IntToStr(gauge_->percent()) + "%"); }

bool LoadingScreen::countsFiles() { return !player().isSwitchingShop; }

void LoadingScreen::initAniLoadingGauge() {
  if (gauge_) gauge_->stopAnimation();
}

void LoadingScreen::setAniLoadingGauge(int from, int to, float seconds, int fullValue) {
  if (gauge_) gauge_->animate(from, to, seconds, fullValue);
}

void LoadingScreen::UpdateLoadingGauge(int value) {
  if (gauge_) gauge_->setProgress(value);
}
