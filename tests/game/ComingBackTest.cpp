#include <algorithm>
#include <array>
#include <fstream>
#include <functional>
#include <utility>

#include "engine/Clock.h"
#include "src/data/LevelUpManager.h"
#include "src/data/Shop.h"
#include "src/data/inventories/CollectInven.h"
#include "src/data/inventories/TrainingInven.h"
#include "src/data/inventories/WorkInven.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/AllClean.h"
#include "src/data/tables/Levels.h"
#include "src/data/tables/Materials.h"
#include "src/data/tables/Staff.h"
#include "src/features/commerce/cashShop/ZupSendDataUserMoney.h"
#include "src/features/licence/beautyProducts/UIBeautyProductsDP.h"
#include "src/features/licence/work/ZupSendDataStyleBook.h"
#include "src/features/social/ZupSendDataSocial.h"
#include "src/features/staff/hiring/ZupSendEmployees.h"
#include "src/features/staff/partTime/ZupSendDataTraining.h"
#include "src/launch/AppDelegate.h"
#include "src/play/ActivitySave.h"
#include "src/play/balloons/CIconCollecting.h"
#include "src/play/cleaning/CleaningController.h"
#include "src/play/effects/EffectManager.h"
#include "src/play/touch/GameSceneTouch.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "tests/game/SandboxShop.h"
#include "tests/game/isKilled.h"

namespace {

/// The player starts several tasks, leaves the game in one of these ways, and comes back later.
enum class Way { signOut, gameIsKilled, useAnotherApp, visitAFriend };
constexpr double minute = 60, hour = 60 * minute;
constexpr struct {
  const char* name;
  double seconds;
} absences[] = {{"a minute later", minute}, {"three hours later", 3 * hour}, {"the next day", 21 * hour}};

class Player;

/// Something that the player starts before leaving, and its expected state at each return.
struct Task {
  const char* name;
  void (Player::*start)(int argument);
  std::string (Player::*getState)(int argument);
  int argument;
  std::array<const char*, std::size(absences)> expectedStates;
};
/// The expected state is the one from the start of the task.
constexpr const char* unchanged = nullptr;

constexpr int firstFriend = 2002, secondFriend = 2003;
extern const std::vector<Task> tasks;

/// Plays the game in a process that may be killed. The states of the tasks are written into a file, the diary, so
/// that the next process can compare them.
class Player : public SandboxShop {
 public:
  Player(Way way, const std::filesystem::path& folder) : SandboxShop(folder), way_(way), folder_(folder) {
    server.setClock([] { return static_cast<std::time_t>(ZupUtility::getCurrentTimeSecond()); });
  }

  void TestBody() override {
    constexpr int experienced = 30;
    if (std::ifstream diary(folder_ / diaryName); diary) {
      diary >> diary_;
      gameClock::advance(diary_["time"].asDouble() - static_cast<double>(ZupUtility::getCurrentTimeSecond()));
      passTime(secondsAway());
      std::filesystem::remove_all(files::toDiskPath(tableFolder));
      installResources(stage);
      enterShop();
      checkTasks();
    } else {
      enterWithResources(experienced);
      signIn();
      for (const Task& task : tasks) {
        (this->*task.start)(task.argument);
        if (!isVisitingFriend()) clearMessages();
        diary_[task.name] = (this->*task.getState)(task.argument);
      }
    }
    while (!HasFailure() && diary_["visits"].asUInt() < std::size(absences)) {
      leaveAndReturn();
      checkTasks();
    }
    collectEverything();
    expectSameTotalsOnServer();
  }

  // Functions that start the tasks, and functions that return their states

  void orderProducts(int product) {
    const auto all = cabinets();
    play->touchHandler()->openCabinet(**std::ranges::find(all, int{Furniture::idle}, &Furniture::state));
    waitForReplies();
    for (UIBeautyProductsDP* card : Stage::all<UIBeautyProductsDP>(*play))
      if (card->products().num == product) return card->onCallFn();
  }
  std::string getProducts(int product) {
    static constexpr const char* states[] = {"none", "ordered", "delivered", "returned"};
    for (const CFurnitureMtrl* cabinet : cabinets())
      if (const auto* order = BeautyMtrlManager::getInstance()->getItemByBpMtrl(cabinet->orderedAmount());
          order && order->num == product)
        return states[cabinet->state];
    return states[0];
  }

