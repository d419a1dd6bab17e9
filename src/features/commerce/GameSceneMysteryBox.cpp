#include "src/features/commerce/GameSceneMysteryBox.h"

#include "src/ui/Screen.h"

namespace {

const Screen mysteryShop({.state = inFront::mysteryShop,
                          .from = Screen::shop,
                          .waitsForShop = true,
                          .coversShop = true,
                          .afterSave = tActivityNextMenuType::mysteryShop,
                          .open = [](auto&) { onStartMysteryShop(); }});
const Screen boxesOfAKind({.state = inFront::mysteryBoxMenu, .coversShop = true});

}  // namespace

void onStartMysteryShop() { Screen::show<GameSceneMysteryBox>(); }
