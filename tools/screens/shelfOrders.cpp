#include "src/data/ZupGameData.h"
#include "src/data/tables/Materials.h"
#include "src/features/licence/beautyProducts/PopupBeautyProductsCbc.h"
#include "src/features/licence/beautyProducts/PopupBeautyProductsNotice.h"
#include "src/features/licence/beautyProducts/PopupBeautyProductsQuickBuy.h"
#include "src/features/licence/beautyProducts/UIBeautyProducts.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/popups.h"
#include "src/ui/messages/refusal.h"
#include "tools/screens/Show.h"

namespace {

void show(ShowRoom& room, const std::string& name) {
  room.picture(name);
  for (const int state : {inFront::message, inFront::question})
    if (Node* popup = room.shop.play->childByTag(state)) popups::close(popup);
}

const Show orders("shelf-orders", [](ShowRoom& room) {
  constexpr int shelf = 1, aDay = 1700;
  for (const int level : {1, 12, 60}) {
    room.be(level);
    if (level == 60) player().setGold(1'234'567'890);
    Screen::show<UIBeautyProducts>(shelf);
    room.picture((level < 10 ? "0" : "") + std::to_string(level));
    room.stage.drag({440, 100}, {20, 100});
    room.picture((level < 10 ? "0" : "") + std::to_string(level) + "-end", 2);
    room.clear();
  }
  PopupBeautyProductsNotice::open(*BeautyMtrlManager::getInstance()->getItemByBpMtrl(aDay));
  show(room, "notice");
  Screen::showPopup(PopupBeautyProductsQuickBuy::create(86000, aDay), inFront::question);
  show(room, "coming");
  PopupBeautyProductsCbc::askToFinish(aDay, 12);
  show(room, "finish");
  PopupBeautyProductsCbc::askToRestore(aDay);
  show(room, "restore");
  PopupBeautyProductsCbc::askToCancel(aDay);
  show(room, "cancel");
  showRefusal("점원에게 일을 시키지 못했어요.", "미용 재료는 그대로예요. 다시 시켜 주세요.");
  show(room, "refused");
});

}  // namespace
