#include <functional>

#include "engine/Clock.h"
#include "src/app/ClearAtSignOut.h"
#include "src/app/FurnitureKind.h"
#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/data/Shop.h"
#include "src/data/StateManager.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/inventories/LicenseSetInven.h"
#include "src/data/inventories/TrainingInven.h"
#include "src/data/inventories/WorkInven.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/Licences.h"
#include "src/features/quests/QuestWindows.h"
#include "src/play/hud/QuestGuide.h"
#include "src/play/hud/QuestHud.h"
#include "src/play/people/ShopPeople.h"
#include "src/world/people/GCharacter.h"
#include "src/world/people/GuestAction.h"
#include "tests/game/EmptyShop.h"
#include "tests/game/Tables.h"
#include "tests/net/sendReply.h"

namespace {

using Numbers = std::vector<int>;

class Quests : public EmptyShop {
 protected:
  Quests() {
    StateManager::sharedManager()->state.isDailyBonusHandled = true;
    player.setM_level(20);
  }
  using Goals = std::vector<int>;  // the kind, target and value of one or two goals
  /// Writes the tables of the main story: the tutorial, and then one quest for each element of `quests`.
  static void writeStory(const std::vector<Goals>& quests) {
    const char* keys[] = {"01_kind", "01_target", "01_value", "02_kind", "02_target", "02_value"};
    Rows rows, ments;
    for (int number = 1; number <= tutorial + static_cast<int>(quests.size()); ++number) {
      Row& row = rows.emplace_back(Row{{"story_no", std::to_string(number)}, {"story_quest01_cash", "3"}});
      ments.push_back({{"story_no", std::to_string(number)}});
      if (number <= tutorial) continue;
      const Goals& goals = quests[number - tutorial - 1];
      for (size_t i = 0; i < goals.size(); ++i) row[std::string("story_quest") + keys[i]] = std::to_string(goals[i]);
    }
    writeTable("story_quest1.plist", rows);
    writeTable("story_quest_ment1.plist", ments);
  }
  /// A quest as the server stores it.
  static QuestData storedQuest(int slot, int chain, int number, bool isRead = true, bool isRewarded = false) {
    return QuestData::fromServer({slot, chain, number, isRead, 0, 0, 0, 0, isRewarded});
  }
  void run(int times = 5) {
    for (int i = 0; i < times; ++i) book.quest_update(1);
  }
  /// Begins a quest of the main story, up to the point where the player can work on it. Quest 1 is the first one
  /// after the tutorial.
  void begin(int quest, bool isRead = true) {
    book.IntQuestMan();
    book.StartQuest({storedQuest(1, 0, tutorial + quest, isRead)});
    run();
    ASSERT_EQ(book.state(1), QuestBook::inProgress);
  }
  static void goToStep(GCharacter& person, int step) {
    person.continueWith(step);
    for (int i = 0; i < 2; ++i) person.updateAniFrame(1);  // the first update begins the step, the second one runs it
  }
  Numbers progress(int slot = 1) const {
    const auto& goals = book.get_cur_quest(slot)->goals;
    return {goals[0].progress, goals[1].progress};
  }
  /// Replies to a request. The echo is that of an update of slot 1 ("qupdate").
  static void reply(const std::string& mode, int code, const std::string& data = "[]") {
    sendReply(mode, R"({"rdata2": [7, [1]], "data": )" + data + "}", code);
  }
  /// A reply to the payment that finishes a goal of slot 1.
  static void replyToPayment(int code, const std::string& data = "[]") {
    sendReply("qupdate", R"({"rdata2": [7, [1, 0, 6, 1, 10, 0, 0, 0, 0, 3]], "data": )" + data + "}", code);
  }
  static void replyToReward(int code, const std::string& data = "[]") {
    sendReply("qupdate", R"({"rdata2": [7, [1, 0, 6, 1, 10, 0, 0, 0, 1, 0]], "data": )" + data + "}", code);
  }

