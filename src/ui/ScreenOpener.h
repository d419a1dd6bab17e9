#pragma once

#include "src/app/UpperLayerInterface.h"
#include "src/ui/Screen.h"

/// Opens screens. If the player can spend something on a screen, everything he has earned is saved before it opens.
/// play/ActivitySave.cpp lists these screens.
class ScreenOpener : public UpperLayerInterface<ScreenOpener> {
 public:
  virtual void open(int state, const Screen::Arguments& arguments) = 0;

 protected:
  ~ScreenOpener() = default;
};
