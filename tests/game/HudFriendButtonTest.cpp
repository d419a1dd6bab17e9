#include "src/play/hud/HudFriends.h"

#include "src/features/social/UIFriendList.h"
#include "tests/game/EmptyShop.h"

namespace {

class HudFriendButton : public EmptyShop {
 protected:
  HudFriendButton() { play->addChild(friends, 6, HudFriends::screenState); }

  HudFriends* friends = new HudFriends;
};

TEST_F(HudFriendButton, OpensAndClosesTheFriendList) {
  const PlayState& now = PlayState::current();
  friends->onBtnFriend();
  EXPECT_TRUE(now.isFriendListOpen);
  EXPECT_EQ(now.screenInFront, inFront::shop) << "the shop must go on above the list";
  friends->onBtnFriend();
  EXPECT_FALSE(now.isFriendListOpen);
  EXPECT_FALSE(play->childByTag(UIFriendList::screenState));

  play->setGamePopupState(inFront::options);
  friends->onBtnFriend();
  EXPECT_FALSE(now.isFriendListOpen);
}

TEST_F(HudFriendButton, ClosingTheListKeepsAFriendsShopInFront) {
  PlayState::current().isVisitingFriend = true;
  play->setGamePopupState(inFront::friendShop);
  friends->BackToGameFromFriendList(true);
  EXPECT_EQ(play->getGamePopupState(), inFront::friendShop);
}

}  // namespace
