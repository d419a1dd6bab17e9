#include "src/data/cFriendManager.h"
#include "src/data/inventories/CollectInven.h"
#include "src/data/inventories/TrainingInven.h"
#include "src/features/social/ZupSendDataSocial.h"
#include "src/features/social/guestBook/ZupSendDataGuestBook.h"
#include "src/features/staff/partTime/JobOffer.h"
#include "src/features/staff/partTime/UITraining.h"
#include "src/features/staff/partTime/ZupSendDataTraining.h"
#include "src/platform/JNIDrxMgr.h"
#include "src/platform/ZupSendDataPlatform.h"
#include "src/play/ZupSendDataPlay.h"
#include "tests/game/SandboxShop.h"

namespace {

class FriendsOnline : public SandboxShop {
 protected:
  static constexpr int barber = 2002, requester = 2004;  // their member numbers are their user ids

  FriendsOnline() {
    enter();
    waitUntilPlaying();
    waitForReplies();
  }

  cFriendManager& friendManager = *cFriendManager::GetInstance();
};

TEST_F(FriendsOnline, CanBeAddedVisitedAndDeleted) {
  ASSERT_EQ(friendManager.m_vFaFriendList.size(), 4u);
  ZupSendDataSocial::callAddFriend(requester);
  waitForReplies();
  EXPECT_EQ(friendManager.m_vFaFriendList.size(), 5u);
  ZupSendDataSocial::calldelfriend(barber);
  waitForReplies();
  EXPECT_FALSE(friendManager.GetFaFriendInfoByUserID(barber));

  player.shownOwnerMemberNo = requester;
  ZupSendDataSocial::callFriendShopVisit();
  waitForReplies();
  EXPECT_GT(player.heartsForLastVisit, 0);
  ZupSendDataSocial::callFriends();
  waitForReplies();
  EXPECT_EQ(friendManager.m_vFaFriendList.size(), 4u);
  EXPECT_TRUE(friendManager.GetFaFriendInfoByUserID(requester)->nVisitedToday);

  ZupSendDataSocial::callGusetBookSave(player.userId(), 1, "hello & goodbye");
  ZupSendDataSocial::callGusetBookList(player.userId(), 1);
  waitForReplies();
  ASSERT_FALSE(friendManager.m_vGuestBook.empty());
  EXPECT_EQ(friendManager.m_vGuestBook[0].message, "hello & goodbye");
  EXPECT_TRUE(friendManager.m_vGuestBook[0].isSecret);
}

TEST_F(FriendsOnline, StayAfterTheMessengerHasCheckedTheLoginAgain) {
  platform.init(nullptr);
  platform.initialize();
  JNIDrxMgr::pirkoAccountSuccess("단비", std::to_string(playerMemberNo), "", "friends");
  ASSERT_EQ(platform.getLoginStep(), ZMPManager::eLOGIN_STEP_GET_FRIENDLIST);
  JNIDrxMgr::pirkoFriendListInit();
  JNIDrxMgr::pirkoFriendListComplete();
  waitForReplies();
  EXPECT_EQ(friendManager.m_vFaFriendList.size(), 4u);
  EXPECT_TRUE(platform.isLoggedIn());
}

TEST_F(FriendsOnline, GiveCollectionItemsToPlayersWhoCleanTheirShop) {
  openShopOf(barber);
  ZupSendDataSocial::callAllCleanFriendShop();
  openShopOf(playerMemberNo);
  waitForReplies();
  const Json::Value collected = fileOnServer()["collected"];
  ASSERT_GT(collected.size(), 1u);
  for (const std::string& number : collected.getMemberNames())
    EXPECT_EQ(CollectInven::getInstance()->get(std::stoi(number))->amount, collected[number].asInt()) << number;
}

TEST_F(FriendsOnline, PayForPartTimeJobsOnlyWhenTheyAreDone) {
  play->addChild(UITraining::create(UITraining::friendsShop, barber), 6, UITraining::screenState);
  TrainingInven& jobs = *TrainingInven::getInstance();
  ZupSendDataTraining::callDataMyTrainingList(2, barber);
  waitForReplies();
  const auto offered = jobs.getListFriend();
  const auto job = std::ranges::find_if(offered, [](const auto* job) { return job->row->RewardType == 0; });
  ASSERT_NE(job, offered.end());
  const int number = (*job)->number, pay = payOf(*(*job)->row, (*job)->grade);

  player.shownOwnerMemberNo = barber;
  ZupSendDataTraining::callDataTrainingOrder(**job);
  ZupSendDataTraining::callDataTrainingOrderList(player.userId());
  waitForReplies();
  ASSERT_TRUE(jobs.getSendRequest(number, barber));
  EXPECT_EQ(jobs.getSendRequest(number, barber)->state, TrainingRequest::accepted);

  const int64_t gold = player.getM_gold();
  const auto collect = [&] {
    ZupSendDataTraining::callDataTrainingGreceipt(*jobs.getSendRequest(number, barber));
    waitForReplies();
  };
  collect();
  EXPECT_EQ(player.getM_gold(), gold) << "a job must not be paid before it is done";
  constexpr int aWeek = 7 * 24 * 60 * 60;
  serverNow += aWeek;
  collect();
  EXPECT_EQ(player.getM_gold(), gold + pay);
  EXPECT_FALSE(jobs.getSendRequest(number, barber));
}

}  // namespace
