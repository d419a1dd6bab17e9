#pragma once

#include "src/features/progress/PopupLevelUp.h"

/// Like PopupLevelUp, but for a level that the server has calculated, and shown as the panel of a message. Only the
/// new furniture and licences follow after it.
class CPannelLevelUp : public PopupLevelUp {
 public:
  static CPannelLevelUp* create();

 private:
  using PopupLevelUp::PopupLevelUp;
};
