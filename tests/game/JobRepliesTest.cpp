#include "src/data/PlayState.h"
#include "src/data/inventories/TrainingInven.h"
#include "src/features/staff/partTime/JobOffer.h"
#include "src/features/staff/partTime/UITraining.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/hud/TrainingBubble.h"
#include "src/ui/cUIButton.h"
#include "src/ui/messages/popups.h"
#include "tests/game/Tables.h"
#include "tests/net/ShopWithReplies.h"

namespace {

class JobReplies : public ShopWithReplies {
 protected:
  JobReplies() {
    loadTable("Trainning.plist", {{{"TrainningNum", "1"}}, {{"TrainningNum", "2"}}, {{"TrainningNum", "3"}}});
    sendReply("friends", R"({"data": {"friends": [["5000000001", 1001, 12, 0, 0, "", 0, 0, "0", "", "owner"]]}})");
    sendReply("trainingorderlist", R"({"rdata2": [7], "data": [
      [["s1", 1001, 1, 2, 0, 0, "", "270115130000", 0, 500], ["s2", 999, 2, 1, 0, 0, "", "", 0, 500]],
      [["r1", 1001, 1, 1, 0, "", "", "", "asks", "photo", 0, 300, "5000000001"],
       ["r2", 1001, 2, 1, 0, "", "", "", "asks", "photo", 0, 300, "5000000001"]],
      [1001]]})");
    play->addChild(UITraining::create(UITraining::ownShop, -1), 6, UITraining::screenState);
  }

  TrainingInven& jobs = *TrainingInven::getInstance();
};

TEST_F(JobReplies, RequestChangesItsStateOnlyIfTheServerAgrees) {
  ASSERT_EQ(jobs.getCountSendRequestList(), 2);
  EXPECT_EQ(jobs.getSendRequest(1, 1001)->nickname, "owner");
  EXPECT_EQ(player.friendsWithoutJobOffers, std::vector{1001});

  sendReply("trainingaccept", R"({"data": [0, 0, "r1", "270115130000"]})", 1);
  EXPECT_EQ(jobs.getReceiveRequest(1)->state, TrainingRequest::waiting);
  EXPECT_EQ(newRequests(), "trainingorderlist[7]") << "the game must ask whether the friend is still waiting";
  sendReply("trainingaccept", R"({"data": [0, 0, "r1", "270115130000"]})");
  EXPECT_EQ(jobs.getReceiveRequest(1)->state, TrainingRequest::accepted);
  EXPECT_EQ(jobs.getReceiveRequest(1)->endTime, "270115130000");
  sendReply("trainingrefuse", R"({"data": [0, 0, "r2"]})");
  EXPECT_FALSE(jobs.getReceiveRequest(2));
  EXPECT_EQ(newRequests(), "");

  player.setGold(5'000'000'000);
  sendReply("trainingreceipt", R"({"rdata2": [1001, 1]})", 1);
  EXPECT_TRUE(isShown("알바비를 받지 못했어요."));
  EXPECT_EQ(jobs.getCountSendRequestList(), 2);
  sendReply("trainingcomplete", R"({"rdata2": [1], "data": [0, 300, 0]})");
  EXPECT_FALSE(jobs.getReceiveRequest(1));
  sendReply("trainingreceipt", R"({"rdata2": [1001, 1], "data": [null, 500, 0]})");
  EXPECT_EQ(jobs.getCountSendRequestList(), 1);
  EXPECT_EQ(player.getM_gold(), 5'000'000'800);
  EXPECT_EQ(newRequests(), "trainingorderlist[7] trainingorderlist[7]");
}

TEST_F(JobReplies, TwoFriendsCanRequestTheSameJob) {
  play->removeChildByTag(UITraining::screenState);
  player.serverTime = "270115140000";
  player.MakeTotalSec();
  constexpr char both[] = R"({"rdata2": [7], "data": [[], [
      ["r1", 1001, 1, 2, 0, "", "", "270115130000", "하나", "", 0, 300, "5000000001"],
      ["r2", 1002, 1, 1, 0, "", "", "", "두리", "", 0, 300, "5000000002"]], []]})";
  sendReply("trainingorderlist", both);
  EXPECT_TRUE(isShown("하나님으로 인해 매출이 상승했습니다."))
      << "a message must tell that the first friend's work is done";
  EXPECT_EQ(jobs.getReceiveRequest(1)->id, "r2") << "it must be possible to answer the other friend";
  sendReply("trainingcomplete", R"({"rdata2": [1], "data": [0, 300, 0]})");
  EXPECT_EQ(jobs.getReceiveRequestList().size(), 1u);
  EXPECT_EQ(jobs.getReceiveRequest(1)->id, "r2");
}

