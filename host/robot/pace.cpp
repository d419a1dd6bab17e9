#include "host/robot/pace.h"

#include <chrono>
#include <thread>

#include "engine/Clock.h"
#include "engine/Director.h"
#include "engine/Entrance.h"
#include "src/app/BuildSettings.h"
#include "src/data/PlayState.h"
#include "src/net/QJCurl.h"
#include "src/net/Session.h"
#include "src/platform/cPatchManager.h"

namespace {

double factor = 0;
int64_t told = 0;  // to the server, in seconds

}  // namespace

void pace::set(double newFactor) {
  factor = newFactor;
  entrance::setLongestWait(0);  // beside a game that runs, everything is late
  if (!gameClock::isFrozen()) gameClock::freeze(gameClock::wallMilliseconds());
}

void pace::beginFrame() {
  if (factor <= 0) return;
  // Servers may take their time: the game would give them up within moments.
  const bool isServerAsked = Session::current().requestsOut > 0 || cPatchManager::GetInstance()->workerCount() > 0;
  if (isServerAsked || PlayState::current().isLoadingShown) {
    constexpr std::chrono::milliseconds moment{1};
    std::this_thread::sleep_for(moment);
    return gameClock::advance(std::chrono::duration<double>(moment).count());
  }
  gameClock::advance(factor * director::frameInterval());
  // What is done on this side has to be done on the other.
  constexpr int64_t every = 5, ahead = 10;
  const int64_t now = gameClock::wallMilliseconds() / 1000;
  if (now - told < every) return;
  told = now;
  QJCurl::postDataToUrl(buildSettings().gameServer + "/clock/" + std::to_string(now + ahead));
}
