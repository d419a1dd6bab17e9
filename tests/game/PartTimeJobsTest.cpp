#include "src/data/Shop.h"
#include "src/data/ZupRuleData.h"
#include "src/data/cFriendManager.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/quests/QuestData.h"
#include "src/features/quests/goalScreen.h"
#include "src/features/social/ZupSendDataSocial.h"
#include "src/features/staff/partTime/UITraining.h"
#include "src/features/staff/partTime/UITrainingDP.h"
#include "src/features/staff/partTime/WorkCountdown.h"
#include "src/features/staff/partTime/ZupSendDataTraining.h"
#include "src/features/staff/partTime/jobMessages.h"
#include "src/ui/Screen.h"
#include "src/ui/lists/VerticalScroll.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/people/GCharacterManager.h"
#include "tests/game/SandboxShop.h"

namespace {

using Fault = GameServer::Fault;

/// A player with friends. One of them has already asked for the first part-time job.
class PartTimeJobs : public SandboxShop {
 protected:
  static constexpr int washing = 1, sweeping = 14;
  static constexpr int hour = 60 * 60;

  void SetUp() override { enterWithResources(5); }

  UITraining* screen() { return play->childByTag<UITraining>(UITraining::screenState); }
  void open() {
    Screen::open(inFront::partTimeJobs, {UITraining::ownShop, -1});
    waitForScreen();
  }
  void visitFriend() {
    // There must be no rubbish, because it would catch the taps.
    cFriendManager::GetInstance()->GetFriendInfoByMemberNo(friendMemberNo)->bCanClean = false;
    openShopOf(friendMemberNo);
    stage.run(2);
    ASSERT_TRUE(stage.waitFor([&] { return play->getGamePopupState() == inFront::friendShop; }));
    waitForTouches();
  }
  void waitForScreen() {
    stage.run(0.6);
    waitForReplies();
    ASSERT_TRUE(stage.waitFor([&] { return screen(); }));
  }
  void close() {
    screen()->BackToGamePlay();
    stage.frame();
  }
  UITrainingDP* cardOf(int job, Node* parent = nullptr) {
    if (!parent) parent = screen();
    if (auto* card = dynamic_cast<UITrainingDP*>(parent); card && card->offer().job->TrainningNum == job) return card;
    for (const auto& child : parent->children())
      if (UITrainingDP* card = cardOf(job, child)) return card;
    return nullptr;
  }
  JobOffer::State stateOf(int job) { return cardOf(job) ? cardOf(job)->offer().state : JobOffer::unavailable; }