  static constexpr int tutorial = 5;
  QuestBook& book = *QuestBook::getInstance();
};

TEST_F(Quests, ProgressCountsOnlyForMatchingGoals) {
  const struct {
    const char* what;
    Numbers goals;
    int kind, target, amount;
    Numbers progress;
  } cases[] = {
      {"the target itself", {5, 3, 10}, 5, 3, 2, {2, 0}},
      {"another target", {5, 3, 10}, 5, 4, 2, {0, 0}},
      {"another kind", {5, 0, 10}, 6, 0, 2, {0, 0}},
      {"any target", {5, 0, 10}, 5, 4, 2, {2, 0}},
      {"never beyond the goal", {5, 0, 10}, 5, 0, 15, {10, 0}},
      {"both goals at once", {5, 0, 10, 5, 4, 2}, 5, 4, 1, {1, 1}},
      {"no licence for a goal that accepts any", {2, 0, 2}, 2, 0, 1, {0, 0}},
      {"furniture numbers count from 1 in goals", {4, 7, 2}, 4, 6, 1, {1, 0}},
      {"the same number is another piece", {4, 7, 2}, 4, 7, 1, {0, 0}},
      {"any clerk, counted from the third", {3, 0, 9}, 3, 5, 1, {3, 0}},
      {"a clerk who comes with the shop", {3, 0, 9}, 3, 1, 1, {0, 0}},
      {"a certain clerk", {3, 5, 2}, 3, 5, 1, {1, 0}},
      {"a profile with any content", {25, 9, 2}, 25, 0, 1, {1, 0}},
      {"a goal for friends' shops in the own shop", {23, 0, 2}, 23, 0, 1, {0, 0}},
      {"any customer", {5, 99, 2}, 5, 104, 1, {1, 0}},
      {"a customer's coffee for a goal that counts customers", {5, 99, 2}, 5, 1, 1, {0, 0}},
  };
  std::vector<Goals> goals;
  for (const auto& c : cases) goals.push_back(c.goals);
  writeStory(goals);
  for (const auto& c : cases) {
    SCOPED_TRACE(c.what);
    begin(static_cast<int>(&c - cases) + 1);
    book.Change_Quest_Value(c.kind, c.target, c.amount);
    EXPECT_EQ(progress(), c.progress);
    EXPECT_EQ(book.state(1) == QuestBook::waitingForServer, c.progress != Numbers({0, 0}));
  }
}

TEST_F(Quests, SomeGoalsCountOnlyInAFriendsShop) {
  writeStory({{QuestKind::doneInFriendsShop, 0, 2, QuestKind::shopExtended, 7, 1}});
  begin(1);
  for (const bool isAtFriends : {false, true}) {
    PlayState::current().isVisitingFriend = isAtFriends;
    book.Change_Quest_Value(QuestKind::doneInFriendsShop, 0, 1);
    EXPECT_EQ(progress()[0], isAtFriends);
  }
  book.Change_Quest_Value(QuestKind::shopExtended, 7, 1);
  EXPECT_EQ(progress()[1], 0) << "an extension of the friend's shop must not count";
  PlayState::current().isVisitingFriend = false;
  book.Change_Quest_Value(QuestKind::shopExtended, 7, 1);
  EXPECT_EQ(progress()[1], 1);
}

TEST_F(Quests, OnlyThePlayersOwnClerksCountAndOnlyOnce) {
  writeStory({{QuestKind::clerkHired, 5, 1, QuestKind::clerkHired, 0, 9}});
  begin(1);
  Clerk& clerk = Shop::shown().clerks.emplace_back();
  clerk.npcId = 5;
  for (const bool isVisiting : {true, false, false}) {  // the clerks enter the shop again after each visit
    PlayState::current().isVisitingFriend = isVisiting;
    play->shopPeople()->processForAllClerkCreate();
    EXPECT_EQ(progress(), isVisiting ? Numbers({0, 0}) : Numbers({1, 3}));
  }
}

TEST_F(Quests, MissedAdviceDoesNotCount) {
  writeStory({{QuestKind::adviceGiven, 1, 2}});
  begin(1);
  const Ptr<GCharacter> guest(new GCharacter(0, people::woman, people::customer, people::noJob));
  for (const int step : {GuestAction::adviceWasMissed, GuestAction::reactToAdvice}) {
    goToStep(*guest, step);
    EXPECT_EQ(progress(), (Numbers{step == GuestAction::reactToAdvice, 0}));
  }
}

/// A clerk has work for ten customers. The first one is served after eleven minutes, the others after ten more each.
class CustomerQuests : public Quests {
 protected:
  CustomerQuests() {
    loadTable("license.plist", {{{"LicenseNum", "7"}, {"Kind", std::to_string(people::perm)}}});
    writeStory(
        {{QuestKind::serviceFinished, QuestKind::anyCompleteService, 50, QuestKind::serviceFinished, perms, 50}});
    restartGame(0, 0);
    giveWork();
  }

  /// Starts the game again, `minutes` after the work was given. The server has stored `storedProgress` for each goal.
  void restartGame(int minutes, int storedProgress) {
    ClearAtSignOut::clearAll();
    works.clearListWork();
    StateManager::sharedManager()->state.isDailyBonusHandled = true;
    player.setM_level(20);
    isWorkGiven_ = isWorkGiven_ && minutes > 0;
    setMinutes(minutes);
    updateWork();  // before the quests have arrived
    QuestData quest = storedQuest(1, 0, tutorial + 1);
    for (QuestGoal& goal : quest.goals) goal.progress = storedProgress;
    book.StartQuest({quest});
    run();
    updateWork();
  }
  /// Shows the player's own shop again, `minutes` after the work was given. The server sends the work again.
  void showOwnShop(int minutes) {
    works.clearListWork();
    setMinutes(minutes);
    updateWork();
  }
  /// Lets a customer whom the player sees show the result of a perm and leave.
  void finishShownCustomer() {
    const Ptr<GCharacter> guest(new GCharacter(0, people::woman, people::customer, people::noJob));
    guest->m_license = LicenseManager::getInstance()->getItemByID(licence);
    guest->m_waitService = people::dry;
    for (const int step : {GuestAction::presentResult, GuestAction::goHome}) goToStep(*guest, step);
    updateWork();
  }
  void answerUpdate(int code = 0) { reply("qupdatem", code, "[[1, 0, 6, -1, 0]]"); }
  void updateWork() { works.work_update(1); }

