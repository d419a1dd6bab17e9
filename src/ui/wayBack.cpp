#include "src/ui/wayBack.h"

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
  std::function<void()> open;  // the one he came from, which sleeps until then
};

/// The last one leads back from the screen that is open, or on its way.
std::vector<Step>& steps() {
  static auto& steps = *new std::vector<Step>;
  return steps;
}

bool isLeaving = false;

void wake(ZupBaseLayer& screen) {
  screen.stopActions();  // he may have left while it was still sliding in
  if (!Screen::opensNow(screen.tag()) || !Screen::show(&screen, screen.tag())) return;
  touches::nothingIsUnread();  // he may leave screen after screen by their crosses, which lie at one place
  screen.onReturned();
}

}  // namespace

void wayBack::leaveFor(int state) {
  PlayStage* stage = PlayStage::current();
  const Ptr<ZupBaseLayer> screen = stage ? stage->screen() : nullptr;
  if (!screen) return;
  isLeaving = true;
  ZupSpriteTouch::forgetTouches();  // or it would come back with what another finger holds there
  screen->removeFromParent(Node::Timing::sleep);  // first: what closes ends whatever moves on it
  screen->stepAside();
  isLeaving = false;
  steps().push_back({screen->tag(), state, [screen] { wake(*screen); }});
}

void wayBack::remember(int state, const std::function<void()>& open) { steps() = {{inFront::shop, state, open}}; }

void wayBack::forget() { steps().clear(); }

void wayBack::opened(int state) {
  // He is there again already: nobody walks in circles.
  steps().erase(std::ranges::find(steps(), state, &Step::from), steps().end());
  while (!steps().empty() && steps().back().to != state) steps().pop_back();
}

void wayBack::closed(int state) {
  if (isLeaving) return;
  // A new level is celebrated in the own shop, once it is furnished.
  const bool isAwaited = LevelUpManager::getInstance()->isAnnouncementDue() && !PlayState::current().isInteriorMode &&
                         !isVisitingFriend();
  if (steps().empty() || steps().back().to != state || isAwaited) return forget();
  const Step step = std::move(steps().back());
  steps().pop_back();
  step.open();
}
