#include "src/features/commerce/PopupDailySale.h"

#include "src/ui/Screen.h"

namespace {

const Screen sale({.state = inFront::dailySale, .hud = Screen::everything});
const Screen lastChance({.state = inFront::dailySaleNotice, .hud = Screen::everything});

}  // namespace

void onStartDailySale() { Screen::show<PopupDailySale>(); }