  static constexpr Point button{60, 23}, yes{33, 23}, no{88, 23};
  void tap(int job, Point buttonPosition) {
    waitForTouches();
    const UITrainingDP* card = cardOf(job);
    ASSERT_TRUE(card);
    stage.tap(card->toWindow().apply(buttonPosition));
    stage.run(0.1);
  }
  /// Taps a job until the question opens. The first taps may get lost while the list is created again.
  void chooseJob(int job) {
    for (int tries = 0; tries < 5 && !play->childByTag(inFront::question); ++tries) tap(job, button);
  }
  void passHours(int hours) {
    serverNow += hours * hour;
    ZupSendDataUser::callGetServerTime();
    waitForReplies();
  }
  /// Requests the list of all jobs, as the game does every minute.
  void requestJobs() {
    ZupSendDataTraining::callDataTrainingOrderList(player.userId());
    waitForReplies();
    stage.run(0.5);
  }
  /// Presses the first button of the message in front.
  void confirm() {
    Node* popup = play->childByTag(inFront::message);
    ASSERT_TRUE(popup);
    stage.press(*Stage::find<cUIButtonAction>(popup));
    stage.run(0.1);
    waitForReplies();
  }
  size_t requestCount(const char* mode) const { return server.recentRequests(mode).size(); }
};

TEST_F(PartTimeJobs, AcceptingAFriendsRequestBringsExperience) {
  open();
  ASSERT_EQ(stateOf(washing), JobOffer::askedFor);
  server.setFault("trainingaccept", {Fault::refused});
  for (const auto expected : {JobOffer::askedFor, JobOffer::beingDone}) {
    tap(washing, yes);
    waitForReplies();
    if (expected == JobOffer::askedFor) confirm();  // closes the message that the friend didn't get the answer
    EXPECT_EQ(stateOf(washing), expected);
  }
  close();
  EXPECT_EQ(play->getGamePopupState(), inFront::shop);

  requestJobs();
  EXPECT_FALSE(play->childByTag(inFront::message)) << "the friend must not be paid before the work is done";
  passHours(2);
  requestJobs();
  confirm();
  EXPECT_EQ(requestCount("trainingcomplete"), 1);
  EXPECT_NE(fileOnServer()["exp"].asInt(), 0);
  open();
  EXPECT_EQ(stateOf(washing), JobOffer::askedFor) << "another friend must ask for the job";
  tap(washing, no);
  waitForReplies();
  EXPECT_EQ(stateOf(washing), JobOffer::registered);
}

/// A player of a high level, who has more jobs than fit on the screen.
class ManyPartTimeJobs : public PartTimeJobs {
  void SetUp() override { enterWithResources(30); }
};

TEST_F(ManyPartTimeJobs, ListOpensAtTheRequestOfAFriend) {
  open();
  ASSERT_EQ(stateOf(washing), JobOffer::askedFor);
  tap(washing, yes);
  waitForReplies();
  EXPECT_EQ(stateOf(washing), JobOffer::beingDone);
}

TEST_F(ManyPartTimeJobs, QuestOpensTheListAtAJobToRegister) {
  // These jobs are listed first. The others are below them, where the list must scroll to.
  for (const int job : {7, 20, 6, 19, 5, 18}) ZupSendDataTraining::callDataTrainingBuy(job);
  waitForReplies();
  QuestGoal goal;
  goal.kind = QuestKind::jobRegistered;
  goalScreen::open(goal);
  waitForScreen();
  EXPECT_FALSE(finger::labelsWithText(*screen(), "알바등록").empty());
}

TEST_F(ManyPartTimeJobs, ListOpensAtTheRequestEvenWhileJobsAreLoading) {
  Shop::shown().areClerksLoaded = false;
  TrainingInven::getInstance()->clearListReceiveRequestTraining();
  Screen::open(inFront::partTimeJobs, {UITraining::ownShop, -1});
  waitForReplies();
  server.setFault("mytlicense", {Fault::heldBack});
  ZupSendDataTraining::callDataMyTrainingList(1, -1);  // as at the start; then the screen sends its own request
  stage.run(0.6);
  for (const char* tab : {"내가 한 알바", "알바 모집"}) {
    play->setNetworkLock(false);  // as if the reply to another request had arrived
    press(tab);
  }
  Shop::shown().areClerksLoaded = true;
  stage.run(0.1);
  EXPECT_FALSE(Stage::find<UITrainingDP>(screen()))
      << "no jobs may be listed before it is known which of them the player has";
  server.endFaults();
  waitForReplies();
  tap(washing, yes);
  waitForReplies();
  EXPECT_EQ(stateOf(washing), JobOffer::beingDone);
}

TEST_F(PartTimeJobs, CanBeRegisteredForTheirPriceInHearts) {
  open();
  ASSERT_EQ(stateOf(sweeping), JobOffer::canBeRegistered);
  const int price = cardOf(sweeping)->offer().job->Price;
  player.hearts = price - 1;
  tap(sweeping, button);
  EXPECT_FALSE(play->childByTag(inFront::question));
  confirm();

  player.hearts = price + 4;
  server.setFault("tlicenselearn", {Fault::refused});
  for (const bool isRefused : {true, false}) {
    tap(sweeping, button);
    answerQuestion(true);
    waitForReplies();
    if (isRefused) confirm();
    EXPECT_EQ(stateOf(sweeping), isRefused ? JobOffer::canBeRegistered : JobOffer::registered);
    EXPECT_EQ(player.hearts, isRefused ? price + 4 : 4);
  }
  close();
  EXPECT_EQ(play->getGamePopupState(), inFront::shop);
}

TEST_F(PartTimeJobs, AllSentRequestsCanBeScrolledTo) {
  open();
  constexpr Point sentTab{145, 269}, low{240, 40}, high{240, 180};
  const auto* requests = Stage::find<cUITextScroll>(screen());
  ASSERT_TRUE(stage.waitFor([&] {  // the server's shorter list may still arrive
    for (const TrainingData* job : TrainingManager::getInstance()->getList())
      TrainingInven::getInstance()->setSendRequest({job->TrainningNum, 1});
    stage.tap(sentTab);
    return requests->itemCount() > 0;
  }));
  stage.drag(low, high);
  stage.run(1);
  EXPECT_GT(requests->currentRow(), 0);
}

TEST_F(PartTimeJobs, ClerkInAFriendsShopOffersPaidWork) {
  visitFriend();
  const auto tapClerk = [&] {
    for (int tries = 0; tries < 20 && !screen(); ++tries) {  // somebody may stand in front of the clerk
      waitForTouches();
      const auto everybody = GCharacterManager::sharedManager()->getM_charInstance();
      const auto clerk = std::ranges::find_if(everybody, [](const auto& person) { return person->isShopMaster(); });
      if (clerk != everybody.end()) {
        CIsometricMap::sharedMap()->lookAt((*clerk)->getTilePos(), 1);  // so that no button covers the clerk
        stage.tap(play->getLayerMap()->toWindow().apply((*clerk)->m_zupCharacter->position() + Point{25, 35}));
      }
      stage.run(1);
    }
    waitForScreen();
    waitForReplies();
  };
  tapClerk();
  ASSERT_EQ(stateOf(washing), JobOffer::inFriendsShop);

  server.setFault("trainingorder", {Fault::refused});
  chooseJob(washing);
  answerQuestion(true);
  waitForReplies();
  EXPECT_EQ(messageKind(), jobMessages::jobRequestFailed);
  PopupManager::sharedManager()->removeAllPopupWindow();
  EXPECT_EQ(play->getGamePopupState(), inFront::partTimeJobs) << "it must be possible to choose a job again";

  const int64_t hearts = player.hearts;
  chooseJob(washing);
  answerQuestion(true);
  stage.run(2);
  EXPECT_FALSE(screen());
  EXPECT_EQ(play->getGamePopupState(), inFront::friendShop);
  waitForReplies();
  const int64_t expectedHearts = hearts + ZupRuleData::sharedData()->care_heart;
  EXPECT_TRUE(stage.waitFor([&] { return player.hearts == expectedHearts; }))
      << "the hearts must come even if the reply is late";

  openShopOf(playerMemberNo);
  clearMessages();
  passHours(2);
  const int experience = fileOnServer()["exp"].asInt();
  requestJobs();
  confirm();
  EXPECT_EQ(requestCount("trainingreceipt"), 1);
  EXPECT_GT(fileOnServer()["exp"].asInt(), experience);
  EXPECT_EQ(TrainingInven::getInstance()->getCountSendRequestList(), 0);
}

TEST_F(PartTimeJobs, FormerFriendStillPaysForTheWork) {
  visitFriend();
  ZupSendDataTraining::callDataTrainingOrder(InvenTrainingInfo(washing));
  ZupSendDataSocial::calldelfriend(cFriendManager::GetInstance()->visitedUserId());
  waitForReplies();
  returnToTitle();
  serverNow += 3 * hour;
  enter();
  ASSERT_TRUE(waitUntilPlaying());
  clearMessages();
  requestJobs();
  EXPECT_EQ(requestCount("trainingreceipt"), 1);
  EXPECT_TRUE(fileOnServer()["jobsSent"].empty()) << "the job must not take up a place any more";
  EXPECT_EQ(TrainingInven::getInstance()->getCountSendRequestList(), 0);
}

TEST_F(PartTimeJobs, MessageToAnAbsentFriendIsOfferedOncePerVisit) {
  visitFriend();
  const Friend owner = cFriendManager::GetInstance()->GetFaFriendInfoBySocialID(friendMemberNo);
  ASSERT_TRUE(owner);
  owner->nRelation = 2;
  owner->nVisitGap = 5;
  Screen::open(inFront::partTimeJobs, {UITraining::friendsShop, owner->nUserID});
  waitForScreen();
  waitForReplies();
  tap(washing, button);
  ASSERT_EQ(play->getGamePopupState(), inFront::messengerText);
  EXPECT_FALSE(play->childByTag(inFront::question)) << "the message must be offered before the question";
  stage.run(0.5);
  press("메세지 보내기");
  answerQuestion(false);
  tap(washing, button);
  answerQuestion(false);
}

TEST(WorkCountdown, ShowsHoursMinutesAndSecondsWithoutDays) {
  const std::pair<int64_t, const char*> cases[] = {
      {30 * 3600, "06 : 00 : 00"}, {3661, "01 : 01 : 01"}, {0, "00 : 00 : 00"}, {-1, "친구의 완료 확인 중"}};
  for (const auto& [seconds, text] : cases) EXPECT_EQ(WorkCountdown::textFor(seconds), text);
}

}  // namespace
