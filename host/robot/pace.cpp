#include "host/robot/pace.h"

#include <chrono>
#include <thread>

#include "engine/Clock.h"
#include "engine/Director.h"
#include "engine/NodeLoading.h"
#include "src/app/BuildSettings.h"
#include "src/data/PlayState.h"
#include "src/net/QJCurl.h"
#include "src/net/Session.h"
#include "src/platform/cPatchManager.h"

namespace {

double factor = 0;
int64_t lastSentSeconds = 0;  // the last time that was sent to the server; in seconds since 1970

}  // namespace

void pace::setSpeed(double newFactor) {
  factor = newFactor;
  nodeLoading::setMaxDelay(0);  // the background threads would always be too late at this speed
  if (!gameClock::isFrozen()) gameClock::freeze(gameClock::wallMilliseconds());
}

void pace::beginFrame() {
  if (factor <= 0) return;
  // While a server is being asked, the clock only moves slowly. Otherwise the game would soon stop waiting for the
  // reply.
  const bool isServerAsked =
      Session::current().pendingRequestCount > 0 || cPatchManager::GetInstance()->jobCount() > 0;
  if (isServerAsked || PlayState::current().isLoadingShown) {
    constexpr std::chrono::milliseconds realFrameTime{1};
    std::this_thread::sleep_for(realFrameTime);
    return gameClock::advance(std::chrono::duration<double>(realFrameTime).count());
  }
  gameClock::advance(factor * director::frameInterval());
  // The server's clock has to be ahead. Otherwise work that is done in the game might not be done on the server yet.
  constexpr int64_t intervalSeconds = 5, secondsAhead = 10;
  const int64_t now = gameClock::wallMilliseconds() / 1000;
  if (now - lastSentSeconds < intervalSeconds) return;
  lastSentSeconds = now;
  QJCurl::postDataToUrl(buildSettings().gameServer + "/clock/" + std::to_string(now + secondsAhead));
}
