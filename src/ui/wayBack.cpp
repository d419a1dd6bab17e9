#include "src/ui/wayBack.h"

#include <algorithm>
#include <utility>
#include <vector>

#include "src/data/LevelUpManager.h"
#include "src/data/PlayState.h"
#include "src/ui/PlayStage.h"
#include "src/ui/ZupBaseLayer.h"

namespace {

struct Step {
  int from, to;
  std::function<void()> open;  // the one he came from
};

/// The last one leads back from the screen that is open, or on its way.
std::vector<Step>& steps() {
  static auto& steps = *new std::vector<Step>;
  return steps;
}

bool isLeaving = false;

}  // namespace

void wayBack::leaveFor(int state) {
  PlayStage* stage = PlayStage::current();
  const Ptr<ZupBaseLayer> screen = stage ? stage->screen() : nullptr;
  if (!screen) return;
  const Step step{screen->tag(), state, screen->again()};
  isLeaving = true;
  screen->stepAside();
  isLeaving = false;
  if (step.open) steps().push_back(step);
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
  // A new level is celebrated in the shop.
  if (steps().empty() || steps().back().to != state || LevelUpManager::getInstance()->isAnnouncementDue())
    return forget();
  const Step step = std::move(steps().back());
  steps().pop_back();
  step.open();
}
