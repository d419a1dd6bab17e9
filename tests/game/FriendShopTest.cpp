#include <algorithm>

#include "src/data/PlayState.h"
#include "src/features/commerce/CPannelOrder.h"
#include "src/play/hud/CPannelFriendShop.h"
#include "tests/net/Answers.h"

namespace {

class FriendShop : public Answers {
 protected:
  static constexpr Point leftArrow{170, 129}, rightArrow{250, 129};

  FriendShop() {
    play->setGamePopupState(CPannelFriendShop::popupState, false, true, false);
    play->addChild(panel, 6, 1);
    panel->showFriendShop();
  }
  void know(int people) {
    auto& friends = cFriendManager::GetInstance()->m_vFaFriendList;
    friends.clear();
    for (int i = 0; i < people; ++i) {
      friends.push_back(std::make_shared<tFriendInfo>());
      friends.back()->memberNo = 2000 + i;
    }
    panel->showFriendList();
  }
  int peopleShown() const {
    return static_cast<int>(
        std::ranges::count_if(panel->boxes(), [](const auto& box) { return box->person != nullptr; }));
  }

  CPannelFriendShop* panel = play->friendShopPanel();
};

TEST_F(FriendShop, FriendsComeByFive) {
  know(7);
  EXPECT_EQ(peopleShown(), 5);
  panel->touchEnded(rightArrow);
  EXPECT_EQ(panel->page(), 1);
  EXPECT_EQ(peopleShown(), 2);
  EXPECT_EQ(panel->boxes().size(), 5u);
  panel->touchEnded(leftArrow);
  EXPECT_EQ(panel->page(), 0);
  panel->touchEnded(leftArrow);
  EXPECT_FALSE(panel->isStripOpen()) << "there is no arrow on the first page";
}

TEST_F(FriendShop, NobodyIsNoTrouble) {
  know(0);
  EXPECT_EQ(peopleShown(), 0);
  panel->touchEnded(rightArrow);
  EXPECT_FALSE(panel->isStripOpen());
}

TEST_F(FriendShop, TheWayHomeLeadsToThePlayersOwn) {
  PlayState::current().isVisitingFriend = true;
  player.shownMemberNo = 2000;
  stage.run(0.4);
  stage.tap({392, 32});
  stage.frame();
  EXPECT_FALSE(play->isVisitingFriend());
  EXPECT_NE(player.shownMemberNo, 2000);
  EXPECT_TRUE(panel->children().empty());
}

TEST_F(FriendShop, ClothesCantBeOrderedYetButTheWayBackIsOpen) {
  constexpr Point order{32, 227}, cross{462, 304};
  PlayState::current().isVisitingFriend = true;
  player.orderListO = {{{"OrderState", "3"}}, {{"OrderState", "4"}}};
  player.orderListR = {{{"OrderState", "1"}}};
  stage.run(0.4);
  for (int visit = 0; visit < 2; ++visit) {
    stage.tap(order);
    stage.run(0.6);
    ASSERT_TRUE(stage.find<CPannelOrder>());
    EXPECT_TRUE(isShown("지금은 주문할 수 있는 의상이 없어요."));
    EXPECT_TRUE(isShown("의상 주문 횟수 :  2 / 30"));
    play->setNetworkLock(false);  // the server answers
    stage.run(0.2);
    stage.tap(cross);
    stage.run(0.1);
    EXPECT_FALSE(stage.find<CPannelOrder>());
    EXPECT_EQ(PlayState::current().popupState, inFront::friendShop);
  }
}

}  // namespace
