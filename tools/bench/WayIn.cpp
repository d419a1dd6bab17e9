#include <algorithm>
#include <chrono>
#include <thread>

#include "engine/Http.h"
#include "sandbox/Sandbox.h"
#include "src/app/BuildSettings.h"
#include "src/data/ZupGameData.h"
#include "src/launch/MenuScene.h"
#include "src/launch/MenuSceneNotice.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/GameScene.h"
#include "tests/Stage.h"
#include "tools/bench/Comparison.h"

namespace {

/// What the main thread works, in milliseconds.
struct Work {
  double toTitle = 0, toShop = 0, longest = 0;
};

/// The first start on this device, of a guest who has a shop. He reads the news for two seconds.
Work workOnTheWayIn() {
  using namespace std::chrono;
  const std::string guest = "77";
  const TemporaryFolder players;
  Sandbox sandbox(SAMPLE_RESOURCES, players.path);
  for (const Server& server : sandbox.servers()) {
    if (server.name() == "gameServer") buildSettings().gameServer = server.address();
    if (server.name() == "resourceServer") buildSettings().resourceServer = server.address();
  }
  http::ask({.url = buildSettings().gameServer + "/user.php",
             .body = R"(req={"mode":"addaccount","data":[")" + guest + R"(","나의 샵",0,[[0,15],[1,58]],2],"db":1})"});

  Stage stage(Stage::Show::game);
  ZMPManagerAndroid::getInstance()->SetSocialGuestID(guest);
  auto next = steady_clock::now();
  const auto workOfFrame = [&] {
    std::this_thread::sleep_until(next += microseconds(1'000'000 / framesPerSecond));
    constexpr double milliseconds = 1000;
    return milliseconds * workFor([&] {
             stage.frame();
             director::draw();
           });
  };
  Work work;
  while (!stage.find<MenuScene>()) work.toTitle += workOfFrame();
  constexpr int patience = 30 * framesPerSecond;
  int framesOfNews = 0;
  for (int i = 0; i < patience; ++i) {
    const double frame = workOfFrame();
    work.toShop += frame;
    work.longest = std::max(work.longest, frame);
    if (stage.find<MenuSceneNotice>() && ++framesOfNews == 2 * framesPerSecond) player().isStartNoticeClosed = true;
    const GameScene* play = ZupUtility::getGameScene();
    if (play && play->getGameState() == GameScene::playing) return work;
  }
  return {different, different, different};
}

}  // namespace

double measure::wayToTitle() { return workOnTheWayIn().toTitle; }

double measure::wayToShop() { return workOnTheWayIn().toShop; }

double measure::wayToShopAtWorst() { return workOnTheWayIn().longest; }
