#include "src/features/progress/CPannelHelp.h"

#include "src/ui/Screen.h"

namespace {

const Screen help(
    {.state = inFront::help, .from = Screen::shop, .coversShop = true, .holdsMenu = true, .open = [](auto&) {
       onStartHelp();
     }});

}  // namespace

void onStartHelp() { Screen::show<CPannelHelp>(); }
