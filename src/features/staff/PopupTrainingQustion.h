#pragma once

#include "src/app/NotBuilt.h"
#include "src/ui/UIBase.h"

/// How a screen is used.
class PopupTrainingQustion : public UIBase {
 public:
  /// For the screen of that state.
  static PopupTrainingQustion* create(int /*screen*/) {
    notBuilt("PopupTrainingQustion::create");
    return nullptr;
  }
};
