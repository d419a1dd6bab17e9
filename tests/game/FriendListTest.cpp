#include "src/features/social/UIFriendList.h"

#include "src/data/inventories/TrainingInven.h"
#include "src/features/social/UIFriendListDP.h"
#include "src/features/social/UIFriendQuick.h"
#include "src/features/social/finding/UIFriendAddReward.h"
#include "src/features/social/friendMarks.h"
#include "src/play/callIfOpen.h"
#include "src/play/hud/HudFriends.h"
#include "src/ui/lists/cUICustomScroll.h"
#include "tests/net/ShopWithReplies.h"

namespace {

class FriendList : public ShopWithReplies {
 protected:
  static constexpr Point edit{347, 184}, deletion{390, 216}, profile{40, 130};
  static constexpr Point secondCard{120, 55}, yes{193, 98};

  FriendList() {
    player.serverTime = "270115120000";
    play->addChild(hud, 6, HudFriends::screenState);
  }

  Friend addFriend(int64_t memberNo, int level, int kind = tFriendInfo::gameFriend) {
    const Friend person = friendManager.AddFriend("friend " + std::to_string(memberNo), memberNo);
    person->nUserID = static_cast<int>(memberNo);
    person->nLevel = level;
    person->nKind = kind;
    auto& list =
        kind == tFriendInfo::recommended ? friendManager.m_vRecommendFriendList : friendManager.m_vFaFriendList;
    list.push_back(person);
    return person;
  }
  void open() {
    hud->onBtnFriend();
    stage.run(0.6);
  }
  void tap(Point point) {
    allowTouches();
    stage.tap(point);
    stage.run(0.6);
  }
  /// Returns the member numbers in the order of their cards.
  std::string shownMembers() {
    std::string all;
    auto* list = stage.find<cUICustomScroll>();
    for (int i = 0; list && i < list->itemCount(); ++i)
      all += std::to_string(static_cast<UIFriendListDP*>(list->getItemIdx(i))->person().memberNo) + " ";
    return all;
  }

