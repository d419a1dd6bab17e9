#pragma once

#include <type_traits>

#include "src/ui/PlayStage.h"

// A reply may arrive when the play scene or the screen that it concerns isn't open. These functions check for that.

/// Returns the open screen of that class, or null.
template <class Screen>
Screen* findScreen() {
  const PlayStage* stage = PlayStage::current();
  return stage ? stage->childByTag<Screen>(Screen::sceneTag) : nullptr;
}

/// Calls a function of an open screen: callIfOpen(&UIDecoShop::setDPList). Does nothing if the screen isn't open.
/// This also works for the HUD and for other children of the play scene that have a `sceneTag`.
template <class Screen, class... Arguments>
void callIfOpen(void (Screen::*function)(Arguments...), std::type_identity_t<Arguments>... arguments) {
  if (Screen* screen = findScreen<Screen>()) (screen->*function)(arguments...);
}

/// Drops gold and experience in the middle of the shop, where the player can pick them up.
void dropReward(int gold, int experience);
