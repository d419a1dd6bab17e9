#pragma once

#include "src/features/progress/PopupLevelUp.h"

/// Announces a level to which the server has raised the player. PopupManager opens this pop-up like one of its
/// messages. When it closes, the new furniture and licences are shown. Unlike a PopupLevelUp, it doesn't show the
/// shop's class after them.
class CPannelLevelUp : public PopupLevelUp {
 public:
  static CPannelLevelUp* create();

 private:
  using PopupLevelUp::PopupLevelUp;
};
