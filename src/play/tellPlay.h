#pragma once

#include <type_traits>

#include "src/ui/PlayStage.h"

// Replies come with or without a play scene, and its screens come and go. These tell whoever is there.

/// Null when the screen isn't open.
template <class Screen>
Screen* findScreen() {
  const PlayStage* play = PlayStage::current();
  return play ? play->childByTag<Screen>(Screen::sceneTag) : nullptr;
}

/// Does nothing when the screen isn't open: tellScreen(&UIDecoShop::setDPList). The HUD is one of them, and
/// so are the parts of the play scene that have a tag.
template <class Screen, class... Arguments>
void tellScreen(void (Screen::*what)(Arguments...), std::type_identity_t<Arguments>... arguments) {
  if (Screen* screen = findScreen<Screen>()) (screen->*what)(arguments...);
}

/// In the middle of the shop, for the player to pick up.
void dropReward(int gold, int experience);