  void giveWork(int licence) {
    constexpr int forMostCustomers = 5, stylist = 1;
    for (const Clerk& clerk : Shop::shown().clerks)
      if (clerk.job == stylist && !works_.work_get_live(clerk.id)) diary_["working clerk"] = clerk.id;
    ZupSendDataStyleBook::callDataStyleBookOrder(*LicenseManager::getInstance()->getItemByID(licence),
                                                 diary_["working clerk"].asInt(), forMostCustomers);
    waitForReplies();
  }
  /// Describes the work of the clerk. If its end or its pay has changed since the beginning, the text contains the
  /// new value.
  std::string getWork(int) {
    const WorkData* work = works_.work_get_live(diary_["working clerk"].asInt());
    if (!work) return "lost";
    const std::string pay = std::to_string(work->nGold) + " gold, " + std::to_string(work->nClerkExp) + " experience";
    if (diary_["pay"].isNull()) diary_["pay"] = pay;
    if (diary_["pay"].asString() != pay) return "for " + pay;
    if (!work->isDone()) {
      const int64_t end = work->customerEndTime + (work->nWorkCount - work->nDoneCount - 1) * work->unitTime;
      if (diary_["end"].isNull()) diary_["end"] = Json::Int64{end};
      return std::abs(diary_["end"].asInt64() - end) < minute ? "running" : "running until " + std::to_string(end);
    }
    const auto waits = [=](WorkData::Kind kind) { return work->collectStates[kind] == WorkData::markShown; };
    return waits(WorkData::goldAtFurniture) && waits(WorkData::experienceAtClerk) ? "gold and star"
                                                                                  : "partly collected";
  }

  void rememberStar(int) {
    for (const Clerk& clerk : Shop::shown().clerks)
      if (works_.work_is_collect(clerk.id)) diary_["star"] = clerk.id;
  }
  std::string getStar(int) { return works_.work_is_collect(diary_["star"].asInt()) ? "uncollected" : "collected"; }

  void requestJob(int owner) {
    openShopOf(owner);
    ZupSendDataTraining::callDataMyTrainingList(2, owner);
    waitForReplies();
    constexpr int hours = 2;
    const auto jobs = TrainingInven::getInstance()->getListFriend();
    ZupSendDataTraining::callDataTrainingOrder(
        **std::ranges::find(jobs, hours, [](const auto* job) { return job->row->Time; }));
    waitForReplies();
    openShopOf(playerMemberNo);
  }
  void requestJobAndEndFriendship(int owner) {
    requestJob(owner);
    ZupSendDataSocial::calldelfriend(owner);
    waitForReplies();
  }
  std::string getJob(int owner) {
    const bool isKnown = !TrainingInven::getInstance()->getSendRequestTrainingUID(owner);
    const Json::Value kept = fileOnServer()["jobsSent"];
    const bool isKept = std::ranges::any_of(kept, [=](const Json::Value& job) { return job["user"] == owner; });
    return isKnown != isKept ? "game and server disagree" : isKept ? "running" : "paid";
  }

  void hire(int npc) {
    ZupSendEmployees::callDataEmployees(*NpcManager::getInstance()->getItemByNpcID(npc), 0);
    waitForReplies();
  }
  std::string getClerk(int npc) {
    const auto clerk = Shop::shown().findClerk(npc);
    return clerk ? "hired until " + clerk->hiredUntil : "gone";
  }

  void payCleaner(int product) {
    const auto& cleaners = AllCleanDataManager::getInstance()->getList();
    const AllCleanData& cleaner = **std::ranges::find(cleaners, product, &AllCleanData::number);
    ZupSendDataUser::callBuyAutoTrash(cleaner.number, {cleaner.currency, cleaner.cost}, cleaner.durationMinutes);
    waitForReplies();
  }
  std::string getCleaner(int) {
    const AllCleanDataManager& service = *AllCleanDataManager::getInstance();
    return service.state == AllCleanDataManager::running ? "hired until " + service.getRestTimeDate() : "gone";
  }

  /// Reaches a new level in a friend's shop. The game doesn't announce it there, and the player leaves the game from
  /// there.
  void reachLevelInShopOf(int owner) {
    openShopOf(owner);
    const int missing =
        LevelDataManager::getInstance()->getItemByLevel(player.getM_level())->expMAX - player.getM_Exp();
    ZupSendDataUser::callSaveActivityArray(0, missing, 0, 0, true);
    player.addEXP(missing);
    waitForReplies();
  }
  std::string getNewLevel(int) {
    const Json::UInt visit = diary_["visits"].asUInt() + 1;
    if (std::exchange(LevelUpManager::getInstance()->newLevel, 0) == player.getM_level()) diary_["announced"] = visit;
    return diary_["announced"].asUInt() == visit ? "announced" : "no new level";
  }

