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
  double end = 0;  // when the wait ends, by the game's clock
};
std::map<SendRequest, RetryWait> lastWaits;
std::set<SendRequest> scheduledRequests;
const ClearAtSignOut atSignOut([] { lastWaits.clear(), scheduledRequests.clear(); });

/// Sends the request in the background: touches stay possible and no loading symbol appears, because the player isn't
/// waiting for it.
void sendWithoutBlocking(SendRequest sendRequest) {
  const bool wasLocked = PlayState::current().isRequestPending;
  scheduledRequests.erase(sendRequest);
  // This call looks like a reply, and requests that follow a reply don't count as the player's (NetworkLock.cpp).
  NetworkEvents::current().setNetworkLock(false);
  sendRequest();
  NetworkEvents::current().setNetworkLock(wasLocked);  // undoes the lock that sending has caused
}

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
  auto& [seconds, end] = lastWaits[sendRequest];
  const bool isNewFailure = gameClock::now() > end + longestWait;
  seconds = isNewFailure ? firstWait : std::clamp(2 * seconds, firstWait, longestWait);
  end = gameClock::now() + seconds;
  sendAfter(seconds, sendRequest);
}
