#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"

/// Asks a new player for his nickname.
class PopupCreateNickname : public Layer {
 public:
  /// Shows (1) or hides (0) the warning that the name can't be used.
  void alertText(int /*shown*/) { notBuilt("PopupCreateNickname::alertText"); }
};
