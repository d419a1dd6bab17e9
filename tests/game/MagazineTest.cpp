#include "src/data/NGameData.h"
#include "src/data/Shop.h"
#include "src/data/inventories/FurnitureInven.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/inventories/LicenseSetInven.h"
#include "src/features/licence/learning/ZupSendDataLicense.h"
#include "src/features/licence/learning/goToLicence.h"
#include "src/features/licence/magazine/UIBeautyMagazine.h"
#include "src/features/licence/magazine/UIBeautyMagazineDP.h"
#include "src/net/QJSsl.h"
#include "src/ui/Screen.h"
#include "tests/game/SandboxShop.h"

namespace {

using Fault = GameServer::Fault;

/// A player with the sets 1 to 5 and 13 complete, and one licence of set 6.
class Magazine : public SandboxShop {
 protected:
  void SetUp() override {
    enterWithResources(26);
    LicenseInven::getInstance()->removeWhere([](const InvenLicenseInfo& licence) {
      const int set = licence.row->SetNum;
      return set > 6 && set != 13;
    });
    LicenseSetInven::getInstance()->init();
  }

  void open(int set) {
    Screen::open(inFront::beautyMagazine, {0, set});
    waitForReplies();
    stage.run(0.6);
    ASSERT_TRUE(screen());
  }
  UIBeautyMagazine* screen() { return play->childByTag<UIBeautyMagazine>(UIBeautyMagazine::screenState); }
  /// Returns the number of the set that is shown, or 0 if there is none.
  int shownSet() {
    const auto* row = screen() ? Stage::find<UIBeautyMagazineDP>(screen()) : nullptr;
    return row ? row->licence().SetNum : 0;
  }
  void swipe(float distance) {
    stage.drag({300, 150}, {300 + distance, 150});
    stage.run(0.6);
  }
  void claim() {
    press(claimButton);
    press("보상받기");
    closeMessagesAboveMagazine();
  }
  /// Closes messages until the magazine is in front. Each may open another one, and the last one is on top.
  void closeMessagesAboveMagazine() {
    for (;;) {
      waitForReplies();
      stage.run(0.6);
      if (play->getGamePopupState() == inFront::beautyMagazine || HasFailure()) return;
      pressButton(*play, -1);
    }
  }
  void restart() {
    returnToTitle();
    enter();
    ASSERT_TRUE(waitUntilPlaying());
    waitForReplies();
    clearMessages();
  }
  static void giveLicence(int licence) {
    LicenseInven::getInstance()->add(licence);
    LicenseSetInven::getInstance()->addLicense(*LicenseManager::getInstance()->getItemByID(licence));
  }

