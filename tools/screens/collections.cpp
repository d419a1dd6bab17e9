#include "src/data/tables/Collections.h"
#include "src/data/ZupGameData.h"
#include "src/data/inventories/CollectInven.h"
#include "src/features/commerce/collections/PopupBuyLmtrl.h"
#include "src/play/callIfOpen.h"
#include "src/ui/Screen.h"
#include "tools/screens/Gallery.h"

namespace {

void openCollection(Gallery& gallery, int collection, int foundCount) {
  gallery.closeScreens();
  CollectInven::getInstance()->set(collection, foundCount);
  Screen::open(inFront::collections, {collection});
  gallery.stage.run(0.6);  // meanwhile the screen asks the server
}

const GallerySection collections("collections", [](Gallery& gallery) {
  constexpr Point exchange{145, 135}, buy{205, 135}, yes{191, 95}, no{289, 95}, done{240, 95};
  gallery.prepareShop(30);
  const auto all = CollectDataManager::getInstance()->getList();
  const int first = all.front()->num;
  openCollection(gallery, first, 0);
  gallery.savePicture("nothing", 2);
  openCollection(gallery, first, 430);
  gallery.savePicture("rising", 0.1);
  gallery.savePicture("some", 1.6);
  gallery.stage.tap(exchange);
  gallery.savePicture("exchange");
  gallery.stage.tap(yes);
  gallery.stage.run(0.1);
  callIfOpen(&PopupBuyLmtrl::onBuyOk);
  gallery.savePicture("exchanged", 1.2);
  gallery.stage.tap(done);
  gallery.stage.run(0.5);
  gallery.stage.tap(buy);
  gallery.savePicture("buy");
  gallery.stage.tap(no);
  gallery.stage.run(0.5);
  player().setCash(0);
  openCollection(gallery, first, 1234567);
  gallery.savePicture("all", 2);
  gallery.stage.tap(buy);
  gallery.savePicture("cash-short");
  gallery.stage.tap(no);
  gallery.stage.run(0.5);
  for (const CollectData* collection : all) {
    openCollection(gallery, collection->num, 100 * collection->num + 250);
    gallery.savePicture(std::to_string(collection->num), 2);
  }
});

}  // namespace
