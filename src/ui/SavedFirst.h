#pragma once

#include "src/app/FromAbove.h"
#include "src/ui/Screen.h"

/// Opens screens. If the player can spend something on a screen, everything he has earned is saved before it opens.
/// play/ActivitySave.cpp lists these screens.
class SavedFirst : public FromAbove<SavedFirst> {
 public:
  virtual void open(int state, const Screen::Arguments& to) = 0;

 protected:
  ~SavedFirst() = default;
};