  void readStory(int slot) {
    quests_.Change_Quest_Read(slot);
    waitForReplies();
  }
  std::string getStory(int slot) { return quests_.IsQuestOK(slot) ? "goal reached" : "customers missing"; }

  void doNothing(int) {}
  void startCleanUp(int pieces) { play->cleaningController()->startCleaningMode(static_cast<size_t>(pieces)); }
  std::string countRubbish(int) { return std::to_string(play->cleaningController()->rubbish().size()); }
  std::string getBonus(int) {
    const Json::Value visits = fileOnServer()["visits"];
    return (visits["isTaken"].asInt() ? "taken for day " : "due for day ") + visits["days"].asString();
  }

 private:
  static constexpr const char* diaryName = "diary.json";

  double secondsAway() const { return absences[diary_["visits"].asUInt()].seconds; }
  static void passTime(double seconds) { gameClock::advance(seconds); }
  void signIn() {
    platform.init(nullptr);
    platform.setDRXState(ZMPManager::sessionRunning);
  }
  void enterShop() {
    enter();
    signIn();
    ASSERT_TRUE(waitUntilPlaying());
    waitForReplies();
  }

  void leaveAndReturn() {
    AppDelegate game;
    earnUnsavedGains();
    if (way_ == Way::gameIsKilled) {
      if (diary_["visits"].asUInt() > 0) game.onEnteredBackground();  // not the first time, when the game crashes
      diary_["time"] = Json::Int64{ZupUtility::getCurrentTimeSecond()};
      std::ofstream(folder_ / diaryName) << diary_;
      saveForNextProcess(folder_);
      killThisProcess();
    } else if (way_ == Way::signOut) {
      returnToTitle();
      player.hasReturnedToTitle = false;
      waitForReplies();  // the server gets the last save before the long absence
      passTime(secondsAway());
      enterShop();
    } else {
      if (way_ == Way::visitAFriend) openShopOf(friendMemberNo);
      game.onEnteredBackground();
      passTime(secondsAway());
      game.onReturnedToForeground();
      if (isVisitingFriend()) openShopOf(playerMemberNo);
    }
    waitForReplies();
  }
  /// Earns something that isn't saved yet when the player leaves.
  void earnUnsavedGains() {
    constexpr int gold = 7, hearts = 2;
    ZupSendDataUser::callSaveActivityArray(gold, 0, 0, hearts, false);
    player.addGold(gold);
    player.addHearts(hearts);
    diary_["gold"] = Json::Int64{player.getM_gold()};
    diary_["hearts"] = player.hearts;
  }

  static constexpr int patience = 12;  // how often playOn() is called at most
  void checkTasks() {
    const Json::UInt visit = diary_["visits"].asUInt();
    SCOPED_TRACE(absences[visit].name);
    EXPECT_EQ(player.getM_gold(), diary_["gold"].asInt64());
    EXPECT_GE(player.hearts, diary_["hearts"].asInt()) << "hearts must not get lost; friends may have brought some";
    clearMessages();
    const auto actual = [&](const Task& task) { return (this->*task.getState)(task.argument); };
    const auto expected = [&](const Task& task) {
      const char* state = task.expectedStates[visit];
      return state ? state : diary_[task.name].asString();
    };
    // The game asks for jobs only once a minute, so the player may have to wait for the expected state.
    for (int i = 0; i < patience && !std::ranges::equal(tasks, tasks, {}, actual, expected); ++i) playOn();
    for (const Task& task : tasks) EXPECT_EQ(actual(task), expected(task)) << task.name;
    expectSameTotalsOnServer();
    diary_["visits"] = visit + 1;
  }
  void playOn() {
    constexpr double seconds = 10, frame = 0.1;
    for (double played = 0; played < seconds; played += frame) {
      passTime(frame);
      stage.playFrozenFrame();
    }
    clearMessages();
  }

