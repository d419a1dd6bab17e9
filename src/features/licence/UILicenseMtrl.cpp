#include "src/features/licence/UILicenseMtrl.h"

#include "src/ui/Screen.h"

namespace {

const Screen materials({.state = inFront::licenceMaterials,
                        .from = Screen::shop,
                        .coversShop = true,
                        .holdsMenu = true,
                        .open = [](auto&) { onStartMetetial(); }});

}  // namespace

void onStartMetetial() { Screen::show<UILicenseMtrl>(); }
