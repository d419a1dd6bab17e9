#pragma once

#include <type_traits>

#include "src/ui/PlayStage.h"

// For handlers of replies: when a reply arrives, its screen or even the play scene may have been closed. All of these
// functions can be called then, too.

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

/// Drops gold and experience in the middle of the shop, where the player can pick them up. Without a play scene, they
/// count at once.
void dropRewardInMiddle(int gold, int experience);
