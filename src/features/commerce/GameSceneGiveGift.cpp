#include "src/features/commerce/GameSceneGiveGift.h"

#include "src/ui/Screen.h"

namespace {

const Screen gifts({.state = inFront::gifts, .from = Screen::plainShop, .open = [](auto&) { onStartGiveGift(); }});

}  // namespace

void onStartGiveGift() { Screen::show<GameSceneGiveGift>(); }
