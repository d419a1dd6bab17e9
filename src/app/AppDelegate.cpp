#include "src/app/AppDelegate.h"

#include "engine/Director.h"
#include "engine/Files.h"
#include "src/app/NotBuilt.h"
#include "src/app/Places.h"
#include "src/app/ZupUtility.h"
#include "src/net/ZupSendData.h"
#include "src/platform/GameLogoScene.h"
#include "src/ui/TextEntryBar.h"

bool AppDelegate::initInstance() {
  inBackground_ = false;
  return true;
}

bool AppDelegate::finishedLaunching() {
  ZupSendData::initMutex();
  director::setFrameInterval(ZupUtility::isRetinaDisplay() ? 1 / 60. : 1 / 30.);
  inBackground_ = false;
  director::setOverlay(new TextEntryBar);
  director::run(GameLogoScene::scene());
  return true;
}

void AppDelegate::enteredBackground() { notBuilt("AppDelegate::enteredBackground"); }

void AppDelegate::willEnterForeground() { notBuilt("AppDelegate::willEnterForeground"); }

void AppDelegate::reloadAllTexturesEnd() { notBuilt("AppDelegate::reloadAllTexturesEnd"); }

void prepareGame(const std::string& deviceRoot, const std::string& package) {
  const std::string writable = writableFolder;
  // Patched resources come before unpacked ones, and those before the package's own.
  files::setUp({.deviceRoot = deviceRoot,
                .writablePath = writable,
                .package = package,
                .folders = {PATH_ANDROID_RESOURCE, writable + "data/"},
                .packageFolders = {"assets/Resources/", "assets/"}});
  application::setDelegate([] { return std::make_unique<AppDelegate>(); });
}
