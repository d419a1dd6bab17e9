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

  void SetUp() override { moveIn(5); }

  UITraining* screen() { return play->childByTag<UITraining>(UITraining::sceneTag); }
  void open() {
    Screen::open(inFront::partTimeJobs, {UITraining::ownShop, -1});
    arrive();
  }
  void visit() {
    // There must be no rubbish, because it would catch the taps.
    cFriendManager::GetInstance()->GetFriendInfoByMemberNo(friendOfMine)->bCanClean = false;
    show(friendOfMine);
    stage.run(2);
    ASSERT_TRUE(stage.waitFor([&] { return play->getGamePopupState() == inFront::friendShop; }));
    waitForTouches();
  }
  void arrive() {
    stage.run(0.6);
    settle();
    ASSERT_TRUE(stage.waitFor([&] { return screen(); }));
  }
  void close() {
    screen()->BackToGamePlay();
    stage.frame();
  }
  UITrainingDP* rowOf(int job, Node* among = nullptr) {
    if (!among) among = screen();
    if (auto* row = dynamic_cast<UITrainingDP*>(among); row && row->offer().job->TrainningNum == job) return row;
    for (const auto& child : among->children())
      if (UITrainingDP* row = rowOf(job, child)) return row;
    return nullptr;
  }
  JobOffer::State stateOf(int job) { return rowOf(job) ? rowOf(job)->offer().state : JobOffer::unavailable; }

  static constexpr Point button{60, 23}, yes{33, 23}, no{88, 23};
  void tap(int job, Point key) {
    waitForTouches();
    const UITrainingDP* row = rowOf(job);
    ASSERT_TRUE(row);
    stage.tap(row->toWindow().apply(key));
    stage.run(0.1);
  }
  /// Taps a job until the question opens. The first taps may get lost while the list is written anew.
  void choose(int job) {
    for (int tries = 0; tries < 5 && !play->childByTag(inFront::question); ++tries) tap(job, button);
  }
  void passHours(int hours) {
    now += hours * hour;
    ZupSendDataUser::callGetServerTime();
    settle();
  }
  /// Asks for all jobs, as the game does every minute.
  void lookForWork() {
    ZupSendDataTraining::callDataTrainingOrderList(player.userId());
    settle();
    stage.run(0.5);
  }
  void confirm() {
    const Node* popup = play->childByTag(inFront::message);
    ASSERT_TRUE(popup);
    stage.press(*Stage::find<cUIButtonAction>(const_cast<Node*>(popup)));
    stage.run(0.1);
    settle();
  }
  size_t asked(const char* mode) const { return server.recentRequests(mode).size(); }
};

TEST_F(PartTimeJobs, AFriendWhoAsksIsAnsweredAndPaysOff) {
  open();
  ASSERT_EQ(stateOf(washing), JobOffer::askedFor);
  server.setFault("trainingaccept", {Fault::refused});
  for (const auto expected : {JobOffer::askedFor, JobOffer::beingDone}) {
    tap(washing, yes);
    settle();
    if (expected == JobOffer::askedFor) confirm();  // closes the message that the friend wasn't told
    EXPECT_EQ(stateOf(washing), expected);
  }
  close();
  EXPECT_EQ(play->getGamePopupState(), inFront::shop);

  lookForWork();
  EXPECT_FALSE(play->childByTag(inFront::message)) << "the friend must not be paid before the work is done";
  passHours(2);
  lookForWork();
  confirm();
  EXPECT_EQ(asked("trainingcomplete"), 1);
  EXPECT_NE(fileOnServer()["exp"].asInt(), 0);
  open();
  EXPECT_EQ(stateOf(washing), JobOffer::askedFor) << "another friend must ask for the job";
  tap(washing, no);
  settle();
  EXPECT_EQ(stateOf(washing), JobOffer::registered);
}

/// A player of a high level has more jobs than there is room for on the screen.
class ManyPartTimeJobs : public PartTimeJobs {
  void SetUp() override { moveIn(30); }
};

TEST_F(ManyPartTimeJobs, OpenWhereAFriendWaitsForAnAnswer) {
  open();
  ASSERT_EQ(stateOf(washing), JobOffer::askedFor);
  tap(washing, yes);
  settle();
  EXPECT_EQ(stateOf(washing), JobOffer::beingDone);
}

TEST_F(ManyPartTimeJobs, OpenFromAQuestWhereOneCanBeRegistered) {
  constexpr int flyers = 2, dogs = 15;
  for (const int job : {sweeping, flyers, dogs}) ZupSendDataTraining::callDataTrainingBuy(job);
  settle();
  QuestGoal toRegister;
  toRegister.kind = QuestKind::jobBought;
  goalScreen::open(toRegister);
  arrive();
  EXPECT_FALSE(finger::labelsWithText(*screen(), "알바등록").empty());
}

TEST_F(ManyPartTimeJobs, OpenThereAlsoInTheFirstSeconds) {
  Shop::shown().areClerksLoaded = false;
  TrainingInven::getInstance()->clearListReceiveRequestTraining();
  Screen::open(inFront::partTimeJobs, {UITraining::ownShop, -1});
  settle();
  server.setFault("mytlicense", {Fault::heldBack});
  ZupSendDataTraining::callDataMyTrainingList(1, -1);  // as at the start; then the screen sends its own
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
  settle();
  tap(washing, yes);
  settle();
  EXPECT_EQ(stateOf(washing), JobOffer::beingDone);
}

