#pragma once

#include "src/app/NotBuilt.h"
#include "src/ui/ZupBaseLayer.h"

/// The work a clerk is busy with.
class PopupStylebook : public ZupBaseLayer {
 public:
  static PopupStylebook* create(int /*row*/) {
    notBuilt("PopupStylebook::create");
    return nullptr;
  }
};

void onStartStyleBookPopup(int row);
