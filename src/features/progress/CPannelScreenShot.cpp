#include "src/features/progress/CPannelScreenShot.h"

#include <ctime>

#include "engine/Director.h"
#include "engine/Log.h"
#include "engine/PaintedPicture.h"
#include "engine/Timers.h"
#include "engine/Touches.h"
#include "src/app/Text.h"
#include "src/data/ZupSoundManager.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/platform/fitToScreen.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/PopupTwoButton.h"

namespace {

const Screen screenshotScreen({.state = inFront::screenshot,
                               .open = [](auto&) { Screen::show<CPannelScreenShot>(); }});

/// Returns the path for the next picture. It contains the day and the time, so that pictures don't replace each
/// other.
std::string nextPath() {
  const std::time_t now = std::time(nullptr);
  const std::tm& localTime = *std::localtime(&now);
  return MakeEngineString("/mnt/sdcard/DCIM/Prismelle/Prismelle%d_%d_%d_%d_%d.jpg", localTime.tm_mon,
                          localTime.tm_mday, localTime.tm_hour, localTime.tm_min, localTime.tm_sec);
}

}  // namespace

CPannelScreenShot::CPannelScreenShot() { load("UI_Resources/screenshot.xml"); }

void CPannelScreenShot::createControl(const SpriteResource& element) {
  addButton(element.id, {this, &CPannelScreenShot::BackToGamePlay}, "취소", 11, textColors::brown);
}

void CPannelScreenShot::BackToGamePlay() {
  playEffect(ZupSoundManager::click);
  returnToShop();
}

void CPannelScreenShot::onEnter() {
  UIBase::onEnter();
  touches::addHandler(this, /*priority=*/0, /*swallows=*/true);  // the button gets each touch first
}

bool CPannelScreenShot::touchBegan(const Touch&) {
  if (isVisible() && ZupUtility::getGamePopupState() == screenState) screenshot();
  return true;
}

void CPannelScreenShot::screenshot() {
  constexpr int pictureNotSaved = 0, pictureSaved = 42;  // the numbers of the messages
  setVisible(false);
  // The game is too tall for some screens. A few old devices squeeze the picture themselves when they show it. A
  // saved picture isn't squeezed, so the scene is reduced here. It keeps this height until the player leaves the
  // application and returns (resumeGame.cpp).
  if (deviceSqueezesPicture()) fitToScreen(*director::runningScene());
  const Ptr<PaintedPicture> picture(new PaintedPicture(director::windowSize()));
  picture->begin();
  picture->paint(*director::runningScene());
  picture->end();

  sImagePath = nextPath();
  if (!picture->saveJpeg(sImagePath)) {
    logLine("the picture can't be written to %s", sImagePath.c_str());
    sImagePath.clear();
    ShowUi();
    PopupTwoButton::open({.kind = pictureNotSaved,
                          .message = "사진을 저장하지 못했어요.\n저장 공간을 확인해 주세요.",
                          .cancelCaption = nullptr});  // without a second button
    return;
  }
  platform().singleMediaScanner(sImagePath);  // adds the picture to the phone's album
  constexpr float hiddenSeconds = 2;          // until then, a tap takes no further picture
  timers::callAfter(hiddenSeconds, {this, &CPannelScreenShot::ShowUi});
  PopupTwoButton::open(pictureSaved);
}
