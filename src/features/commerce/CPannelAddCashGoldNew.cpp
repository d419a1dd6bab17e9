#include "src/features/commerce/CPannelAddCashGoldNew.h"

#include "src/data/ZupGameData.h"
#include "src/features/commerce/CPannelAddCashGoldGift.h"
#include "src/features/commerce/CPannelFShopAddCashGold.h"
#include "src/features/commerce/PopupMonthSale.h"
#include "src/play/ActivitySave.h"
#include "src/play/hud/QuestGuide.h"
#include "src/play/hud/QuestHud.h"
#include "src/ui/Screen.h"

namespace {

const Screen cashShop({.state = inFront::cashShop,
                       .waitsForShop = true,
                       .tutorialMenu = 5,
                       .coversShop = true,
                       .holdsMenu = true,
                       .afterSave = tActivityNextMenuType::cashShop,
                       .open = [](const Screen::Arguments& to) { onStartAddCashGold(to[0]); }});

enum Kind { present = 5, cleaningAtFriends = 6, extensionAtFriends = 7 };

bool showShop(int kind) {
  switch (kind) {
    case present: return Screen::show(CPannelAddCashGoldGift::create(), inFront::cashShop);
    case cleaningAtFriends:
    case extensionAtFriends: return Screen::show(CPannelFShopAddCashGold::create(kind), inFront::friendCashShop);
    default: return Screen::show(CPannelAddCashGoldNew::create(kind), inFront::cashShop);
  }
}

}  // namespace

void onStartAddCashGold(int kind) {
  if (!Screen::opensNow(inFront::cashShop) || !showShop(kind)) return;
  if (kind < present) return;
  QuestHud::getInstance()->SetVisible_Icon_menu_quest(false);
  QuestGuide::getInstance()->HideArrowPositon();
}

void onStartCashShop() {
  if (!PlayState::current().isShopInFront() || !Screen::opensNow(inFront::cashShop)) return;
  if (player().getMonthSaleState() == 1) onStartMonthSale(1);
  else ZupSendDataUser::callSaveActivityToServer(tActivityNextMenuType::cashShop);
}
