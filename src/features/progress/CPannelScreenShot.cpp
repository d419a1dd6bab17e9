#include "src/features/progress/CPannelScreenShot.h"

#include <ctime>

#include "engine/Director.h"
#include "engine/Log.h"
#include "engine/RenderTexture.h"
#include "engine/Timers.h"
#include "src/app/Text.h"
#include "src/platform/FitToScreen.h"
#include "src/ui/PopupTwoButton.h"
#include "src/ui/Screen.h"

namespace {

const Screen screenshots({.state = inFront::screenshot});

/// Two of one second are one picture.
std::string nextPath() {
  const std::time_t now = std::time(nullptr);
  const std::tm& day = *std::localtime(&now);
  return MakeEngineString("/mnt/sdcard/DCIM/Prismelle/Prismelle%d_%d_%d_%d_%d.jpg", day.tm_mon, day.tm_mday,
                          day.tm_hour, day.tm_min, day.tm_sec);
}

}  // namespace

CPannelScreenShot::CPannelScreenShot() { load("UI_Resources/screenshot.xml"); }

void CPannelScreenShot::createControl(const SpriteResource& element) {
  addButton(element.id, {this, &CPannelScreenShot::BackToGamePlay}, "취소", 11, ink::brown);
}

bool CPannelScreenShot::touchBegan(const Touch&) {
  if (isVisible() && ZupUtility::getGamePopupState() == sceneTag) screenshot();
  return true;
}

void CPannelScreenShot::screenshot() {
  setVisible(false);
  if (isSqueezedByDevice()) fitToScreen(*director::runningScene());
  const Ptr<RenderTexture> picture(new RenderTexture(director::windowSize()));
  picture->begin();
  picture->paint(*director::runningScene());
  picture->end();

  sImagePath = nextPath();
  if (!picture->saveJpeg(sImagePath)) {
    logLine("the picture can't be written to %s", sImagePath.c_str());
    sImagePath.clear();
    return ShowUi();
  }
  constexpr float untilNext = 2;
  timers::once(untilNext, {this, &CPannelScreenShot::ShowUi});
  constexpr int saved = 42;
  PopupTwoButton::open(saved);
}
