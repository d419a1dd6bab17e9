#include "src/features/progress/PopupLevelUp.h"

#include "src/ui/Screen.h"

namespace {

const Screen levelUp({.state = inFront::levelUp, .hud = Screen::asBefore});

}  // namespace
