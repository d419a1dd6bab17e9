#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/data/inventories/CharacItemsInven.h"
#include "src/features/staff/dressing/dressMessages.h"
#include "src/platform/JNIDrxMgr.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/world/people/People.h"
#include "tools/screens/Gallery.h"

namespace {

constexpr Point store{35, 269}, wardrobe{95, 269}, buyAll{438, 22}, nextClerk{462, 270}, yes{191, 95}, no{289, 95};

Point kind(int button) { return {27.f + 44.5f * static_cast<float>(button), 234}; }
/// The position of a garment. Garment 1 is below garment 0, and garment 2 is on its right.
Point garment(int index) { return {43.f + 77.5f * static_cast<float>(index / 2), index % 2 ? 53.f : 157.f}; }

void tap(Gallery& room, Point point) {
  room.shop.play->setNetworkLock(false);
  room.stage.run(0.2);
  room.stage.tap(point);
}

/// Adds the shop master, who stands for the player, at the beginning of the staff.
void beMaster(int sex) {
  auto& clerks = Shop::shown().clerks;
  Clerk master;
  master.id = 9000 + sex;
  master.name = sex == people::man ? "둘리왕자" : "미나";
  master.gender = sex;
  master.clothes = ShopPeople::firstClothes(sex);
  clerks.insert(clerks.begin(), master);
}

const GallerySection dressShop("dress-shop", [](Gallery& room) {
  for (const int sex : {people::woman, people::man}) {
    const std::string who = sex == people::man ? "man-" : "woman-";
    room.prepareShop(30);
    beMaster(sex);
    Screen::open(inFront::clerkDress);
    for (int i = 0; i < 7; ++i) {
      tap(room, kind(i));
      room.savePicture(who + std::to_string(i), 0.3);
      tap(room, garment(i % 2 ? 4 : 1));
      room.savePicture(who + std::to_string(i) + "-tried", 0.7);
    }
    tap(room, buyAll);
    room.savePicture(who + "buy-all", 0.6);
    tap(room, no);
    room.closeScreens();
  }
  room.prepareShop(1);
  beMaster(people::woman);
  player().setGold(1'234'567'890);
  Screen::open(inFront::clerkDress);
  tap(room, kind(4));
  room.savePicture("beginner");
  tap(room, wardrobe);
  room.savePicture("own-nothing");
  for (const int type : {4, 222, 128, 211}) CharacItemsInven::getInstance()->add(CharacItemsData::top, type, 12);
  tap(room, kind(2));
  room.savePicture("own");
  tap(room, store);
  tap(room, nextClerk);
  tap(room, kind(0));
  room.savePicture("clerk");
  PopupXmlOneButton::open(dressMessages::clothesNotChanged);
  room.savePicture("refused");
  room.closeScreens();
});

const GallerySection newCharacter("new-character", [](Gallery& room) {
  PlayState::current().isNewUser = true;
  room.shop.play->downloadCompleteLoadResourceNewUser();
  room.stage.run(1);
  room.savePicture("who");
  tap(room, {147, 150});
  room.savePicture("name");
  constexpr int taken = 1;
  JNIDrxMgr::retNickNameEx(taken);
  room.savePicture("name-taken", 0.2);
  JNIDrxMgr::retNickName("미나공주님");
  room.savePicture("named", 0.2);
  tap(room, yes);
  for (const int i : {1, 2, 4, 5, 6}) {
    tap(room, kind(i));
    tap(room, garment(1));
    room.savePicture("dress-" + std::to_string(i), 0.8);
  }
  tap(room, {400, 30});
  room.savePicture("sure");
});

}  // namespace
