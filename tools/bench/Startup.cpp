#include <algorithm>
#include <chrono>
#include <thread>

#include "engine/Application.h"
#include "engine/Clock.h"
#include "engine/Http.h"
#include "sandbox/Sandbox.h"
#include "src/app/BuildSettings.h"
#include "src/data/ZupGameData.h"
#include "src/launch/AppDelegate.h"
#include "src/launch/MenuScene.h"
#include "src/launch/MenuSceneNotice.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/GameScene.h"
#include "tests/Stage.h"
#include "tools/bench/Comparison.h"

namespace {

constexpr char guestId[] = "77";

/// Signs in as a guest who already has a shop.
void signInAsGuest(const Sandbox& sandbox) {
  for (const Server& server : sandbox.servers()) {
    if (server.name() == "gameServer") buildSettings().gameServer = server.address();
    if (server.name() == "resourceServer") buildSettings().resourceServer = server.address();
  }
  http::sendAndWait({.url = buildSettings().gameServer + "/user.php",
                     .body = R"(req={"mode":"addaccount","data":["77","나의 샵",0,[[0,15],[1,58]],2],"db":1})"});
  ZMPManagerAndroid::getInstance()->SetSocialGuestID(guestId);
}

/// The CPU time of the main thread, in milliseconds.
struct StartupWork {
  double toTitle = 0, toShop = 0, longest = 0;
};

/// Starts the game for the first time and waits until the shop is open. Frames are drawn so small that their pixels
/// hardly take time.
StartupWork measureStartup() {
  using namespace std::chrono;
  const TemporaryFolder device, players;
  const Sandbox sandbox(SAMPLE_RESOURCES, players.path);
  gameClock::freeze(gameClock::wallMilliseconds());
  prepareGame(device.path, SAMPLE_PACKAGE);
  application::setDisplay(application::Display::offscreen);
  signInAsGuest(sandbox);
  application::onSurfaceCreated(96, 64);

  auto next = steady_clock::now();
  // Plays a frame and returns its CPU time in milliseconds.
  const auto playFrame = [&] {
    std::this_thread::sleep_until(next += microseconds(1'000'000 / framesPerSecond));
    gameClock::advance(1. / framesPerSecond);
    constexpr double milliseconds = 1000;
    return milliseconds * cpuSecondsFor([] {
             application::runFrame();
             director::draw();
           });
  };
  StartupWork work;
  while (!ZupUtility::getMenuScene()) work.toTitle += playFrame();
  const GameScene* play = nullptr;
  constexpr int maxFrames = 30 * framesPerSecond;
  for (int i = 0; i < maxFrames && !(play && play->getGameState() == GameScene::playing); ++i) {
    const double frame = playFrame();
    work.toShop += frame;
    work.longest = std::max(work.longest, frame);
    if (Stage::find<MenuSceneNotice>(director::runningScene())) player().isStartNoticeClosed = true;
    MenuScene* title = ZupUtility::getMenuScene();
    // Without Java the client has no version number. The title therefore thinks that the client is too old.
    if (title && title->nextUIState() == MenuScene::eMENU_POPUP_NEW_CLIENT_VERSION)
      title->showUiforDRX(MenuScene::eMENU_UI_VERSION_CHECK);
    play = ZupUtility::getGameScene();
  }
  const bool isInShop = play && play->getGameState() == GameScene::playing;
  application::shutDown();
  return isInShop ? work : StartupWork{failedMeasurement, failedMeasurement, failedMeasurement};
}

}  // namespace

double measure::startToTitle() { return measureStartup().toTitle; }

double measure::titleToShop() { return measureStartup().toShop; }

double measure::longestFrameToShop() { return measureStartup().longest; }
