#include "src/launch/AppDelegate.h"

#include <utility>

#include "engine/Audio.h"
#include "engine/Clock.h"
#include "engine/Director.h"
#include "engine/Files.h"
#include "engine/Texture.h"
#include "engine/Touches.h"
#include "src/app/ZupUtility.h"
#include "src/app/paths.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/launch/GameLogoScene.h"
#include "src/launch/resumeGame.h"
#include "src/net/DebugManager.h"
#include "src/net/ZupSendData.h"
#include "src/play/ActivitySave.h"
#include "src/play/Decorating.h"
#include "src/ui/TextEntryBar.h"
#include "src/world/furniture/CFurnitureMng.h"

bool AppDelegate::prepare() {
  isInBackground_ = false;
  return true;
}

bool AppDelegate::runFirstScene() {
  ZupSendData::initMutex();
  textures::setUnreadableFileCallback(DebugManager::SendLog_GetDataFileFail);
  // isRetinaDisplay() is always true, so there are 60 frames a second on every device.
  director::setFrameInterval(ZupUtility::isRetinaDisplay() ? 1 / 60. : 1 / 30.);
  isInBackground_ = false;
  director::setOverlay(new TextEntryBar);
  director::runFirstScene(GameLogoScene::scene());
  return true;
}

void AppDelegate::onEnteredBackground() {
  touches::cancelAll();  // some phones don't report that the fingers have left
  ZupSendDataUser::saveForBackground();
  Decorating::current().saveForBackground();
  player().SaveBackground_StartTime();
  audio::pauseMusic();
  director::pause();
  gameClock::pause();
  isInBackground_ = true;
}

void AppDelegate::onReturnedToForeground() {
  if (!std::exchange(isInBackground_, false)) return;
  gameClock::resume();
  ZupGameData& data = player();
  data.isResuming = true;
  data.MakeBakcground_PassTime();  // sets backgroundSeconds
  director::resume();
  resumeGame();
  data.isResuming = false;
}

/// Creates the textures again that don't come directly from a file: the walls with holes for doors, and the names
/// over the clerks. The play scene creates the names when `areClerkNamesLost` is true.
void AppDelegate::reloadAllTexturesEnd() {
  for (const auto& piece : CFurnitureMng::sharedMng()->getM_furnitureObjectIDList())
    piece->setTextureForWallBehindDoor();
  PlayState::current().areClerkNamesLost = true;
}

void prepareGame(const std::string& deviceRoot, const std::string& packagePath) {
  const std::string writable = writableFolder;
  // The order in which files are searched: patched resources, unpacked resources, then the package.
  files::setUp({.deviceRoot = deviceRoot,
                .writablePath = writable,
                .packageDiskPath = packagePath,
                .patchedFolder = PATH_ANDROID_RESOURCE,
                .unpackedFolder = writable + "data/",
                .packageFolders = {"assets/Resources/", "assets/"}});
  application::setDelegate([] { return std::make_unique<AppDelegate>(); });
}