  const std::vector<int>& rewardedSets = NGameData::getInstance()->setsWithTakenReward;
  /// The caption of the button that opens the reward of a complete set.
  static constexpr char claimButton[] = "세트 완성 보상 받기";
};

TEST_F(Magazine, OpensAtTheRequestedSetOrAtTheFirstPage) {
  constexpr int firstPage = 13;
  for (const auto& [set, expected] : {std::pair{2, 2}, {99, firstPage}, {12, firstPage}}) {
    open(set);
    EXPECT_EQ(shownSet(), expected) << set;
    screen()->BackToGamePlay();
  }
  // The magazine can also be opened with a licence. It shows the set that has this licence as its reward, if there is
  // one.
  giveLicence(51);  // a new set comes first until it has been seen
  for (const auto& [licence, expected] : {std::pair{57, 13}, {0, 11}, {1, 13}}) {
    Screen::open(inFront::beautyMagazine, {licence});
    waitForReplies();
    stage.run(0.6);
    EXPECT_EQ(shownSet(), expected) << licence;
    screen()->BackToGamePlay();
  }
}

TEST_F(Magazine, TurnsPagesOnlyUpToTheFirstAndLast) {
  open(13);
  const std::pair<float, int> swipes[] = {{150, 13}, {-80, 13}, {-150, 5}, {-150, 4}, {150, 5}};
  for (const auto& [distance, expected] : swipes) {
    swipe(distance);
    EXPECT_EQ(shownSet(), expected) << distance;
  }
  stage.drag({50, 140}, {50, 190});  // turns the wheel by one title
  stage.run(1);
  EXPECT_EQ(shownSet(), 4);
  stage.tap({50, 92});  // the next title on the wheel
  stage.run(1);
  EXPECT_EQ(shownSet(), 3);
  screen()->BackToGamePlay();
  open(6);
  swipe(-150);
  EXPECT_EQ(shownSet(), 6) << "there must be no page after the last one";
}

TEST_F(Magazine, LegendaryLicenceLeadsToTheSetThatRewardsIt) {
  giveLicence(58);
  open(2);
  press("신규");
  press("전설만 보기");
  EXPECT_EQ(shownSet(), 12);
  EXPECT_TRUE(isShown("무대의 별 세트 완료 보상"))
      << "it must be shown which set brings the legends, although that set hasn't begun";
  press("세트 완료 보상");
  EXPECT_EQ(shownSet(), 13);
  EXPECT_TRUE(isShown("신규"));

  screen()->BackToGamePlay();
  goToLicence(*LicenseManager::getInstance()->getItemByID(59));
  stage.run(0.6);
  EXPECT_EQ(shownSet(), 12) << "the page of its own set says that it comes as a bonus";
}

TEST_F(Magazine, DoesNotSellHiddenLicences) {
  LicenseData licence = *LicenseManager::getInstance()->getItemByID(27);
  for (const int view : {0, -1}) {
    licence.view = view;
    const Ptr<Node> row = new UIBeautyMagazineDP(licence);
    play->addChild(row);
    EXPECT_EQ(isShown("구매"), view == 0);
    row->removeFromParent();
  }
}

TEST_F(Magazine, ShowsTheRewardOfAnIncompleteSet) {
  open(6);
  press("세트 완성 보상 보기");
  EXPECT_FALSE(isShown("보상받기"));
  press("닫기");
  EXPECT_EQ(play->getGamePopupState(), inFront::beautyMagazine);
  EXPECT_TRUE(server.recentRequests("setreward").empty());
}

TEST_F(Magazine, RewardCanBeClaimedUntilThePlayerHasIt) {
  constexpr int furniture = 6103;
  const auto ownedCount = [] {
    const auto* piece = FurnitureInven::getInstance()->get(furniture);
    return piece ? piece->amount : 0;
  };
  const int countBefore = ownedCount();
  open(1);
  server.setFault("setreward", {Fault::refused});
  press(claimButton);
  press("보상받기");
  waitForReplies();
  EXPECT_TRUE(isShown("보상을 받지 못했어요."));
  closeMessagesAboveMagazine();
  EXPECT_TRUE(rewardedSets.empty());
  EXPECT_TRUE(isShown(claimButton));
  EXPECT_EQ(ownedCount(), countBefore);
  claim();
  EXPECT_EQ(rewardedSets, std::vector{1});
  screen()->openAtSet(1);  // the bonus may have opened another page
  EXPECT_FALSE(isShown(claimButton));
  EXPECT_EQ(ownedCount(), countBefore + 1);

  NGameData::getInstance()->setsWithTakenReward.clear();  // as if the reply had been lost
  screen()->refresh();
  claim();
  EXPECT_EQ(rewardedSets, std::vector{1}) << "the server's list of rewarded sets must count";
  EXPECT_FALSE(isShown(claimButton));
}

TEST_F(Magazine, ShowsTheRequestedSetOnceTheShopIsLoaded) {
  Shop::shown().areClerksLoaded = false;
  open(2);
  EXPECT_EQ(shownSet(), 0);
  Shop::shown().areClerksLoaded = true;
  stage.run(0.1);
  EXPECT_EQ(shownSet(), 2);
}

TEST_F(Magazine, BonusArrivesEvenIfTheReplyAboutTheRewardIsLost) {
  repliesGetLost = true;
  open(1);
  server.setFault("setreward", {Fault::refusedWhenRepeated});
  press(claimButton);
  press("보상받기");
  waitForReplies();
  press("확인");
  EXPECT_TRUE(server.recentRequests("setrewardextra").empty());
  screen()->openAtSet(2);
  claim();  // the bonus of this set arrives at once
  screen()->BackToGamePlay();
  EXPECT_TRUE(stage.waitFor([&] { return fileOnServer()["setsRewardedExtra"].size() == 2; }));
  clearMessages();
  EXPECT_EQ(rewardedSets, (std::vector{1, 2}));
}

TEST_F(Magazine, StopsRequestingABonusThatTheServerNeverSends) {
  repliesGetLost = true;
  server.setFault("setrewardextra", {Fault::withoutData}, 100);
  open(1);
  claim();
  screen()->BackToGamePlay();
  stage.run(5);
  clearMessages();
  EXPECT_EQ(server.recentRequests("setrewardextra").size(), 1u);
  EXPECT_EQ(LicenseInven::getInstance()->getList().size(), fileOnServer()["licences"].size());
  for (int start = 0; start < 4; ++start) restart();
  EXPECT_EQ(server.recentRequests("setrewardextra").size(), 3u)
      << "the game must stop asking for the bonus after some time";
}

TEST_F(Magazine, RefusedBonusArrivesAfterTheNextStart) {
  server.setFault("setrewardextra", {Fault::refused});
  open(1);
  claim();
  EXPECT_EQ(fileOnServer()["setsRewardedExtra"].size(), 0u);
  restart();
  EXPECT_EQ(fileOnServer()["setsRewardedExtra"].size(), 1u);
}

TEST_F(Magazine, UnreadableBonusReplyDoesNotEndTheGameAtEveryStart) {
  server.setFault("setrewardextra", {Fault::empty}, 100);
  open(1);
  press(claimButton);
  press("보상받기");
  waitForReplies();
  pressButton(*play, -1);
  const auto hasEnded = [] { return QJSsl::areRepliesIgnored; };
  ASSERT_TRUE(stage.waitFor(hasEnded));
  for (int start = 0; start < 4 && hasEnded(); ++start) {
    QJSsl::areRepliesIgnored = false;  // as after a new start of the application
    returnToTitle();
    enter();
    ASSERT_TRUE(waitUntilPlaying());
    for (int second = 0; second < 20 && !hasEnded(); ++second) stage.run(1);
  }
  EXPECT_FALSE(hasEnded());
  EXPECT_EQ(server.recentRequests("setrewardextra").size(), 3u);
}

TEST_F(Magazine, BonusArrivesEvenIfTheGameEndsRightAfterTheClaim) {
  const auto bonusRequests = [&] { return server.recentRequests("setrewardextra").size(); };
  for (const int set : {1, 2}) {
    SCOPED_TRACE(set);
    const bool isAnswered = set == 2;
    const size_t requestsBefore = bonusRequests();
    open(set);
    if (!isAnswered) server.setFault("setreward", {Fault::refusedWhenRepeated});
    press(claimButton);
    press("보상받기");
    if (isAnswered) waitForReplies();
    ASSERT_TRUE(
        stage.waitWhileFrozen([&] { return fileOnServer()["setsRewarded"].size() == static_cast<size_t>(set); }));
    ASSERT_EQ(bonusRequests(), requestsBefore);
    for (int start = 0; start < 2; ++start) {
      restart();
      EXPECT_EQ(bonusRequests(), requestsBefore + 1);
      EXPECT_EQ(fileOnServer()["setsRewardedExtra"].size(), static_cast<size_t>(set));
    }
  }
}

TEST_F(Magazine, GivesEachRewardOnceWhileSeveralRequestsAreOpen) {
  open(1);
  server.setFault("setreward", {Fault::heldBack});
  for (const int set : {1, 1, 2}) {
    screen()->openAtSet(set);
    press(claimButton);
    press("보상받기");
    play->setNetworkLock(false);  // as if the reply to another request had arrived
  }
  server.endFaults();
  closeMessagesAboveMagazine();
  EXPECT_EQ(rewardedSets, (std::vector{1, 2}));
  EXPECT_EQ(fileOnServer()["setsRewardedExtra"].size(), 2u);
}

TEST_F(Magazine, LicencesFromRewardsCountForTheirSet) {
  open(13);
  const int experience = player.getM_Exp();
  claim();
  EXPECT_EQ(rewardedSets, std::vector{13});
  EXPECT_GT(player.getM_Exp(), experience) << "the legend must bring the experience that its pop-up shows";
  ZupSendDataLicense::callSetRewardExtra(13);
  closeMessagesAboveMagazine();
  const InvenLicenseSetInfo* legends = LicenseSetInven::getInstance()->get(12);
  ASSERT_TRUE(legends);
  EXPECT_EQ(legends->isOwned, (std::array{false, true, true, false, false}))
      << "the set must contain the licences from the reward and from the bonus";
}

}  // namespace