  cFriendManager& friendManager = *cFriendManager::GetInstance();
  HudFriends* hud = new HudFriends;
};

TEST_F(FriendList, ShowsOnlyTheMostImportantMarkOfAFriend) {
  const Friend person = addFriend(2001, 5);
  struct Case {
    bool isVisited, isDirty;
    const char* lastCare;
    bool isBusy;
    const char* mark;
  };
  for (const Case& c : {Case{false, true, "", false, "img_shop"}, Case{true, true, "", false, "img_clean"},
                        Case{true, false, "", false, "img_hear"}, Case{true, false, "0", false, "img_hear"},
                        Case{true, false, "270114", false, "img_hear"},
                        Case{true, false, "270115", false, "img_train"}, Case{true, false, "270115", true, ""}}) {
    person->nVisitedToday = c.isVisited;
    person->bCanClean = c.isDirty;
    person->strCareTime = c.lastCare;
    player.friendsWithoutJobOffers = c.isBusy ? std::vector{2001} : std::vector<int>{};
    EXPECT_EQ(friendMarks::mostImportant(*person), c.mark) << c.isVisited << c.isDirty << c.lastCare << c.isBusy;
  }
}

TEST_F(FriendList, SortsFriendsByLevelOrByVisits) {
  for (const int level : {1, 2, 3, 4}) {
    const Friend person = addFriend(2000 + level, level);
    person->strVisitDate = "270114120000";
    person->nVisitedToday = level != 2;
  }
  addFriend(2002, 2, tFriendInfo::recommended);  // is already a friend
  addFriend(2009, 9, tFriendInfo::recommended);
  friendManager.GetFriendInfoByMemberNo(2002)->nKind = tFriendInfo::gameFriend;
  open();
  EXPECT_EQ(shownMembers(), "2009 2004 2003 2002 2001 ");
  constexpr int byVisits = 1;
  callIfOpen(&UIFriendList::onSortMenuChosen, byVisits);
  EXPECT_EQ(shownMembers(), "2009 2002 2004 2003 2001 ");
}

TEST_F(FriendList, DeletesAFriendOnlyIfPlayerAndServerAgree) {
  addFriend(101, 50);  // the built-in friend, who can't be deleted
  addFriend(2001, 5);
  addFriend(2002, 4);
  open();
  tap(edit);
  ASSERT_EQ(play->getGamePopupState(), inFront::question);
  tap(deletion);
  tap(secondCard);
  ASSERT_TRUE(isShown("친구를 삭제 하시겠습니까?"));
  tap(yes);
  EXPECT_EQ(newRequests(), "delfriend[7,2001]");
  sendReply("delfriend", R"({"rdata2": [2001]})", 1);
  EXPECT_EQ(shownMembers(), "101 2001 2002 ");
  sendReply("delfriend", R"({"rdata2": [2001]})");
  EXPECT_EQ(shownMembers(), "101 2002 ");
}

TEST_F(FriendList, StaysUsableIfThePlayersProfileCannotBeLoaded) {
  open();
  for (int time = 0; time < 2; ++time) {
    tap(profile);
    EXPECT_NE(newRequests().find("getuserprofile"), std::string::npos);
    sendReply("getuserprofile", R"({"rdata2": [2], "data": []})", time);
    EXPECT_EQ(play->getGamePopupState(), time == 0 ? inFront::shop : inFront::message)
        << "a message must open after a refusal, and only then";
    if (time > 0) press(0);
  }
  sendReply("getuserprofile", R"({"rdata2": [2], "data": [7, "5", "name", "photo", 20, 1, "hello", 12, "270115"]})");
  EXPECT_EQ(play->getGamePopupState(), inFront::question);
}

TEST_F(FriendList, FillsOnlyTheCardsInView) {
  for (int i = 0; i < 500; ++i) addFriend(2001 + i, i % 60);
  open();
  auto* list = stage.find<cUICustomScroll>();
  const auto loaded = [&] {
    int count = 0;
    for (int i = 0; i < list->itemCount(); ++i) count += !list->getItemIdx(i)->children().empty();
    return count;
  };
  ASSERT_EQ(list->itemCount(), 500);
  EXPECT_LT(loaded(), 30);
  stage.drag({440, 60}, {100, 60});
  stage.run(2);
  EXPECT_LT(loaded(), 40);
  hud->onBtnFriend();
  open();
  EXPECT_GT(stage.find<cUICustomScroll>()->currentColumn(), 2)
      << "the list must open at the place where it was closed";
}

TEST_F(FriendList, RewardCountsAsTakenOnlyIfTheServerGrantsIt) {
  constexpr Point first{187, 141};
  friendManager.m_nAddFriendCnt = 20;
  UIFriendAddReward::open(UIFriendAddReward::friends);
  stage.run(0.6);
  for (const int refusal : {1, 0}) {
    tap(first);
    EXPECT_EQ(newRequests(), "setfriendreward[7,1]") << refusal;
    sendReply("setfriendreward", R"({"data": [1, 3], "sdata": {"cash": 9}})", refusal);
    EXPECT_EQ(friendManager.m_bAddRewardTaken[0], refusal == 0);
    if (refusal) press(0);
  }
  EXPECT_EQ(player.getM_cash(), 9);
  EXPECT_EQ(play->getGamePopupState(), inFront::message);
}

TEST_F(FriendList, StripShowsTheFriendsBeforeAndAfterTheVisitedOne) {
  for (const int64_t memberNo : {2001, 2002, 2003}) addFriend(memberNo, 5);
  struct Case {
    int64_t owner;
    const char *before, *after;
  };
  player.shownOwnerMemberNo = 2001;
  auto* strip = UIFriendQuick::create();
  stage.scene().addChild(strip);
  for (const Case& c : {Case{2001, "", "friend 2002"}, Case{2002, "friend 2001", "friend 2003"},
                        Case{9999, "friend 2001", "friend 2003"}, Case{2003, "friend 2002", ""}}) {
    player.shownOwnerMemberNo = c.owner;
    strip->showNeighbours();
    for (const char* name : {"friend 2001", "friend 2002", "friend 2003"})
      EXPECT_EQ(finger::containsText(*strip, name), name == std::string(c.before) || name == std::string(c.after))
          << c.owner << name;
  }
}

}  // namespace
