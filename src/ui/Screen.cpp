#include "src/ui/Screen.h"

#include <algorithm>
#include <vector>

#include "engine/NodeLoading.h"
#include "engine/Touches.h"
#include "src/data/ZupGameData.h"
#include "src/data/quests/QuestBook.h"
#include "src/ui/PlayStage.h"
#include "src/ui/ScreenOpener.h"
#include "src/ui/messages/popups.h"
#include "src/ui/screenHistory.h"

namespace {

std::vector<Screen::Definition>& definitions() {
  static std::vector<Screen::Definition> allScreens;
  return allScreens;
}

bool canOpenFromHere(Screen::OpensFrom from) {
  const PlayState& playState = PlayState::current();
  switch (from) {
    case Screen::ownShop: return playState.isShopInFront();
    case Screen::anyShop:
      return playState.screenInFront == inFront::shop || playState.screenInFront == inFront::friendShop;
    default: return true;
  }
}

bool isLockedByTutorial(const Screen::Definition& screen) {
  // The second argument of HoldSubMenuForTutorial() only matters for licences. They have two buttons in the menu: one
  // for beauty care and one for body care.
  constexpr int beautyLicences = 0;
  return screen.tutorialMenu && QuestBook::getInstance()->HoldSubMenuForTutorial(screen.tutorialMenu, beautyLicences);
}

// These aren't screens, but they can be in front as well. Then, their definitions say what the HUD shows.
const Screen title({.state = inFront::nothing, .coversShop = true});
const Screen shop({.state = inFront::shop, .hud = Screen::everything});
const Screen licenceNotice({.state = inFront::licenceNotice, .hud = Screen::everything});
const Screen message({.state = inFront::message, .hud = Screen::asBefore});
const Screen question({.state = inFront::question, .hud = Screen::asBefore});

}  // namespace

Screen::Screen(const Definition& definition) { definitions().push_back(definition); }

const Screen::Definition& Screen::definitionOf(int state) {
  static const Definition defaultValues{};
  const auto found = std::ranges::find(definitions(), state, &Definition::state);
  return found == definitions().end() ? defaultValues : *found;
}

void Screen::open(int state, const Arguments& arguments) { ScreenOpener::current().open(state, arguments); }

void Screen::openWithoutSaving(int state, const Arguments& arguments) {
  if (const Definition& screen = definitionOf(state); screen.open) screen.open(arguments);
}

void Screen::openWithReturn(int state, const Arguments& arguments) {
  if (isLockedByTutorial(definitionOf(state))) return;  // the player stays on the current screen
  screenHistory::suspendScreenFor(state);
  open(state, arguments);
}

void Screen::close(int state) {
  PlayStage* stage = PlayStage::current();
  if (auto* screen = stage ? stage->childByTag<ZupBaseLayer>(state) : nullptr) screen->BackToGamePlay();
}

bool Screen::canOpen(int state) {
  const Definition& screen = definitionOf(state);
  const PlayStage* stage = PlayStage::current();
  // Otherwise a late reply could open a screen over one that the player has opened in the meantime.
  const bool isAnotherOpen = stage && stage->currentScreen();
  return !isAnotherOpen && canOpenFromHere(screen.opensFrom) &&
         !(screen.needsLoadedShop && player().isSwitchingShop) && !isLockedByTutorial(screen);
}

bool Screen::show(ZupBaseLayer* screen, int state, ZupBaseLayer::Side from) {
  PlayStage* stage = PlayStage::current();
  if (!screen || !stage) return false;
  ZupUtility::setGamePopupState(state);
  screen->MoveUiAnimation(from, {});
  stage->addChild(screen, stageOrder::screens, state);
  touches::ignoreHastyTaps(*screen);  // they were meant for what was there before
  nodeLoading::delayUntilReady(*screen, /*finalPosition=*/{});
  screenHistory::onScreenOpened(state);
  return true;
}

bool Screen::showPopup(ZupBaseLayer* popup, int state) {
  if (!popup) return false;
  popup->setPopupAnimation();
  popups::open(popup, state, stageOrder::popups, state);
  return true;
}
