#include "src/data/ZupGameData.h"
#include "src/data/tables/Materials.h"
#include "src/features/licence/beautyProducts/PopupBeautyProductsCbc.h"
#include "src/features/licence/beautyProducts/PopupBeautyProductsNotice.h"
#include "src/features/licence/beautyProducts/PopupBeautyProductsQuickBuy.h"
#include "src/features/licence/beautyProducts/UIBeautyProducts.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/popups.h"
#include "src/ui/messages/refusal.h"
#include "tools/screens/Gallery.h"

namespace {

void saveAndClose(Gallery& gallery, const std::string& name) {
  gallery.savePicture(name);
  for (const int state : {inFront::message, inFront::question})
    if (Node* popup = gallery.shop.play->childByTag(state)) popups::close(popup);
}

const GallerySection orders("cabinet-orders", [](Gallery& gallery) {
  constexpr int cabinet = 1, productsOfOneDayOrder = 1700;
  for (const int level : {1, 12, 60}) {
    gallery.prepareShop(level);
    if (level == 60) player().setGold(1'234'567'890);
    Screen::show<UIBeautyProducts>(cabinet);
    gallery.savePicture(twoDigits(level));
    gallery.stage.drag({440, 100}, {20, 100});
    gallery.savePicture(twoDigits(level) + "-end", 2);
    gallery.closeScreens();
  }
  PopupBeautyProductsNotice::open(*BeautyMtrlManager::getInstance()->getItemByBpMtrl(productsOfOneDayOrder));
  saveAndClose(gallery, "notice");
  Screen::showPopup(PopupBeautyProductsQuickBuy::create(86000, productsOfOneDayOrder), inFront::question);
  saveAndClose(gallery, "coming");
  PopupBeautyProductsCbc::askToDeliverNow(productsOfOneDayOrder, 12);
  saveAndClose(gallery, "finish");
  PopupBeautyProductsCbc::askToBuyBack(productsOfOneDayOrder);
  saveAndClose(gallery, "restore");
  PopupBeautyProductsCbc::askToCancelOrder(productsOfOneDayOrder);
  saveAndClose(gallery, "cancel");
  showRefusal("점원에게 일을 시키지 못했어요.", "미용 재료는 그대로예요. 다시 시켜 주세요.");
  saveAndClose(gallery, "refused");
});

}  // namespace
