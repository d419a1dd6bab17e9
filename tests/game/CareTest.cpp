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
    EXPECT_TRUE(plays());
  }

  void visitFriend() {
    show(friendOfMine);
    ZupSendDataCare::callFriendCareList();
    settle();
  }
  /// Taps a balloon. Returns whether it has reacted.
  static bool tap(const Node& balloon) {
    return CCareMng::sharedMng()->touchEndedWithLocation(balloon.children().front()->middleInWindow());
  }
  size_t asked(const char* mode) const { return server.recentRequests(mode).size(); }
};

TEST_F(Care, IsGivenOnceADayAndAskedForAgainAfterARefusal) {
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
  settle();
  stage.run(1.5);
  EXPECT_EQ(asked("setcare"), 1);
  EXPECT_EQ(objectsOnMap<CCareBalloon>().size(), balloons.size());

  server.setFault("setcare", {Fault::heldBack});
  EXPECT_TRUE(tap(*balloons[0]));
  stage.run(1.5);
  server.endFaults();
  settle();
  stage.run(1);
  EXPECT_FALSE(tap(*balloons[1])) << "only one piece of furniture a day may be looked after";
  stage.run(2);
  EXPECT_EQ(objectsOnMap<CCareBalloon>(), std::vector{balloons[0]})
      << "only the balloon with the player's photo must stay";
  EXPECT_FALSE(tap(*balloons[0]));
  EXPECT_FALSE(CCareMng::sharedMng()->setCareResult(Reward::gold, 100)) << "a repeated reply must not count";

  visitFriend();
  EXPECT_TRUE(objectsOnMap<CCareBalloon>().empty());
  EXPECT_EQ(objectsOnMap<CCareProfile>().size(), 2);
}

TEST_F(Care, PhotosStayHiddenWhileThePlayerWantsToSeeTheShop) {
  const auto arePhotosShown = [this] {
    stage.run(0.1);
    return std::ranges::any_of(objectsOnMap<FurnitureBalloon>(),
                               [](const auto& one) { return one->hasPhoto() && one->isShown(); });
  };
  visitFriend();
  CCareMng& care = *CCareMng::sharedMng();
  EXPECT_TRUE(arePhotosShown());
  tap(*objectsOnMap<CCareBalloon>().front());
  settle();
  stage.run(2);
  care.setVisibleProfileBalloon(false);
  EXPECT_FALSE(arePhotosShown());
  ZupSendDataCare::callFriendCareList();
  settle();
  ASSERT_FALSE(objectsOnMap<CCareProfile>().empty());
  EXPECT_FALSE(arePhotosShown()) << "photos must stay hidden when the list arrives later";
  care.setVisibleProfileBalloon(true);
  EXPECT_TRUE(arePhotosShown());
}

TEST_F(Care, FriendsWhoCameAreThankedTogetherAndOnce) {
  settle();
  const auto photos = objectsOnMap<CCareProfile>();
  ASSERT_EQ(photos.size(), 2);
  const std::pair before(player.getM_gold(), player.beautyProducts);
  server.setFault("getcarereward", {Fault::refused});
  for (const auto& photo : photos) EXPECT_TRUE(tap(*photo));
  EXPECT_TRUE(objectsOnMap<CCareProfile>().empty());
  ZupSendDataCare::callHomeCareList();
  settle();
  EXPECT_TRUE(objectsOnMap<CCareProfile>().empty()) << "a list from before must not bring the photos back";
  stage.run(1.2);
  settle();
  EXPECT_EQ(asked("getcarereward"), 1);
  ASSERT_EQ(objectsOnMap<CCareProfile>().size(), 2) << "the photos must come back after a refusal";
  EffectManager::addAllToTotals();
  EXPECT_EQ(std::pair(player.getM_gold(), player.beautyProducts), before);

  for (const auto& photo : objectsOnMap<CCareProfile>()) tap(*photo);
  stage.run(1.2);
  settle();
  ZupSendDataCare::callHomeCareList();
  settle();
  EXPECT_TRUE(objectsOnMap<CCareProfile>().empty());
}

TEST_F(Care, WhoSignsOutHasThankedHisFriends) {
  settle();
  for (const auto& photo : objectsOnMap<CCareProfile>()) EXPECT_TRUE(tap(*photo));
  leave();
  EXPECT_TRUE(stage.waitFor([this] { return asked("getcarereward") == 1; }));
  enter();
  EXPECT_TRUE(plays());
  stage.run(1.2);
  settle();
  EXPECT_TRUE(objectsOnMap<CCareProfile>().empty());
  const int64_t gold = player.getM_gold();
  CCareMng::sharedMng()->setThanksResult(false);
  EXPECT_EQ(player.getM_gold(), gold) << "a reply that the game doesn't wait for must not bring gold";
  EXPECT_EQ(asked("getcarereward"), 1);
}

TEST_F(Care, PhotosHangInTheShopAgainWhenThePlayerComesHome) {
  ASSERT_TRUE(stage.waitFor([] {
    const auto& people = GCharacterManager::sharedManager()->getM_charInstance();
    return std::ranges::any_of(people, [](const auto& person) { return person->isShopClerk(); });
  }));
  visitFriend();
  EXPECT_TRUE(PlayerFace::current().createFace(20))
      << "the player's face must be known in the friend's shop, even if the profile was never opened";
  show(member);
  EXPECT_TRUE(plays());
  stage.frame();
  settle();
  EXPECT_EQ(objectsOnMap<CCareProfile>().size(), 2);
}

TEST_F(Care, LeavingInTheMiddleOfItLeavesNothingBehind) {
  visitFriend();
  server.setFault("setcare", {Fault::heldBack});
  tap(*objectsOnMap<CCareBalloon>().front());
  play->visitShopOf(member);
  server.endFaults();
  show(member);
  stage.run(1);
  EXPECT_TRUE(objectsOnMap<CCareBalloon>().empty());
  EXPECT_TRUE(cFriendManager::GetInstance()->GetFriendInfoByMemberNo(friendOfMine));
}

TEST_F(Care, BringsItsHeartsAlsoToWhoeverLeavesBeforeItIsDone) {
  visitFriend();
  saveAll();
  const int before = fileOnServer()["heart"].asInt();
  tap(*objectsOnMap<CCareBalloon>().front());
  settle();
  show(member);
  saveAll();
  EXPECT_EQ(fileOnServer()["heart"].asInt(), before + ZupRuleData::sharedData()->care_heart);
}

}  // namespace
