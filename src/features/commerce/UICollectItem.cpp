#include "src/features/commerce/UICollectItem.h"

#include "src/ui/Screen.h"

namespace {

const Screen collections({.state = inFront::collections,
                          .from = Screen::shop,
                          .coversShop = true,
                          .afterSave = tActivityNextMenuType::collections,
                          .open = [](const Screen::Arguments& to) { onStartCollect(to[0]); }});

}  // namespace

void onStartCollect(int page) { Screen::show<UICollectItem>(page); }
