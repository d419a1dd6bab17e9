#include "src/ui/screenHistory.h"

#include <algorithm>
#include <utility>
#include <vector>

#include "engine/Touches.h"
#include "src/data/LevelUpManager.h"
#include "src/data/PlayState.h"
#include "src/ui/PlayStage.h"
#include "src/ui/Screen.h"
#include "src/ui/ZupSpriteTouch.h"

namespace {

/// The way back from one screen to the screen that has opened it.
struct WayBack {
  int fromState, toState;           // their states: `fromState` has opened `toState`
  std::function<void()> openAgain;  // brings back the screen that the player came from
};

/// The last step leads back from the screen that is open or will open next.
std::vector<WayBack>& waysBack() {
  static auto& steps = *new std::vector<WayBack>;
  return steps;
}

bool isReplacingScreen = false;

void showAgain(ZupBaseLayer& screen) {
  screen.stopActions();  // the player may have left the screen while it was still sliding in
  if (!Screen::canOpen(screen.tag()) || !Screen::show(&screen, screen.tag())) return;
  touches::markAsRead();  // close buttons are at the same place, so the player may tap there again at once
  screen.onReturned();
}

}  // namespace

void screenHistory::suspendScreenFor(int state) {
  PlayStage* stage = PlayStage::current();
  const Ptr<ZupBaseLayer> screen = stage ? stage->currentScreen() : nullptr;
  if (!screen) return;
  isReplacingScreen = true;
  ZupSpriteTouch::forgetTouches();  // otherwise buttons could still be pressed when the screen comes back
  // Before onReplaced(), which would otherwise end the screen's timers and actions.
  screen->removeFromParent(Node::OnRemoval::pause);
  screen->onReplaced();
  isReplacingScreen = false;
  waysBack().push_back({screen->tag(), state, [screen] { showAgain(*screen); }});
}

void screenHistory::callWhenClosed(int state, const std::function<void()>& openAgain) {
  waysBack() = {{inFront::shop, state, openAgain}};
}

void screenHistory::clear() { waysBack().clear(); }

void screenHistory::screenOpened(int state) {
  // If the player has been on this screen before, the steps since then are removed. Otherwise the way back would go
  // in a circle.
  waysBack().erase(std::ranges::find(waysBack(), state, &WayBack::fromState), waysBack().end());
  while (!waysBack().empty() && waysBack().back().toState != state) waysBack().pop_back();
}

void screenHistory::screenClosed(int state) {
  if (isReplacingScreen) return;
  // If a new level has to be announced, the player returns to the shop, because the announcement appears there. While
  // he is furnishing the shop or visiting a friend, it can't appear, so he returns to the previous screen.
  const bool mustReturnToShop = LevelUpManager::getInstance()->isAnnouncementDue() &&
                                !PlayState::current().isInteriorMode && !isVisitingFriend();
  if (waysBack().empty() || waysBack().back().toState != state || mustReturnToShop) return clear();
  const WayBack step = std::move(waysBack().back());
  waysBack().pop_back();
  step.openAgain();
}
