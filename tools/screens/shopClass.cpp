#include "src/data/ZupGameData.h"
#include "src/data/cFriendManager.h"
#include "src/features/licence/shopClass/UIShopClass.h"
#include "tools/screens/Show.h"

namespace {

/// Adds friends with levels around `level`. Several of them have the same level.
void meet(int level) {
  cFriendManager& known = *cFriendManager::GetInstance();
  known.ResetFriendList();
  for (int i = 0; i < 14; ++i) {
    const Friend who = known.AddFriend("친구", 2001 + i % 6 + i / 6 * 1000);
    who->nLevel = level - 4 + i * i % 9;
    known.m_vFaFriendList.push_back(who);
  }
}

const Show road("shop-class", [](ShowRoom& room) {
  for (const int level : {4, 11, 36, 60}) {
    room.be(level);
    if (level != 36) meet(level);
    else cFriendManager::GetInstance()->ResetFriendList();
    onStartShopClass(false);
    room.picture((level < 10 ? "0" : "") + std::to_string(level));
    room.clear();
  }
  // Level 9 is within a class, level 50 begins the next class, and at level 12 a service is registered first.
  for (const int level : {9, 50, 12}) {
    room.be(level);
    meet(level);
    onStartShopClass(true);
    const std::string name = "step-to-" + std::to_string(level);
    if (level == 12) {
      room.picture(name + "-registration", 1.5);
      room.stage.tap({240, 58});
      room.picture(name + "-registered", 1.5);
      room.stage.tap({240, 58});
      room.picture(name + "-leaves", 0.4);
    }
    room.picture(name + "-walks", 0.8);
    room.picture(name + "-is-there", 3);
    room.picture(name + "-friends-talk", 3.5);
    room.clear();
  }
});

}  // namespace
