#pragma once

#include "src/features/progress/PopupLevelUp.h"

/// Like PopupLevelUp, but for a level to which the server has raised the player. PopupManager opens it like
/// one of its messages. After it, only the new furniture and licences are shown, not the shop's class.
class CPannelLevelUp : public PopupLevelUp {
 public:
  static CPannelLevelUp* create();

 private:
  using PopupLevelUp::PopupLevelUp;
};
