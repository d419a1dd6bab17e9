#include "src/data/tables/Collections.h"
#include "src/data/ZupGameData.h"
#include "src/data/inventories/CollectInven.h"
#include "src/features/commerce/collections/PopupBuyLmtrl.h"
#include "src/play/callIfOpen.h"
#include "src/ui/Screen.h"
#include "tools/screens/Show.h"

namespace {

void open(ShowRoom& room, int collection, int gathered) {
  room.clear();
  CollectInven::getInstance()->set(collection, gathered);
  Screen::open(inFront::collections, {collection});
  room.stage.run(0.6);  // meanwhile the screen asks the server
}

const Show collections("collections", [](ShowRoom& room) {
  constexpr Point exchange{145, 135}, buy{205, 135}, yes{191, 95}, no{289, 95}, done{240, 95};
  room.be(30);
  const auto all = CollectDataManager::getInstance()->getList();
  const int first = all.front()->num;
  open(room, first, 0);
  room.picture("nothing", 2);
  open(room, first, 430);
  room.picture("rising", 0.1);
  room.picture("some", 1.6);
  room.stage.tap(exchange);
  room.picture("exchange");
  room.stage.tap(yes);
  room.stage.run(0.1);
  callIfOpen(&PopupBuyLmtrl::onBuyOk);
  room.picture("exchanged", 1.2);
  room.stage.tap(done);
  room.stage.run(0.5);
  room.stage.tap(buy);
  room.picture("buy");
  room.stage.tap(no);
  room.stage.run(0.5);
  player().setCash(0);
  open(room, first, 1234567);
  room.picture("all", 2);
  room.stage.tap(buy);
  room.picture("cash-short");
  room.stage.tap(no);
  room.stage.run(0.5);
  for (const CollectData* collection : all) {
    open(room, collection->num, 100 * collection->num + 250);
    room.picture(std::to_string(collection->num), 2);
  }
});

}  // namespace