  WorkInven& works = *WorkInven::getInstance();
  static constexpr int workId = 3, licence = 7, perms = QuestKind::completeServiceOffset + people::perm;

 private:
  void giveWork() {
    isWorkGiven_ = true;
    setMinutes(0);
  }
  void setMinutes(int minutes) {
    player.serverSeconds = ZupUtility::calcTotalSec(start_) + minutes * 60;
    if (!isWorkGiven_) return;
    WorkData work;
    work.nWorkID = workId;
    work.nLicenseID = licence;
    work.nWorkCount = 10;
    work.strStartTime = start_;
    work.unitTime = 600;
    works.work_add(work);
  }

  const std::string start_ = "261222120000";
  bool isWorkGiven_ = false;
};

TEST_F(CustomerQuests, CountEachCustomerOnceEvenIfThePlayerIsAway) {
  finishShownCustomer();
  EXPECT_EQ(progress(), Numbers({1, 1}));
  showOwnShop(12);
  EXPECT_EQ(progress(), Numbers({1, 1})) << "the customer whom the player has seen must not be counted again";
  play->setFrontState(inFront::question);
  showOwnShop(42);
  finishShownCustomer();
  EXPECT_EQ(progress(), Numbers({1, 1}))
      << "customers must not be counted while a window is open, because it would have to wait for the server";
  play->setFrontState(inFront::shop);
  updateWork();
  EXPECT_EQ(progress(), Numbers({4, 4})) << "three customers who came while the player was with a friend must count";
  answerUpdate();

  restartGame(72, 4);
  EXPECT_EQ(progress(), Numbers({7, 7})) << "three customers who came while the game was closed must count";
  answerUpdate();
  works.work_SetDoneByCash(workId, 1);
  updateWork();
  EXPECT_EQ(progress(), Numbers({10, 10})) << "the remaining customers must count when the work is finished for cash";
  answerUpdate();
  finishShownCustomer();
  restartGame(5000, 10);
  EXPECT_EQ(progress(), Numbers({10, 10}));
}

TEST_F(CustomerQuests, CountEachCustomerOnceIfTheGameEndsWithAnOpenWindow) {
  showOwnShop(12);
  play->setFrontState(inFront::question);
  showOwnShop(22);
  answerUpdate();  // the reply about the first customer
  play->setFrontState(inFront::shop);
  restartGame(22, 1);
  EXPECT_EQ(progress(), Numbers({2, 2}));
}

TEST_F(CustomerQuests, CountNoCustomerAgainWhileGoldIsUncollected) {
  showOwnShop(5000);
  answerUpdate();
  for (int later = workId + 1; later < workId + 150; ++later) {
    WorkData paid;
    paid.nWorkID = later;
    paid.nWorkCount = 1;
    paid.isDoneByCash = true;
    paid.collectStates = {WorkData::collected, 0, 0, WorkData::collected};
    works.work_add(paid);
  }
  for (int i = 0; i < 3; ++i) updateWork();
  EXPECT_EQ(progress(), Numbers({10, 10}));
}

TEST_F(CustomerQuests, CountCustomersAgainIfTheServerHasNotStoredThem) {
  showOwnShop(42);
  answerUpdate(5);
  ASSERT_EQ(progress(), Numbers({4, 4}));
  restartGame(52, 0);
  EXPECT_EQ(progress(), Numbers({5, 5}))
      << "if the server hasn't stored customers before the game ended, they must be counted again";
  answerUpdate(5);
  gameClock::advance(11);
  run(1);
  EXPECT_EQ(book.state(1), QuestBook::waitingForServer) << "the game must send the progress again by itself";
}

TEST_F(CustomerQuests, CountNoCustomersFromBeforeTheyWereAccepted) {
  book.IntQuestMan();
  book.StartQuest({storedQuest(1, 0, tutorial + 1, false)});
  run();
  showOwnShop(42);
  book.Change_Quest_Read(1);
  showOwnShop(52);
  EXPECT_EQ(progress(), Numbers({1, 1}));
}

TEST_F(Quests, EarlierShopExtensionsCount) {
  writeStory({{QuestKind::shopExtended, 7, 1}});
  begin(1);
  player.shopExtensionStep = 6;
  EXPECT_FALSE(book.ReComputeQuest(1));
  player.shopExtensionStep = 7;
  EXPECT_TRUE(book.ReComputeQuest(1));
  EXPECT_TRUE(book.IsQuestOK(1));
}

TEST_F(Quests, GoalIsReachedIfThePlayerHasEverythingThereIs) {
  loadTable("license.plist", {{{"LicenseNum", "1"}, {"SetNum", "1"}, {"IcMaxLicenseNum", "2"}},
                              {{"LicenseNum", "2"}, {"Level", "2"}}});
  loadTable("license_set.plist", {{{"SetNum", "1"}, {"License", "1,0,0,0,0"}, {"Traning", "5,6"}}});
  loadTable("Trainning.plist", {{{"TrainningNum", "5"}}, {{"TrainningNum", "6"}}});
  LicenseInven& licences = *LicenseInven::getInstance();
  TrainingInven& jobs = *TrainingInven::getInstance();
  const std::pair<int, std::function<void()>> cases[] = {{QuestKind::licenceUpgraded, [&] { licences.set(1, 2); }},
                                                         {QuestKind::jobRegistered, [&] { jobs.set(6, 1); }},
                                                         {QuestKind::licenceLearnt, [&] { licences.set(2, 1); }}};
  writeStory({{cases[0].first, 0, 2}, {cases[1].first, 0, 2}, {cases[2].first, 0, 2}});
  for (int quest = 0; const auto& [kind, getLastOne] : cases) {
    SCOPED_TRACE(kind);
    licences.clear();
    begin(++quest);
    EXPECT_FALSE(book.IsQuestOK(1)) << "the quest must wait until it is known what the player has";
    licences.set(1, 1);
    LicenseSetInven::getInstance()->init();
    jobs.set(5, 1);
    run();
    EXPECT_FALSE(book.IsQuestOK(1));
    getLastOne();
    run();
    EXPECT_TRUE(book.IsQuestOK(1));
  }
}

TEST_F(Quests, ClerksHiredEarlierCount) {
  writeStory({{QuestKind::clerkHired, 0, 3, QuestKind::clerkHired, 4, 1}});
  begin(1);
  const std::pair<int, Numbers> hired[] = {{-1, {0, 0}}, {1, {0, 0}}, {2, {0, 0}},
                                           {3, {1, 0}},  {4, {2, 1}}, {9, {3, 1}}};
  for (const auto& [npc, expected] : hired) {
    Shop::shown().clerks.emplace_back().npcId = npc;
    book.ReComputeQuest(1);
    EXPECT_EQ(progress(), expected) << npc;
  }
}

TEST_F(Quests, TutorialCountsWhatThePlayerGotBeforeARestart) {
  loadTable("license.plist", {{{"LicenseNum", "1"}}, {{"LicenseNum", "2"}}});
  const auto learn = [](int licence) { LicenseInven::getInstance()->set(licence, 1); };
  const auto furnish = [] { Shop::shown().furniturePieces.emplace_back(); };
  const auto giveWork = [] {
    WorkData work;
    work.nWorkID = work.nClerkID = work.nWorkCount = 1;
    WorkInven::getInstance()->work_add(work);
  };
  const std::pair<int, std::function<void()>> lessons[] = {{QuestKind::clerkWorkBegun, giveWork},
                                                           {QuestKind::licenceLearnt, [&] { learn(2); }},
                                                           {QuestKind::furniturePlaced, furnish}};
  Rows rows;
  for (const auto& lesson : lessons)
    rows.push_back({{"story_no", std::to_string(rows.size() + 1)},
                    {"story_quest01_kind", std::to_string(lesson.first)},
                    {"story_quest01_value", "1"}});
  writeTable("story_quest1.plist", rows);
  writeTable("story_quest_ment1.plist", rows);
  const auto start = [&](int lesson) {
    book.IntQuestMan();
    book.StartQuest({storedQuest(1, 0, lesson)});
    run();
    return book.IsQuestOK(1);
  };
  for (int lesson = 1; const auto& [kind, reachGoal] : lessons) {
    SCOPED_TRACE(kind);
    EXPECT_FALSE(start(lesson));
    // Each server decides what new players get, and when it sends it. This must not count for the tutorial.
    learn(1);
    Shop::shown().furniturePieces = {{.kind = furniture::sofa}};
    EXPECT_FALSE(start(lesson));
    Shop::shown().areClerksLoaded = true;
    EXPECT_FALSE(start(lesson));
    // A shop is saved together with the walls that it had from the start.
    Shop::shown().furniturePieces.push_back({.kind = furniture::wall});
    EXPECT_FALSE(start(lesson));
    reachGoal();
    EXPECT_TRUE(start(lesson));
    Shop::shown() = {};
    LicenseInven::getInstance()->clear();
    ++lesson;
  }
}

TEST_F(Quests, ProgressCountsOnlyAfterTheQuestIsAccepted) {
  writeStory({{5, 0, 10}});
  begin(1, false);
  book.Change_Quest_Value(5, 0, 1);
  EXPECT_EQ(progress(), Numbers({0, 0}));
}

TEST_F(Quests, RefusedUpdatesAreSentAgain) {
  writeStory({{5, 0, 10}});
  begin(1);
  book.Change_Quest_Value(5, 0, 4);
  reply("qupdatem", 5);
  EXPECT_EQ(book.state(1), QuestBook::inProgress);
  EXPECT_EQ(progress(), Numbers({4, 0}));

  book.Change_Quest_Value(5, 0, 1);
  reply("qupdatem", 0);
  EXPECT_EQ(book.state(1), QuestBook::inProgress) << "a reply that doesn't contain the quest must be ignored";

  ASSERT_TRUE(book.Update_Quest_Cash(1, 1));
  replyToPayment(5);
  EXPECT_EQ(progress(), Numbers({5, 0}));

  player.setCash(10);
  ASSERT_TRUE(book.Update_Quest_Cash(1, 1));
  // These are replies to requests that were sent before the payment.
  for (const int code : {0, 5}) reply("qupdate", code, "[-1]");
  EXPECT_EQ(player.getM_cash(), 10);
  replyToPayment(0, "[-1]");
  EXPECT_EQ(player.getM_cash(), 7);
  EXPECT_TRUE(book.IsQuestOK(1));
  EXPECT_FALSE(book.Update_Quest_Cash(1, 1)) << "nothing is left to pay for";

  book.setState(1, QuestBook::showingReward);
  book.Change_Quest_Complete(1);
  replyToReward(5);
  EXPECT_EQ(book.state(1), QuestBook::mustShowReward);
  EXPECT_FALSE(book.get_cur_quest(1)->isRewarded);
  reply("qstatus", 0, "[[1, 0, 6, 1, 10, 0, 0, 0, 0]]");
  run();
  EXPECT_EQ(book.state(1), QuestBook::inProgress)
      << "the progress must not be sent again if the server has it, because that might undo a late payment";
  book.setState(1, QuestBook::mustShowReward);
  reply("qstatus", 0, "[[1, 0, 6, 1, 4, 0, 0, 0, 0]]");
  run();
  EXPECT_EQ(progress(), Numbers({10, 0})) << "the player's progress must stay, although the server has stored less";
  EXPECT_EQ(book.state(1), QuestBook::waitingForServer) << "the server must get the progress that it doesn't have";
}

/// Replies arrive in the order of their requests. After a payment, the next reply may therefore belong to an earlier
/// request.
TEST_F(Quests, PaidGoalStaysReachedDespiteRepliesToEarlierRequests) {
  writeStory({{5, 0, 10, 6, 0, 10}});
  const std::string isStored = "[[1, 0, 6, -1, 0]]";
  for (const int earlierCode : {0, 5}) {
    begin(1);
    player.setCash(10);
    for (int i = 0; i < 2; ++i) book.Change_Quest_Value(5, 0, 1);
    reply("qupdatem", 0, isStored);
    ASSERT_NE(book.state(1), QuestBook::waitingForServer) << "it must be possible to pay for a goal now";
    ASSERT_TRUE(book.Update_Quest_Cash(1, 1));
    book.Change_Quest_Value(6, 0, 1);
    reply("qupdatem", earlierCode, isStored);
    EXPECT_EQ(player.getM_cash(), 10);
    replyToPayment(0, "[-1]");
    reply("qupdatem", 0, isStored);
    EXPECT_EQ(progress(), Numbers({10, 1}));
    EXPECT_EQ(player.getM_cash(), 7);
  }
}

TEST_F(Quests, RewardIsTakenOnlyAfterItsOwnReply) {
  writeStory({{5, 0, 10}, {5, 0, 10}});
  for (const char* mode : {"qupdatem", "qupdate"})
    for (const int earlierCode : {0, 5}) {
      begin(1);
      book.Change_Quest_Value(5, 0, 10);
      book.setState(1, QuestBook::showingReward);
      book.Change_Quest_Complete(1);
      reply(mode, earlierCode, mode == std::string("qupdate") ? "[0]" : "[[1, 0, 6, 0, 0]]");
      EXPECT_EQ(book.get_cur_quest(1)->number, tutorial + 1)
          << "the reward must wait for its own reply, because it may be refused";
      replyToReward(0, "[0]");
      EXPECT_EQ(book.get_cur_quest(1)->number, tutorial + 2);
    }
}

TEST_F(Quests, RefusedUpdatesAreRetriedLessAndLessOften) {
  writeStory({{5, 0, 10}});
  begin(1);
  const auto countAttempts = [&](int seconds) {
    int attempts = 0;
    for (book.Change_Quest_Value(5, 0, 1); seconds > 0; --seconds) {
      if (book.state(1) == QuestBook::waitingForServer) {
        ++attempts;
        reply("qupdate", 5);
      }
      gameClock::advance(1);
      book.quest_update(1);
    }
    reply("qupdate", 0, "[-1]");
    return attempts;
  };
  constexpr int minute = 60, hour = 60 * minute;
  EXPECT_LT(countAttempts(hour), 70);
  EXPECT_GT(countAttempts(minute), 2)
      << "after a success, the next refusals must be followed by quick attempts again";
}

/// Some servers use 0 for "accepted" and negative numbers for "refused". A 0 must not count as the end of a quest.
TEST_F(Quests, EndOnlyWhenTheirRewardIsTaken) {
  writeStory({{5, 0, 10}, {5, 0, 10}});
  begin(1);
  for (const char* mode : {"qupdate", "qupdatem"}) {
    book.Change_Quest_Value(5, 0, 2);
    const Numbers before = progress();
    reply(mode, 0, mode == std::string("qupdate") ? "[0]" : "[[1, 0, 6, 0, 0]]");
    run();
    EXPECT_EQ(book.get_cur_quest(1)->number, tutorial + 1) << mode;
    EXPECT_EQ(progress(), before);
  }
}

TEST_F(Quests, StartEvenIfTheDailyBonusWasRefused) {
  writeStory({{QuestKind::jobPayCollected, 0, 1}});
  for (const char* mode : {"dailycnt", "rewarddaily", "rewarddailynew"}) {
    SCOPED_TRACE(mode);
    StateManager::sharedManager()->state.isDailyBonusHandled = false;
    reply(mode, 7);
    begin(1);
  }
}

TEST_F(Quests, StartAsSoonAsTheDailyBonusIsTaken) {
  writeStory({{QuestKind::clerkEarningsCollected, 0, 1}});
  StateManager::sharedManager()->state.isDailyBonusHandled = false;
  book.StartQuest({storedQuest(1, 0, tutorial + 1)});
  run();
  reply("rewarddailynew", 0, "[1, 0, 100, 5, 0, 20]");
  book.quest_update(0);
  EXPECT_EQ(book.state(1), QuestBook::inProgress);
}

TEST_F(Quests, DailyBonusCountsAsAnOrderWhileCabinetsAreFull) {
  writeStory({{QuestKind::productsOrdered, 0, 4}});
  begin(1);
  player.maxBeautyProducts = 100;
  for (const int products : {99, 100}) {
    player.setM_BMP(products);
    reply("rewarddailynew", 0, "[1, 0, 100, 5, 0, 20]");
    stage.run(4);
    EXPECT_EQ(progress()[0], products == 100);
  }
}

TEST_F(Quests, TutorialBeginsOnlyForNewPlayers) {
  writeStory({});
  const std::pair<const char*, bool> answers[] = {
      {"{}", false}, {R"([["?", "0", "9", "1", "0", "0", "0", "0", "0"]])", false}, {"null", true}, {"[]", true}};
  for (const auto& [data, begins] : answers) {
    book.IntQuestMan();
    reply("qstatus", 0, data);
    run();
    EXPECT_EQ(book.get_cur_quest(1) != nullptr, begins) << data;
  }
  for (const int level : {20, 1}) {
    book.IntQuestMan();
    player.setM_level(level);
    sendReply("qstatus", "{}");
    run();
    EXPECT_EQ(book.get_cur_quest(1) != nullptr, level == 1)
        << "if the reply contains no quests, only a player of level 1 may begin the tutorial";
  }
}

TEST_F(Quests, TutorialArrowStartsAgainForTheNextPlayer) {
  writeStory({});
  book.StartQuest({storedQuest(1, 0, 4)});
  book.setArrowStep(2);
  book.IntQuestMan();
  book.StartQuest({storedQuest(1, 0, 3)});
  EXPECT_EQ(book.arrowStep(), 0);
}

TEST_F(Quests, TutorialArrowReturnsWhenTheShopIsInFront) {
  writeStory({});
  Rows lessons;
  for (int number = 1; number <= tutorial; ++number)
    lessons.push_back({{"story_no", std::to_string(number)},
                       {"story_quest01_kind", "4"},
                       {"story_quest01_target", "0"},
                       {"story_quest01_value", "1"}});
  writeTable("story_quest1.plist", lessons);
  book.IntQuestMan();
  book.StartQuest({storedQuest(1, 0, 4)});
  QuestGuide& guide = *QuestGuide::getInstance();
  guide.HideArrowPositon();  // as when a screen opens
  play->setGamePopupState(inFront::styleBook);
  guide.update();
  EXPECT_FALSE(guide.isArrowShown());
  play->setGamePopupState(inFront::shop);
  guide.update();
  EXPECT_TRUE(guide.isArrowShown());
}

TEST_F(Quests, InvalidSlotsFromTheServerAreIgnored) {
  writeStory({{5, 0, 10}});
  begin(1);
  for (const int slot : {-1, 0, 22, 1 << 30}) {
    reply("qstatus", 0, "[[" + std::to_string(slot) + ", 0, 1, 0, 0, 0, 0, 0, 1]]");
    reply("qupdatem", 0, "[[" + std::to_string(slot) + ", 0, 0, 0, 0]]");
    EXPECT_FALSE(book.get_cur_quest(slot));
    EXPECT_FALSE(book.Update_Quest_Cash(slot, 1));
    EXPECT_FALSE(book.ReComputeQuest(slot));
    QuestWindows::getInstance()->OpenQuestIconMenu(slot);
    book.Change_Quest_Read(slot);
  }
  EXPECT_EQ(book.get_cur_quest(1)->number, 6);
}

TEST_F(Quests, ContinueWithTheNextOneInTheirChain) {
  loadTable("exquest1.plist",
            {{{"lev", "20"}, {"line", "1"}, {"count", "2"}}, {{"lev", "20"}, {"line", "2"}, {"count", "1"}}});
  loadTable("evequest.plist", {{{"lev", "4242"}, {"line", "1"}, {"count", "3"}, {"period", "5"}}});
  constexpr int event = 1000000;
  const struct {
    const char* what;
    QuestData quest;
    int chain, number;  // expected afterwards; 0 if the slot has ended
  } cases[] = {
      {"the chain goes on", storedQuest(4, 2001, 1, true, true), 2001, 2},
      {"the next line begins", storedQuest(4, 2001, 2, true, true), 2002, 1},
      {"no line is left", storedQuest(4, 2002, 1, true, true), 0, 0},
      {"the chain has become shorter", storedQuest(4, 2001, 3, true, true), 0, 0},
      {"the event is the same", storedQuest(19, event + 5, 2), event + 5, 2},
      {"the event has a new period", storedQuest(19, event + 4, 2), event + 5, 1},
      {"the event is over", storedQuest(19, event + 6, 2), 0, 0},
      {"a placeholder stands for the current event", storedQuest(19, event + 142026, 2), event + 5, 2},
      {"all quests of the event are done", storedQuest(19, event + 5, 3, true, true), 0, 0},
  };
  for (const auto& c : cases) {
    SCOPED_TRACE(c.what);
    book.IntQuestMan();
    book.StartQuest({c.quest});
    const QuestData& quest = *book.get_cur_quest(c.quest.slot);
    if (c.number) EXPECT_EQ(std::pair(quest.chain, quest.number), std::pair(c.chain, c.number));
    else EXPECT_EQ(book.state(quest.slot), QuestBook::ended);
  }
}

TEST_F(Quests, RemovedQuestsOfAStoryAreSkipped) {
  writeStory({{5, 0, 1}, {5, 0, 2}, {5, 0, 3}});
  Rows story = ZupUtility::getListFromXml(tableFolder + std::string("story_quest1.plist"));
  story.erase(story.begin() + tutorial, story.end() - 1);
  writeTable("story_quest1.plist", story);
  book.IntQuestMan();
  book.StartQuest({storedQuest(1, 0, tutorial + 1)});
  run();
  EXPECT_EQ(book.get_cur_quest(1)->number, tutorial + 3);
  EXPECT_EQ(book.state(1), QuestBook::waitingForServer);
}

TEST_F(Quests, RemovedChainFreesItsSlot) {
  constexpr int removedChain = 2002;
  writeStory({{5, 0, 1}});
  loadTable("exquest1.plist", {{{"lev", "20"}, {"line", "1"}, {"count", "1"}}});
  for (const char* table : {"story_quest2002.plist", "story_quest_ment2002.plist"}) writeTable(table, {});
  book.IntQuestMan();
  book.StartQuest({storedQuest(1, 0, tutorial + 1), storedQuest(4, removedChain, 1)});
  run();
  EXPECT_EQ(book.state(4), QuestBook::ended);
}

TEST_F(Quests, NewLevelStartsItsOwnChains) {
  writeStory({{5, 0, 1}});
  loadTable("exquest1.plist",
            {{{"lev", "20"}, {"line", "1"}, {"count", "1"}}, {{"lev", "21"}, {"line", "1"}, {"count", "1"}}});
  book.IntQuestMan();
  book.StartQuest({storedQuest(1, 0, tutorial + 1), storedQuest(4, 2001, 1, true, true)});
  run();
  EXPECT_EQ(book.state(4), QuestBook::ended);
  player.setM_level(21);
  run();
  EXPECT_EQ(book.get_cur_quest(4)->chain, 2101);
}

TEST_F(Quests, TutorialLocksUnneededMenus) {
  const struct {
    int quest, level, menu, index;
    bool isLocked;
  } menus[] = {
      {4, 5, 2, 0, false}, {4, 5, 1, 0, true}, {4, 10, 1, 0, false}, {5, 5, 1, 0, false}, {5, 5, 8, 0, true}};
  for (const auto& [quest, level, menu, index, isLocked] : menus) {
    player.setM_level(level);
    book.IntQuestMan();
    book.StartQuest({storedQuest(1, 0, quest)});
    EXPECT_EQ(book.HoldSubMenuForTutorial(menu, index), isLocked) << quest << ' ' << level << ' ' << menu;
    EXPECT_EQ(book.HoldScrollForQuest(quest), level < 10);
  }
}

TEST_F(Quests, ButtonsMoveWhenQuestsBeginOrEnd) {
  constexpr int chain = 2001;
  writeStory({{5, 0, 1}});
  writeTable("story_quest2001.plist", {{{"story_no", "1"},
                                        {"story_quest01_kind", "6"},
                                        {"story_quest01_target", "0"},
                                        {"story_quest01_value", "1"}}});
  writeTable("story_quest_ment2001.plist", {{{"story_no", "1"}}});
  for (const char* table : {"story_quest2002.plist", "story_quest_ment2002.plist"})
    writeTable(table, {{{"story_no", "1"}}});
  QuestHud& hud = *QuestHud::getInstance();
  const auto places = [&] {
    hud.update();
    Numbers places;
    for (const int slot : {1, 4, 5, 6}) places.push_back(hud.get_quest_icon_slot(slot));
    return places;
  };
  hud.clear();
  book.IntQuestMan();
  EXPECT_EQ(places(), Numbers({0, 0, 0, 0}));
  book.StartQuest({storedQuest(1, 0, tutorial + 1), storedQuest(4, chain, 1), storedQuest(5, chain, 1, false),
                   storedQuest(6, chain, 1)});
  run();
  EXPECT_EQ(places(), Numbers({1, 3, 4, 2}))
      << "the main story must come first, then the other quests that the player has begun";

  hud.PageChange();
  EXPECT_EQ(hud.currentPage(), 1);
  book.setState(4, QuestBook::showingReward);
  book.Change_Quest_Complete(4);
  EXPECT_EQ(places(), Numbers({1, 0, 3, 2}));
  EXPECT_EQ(hud.currentPage(), 0) << "the first page must be shown when the other one is empty";

  loadTable("exquest1.plist", {{{"lev", "20"}, {"line", "2"}, {"count", "1"}}});
  book.ReActiveExtraQuest();
  run();
  sendReply("qupdate", R"({"rdata2": [7, [7]], "data": [-1]})");
  run();
  EXPECT_EQ(places(), Numbers({2, 0, 4, 3}));
  EXPECT_EQ(hud.get_quest_icon_slot(7), 1) << "the newest quest must come first";

  book.Change_Quest_Value(5, 0, 1);
  reply("qupdatem", 0, "[[1, 0, 0, -1, 0]]");
  EXPECT_EQ(places(), Numbers({1, 0, 4, 3})) << "a quest that is done must come first";
}

TEST_F(Quests, ButtonsAreShownThreePerPageInThePlayersShop) {
  QuestHud& hud = *QuestHud::getInstance();
  const auto buttonOf = [&](int slot) {
    for (const auto& child : play->children())
      if (auto* button = dynamic_cast<UIMenuQuest*>(child.get()); button && button->slot == slot) return button;
    return static_cast<UIMenuQuest*>(nullptr);
  };
  writeStory({{5, 0, 1}});
  writeTable("story_quest2001.plist", {{{"story_no", "1"}}});
  writeTable("story_quest_ment2001.plist", {{{"story_no", "1"}}});
  hud.clear();
  book.IntQuestMan();
  book.StartQuest({storedQuest(1, 0, 3), storedQuest(4, 2001, 1), storedQuest(5, 2001, 1), storedQuest(6, 2001, 1)});
  run();
  hud.update();
  ASSERT_TRUE(buttonOf(1) && buttonOf(4));
  EXPECT_EQ(buttonOf(1)->position().y, 205);
  EXPECT_EQ(buttonOf(5)->position().y, 101);
  EXPECT_FALSE(buttonOf(4)->isVisible()) << "the fourth button must be on the second page";

  hud.MenuQuestVisible(false);
  EXPECT_FALSE(buttonOf(6)->isVisible());
  hud.MenuQuestVisible(true);

  const auto isBalloonShown = [](const Ptr<Node>& child) {
    return dynamic_cast<const UIQuestState*>(child.get()) && child->isVisible();
  };
  for (const bool isVisiting : {true, false}) {
    PlayState::current().isVisitingFriend = isVisiting;
    stage.frame();
    EXPECT_EQ(buttonOf(6)->isVisible(), !isVisiting);
    EXPECT_EQ(std::ranges::any_of(play->children(), isBalloonShown), !isVisiting);
  }
  stage.run(5.1);
  EXPECT_FALSE(stage.find<UIQuestState>()) << "the progress must disappear after some seconds";
}

TEST(QuestIcons, FreeTheFirstPlaceAndCloseGaps) {
  const struct {
    Numbers before, staying, after;
  } cases[] = {{{}, {}, {}},
               {{1, 2}, {}, {0, 1, 2}},
               {{19, 1, 2}, {19}, {19, 0, 1, 2}},
               {{1, 19, 2}, {19}, {0, 19, 1, 2}},
               {{1, 2}, {1, 2}, {1, 2, 0}}};
  for (const auto& [before, staying, after] : cases) {
    QuestPlaces icons;
    for (const int slot : before) icons.add(slot);
    icons.freeFirstPlace([&](int slot) { return std::ranges::count(staying, slot) > 0; });
    for (const int slot : before)
      EXPECT_EQ(icons.placeOf(slot), std::ranges::find(after, slot) - after.begin() + 1) << slot;
    EXPECT_EQ(icons.add(7), static_cast<int>(std::ranges::find(after, 0) - after.begin()) + 1);
    icons.closeGaps();
    EXPECT_EQ(icons.placeOf(icons.slots().back()), icons.count());
  }
}

TEST(QuestIcons, HaveAtMostSevenPages) {
  QuestPlaces icons;
  for (int slot = 1; slot <= 21; ++slot) EXPECT_EQ(icons.add(slot), slot);
  EXPECT_EQ(icons.add(22), 0);
  icons.showPrevious();
  EXPECT_EQ(icons.currentPage, 6);
  icons.showNext();
  EXPECT_EQ(icons.currentPage, 0);
  for (int slot = 8; slot <= 21; ++slot) icons.remove(slot);
  icons.showPrevious();
  EXPECT_EQ(icons.currentPage, 2);
}

}  // namespace