  void collectEverything() {
    for (CFurnitureMtrl* cabinet : cabinets())
      if (cabinet->state == Furniture::deliveryArrived) {
        play->touchHandler()->openCabinet(*cabinet);
        waitForReplies();
      }
    // Clerks who have a customer show their star only afterwards.
    for (int i = 0; i < patience && !fileOnServer()["work"].empty(); ++i) {
      for (CIconCollecting* bubble : Stage::all<CIconCollecting>(stage.scene())) bubble->onTouchBackground();
      playOn();
    }
    EXPECT_TRUE(fileOnServer()["work"].empty()) << "everything that was earned must have been collected";
  }
  void expectSameTotalsOnServer() {
    saveAll();
    const Json::Value kept = fileOnServer();
    const std::pair<const char*, int64_t> amounts[] = {
        {"gold", player.getM_gold()},  {"cash", player.getM_cash()},
        {"heart", player.hearts},      {"bmitem_qty", player.beautyProducts},
        {"goldkeys", player.goldKeys}, {"level", player.getM_level()},
        {"exp", player.getM_Exp()}};
    for (const auto& [what, amount] : amounts) EXPECT_EQ(kept[what].asInt64(), amount) << what;
    for (const auto* thing : CollectInven::getInstance()->getList())
      EXPECT_EQ(kept["collected"][std::to_string(thing->number)].asInt(), thing->amount) << thing->number;
  }

  const Way way_;
  const std::filesystem::path folder_;
  QuestBook& quests_ = *QuestBook::getInstance();
  WorkInven& works_ = *WorkInven::getInstance();
  Json::Value diary_;
};

// clang-format off
const std::vector<Task> tasks{
    {"a story that needs customers",                &Player::readStory,                  &Player::getStory,     1,            {"customers missing", "goal reached", "goal reached"}},
    {"products that take a minute",                 &Player::orderProducts,              &Player::getProducts,  1,            {"delivered", "returned", "returned"}},
    {"products that take two hours",                &Player::orderProducts,              &Player::getProducts,  6,            {"ordered", "delivered", "returned"}},
    {"products that take a day",                    &Player::orderProducts,              &Player::getProducts,  11,           {"ordered", "ordered", "delivered"}},
    {"work for a clerk",                            &Player::giveWork,                   &Player::getWork,      1,            {"running", "gold and star", "gold and star"}},
    {"a star that nobody collects",                 &Player::rememberStar,               &Player::getStar,      0,            {"uncollected", "uncollected", "uncollected"}},
    {"a job of two hours at a friend's",            &Player::requestJob,                 &Player::getJob,       firstFriend,  {"running", "paid", "paid"}},
    {"a job at somebody who is no longer a friend", &Player::requestJobAndEndFriendship, &Player::getJob,       secondFriend, {"running", "paid", "paid"}},
    {"a clerk hired for three days",                &Player::hire,                       &Player::getClerk,     14,           {unchanged, unchanged, unchanged}},
    {"a cleaner paid for three days",               &Player::payCleaner,                 &Player::getCleaner,   2,            {unchanged, unchanged, unchanged}},
    {"the daily bonus",                             &Player::doNothing,                  &Player::getBonus,     0,            {"taken for day 1", "taken for day 1", "taken for day 2"}},
    {"an unfinished clean-up",                      &Player::startCleanUp,               &Player::countRubbish, 3,            {"3", "5", "5"}},
    {"a level reached in a friend's shop",          &Player::reachLevelInShopOf,         &Player::getNewLevel,  firstFriend,  {"announced", "no new level", "no new level"}},
};
// clang-format on

class ComingBack : public testing::TestWithParam<Way> {};

TEST_P(ComingBack, EachTaskIsInTheExpectedState) {
  const TemporaryFolder folder;
  setenv("TMPDIR", folder.path.c_str(), true);  // a killed game doesn't delete its temporary folders
  size_t kills = 0;
  while (isKilled([&] { Player(GetParam(), folder.path).TestBody(); })) ++kills;
  EXPECT_EQ(kills, GetParam() == Way::gameIsKilled ? std::size(absences) : 0);
}

std::string nameOf(const testing::TestParamInfo<Way>& way) {
  static constexpr const char* names[] = {"AfterSigningOut", "AfterTheGameWasKilled", "AfterUsingAnotherApp",
                                          "AfterVisitingAFriend"};
  return names[static_cast<int>(way.param)];
}

INSTANTIATE_TEST_SUITE_P(Player, ComingBack,
                         testing::Values(Way::signOut, Way::gameIsKilled, Way::useAnotherApp, Way::visitAFriend),
                         nameOf);

}  // namespace
