#include <gtest/gtest.h>

#include "src/data/ZupGameData.h"
#include "src/data/cFriendManager.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "tests/Stage.h"

namespace {

class FriendManager : public testing::Test {
 protected:
  Stage stage;
  cFriendManager& friendManager = *cFriendManager::GetInstance();
};

TEST_F(FriendManager, SortsFriendsInTheOrderThatThePlayerChose) {
  const struct {
    int64_t memberNo;
    const char* visitDate;
    int level, experience;
    bool heart, care, job, clean;
  } friends[] = {{101, "261201", 1, 0, false, false, false, false},
                 {2001, "261201", 5, 10, true, false, true, false},
                 {2002, "261201", 5, 20, false, true, true, false},
                 {2003, "261201", 9, 0, false, false, false, true},
                 {2004, "0", 2, 0, false, false, false, false}};
  for (const auto& f : friends) {
    const Friend person = friendManager.AddFriend("friend", f.memberNo);
    person->strVisitDate = f.visitDate;
    person->nLevel = f.level;
    person->nExp = f.experience;
    person->markHeart = f.heart;
    person->markCare = f.care;
    person->markAlba = f.job;
    person->markClean = f.clean;
    friendManager.m_vFaFriendList.insert(friendManager.m_vFaFriendList.begin(), person);
  }
  constexpr int lowestLevelFirst = 100;
  const std::pair<int, std::vector<int64_t>> orders[] = {
      {0, {101, 2004, 2003, 2002, 2001}}, {1, {101, 2004, 2001, 2003, 2002}},
      {2, {101, 2004, 2002, 2003, 2001}}, {3, {101, 2004, 2002, 2001, 2003}},
      {4, {101, 2004, 2003, 2002, 2001}}, {lowestLevelFirst, {101, 2004, 2001, 2002, 2003}}};
  const auto initial = friendManager.m_vFaFriendList;
  for (const auto& [mode, expected] : orders) {
    friendManager.m_vFaFriendList = initial;
    ZupGameData::sharedData()->friendListOrder = mode;
    friendManager.SortFaFriendListNew();
    std::vector<int64_t> order;
    for (const Friend& person : friendManager.m_vFaFriendList) order.push_back(person->memberNo);
    EXPECT_EQ(order, expected) << mode;
  }
}

TEST_F(FriendManager, ForgetsThePlayersFriendsAtSignOut) {
  constexpr int64_t own = 4001;
  friendManager.SetMyInfo("name", own, 3);
  friendManager.m_vReqFriendList = friendManager.m_vSearchFriendList = {friendManager.AddFriend("friend", 2001)};
  friendManager.m_nInviteCnt = friendManager.m_nAddFriendCnt = 7;
  friendManager.m_strMemberNoList = "2001";
  ZMPManagerAndroid::getInstance()->rememberLogout();
  for (const int64_t memberNo : {own, int64_t{2001}}) EXPECT_FALSE(friendManager.GetFriendInfoByMemberNo(memberNo));
  EXPECT_TRUE(friendManager.GetFriendInfoByMemberNo(101)) << "the built-in friend must stay";
  EXPECT_TRUE(friendManager.m_vReqFriendList.empty() && friendManager.m_vSearchFriendList.empty());
  EXPECT_EQ(friendManager.m_nInviteCnt + friendManager.m_nAddFriendCnt, 0);
  EXPECT_EQ(friendManager.m_strMemberNoList, "");
}

TEST_F(FriendManager, CountsTheFriendsMissingForTheNextReward) {
  friendManager.m_nAddFriendCnt = 25;
  EXPECT_EQ(friendManager.RestAddFcnt(), 0) << "no more friends are needed while a reward is waiting";
  friendManager.m_bAddRewardTaken = {true};
  EXPECT_EQ(friendManager.RestAddFcnt(), 15);
  friendManager.m_bAddRewardTaken = {true, true, true};
  EXPECT_EQ(friendManager.RestAddFcnt(), 0);
  EXPECT_EQ(friendManager.getRewardGoal_FriendInvite(5), 40);
  EXPECT_EQ(friendManager.getRewardGoal_FriendInvite(6), -1);
}

}  // namespace
