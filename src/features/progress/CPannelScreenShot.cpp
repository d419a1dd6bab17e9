#include "src/features/progress/CPannelScreenShot.h"

#include "src/ui/Screen.h"

namespace {

const Screen screenshot({.state = inFront::screenshot, .hud = Screen::asBefore});

}  // namespace
