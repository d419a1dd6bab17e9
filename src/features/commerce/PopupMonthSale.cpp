#include "src/features/commerce/PopupMonthSale.h"

#include "src/ui/Screen.h"

namespace {

const Screen sale({.state = inFront::monthSale, .hud = Screen::everything, .open = [](const Screen::Arguments& to) {
                     onStartMonthSale(to[0]);
                   }});

}  // namespace

void onStartMonthSale(int kind) { Screen::show<PopupMonthSale>(kind); }
