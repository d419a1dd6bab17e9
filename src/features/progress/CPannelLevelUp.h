#pragma once

#include "src/features/progress/PopupLevelUp.h"

/// The same for a level that the server has added up, as a message's panel. Only what is new in the shops follows.
class CPannelLevelUp : public PopupLevelUp {
 public:
  static CPannelLevelUp* create();

 private:
  using PopupLevelUp::PopupLevelUp;
};
