#include "src/features/decorating/UIDecoShop.h"

#include "src/features/decorating/ZupSendDataItem.h"
#include "src/play/hud/QuestGuide.h"
#include "src/ui/Screen.h"

namespace {

const Screen furnitureShop({.state = inFront::furnitureShop,
                            .coversShop = true,
                            .holdsMenu = true,
                            .afterSave = tActivityNextMenuType::decoShop,
                            .open = [](const Screen::Arguments& to) { onStartDecoShop(to[0]); }});
const Screen points({.state = inFront::decorationPoints, .hud = Screen::everything});

}  // namespace

void onStartDecoShop(int tab) {
  if (!Screen::show<UIDecoShop>(tab)) return;
  ZupSendDataItem::callMyShopItem();
  QuestGuide::getInstance()->SetArrowPosition();
}

void onStartDecoShopOnKind(int kind) {
  if (Screen::show(UIDecoShop::createOnKind(kind), inFront::furnitureShop)) ZupSendDataItem::callMyShopItem();
}
