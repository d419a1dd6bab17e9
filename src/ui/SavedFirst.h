#pragma once

#include "src/app/FromAbove.h"
#include "src/ui/Screen.h"

/// Opens screens, some of them only once what was earned is saved: the player may spend it there.
/// play/ActivitySave.cpp lists them.
class SavedFirst : public FromAbove<SavedFirst> {
 public:
  virtual void open(int state, const Screen::Arguments& to) = 0;

 protected:
  ~SavedFirst() = default;
};
