#pragma once

#include <type_traits>

#include "src/ui/PlayStage.h"

// These functions are for the handlers of replies. When a reply arrives, its screen or even the play scene may have
// been closed. The functions can still be called then.

/// Returns the open screen of that class, or null.
template <class Screen>
Screen* findScreen() {
  const PlayStage* stage = PlayStage::current();
  return stage ? stage->childByTag<Screen>(Screen::screenState) : nullptr;
}

/// Calls a function of an open screen: callIfOpen(&UIDecoShop::setDPList). Does nothing if the screen isn't open.
/// This also works for the HUD and for other children of the play scene that have a `screenState`.
template <class Screen, class... Arguments>
void callIfOpen(void (Screen::*function)(Arguments...), std::type_identity_t<Arguments>... arguments) {
  if (Screen* screen = findScreen<Screen>()) (screen->*function)(arguments...);
}

/// Drops gold and experience in the middle of the shop. If the play scene is closed, they are added to the player's
/// totals at once.
void dropRewardInMiddle(int gold, int experience);