TEST_F(JobReplies, FinishedJobIsAnnouncedToBothOwnerAndWorker) {
  play->removeChildByTag(UITraining::screenState);
  player.serverTime = "270115140000";
  player.MakeTotalSec();
  for (const char* requests :
       {R"([["s1", 1001, 1, 4, 0, 0, "", "270115130000", 0, 500]], [])",
        R"([], [["r1", 1001, 1, 3, 0, "", "", "270115130000", "하나", "", 0, 300, "5000000001"]])"}) {
    sendReply("trainingorderlist", std::string(R"({"rdata2": [7], "data": [)") + requests + ", []]}");
    EXPECT_TRUE(play->childByTag(inFront::message)) << requests;
    popups::closeAll();
  }
}

TEST_F(JobReplies, BubbleAcceptsTheRequestThatItShows) {
  const bool& isBubbleShown = PlayState::current().isJobRequestShown;
  auto* bubble = new TrainingBubble;
  play->addChild(bubble, 415, TrainingBubble::screenState);
  jobs.removeReceiveRequest("r2");
  PlayState::current().isFriendListOpen = true;
  bubble->showTrainingPopup();
  EXPECT_FALSE(isBubbleShown) << "the bubble must not cover the list of friends";
  PlayState::current().isFriendListOpen = false;
  stage.run(1.1);
  ASSERT_TRUE(isBubbleShown);
  PlayState::current().isFurnishingShop = true;
  stage.frame();
  EXPECT_FALSE(bubble->isVisible()) << "the bubble must not cover the buttons for furnishing";
  PlayState::current().isFurnishingShop = false;

  sendReply("trainingorderlist", R"({"rdata2": [7], "data": [[], [
      ["r0", 1001, 3, 1, 0, "", "", "", "other", "photo", 0, 300, "5000000001"],
      ["r1", 1001, 1, 1, 0, "", "", "", "asks", "photo", 0, 300, "5000000001"]], []]})");
  newRequests();
  allowTouches();
  const auto* accept = Stage::find<cUIButtonAction>(bubble);
  ASSERT_TRUE(accept);
  for (const char* request : {"", R"(trainingaccept[7,1001,"r1"])"}) {
    stage.press(*accept);
    stage.frame();
    EXPECT_EQ(newRequests(), request) << "a tap must be ignored right after the bubble has appeared";
    play->setNetworkLock(false);
    stage.run(0.6);
  }
  EXPECT_FALSE(isBubbleShown);

  sendReply("trainingorderlist", R"({"rdata2": [7], "data": [[], [], []]})");
  bubble->showTrainingPopup();
  EXPECT_FALSE(isBubbleShown) << "the bubble must not appear without a request";
  EXPECT_EQ(jobs.getCountSendRequestList(), 0)
      << "requests that the server doesn't know must be forgotten, so that the player can ask other friends";
}

TEST_F(JobReplies, SentRequestIsStoredOnlyIfTheServerAccepts) {
  player.shownOwnerMemberNo = 5000000001;
  constexpr char request[] = R"({"rdata2": [7, 1001, 3, 0, 500, 2, "name", "photo"]})";
  jobs.clearListSendRequestTraining();
  int& message = ZMPManagerAndroid::getInstance()->m_msgStage = MessengerNotes::used;
  sendReply("trainingorder", request, 1);
  EXPECT_EQ(message, MessengerNotes::offered) << "after a refusal, the offer of the message must still be valid";
  EXPECT_FALSE(jobs.getSendRequest(3, 1001));
  EXPECT_TRUE(isShown("알바를 요청하지 못했어요.\n잠시 후 다시 시도해 주세요."));
  sendReply("trainingorder", request);
  ASSERT_TRUE(jobs.getSendRequest(3, 1001));
  EXPECT_EQ(jobs.getSendRequest(3, 1001)->reward, 500);
}

