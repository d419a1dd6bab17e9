#pragma once

#include "src/data/PlayState.h"
#include "src/features/progress/NoticePager.h"

/// Today's notices about the game and its events, shown over the HUD while the player is in the shop.
class MenuSceneNoticeInGame : public NoticePager {
 public:
  static constexpr int screenState = inFront::notices;

  MenuSceneNoticeInGame();

  void BackToGamePlay() override { returnToShop(); }
};
