#include "src/features/licence/shopClass/UIShopClass.h"

#include "src/data/cFriendManager.h"
#include "src/features/licence/shopClass/UIShopClassDP.h"
#include "src/features/licence/shopClass/UIShopClassDPInside.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/ui/cUIButton.h"
#include "src/ui/faces/UserPhotoSprite.h"
#include "src/ui/lists/cUICustomScroll.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "tests/SampleShop.h"
#include "tests/game/EmptyShop.h"
#include "tests/game/Tables.h"

namespace {

class ShopClass : public EmptyShop {
 protected:
  ShopClass() { installResources(stage); }

  void open(int level, bool isNewLevel) {
    player.setM_level(level);
    onStartShopClass(isNewLevel);
    stage.run(0.7);
  }
  static void addFriends(int level, int count) {
    cFriendManager& known = *cFriendManager::GetInstance();
    for (int i = 0; i < count; ++i) {
      const Friend who = known.AddFriend("친구", 2001 + i);
      who->nLevel = level;
      known.m_vFaFriendList.push_back(who);
    }
  }
  UIShopClass* screen() { return play->childByTag<UIShopClass>(UIShopClass::screenState); }
  /// Returns the x coordinate of the player's photo in the window, or -1000 if there is none.
  float playersPhotoX() {
    const auto* photo = Stage::find<UserPhotoSprite>(screen());
    return photo ? photo->toWindow().apply({}).x : -1000;
  }
  void pressOk() {
    auto* popup = stage.find<PopupXmlOneButton>();
    ASSERT_TRUE(popup);
    stage.press(*Stage::find<cUIButton>(popup));
    stage.run(0.7);
  }
  void close() {
    screen()->BackToGamePlay();
    stage.frame();
  }
};

TEST_F(ShopClass, OpensFromLevel4On) {
  open(3, false);
  EXPECT_FALSE(screen());
  open(4, false);
  EXPECT_TRUE(screen());
}

TEST_F(ShopClass, PlayersPhotoMovesOneColumnAtANewLevel) {
  open(9, true);
  const float before = playersPhotoX();
  stage.run(1.5);
  EXPECT_NEAR(playersPhotoX() - before, 50, 0.5);
  EXPECT_FALSE(stage.find<PopupXmlOneButton>());
}

TEST_F(ShopClass, NewServicePopupsCloseBeforeThePlayersPhotoMoves) {
  open(12, true);
  const float before = playersPhotoX();
  stage.run(2);
  EXPECT_EQ(playersPhotoX(), before);
  pressOk();
  EXPECT_TRUE(stage.find<PopupXmlOneButton>());
  pressOk();
  EXPECT_EQ(play->getGamePopupState(), inFront::shopClasses);
  stage.run(4);
  EXPECT_NE(playersPhotoX(), before);
  stage.press(*Stage::find<cUIButton>(screen()));
  stage.run(0.1);
  EXPECT_EQ(play->getGamePopupState(), inFront::shop);
}

TEST_F(ShopClass, ShowsAtMostThreeFriendsPerLevel) {
  addFriends(10, 4);
  EXPECT_EQ(UIShopClassDPInside::friendCountAt(10), 3);
  EXPECT_EQ(UIShopClassDPInside::friendCountAt(11), 0);
}

TEST_F(ShopClass, FriendsBubblesStayInsideTheirClass) {
  for (const int level : {58, 60}) {
    SCOPED_TRACE(level);
    cFriendManager::GetInstance()->ResetFriendList();
    addFriends(level, 3);
    open(60, true);
    const auto columns = Stage::all<UIShopClassDPInside>(*screen());
    ASSERT_FALSE(columns.empty());
    for (const UIShopClassDPInside* column : columns)
      for (const auto& child : column->children()) {
        const float x = column->position().x + child->position().x;
        EXPECT_GE(x, 0);
        EXPECT_LE(x + child->size().width, column->parent()->size().width);
      }
    close();
  }
}

TEST_F(ShopClass, RequestsRewardsWhenClosedAtSomeLevels) {
  for (const int level : {8, 7}) {
    open(level, false);
    close();
  }
  EXPECT_NE(posts.next(stage).find("geteventrewardlist"), std::string::npos);
  Request("nothing else").send(ServerScript::user);
  EXPECT_NE(posts.next(stage).find("nothing else"), std::string::npos);
}

}  // namespace
