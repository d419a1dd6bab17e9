#pragma once

#include "src/app/NotBuilt.h"
#include "src/ui/ZupBaseLayer.h"

/// A customer asks which style suits him.
class PopupStyleAdvice : public ZupBaseLayer {
 public:
  static PopupStyleAdvice* create(int /*guest*/, int /*sex*/) {
    notBuilt("PopupStyleAdvice::create");
    return nullptr;
  }
};

void onStartStyleAdvice(int guest, int sex);
