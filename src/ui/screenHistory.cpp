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

struct Step {
  int from, to;
  std::function<void()> open;  // brings back the screen that the player came from
};

/// The last step leads back from the screen that is open or will open next.
std::vector<Step>& steps() {
  static auto& steps = *new std::vector<Step>;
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
  const Ptr<ZupBaseLayer> screen = stage ? stage->screen() : nullptr;
  if (!screen) return;
  isReplacingScreen = true;
  ZupSpriteTouch::forgetTouches();  // otherwise buttons could still be pressed when the screen comes back
  screen->removeFromParent(Node::OnRemoval::pause);  // first, or onReplaced() would end its timers and actions
  screen->onReplaced();
  isReplacingScreen = false;
  steps().push_back({screen->tag(), state, [screen] { showAgain(*screen); }});
}

void screenHistory::callWhenClosed(int state, const std::function<void()>& openAgain) {
  steps() = {{inFront::shop, state, openAgain}};
}

void screenHistory::clear() { steps().clear(); }

void screenHistory::screenOpened(int state) {
  // If the player has been on this screen before, the steps since then are removed. Otherwise the way back would go
  // in a circle.
  steps().erase(std::ranges::find(steps(), state, &Step::from), steps().end());
  while (!steps().empty() && steps().back().to != state) steps().pop_back();
}

void screenHistory::screenClosed(int state) {
  if (isReplacingScreen) return;
  // If a new level will be announced, the player returns to the shop, where this happens. While he is furnishing the
  // shop or visiting a friend, the announcement has to wait anyway.
  const bool mustReturnToShop = LevelUpManager::getInstance()->isAnnouncementDue() &&
                                !PlayState::current().isInteriorMode && !isVisitingFriend();
  if (steps().empty() || steps().back().to != state || mustReturnToShop) return clear();
  const Step step = std::move(steps().back());
  steps().pop_back();
  step.open();
}
