#include "src/data/inventories/FurnitureInven.h"
#include "src/features/decorating/FurnitureTabs.h"
#include "src/features/decorating/UIDecoShop.h"
#include "src/ui/Screen.h"
#include "tools/screens/Gallery.h"

namespace {

using namespace furnitureTabs;

void closeShop(Gallery& gallery) {
  gallery.closeScreens();
  UIDecoShop::removeInfoForLastState();
}

const GallerySection furnitureShop("furniture-shop", [](Gallery& gallery) {
  for (const int level : {1, 12, 30, 60}) {
    gallery.prepareShop(level);
    FurnitureInven::getInstance()->set(9010, 2);
    const std::string namePrefix = twoDigits(level) + "-";
    for (const int tab : {special, beauty, interior, extension, hearts}) {
      Screen::open(inFront::furnitureShop, {tab});
      gallery.savePicture(namePrefix + "tab" + std::to_string(tab));
      closeShop(gallery);
    }
    for (const int kind : {furniture::perm, furniture::henna, furniture::salesStand, furniture::cabinet,
                           furniture::wall, furniture::floor}) {
      openFurnitureShopForKind(kind);
      gallery.savePicture(namePrefix + "kind" + std::to_string(kind));
      closeShop(gallery);
    }
    Screen::open(inFront::furnitureShop, {beauty});
    gallery.savePicture(namePrefix + "own-before");
    gallery.stage.tap({413, 269});
    gallery.savePicture(namePrefix + "own");
    closeShop(gallery);
  }
});

}  // namespace
