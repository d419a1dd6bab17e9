#include "src/data/ZupGameData.h"
#include "src/data/cFriendManager.h"
#include "src/features/licence/shopClass/UIShopClass.h"
#include "tools/screens/Gallery.h"

namespace {

/// Adds friends with levels around `level`. Several of them have the same level.
void addFriendsNearLevel(int level) {
  cFriendManager& friendManager = *cFriendManager::GetInstance();
  friendManager.ResetFriendList();
  for (int i = 0; i < 14; ++i) {
    const Friend person = friendManager.AddFriend("친구", 2001 + i % 6 + i / 6 * 1000);
    person->nLevel = level - 4 + i * i % 9;
    friendManager.m_vFaFriendList.push_back(person);
  }
}

const GallerySection shopClass("shop-class", [](Gallery& gallery) {
  for (const int level : {4, 11, 36, 60}) {
    gallery.prepareShop(level);
    if (level != 36) addFriendsNearLevel(level);
    else cFriendManager::GetInstance()->ResetFriendList();
    onStartShopClass(false);
    gallery.savePicture(twoDigits(level));
    gallery.closeScreens();
  }
  // Level 9 is within a class, level 50 begins the next class, and at level 12 a service is registered first.
  for (const int level : {9, 50, 12}) {
    gallery.prepareShop(level);
    addFriendsNearLevel(level);
    onStartShopClass(true);
    const std::string name = "step-to-" + std::to_string(level);
    if (level == 12) {
      gallery.savePicture(name + "-registration", 1.5);
      gallery.stage.tap({240, 58});
      gallery.savePicture(name + "-registered", 1.5);
      gallery.stage.tap({240, 58});
      gallery.savePicture(name + "-leaves", 0.4);
    }
    gallery.savePicture(name + "-walks", 0.8);
    gallery.savePicture(name + "-is-there", 3);
    gallery.savePicture(name + "-friends-talk", 3.5);
    gallery.closeScreens();
  }
});

}  // namespace
