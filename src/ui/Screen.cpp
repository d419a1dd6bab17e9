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

std::vector<Screen::Row>& rows() {
  static std::vector<Screen::Row> rows;
  return rows;
}

bool canOpenFromHere(Screen::OpensFrom from) {
  const PlayState& now = PlayState::current();
  switch (from) {
    case Screen::ownShop: return now.isShopInFront();
    case Screen::anyShop: return now.popupState == inFront::shop || now.popupState == inFront::friendShop;
    default: return true;
  }
}

/// Whether the tutorial locks the screen now.
bool isLockedByTutorial(const Screen::Row& row) {
  return row.tutorialMenu && QuestBook::getInstance()->HoldSubMenuForTutorial(row.tutorialMenu, 0);
}

// What else can be in front has a row, too, so that the HUD knows what to show.
const Screen title({.state = inFront::nothing, .coversShop = true});
const Screen shop({.state = inFront::shop, .hud = Screen::everything});
const Screen licenceNotice({.state = inFront::licenceNotice, .hud = Screen::everything});
const Screen message({.state = inFront::message, .hud = Screen::asBefore});
const Screen question({.state = inFront::question, .hud = Screen::asBefore});

}  // namespace

Screen::Screen(const Row& row) { rows().push_back(row); }

const Screen::Row& Screen::rowFor(int state) {
  static const Row defaultRow{};
  const auto row = std::ranges::find(rows(), state, &Row::state);
  return row == rows().end() ? defaultRow : *row;
}

void Screen::open(int state, const Arguments& arguments) { ScreenOpener::current().open(state, arguments); }

void Screen::openNow(int state, const Arguments& arguments) {
  if (const Row& row = rowFor(state); row.open) row.open(arguments);
}

void Screen::openWithReturn(int state, const Arguments& arguments) {
  if (isLockedByTutorial(rowFor(state))) return;  // the player stays on the current screen
  screenHistory::suspendScreenFor(state);
  open(state, arguments);
}

void Screen::close(int state) {
  PlayStage* stage = PlayStage::current();
  if (auto* screen = stage ? stage->childByTag<ZupBaseLayer>(state) : nullptr) screen->BackToGamePlay();
}

bool Screen::canOpen(int state) {
  const Row& row = rowFor(state);
  const PlayStage* stage = PlayStage::current();
  // If another screen is open, this one may not open. Otherwise a late reply could open a screen over one that the
  // player has opened in the meantime.
  const bool isAnotherOpen = stage && stage->currentScreen();
  return !isAnotherOpen && canOpenFromHere(row.opensFrom) && !(row.waitsForShop && player().isSwitchingShop) &&
         !isLockedByTutorial(row);
}

bool Screen::show(ZupBaseLayer* screen, int state, ZupBaseLayer::Side from) {
  PlayStage* stage = PlayStage::current();
  if (!screen || !stage) return false;
  ZupUtility::setGamePopupState(state);
  screen->MoveUiAnimation(from, {});
  stage->addChild(screen, stageOrder::screens, state);
  touches::markAsUnread(*screen);
  nodeLoading::delayUntilReady(*screen, {});
  screenHistory::screenOpened(state);
  return true;
}

bool Screen::showPopup(ZupBaseLayer* popup, int state) {
  if (!popup) return false;
  popup->setPopupAnimation();
  popups::open(popup, state, stageOrder::popups, state);
  return true;
}
