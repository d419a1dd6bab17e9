#include "src/play/retryLater.h"

#include <algorithm>
#include <map>
#include <set>

#include "engine/Actions.h"
#include "engine/Clock.h"
#include "src/app/ClearAtSignOut.h"
#include "src/data/PlayState.h"
#include "src/net/NetworkEvents.h"
#include "src/ui/PlayStage.h"

namespace {

using SendRequest = void (*)();

struct RetryWait {
  float seconds = 0;
  double endTime = 0;  // when the wait ends, by the game's clock
};
std::map<SendRequest, RetryWait> lastWaits;  // the last wait before each request
std::set<SendRequest> scheduledRequests;     // will be sent when their wait ends
const ClearAtSignOut atSignOut([] { lastWaits.clear(), scheduledRequests.clear(); });

/// Sends the request without locking touches or showing a loading symbol, because the player isn't waiting for the
/// reply.
void sendWithoutBlocking(SendRequest sendRequest) {
  const bool wasLocked = PlayState::current().isRequestPending;
  scheduledRequests.erase(sendRequest);
  // For NetworkLock, this call means that a reply has arrived. Requests right after a reply come from the game and
  // not from the player, so NetworkLock shows no loading symbol for them.
  NetworkEvents::current().setNetworkLock(false);
  sendRequest();
  NetworkEvents::current().setNetworkLock(wasLocked);  // undoes the lock that sending has caused
}

/// Waits and then sends the request. If the player is in a friend's shop then, it waits for the same time again.
void sendAfter(float seconds, SendRequest sendRequest) {
  const auto sendAtHome = [=](Node&) {
    isVisitingFriend() ? sendAfter(seconds, sendRequest) : sendWithoutBlocking(sendRequest);
  };
  if (PlayStage* stage = PlayStage::current())
    stage->run(actions::sequence({actions::delay(seconds), actions::call(sendAtHome)}));
}

}  // namespace

void retryLater(SendRequest sendRequest) {
  constexpr float firstWait = 5, longestWait = 60;
  if (!PlayStage::current() || !scheduledRequests.insert(sendRequest).second) return;
  auto& [seconds, endTime] = lastWaits[sendRequest];
  // If the last attempt was long ago, it has probably succeeded, so the waits start again with the shortest one.
  const bool isNewFailure = gameClock::now() > endTime + longestWait;
  seconds = isNewFailure ? firstWait : std::clamp(2 * seconds, firstWait, longestWait);
  endTime = gameClock::now() + seconds;
  sendAfter(seconds, sendRequest);
}
