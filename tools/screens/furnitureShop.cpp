#include "src/data/inventories/FurnitureInven.h"
#include "src/features/decorating/FurnitureTabs.h"
#include "src/features/decorating/UIDecoShop.h"
#include "src/ui/Screen.h"
#include "tools/screens/Show.h"

namespace {

using namespace furnitureTabs;

void leave(ShowRoom& room) {
  room.clear();
  UIDecoShop::removeInfoForLastState();
}

const Show furnitureShop("furniture-shop", [](ShowRoom& room) {
  for (const int level : {1, 12, 30, 60}) {
    room.be(level);
    FurnitureInven::getInstance()->set(9010, 2);
    const std::string who = (level < 10 ? "0" : "") + std::to_string(level) + "-";
    for (const int tab : {special, beauty, interior, extension, hearts}) {
      Screen::open(inFront::furnitureShop, {tab});
      room.picture(who + "tab" + std::to_string(tab));
      leave(room);
    }
    for (const int kind : {furniture::perm, furniture::henna, furniture::stand, furniture::cabinet, furniture::wall,
                           furniture::floor}) {
      onStartDecoShopOnKind(kind);
      room.picture(who + "kind" + std::to_string(kind));
      leave(room);
    }
    Screen::open(inFront::furnitureShop, {beauty});
    room.picture(who + "own-before");
    room.stage.tap({413, 269});
    room.picture(who + "own");
    leave(room);
  }
});

}  // namespace
