#include "src/features/staff/PopupTrainingQustion.h"

#include "src/ui/Screen.h"
#include "src/ui/help.h"

namespace {

const Screen page({.state = help::page, .open = [](const Screen::Arguments& to) {
                     Screen::popUp(PopupTrainingQustion::create(to[0]), inFront::question);
                   }});

}  // namespace