TEST_F(PartTimeJobs, AreRegisteredForWhatTheyCost) {
  open();
  ASSERT_EQ(stateOf(sweeping), JobOffer::canBeRegistered);
  const int price = rowOf(sweeping)->offer().job->Price;
  player.hearts = price - 1;
  tap(sweeping, button);
  EXPECT_FALSE(play->childByTag(inFront::question));
  confirm();

  player.hearts = price + 4;
  server.setFault("tlicenselearn", {Fault::refused});
  for (const bool isRefused : {true, false}) {
    tap(sweeping, button);
    answerQuestion(true);
    settle();
    if (isRefused) confirm();
    EXPECT_EQ(stateOf(sweeping), isRefused ? JobOffer::canBeRegistered : JobOffer::registered);
    EXPECT_EQ(player.hearts, isRefused ? price + 4 : 4);
  }
  close();
  EXPECT_EQ(play->getGamePopupState(), inFront::shop);
}

TEST_F(PartTimeJobs, AllThatWasAskedForCanBeScrolledTo) {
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

TEST_F(PartTimeJobs, AFriendsShopClerkOffersWorkThatIsPaid) {
  visit();
  const auto ask = [&] {
    for (int tries = 0; tries < 20 && !screen(); ++tries) {  // somebody may stand in front of the clerk
      waitForTouches();
      const auto everybody = GCharacterManager::sharedManager()->getM_charInstance();
      const auto clerk = std::ranges::find_if(everybody, [](const auto& person) { return person->isShopClerk(); });
      if (clerk != everybody.end()) {
        CIsometricMap::sharedMap()->lookAt((*clerk)->getTilePos(), 1);  // so that no button covers the clerk
        stage.tap(play->getLayerMap()->toWindow().apply((*clerk)->m_zupCharacter->position() + Point{25, 35}));
      }
      stage.run(1);
    }
    arrive();
    settle();
  };
  ask();
  ASSERT_EQ(stateOf(washing), JobOffer::inFriendsShop);

  server.setFault("trainingorder", {Fault::refused});
  choose(washing);
  answerQuestion(true);
  settle();
  EXPECT_EQ(message(), jobMessages::jobRequestFailed);
  PopupManager::sharedManager()->removeAllPopupWindow();
  EXPECT_EQ(play->getGamePopupState(), inFront::partTimeJobs) << "it must be possible to choose a job again";

  const int64_t hearts = player.hearts;  // a tap on the way to the clerk may have swept something up
  choose(washing);
  answerQuestion(true);
  stage.run(2);
  EXPECT_FALSE(screen());
  EXPECT_EQ(play->getGamePopupState(), inFront::friendShop);
  settle();
  const int64_t thanked = hearts + ZupRuleData::sharedData()->care_heart;
  EXPECT_TRUE(stage.waitFor([&] { return player.hearts == thanked; }))
      << "the hearts must come even if the reply is late";

  show(member);
  clearMessages();
  passHours(2);
  const int experience = fileOnServer()["exp"].asInt();
  lookForWork();
  confirm();
  EXPECT_EQ(asked("trainingreceipt"), 1);
  EXPECT_GT(fileOnServer()["exp"].asInt(), experience);
  EXPECT_EQ(TrainingInven::getInstance()->getCountSendRequestList(), 0);
}

TEST_F(PartTimeJobs, WhoeverIsNoFriendAnyMoreStillPays) {
  visit();
  ZupSendDataTraining::callDataTrainingOrder(InvenTrainingInfo(washing));
  ZupSendDataSocial::calldelfriend(cFriendManager::GetInstance()->visitedUserId());
  settle();
  leave();
  now += 3 * hour;
  enter();
  ASSERT_TRUE(plays());
  clearMessages();
  lookForWork();
  EXPECT_EQ(asked("trainingreceipt"), 1);
  EXPECT_TRUE(fileOnServer()["jobsSent"].empty()) << "the job must not take up a place any more";
  EXPECT_EQ(TrainingInven::getInstance()->getCountSendRequestList(), 0);
}

TEST_F(PartTimeJobs, FriendsWhoStayAwayAreOfferedAMessageOncePerVisit) {
  visit();
  const Friend owner = cFriendManager::GetInstance()->GetFaFriendInfoBySocialID(friendOfMine);
  ASSERT_TRUE(owner);
  owner->nRelation = 2;
  owner->nVisitGap = 5;
  Screen::open(inFront::partTimeJobs, {UITraining::friendsShop, owner->nUserID});
  arrive();
  settle();
  tap(washing, button);
  ASSERT_EQ(play->getGamePopupState(), inFront::messengerText);
  EXPECT_FALSE(play->childByTag(inFront::question)) << "the message must be offered before the question";
  stage.run(0.5);
  press("메세지 보내기");
  answerQuestion(false);
  tap(washing, button);
  answerQuestion(false);
}

TEST(WorkCountdown, WritesTheHoursOfOneDay) {
  const std::pair<int64_t, const char*> cases[] = {
      {30 * 3600, "06 : 00 : 00"}, {3661, "01 : 01 : 01"}, {0, "00 : 00 : 00"}, {-1, "친구의 완료 확인 중"}};
  for (const auto& [seconds, text] : cases) EXPECT_EQ(WorkCountdown::textFor(seconds), text);
}

}  // namespace
