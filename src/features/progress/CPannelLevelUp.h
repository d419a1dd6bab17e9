#pragma once

#include "src/features/progress/PopupLevelUp.h"

/// The same for a level that the server has added up, as a message's panel.
class CPannelLevelUp : public PopupLevelUp {
 public:
  /// `contents` are bits of LevelTables::LevelUpContent.
  static CPannelLevelUp* create(int contents);

 private:
  using PopupLevelUp::PopupLevelUp;
};
