#pragma once

#include "src/features/progress/NoticePager.h"

/// The notices during play, over the HUD.
class MenuSceneNoticeInGame : public NoticePager {
 public:
  static constexpr int sceneTag = 111;

  MenuSceneNoticeInGame();

  void BackToGamePlay() override;
};
