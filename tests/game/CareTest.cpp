#include "src/data/ZupRuleData.h"
#include "src/data/cFriendManager.h"
#include "src/play/balloons/CCareMng.h"
#include "src/play/objectsOnMap.h"
#include "src/ui/faces/PlayerFace.h"
#include "tests/game/SandboxShop.h"

namespace {

using Fault = GameServer::Fault;

class Care : public SandboxShop {
 protected:
  Care() {
    enter();
    EXPECT_TRUE(waitUntilPlaying());
  }

  void visitFriend() {
    openShopOf(friendMemberNo);
    ZupSendDataCare::callFriendCareList();
    waitForReplies();
  }
  /// Taps a balloon. Returns whether it has reacted.
  static bool tap(const Node& balloon) {
    return CCareMng::sharedMng()->touchEndedWithLocation(balloon.children().front()->middleInWindow());
  }
  size_t countRequests(const char* mode) const { return server.recentRequests(mode).size(); }
};

TEST_F(Care, CanBeGivenOnceADayAndRepeatedAfterARefusal) {
  visitFriend();
  const auto balloons = objectsOnMap<CCareBalloon>();
  ASSERT_GT(balloons.size(), 1);
  EXPECT_EQ(objectsOnMap<CCareProfile>().size(), 1) << "a photo must show that another friend was here";
  const Point above = balloons[0]->children().front()->toWindow().apply({19, 37});
  EXPECT_FALSE(CCareMng::sharedMng()->touchEndedWithLocation(above))
      << "a tap above the balloon must reach the rubbish that is seen there";

  server.setFault("setcare", {Fault::refused});
  EXPECT_TRUE(tap(*balloons[0]));
  EXPECT_TRUE(tap(*balloons[1])) << "the second tap must be accepted, too, but wait for the first reply";
  waitForReplies();
  stage.run(1.5);
  EXPECT_EQ(countRequests("setcare"), 1);
  EXPECT_EQ(objectsOnMap<CCareBalloon>().size(), balloons.size());

  server.setFault("setcare", {Fault::heldBack});
  EXPECT_TRUE(tap(*balloons[0]));
  stage.run(1.5);
  server.endFaults();
  waitForReplies();
  stage.run(1);
  EXPECT_FALSE(tap(*balloons[1])) << "only one piece of furniture a day may be looked after";
  stage.run(2);
  EXPECT_EQ(objectsOnMap<CCareBalloon>(), std::vector{balloons[0]})
      << "only the balloon with the player's photo must stay";
  EXPECT_FALSE(tap(*balloons[0]));
  EXPECT_FALSE(CCareMng::sharedMng()->handleCareReply(Reward::gold, 100)) << "a repeated reply must not count";

  visitFriend();
  EXPECT_TRUE(objectsOnMap<CCareBalloon>().empty());
  EXPECT_EQ(objectsOnMap<CCareProfile>().size(), 2);
}

TEST_F(Care, PhotosStayHiddenWhileTheyAreSwitchedOff) {
  const auto arePhotosShown = [this] {
    stage.run(0.1);
    return std::ranges::any_of(objectsOnMap<FurnitureBalloon>(),
                               [](const auto& one) { return one->hasPhoto() && one->isVisibleWithParents(); });
  };
  visitFriend();
  CCareMng& care = *CCareMng::sharedMng();
  EXPECT_TRUE(arePhotosShown());
  tap(*objectsOnMap<CCareBalloon>().front());
  waitForReplies();
  stage.run(2);
  care.setVisibleProfileBalloon(false);
  EXPECT_FALSE(arePhotosShown());
  ZupSendDataCare::callFriendCareList();
  waitForReplies();
  ASSERT_FALSE(objectsOnMap<CCareProfile>().empty());
  EXPECT_FALSE(arePhotosShown()) << "photos must stay hidden when the list arrives later";
  care.setVisibleProfileBalloon(true);
  EXPECT_TRUE(arePhotosShown());
}

TEST_F(Care, FriendsAreThankedTogetherAndOnlyOnce) {
  waitForReplies();
  const auto photos = objectsOnMap<CCareProfile>();
  ASSERT_EQ(photos.size(), 2);
  const std::pair before(player.getM_gold(), player.beautyProducts);
  server.setFault("getcarereward", {Fault::refused});
  for (const auto& photo : photos) EXPECT_TRUE(tap(*photo));
  EXPECT_TRUE(objectsOnMap<CCareProfile>().empty());
  ZupSendDataCare::callHomeCareList();
  waitForReplies();
  EXPECT_TRUE(objectsOnMap<CCareProfile>().empty()) << "a list from before must not bring the photos back";
  stage.run(1.2);
  waitForReplies();
  EXPECT_EQ(countRequests("getcarereward"), 1);
  ASSERT_EQ(objectsOnMap<CCareProfile>().size(), 2) << "the photos must come back after a refusal";
  EffectManager::addAllToTotals();
  EXPECT_EQ(std::pair(player.getM_gold(), player.beautyProducts), before);

  for (const auto& photo : objectsOnMap<CCareProfile>()) tap(*photo);
  stage.run(1.2);
  waitForReplies();
  ZupSendDataCare::callHomeCareList();
  waitForReplies();
  EXPECT_TRUE(objectsOnMap<CCareProfile>().empty());
}

TEST_F(Care, ThanksAreSentWhenThePlayerSignsOut) {
  waitForReplies();
  for (const auto& photo : objectsOnMap<CCareProfile>()) EXPECT_TRUE(tap(*photo));
  returnToTitle();
  EXPECT_TRUE(stage.waitFor([this] { return countRequests("getcarereward") == 1; }));
  enter();
  EXPECT_TRUE(waitUntilPlaying());
  stage.run(1.2);
  waitForReplies();
  EXPECT_TRUE(objectsOnMap<CCareProfile>().empty());
  const int64_t gold = player.getM_gold();
  CCareMng::sharedMng()->handleThanksReply(false);
  EXPECT_EQ(player.getM_gold(), gold) << "a reply that the game doesn't wait for must not bring gold";
  EXPECT_EQ(countRequests("getcarereward"), 1);
}

TEST_F(Care, PhotosReappearWhenThePlayerComesHome) {
  ASSERT_TRUE(stage.waitFor([] {
    const auto& people = GCharacterManager::sharedManager()->getM_charInstance();
    return std::ranges::any_of(people, [](const auto& person) { return person->isShopMaster(); });
  }));
  visitFriend();
  EXPECT_TRUE(PlayerFace::current().createFace(20))
      << "the player's face must be known in the friend's shop, even if the profile was never opened";
  openShopOf(playerMemberNo);
  EXPECT_TRUE(waitUntilPlaying());
  stage.frame();
  waitForReplies();
  EXPECT_EQ(objectsOnMap<CCareProfile>().size(), 2);
}

TEST_F(Care, BalloonsDisappearIfThePlayerLeavesBeforeTheReply) {
  visitFriend();
  server.setFault("setcare", {Fault::heldBack});
  tap(*objectsOnMap<CCareBalloon>().front());
  play->visitShopOf(playerMemberNo);
  server.endFaults();
  openShopOf(playerMemberNo);
  stage.run(1);
  EXPECT_TRUE(objectsOnMap<CCareBalloon>().empty());
  EXPECT_TRUE(cFriendManager::GetInstance()->GetFriendInfoByMemberNo(friendMemberNo));
}

TEST_F(Care, BringsHeartsEvenIfThePlayerLeavesEarly) {
  visitFriend();
  saveAll();
  const int before = fileOnServer()["heart"].asInt();
  tap(*objectsOnMap<CCareBalloon>().front());
  waitForReplies();
  openShopOf(playerMemberNo);
  saveAll();
  EXPECT_EQ(fileOnServer()["heart"].asInt(), before + ZupRuleData::sharedData()->care_heart);
}

}  // namespace
