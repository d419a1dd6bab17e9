#include "src/features/licence/UIBeautyMagazine.h"

#include "src/ui/Screen.h"

namespace {

const Screen magazine({.state = inFront::beautyMagazine,
                       .from = Screen::shop,
                       .waitsForShop = true,
                       .coversShop = true,
                       .holdsMenu = true,
                       .afterSave = tActivityNextMenuType::beautyMagazine,
                       .open = [](const Screen::Arguments& to) { onStartBeautyMagazine(to[0]); }});

}  // namespace

void onStartBeautyMagazine(int license) { Screen::show<UIBeautyMagazine>(license); }

void onStartBeautyMagazineSet(int set) {
  if (Screen::opensNow(inFront::beautyMagazine))
    Screen::show(UIBeautyMagazine::createOnSet(set), inFront::beautyMagazine);
}
