#pragma once

#include "src/data/PlayState.h"
#include "src/features/progress/NoticePager.h"

/// The notices during play, over the HUD.
class MenuSceneNoticeInGame : public NoticePager {
 public:
  static constexpr int screenState = inFront::notices;

  MenuSceneNoticeInGame();

  void BackToGamePlay() override { returnToShop(); }
};
