#include "src/play/retryLater.h"

#include <algorithm>
#include <map>
#include <set>

#include "engine/Actions.h"
#include "engine/Clock.h"
#include "src/app/PerPlayer.h"
#include "src/data/PlayState.h"
#include "src/net/NetworkEvents.h"
#include "src/ui/PlayStage.h"

namespace {

using Ask = void (*)();

struct Wait {
  float seconds = 0;
  double end = 0;
};
std::map<Ask, Wait> lastWaits;
std::set<Ask> waiting;
const PerPlayer waits([] { lastWaits.clear(), waiting.clear(); });

/// Sends the request in the background: touches stay possible and no waiting mark appears, because the player isn't
/// waiting for it.
void sendWithoutBlocking(Ask ask) {
  const bool isWaiting = PlayState::current().isRequestPending;
  waiting.erase(ask);
  NetworkEvents::current().setNetworkLock(false);
  ask();
  NetworkEvents::current().setNetworkLock(isWaiting);
}

void askAfter(float seconds, Ask ask) {
  const auto askAtHome = [=](Node&) { isVisitingFriend() ? askAfter(seconds, ask) : sendWithoutBlocking(ask); };
  if (PlayStage* play = PlayStage::current())
    play->run(actions::sequence({actions::delay(seconds), actions::call(askAtHome)}));
}

}  // namespace

void retryLater(Ask ask) {
  constexpr float first = 5, longest = 60;
  if (!PlayStage::current() || !waiting.insert(ask).second) return;
  auto& [seconds, end] = lastWaits[ask];
  const bool isNewTrouble = gameClock::now() > end + longest;
  seconds = isNewTrouble ? first : std::clamp(2 * seconds, first, longest);
  end = gameClock::now() + seconds;
  askAfter(seconds, ask);
}