TEST_F(JobReplies, LearningAJobCostsItsOwnCurrency) {
  struct Case {
    int money;
    int64_t gold;
    int cash, hearts;
  };
  for (const Case& c : {Case{1, 80, 100, 10}, Case{2, 100, 80, 10}, Case{3, 100, 100, 0}}) {
    player.setGold(100);
    player.setCash(100);
    player.hearts = 10;
    sendReply("tlicenselearn", R"({"rdata2": [7, 2], "data": [20, 1, )" + std::to_string(c.money) + "]}");
    EXPECT_EQ(player.getM_gold(), c.gold);
    EXPECT_EQ(player.getM_cash(), c.cash);
    EXPECT_EQ(player.hearts, c.hearts);
  }
  EXPECT_EQ(jobs.get(2)->grade, 1);
}

TEST_F(JobReplies, MalformedPurchaseReplyMakesTheGameReloadItsLists) {
  for (const char* malformed : {R"({"rdata2": [7, 1]})", R"({"rdata2": [7, 1], "data": [5000000000, 1, 1]})"}) {
    sendReply("tlicenselearn", malformed);
    EXPECT_TRUE(isShown("확인이 늦어지고 있어요."));
    const std::string lists = newRequests();
    for (const char* list : {"mytlicense[7]", "myitem[7]"}) EXPECT_NE(lists.find(list), std::string::npos) << list;
  }
}

TEST_F(JobReplies, JobsOfAFriendAreSeparateFromThePlayersJobs) {
  PlayState::current().isVisitingFriend = true;
  sendReply("mytlicense", R"({"rdata2": [1001], "data": [[1, 4]]})");
  EXPECT_EQ(newRequests(), "trainingorderlist[1001]");
  sendReply("trainingorderlist", R"({"rdata2": [1001], "data": [[], [
    ["x", 1002, 1, 2, 0, "", "", "", "", "photo", 0, 0, "5000000009"]]]})");
  ASSERT_TRUE(jobs.getTrainingFriend(1));
  EXPECT_EQ(jobs.getTrainingFriend(1)->grade, 4);
  EXPECT_EQ(jobs.getTrainingFriend(1)->workerMemberNo, 5000000009);

  sendReply("mytlicense", R"({"rdata2": [1001], "data": [[1, 4]]})");
  EXPECT_FALSE(jobs.getTrainingFriend(1)->isRunning)
      << "the job must not count as taken until the server says so again";
  PlayState::current().isVisitingFriend = false;
  sendReply("trainingorderlist", R"({"rdata2": [1001], "data": [[], []]})");
  EXPECT_EQ(jobs.getCountSendRequestList(), 2)
      << "a late reply about a friend's shop must not remove the player's own requests";
  EXPECT_EQ(jobs.getReceiveRequestList().size(), 2u);
}

TEST_F(JobReplies, PlayerCanBuyMoreRequestsAtATime) {
  sendReply("expandorder", R"({"sdata": {"cash": 3}, "data": [2]})");
  EXPECT_EQ(player.getM_cash(), 3);
  EXPECT_EQ(player.get_TrainingRequestMax(), 17);
  EXPECT_TRUE(isShown("알바 요청 가능 횟수가 16에서 17으로 증가하였습니다."));
  const auto canAsk = [] { return JobOffer::forFriendsShop(InvenTrainingInfo(1), 0).canBeAskedFor; };
  for (int friendId = 1; jobs.getCountSendRequestList() < 17; ++friendId) {
    EXPECT_TRUE(canAsk());
    jobs.setSendRequest({1, friendId});
  }
  EXPECT_FALSE(canAsk());
  sendReply("expandorder", R"({"sdata": {"cash": 3}, "data": [0]})");
  EXPECT_EQ(player.get_TrainingRequestMax(), 17) << "requests that were bought must not get lost";
  sendReply("expandorder", R"({"sdata": {"cash": 3}, "data": [2147483647]})");
  EXPECT_GT(player.get_TrainingRequestMax(), 17);
}

}  // namespace
