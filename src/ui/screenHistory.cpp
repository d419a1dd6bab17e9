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

/// The way back from a screen to the one from which the player opened it. Screens are identified by their states
/// (inFront::State).
struct WayBack {
  int returnState;                  // the screen to which the player returns
  int openedState;                  // the screen that was opened from there
  std::function<void()> openAgain;  // brings back the first screen
};

/// The ways back that the player can still take. The last one leads back from the screen that is open or will open
/// next.
std::vector<WayBack>& waysBack() {
  static auto& ways = *new std::vector<WayBack>;
  return ways;
}

/// True while suspendScreenFor() removes a screen. The screen may report that it has closed, but then no other screen
/// has to come back.
bool isReplacingScreen = false;

void showAgain(ZupBaseLayer& screen) {
  screen.stopActions();  // the player may have left the screen while it was still sliding in
  if (!Screen::canOpen(screen.tag()) || !Screen::show(&screen, screen.tag())) return;
  // When something new appears, hasty taps are ignored at first. The player knows this screen, so its buttons work at
  // once. Otherwise a second tap on the place of the close button, which is the same on all screens, would be lost.
  touches::stopIgnoringHastyTaps();
  screen.onReturned();
}

}  // namespace

void screenHistory::suspendScreenFor(int state) {
  PlayStage* stage = PlayStage::current();
  const Ptr<ZupBaseLayer> screen = stage ? stage->currentScreen() : nullptr;
  if (!screen) return;
  isReplacingScreen = true;
  ZupSpriteTouch::forgetTouches();  // otherwise buttons could still be pressed when the screen comes back
  // The screen's timers and actions only pause. They would end if onReplaced() removed the screen, so it is removed
  // here first.
  screen->removeFromParent(Node::OnRemoval::pause);
  screen->onReplaced();
  isReplacingScreen = false;
  waysBack().push_back({screen->tag(), state, [screen] { showAgain(*screen); }});
}

void screenHistory::callWhenClosed(int state, const std::function<void()>& openAgain) {
  // This is only called while a shop is in front, so there is no earlier screen to which the player could return.
  waysBack() = {{inFront::shop, state, openAgain}};
}

void screenHistory::clear() { waysBack().clear(); }

void screenHistory::onScreenOpened(int state) {
  // If the player has been on this screen before, the ways back since then are removed. Otherwise the way back would
  // go in a circle.
  waysBack().erase(std::ranges::find(waysBack(), state, &WayBack::returnState), waysBack().end());
  while (!waysBack().empty() && waysBack().back().openedState != state) waysBack().pop_back();
}

void screenHistory::onScreenClosed(int state) {
  if (isReplacingScreen) return;
  // If a new level has to be announced, the player returns to the shop, because the announcement appears there. While
  // he is furnishing the shop or visiting a friend, it can't appear, so he returns to the previous screen.
  const bool mustReturnToShop = LevelUpManager::getInstance()->isAnnouncementDue() &&
                                !PlayState::current().isFurnishingShop && !isVisitingFriend();
  if (waysBack().empty() || waysBack().back().openedState != state || mustReturnToShop) return clear();
  const WayBack way = std::move(waysBack().back());
  waysBack().pop_back();
  way.openAgain();
}
