#include "src/features/social/PopupVisit.h"
#include "src/play/hud/HudFriends.h"
#include "tests/net/ShopWithReplies.h"

namespace {

class Visitors : public ShopWithReplies {
 protected:
  Visitors() { play->addChild(new HudFriends, 6, HudFriends::screenState); }
  /// Receives the server's list of recent visitors, with `count` of them.
  void receiveVisitors(int count) {
    std::string rows;
    for (int i = 0; i < count; ++i)
      rows += std::string(i ? "," : "") + R"([")" + std::to_string(8000 + i) + R"(", "", "guest )" +
              std::to_string(i) + R"(", 3])";
    sendReply("getlastvisitfriends", R"({"data": [)" + rows + "]}");
  }
};

TEST_F(Visitors, AlarmBecomesAnIconThatOpensTheirList) {
  constexpr Point icon{205, 25}, secondVisitor{162, 215};
  receiveVisitors(12);
  ASSERT_TRUE(stage.find<PopupVisitAlarm>());
  stage.run(17);
  EXPECT_FALSE(stage.find<PopupVisitAlarm>());
  ASSERT_TRUE(stage.find<PopupVisitIcon>());
  newRequests();
  play->setNetworkLock(false);
  PlayState::current().isJobRequestShown = true;  // as if a friend's request for work was shown beside it
  stage.run(0.2);
  stage.tap(icon);
  stage.run(0.5);
  ASSERT_EQ(play->getGamePopupState(), inFront::visitors);
  EXPECT_TRUE(isShown("guest 9"));
  EXPECT_FALSE(isShown("guest 10")) << "only the first ten visitors must be listed";
  stage.tap(secondVisitor);
  stage.run(0.1);
  EXPECT_EQ(newRequests(), R"(getuserprofile["8001"])");
}

TEST_F(Visitors, AreShownAsAnIconWhileThePlayerIsBusy) {
  for (bool PlayState::*isBusy : {&PlayState::isFriendListOpen, &PlayState::isFurnishingShop}) {
    PlayState::current().*isBusy = true;
    receiveVisitors(1);
    EXPECT_FALSE(stage.find<PopupVisitAlarm>());
    EXPECT_TRUE(stage.find<HudFriends>()->getIsVisitIcon());
    PlayState::current().*isBusy = false;
    stage.find<HudFriends>()->removeVisitorWindows();
  }
}

TEST_F(Visitors, EmptyListRaisesNoAlarmAndKeepsEarlierVisitors) {
  receiveVisitors(0);
  EXPECT_FALSE(stage.find<PopupVisitIcon>()) << "there must be no icon before anybody has come";
  receiveVisitors(2);
  receiveVisitors(0);
  EXPECT_TRUE(stage.find<PopupVisitAlarm>()) << "the alarm must stay";
  EXPECT_FALSE(stage.find<PopupVisitIcon>());
  stage.find<HudFriends>()->removeVisitorWindows();
  receiveVisitors(0);
  EXPECT_FALSE(stage.find<PopupVisitAlarm>());
  EXPECT_TRUE(stage.find<PopupVisitIcon>());
  EXPECT_EQ(player.visitFriendList.size(), 2u);
}

}  // namespace
