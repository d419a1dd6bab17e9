#include <algorithm>
#include <array>
#include <csignal>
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

/// The player begins several things, leaves the game in one of these ways, and comes back after a while.
enum class Way { signsOut, isKilled, doesSomethingElse, visitsAFriend };
constexpr double minute = 60, hour = 60 * minute;
constexpr struct {
  const char* name;
  double seconds;
} absences[] = {{"a minute later", minute}, {"three hours later", 3 * hour}, {"the next day", 21 * hour}};

class Player;

/// Something that the player begins before leaving, and what must have become of it at each return.
struct Promise {
  const char* what;
  void (Player::*begin)(int which);
  std::string (Player::*look)(int which);
  int which;
  std::array<const char*, std::size(absences)> finds;
};
/// Expected at a return if nothing may have changed since the beginning.
constexpr const char* asTold = nullptr;

constexpr int barber = 2002, salon = 2003;  // two friends
extern const std::vector<Promise> promises;

/// Plays the game in a process that may be killed. What the player has seen is written into a file, the diary, so
/// that the next process can compare.
class Player : public SandboxShop {
 public:
  Player(Way way, const std::filesystem::path& home) : SandboxShop(home), way_(way), home_(home) {
    server.setClock([] { return static_cast<std::time_t>(ZupUtility::getCurrentTimeSecond()); });
  }

  void TestBody() override {
    constexpr int experienced = 30;
    if (std::ifstream diary(home_ / diaryName); diary) {
      diary >> diary_;
      gameClock::advance(diary_["time"].asDouble() - static_cast<double>(ZupUtility::getCurrentTimeSecond()));
      pass(absence());
      std::filesystem::remove_all(files::toDiskPath(tableFolder));
      unpackResources(stage);
      comeIn();
      lookAround();
    } else {
      moveIn(experienced);
      signIn();
      for (const Promise& promise : promises) {
        (this->*promise.begin)(promise.which);
        if (!isVisitingFriend()) clearMessages();
        diary_[promise.what] = (this->*promise.look)(promise.which);
      }
    }
    while (!HasFailure() && diary_["visits"].asUInt() < std::size(absences)) {
      goAway();
      lookAround();
    }
    takeEverything();
    agreeWithServer();
  }

  // Functions that begin something, and functions that tell what has become of it

  void orderProducts(int which) {
    const auto all = shelves();
    play->touchHandler()->openCabinet(**std::ranges::find(all, int{Furniture::idle}, &Furniture::state));
    settle();
    for (UIBeautyProductsDP* card : Stage::all<UIBeautyProductsDP>(*play))
      if (card->material().num == which) return card->onCallFn();
  }
  std::string products(int which) {
    static constexpr const char* states[] = {"none", "on their way", "there", "sent back"};
    for (const CFurnitureMtrl* shelf : shelves())
      if (const auto* order = BeautyMtrlManager::getInstance()->getItemByBpMtrl(shelf->orderedAmount());
          order && order->num == which)
        return states[shelf->state];
    return states[0];
  }

  void giveWork(int licence) {
    constexpr int forMostCustomers = 5, stylist = 1;
    for (const Clerk& clerk : Shop::shown().clerks)
      if (clerk.job == stylist && !works_.work_get_live(clerk.id)) diary_["at work"] = clerk.id;
    ZupSendDataStyleBook::callDataStyleBookOrder(*LicenseManager::getInstance()->getItemByID(licence),
                                                 diary_["at work"].asInt(), forMostCustomers);
    settle();
  }
  /// Describes the work of the clerk. If its end or its pay has changed since the beginning, the text contains the
  /// new value.
  std::string work(int) {
    const WorkData* work = works_.work_get_live(diary_["at work"].asInt());
    if (!work) return "forgotten";
    const std::string pay = std::to_string(work->nGold) + " gold, " + std::to_string(work->nClerkExp) + " experience";
    if (diary_["pay"].isNull()) diary_["pay"] = pay;
    if (diary_["pay"].asString() != pay) return "for " + pay;
    if (!work->isDone()) {
      const int64_t end = work->unitEnd + (work->nWorkCount - work->nDoneCount - 1) * work->unitTime;
      if (diary_["end"].isNull()) diary_["end"] = Json::Int64{end};
      return std::abs(diary_["end"].asInt64() - end) < minute ? "at work" : "at work until " + std::to_string(end);
    }
    const auto waits = [=](WorkData::Kind kind) { return work->collect[kind] == WorkData::waiting; };
    return waits(WorkData::furniture) && waits(WorkData::clerk) ? "gold and star" : "done";
  }

  void leaveStar(int) {
    for (const Clerk& clerk : Shop::shown().clerks)
      if (works_.work_is_collect(clerk.id)) diary_["star"] = clerk.id;
  }
  std::string star(int) { return works_.work_is_collect(diary_["star"].asInt()) ? "waits" : "gone"; }

  void askForJob(int owner) {
    show(owner);
    ZupSendDataTraining::callDataMyTrainingList(2, owner);
    settle();
    constexpr int hours = 2;
    const auto jobs = TrainingInven::getInstance()->getListFriend();
    ZupSendDataTraining::callDataTrainingOrder(
        **std::ranges::find(jobs, hours, [](const auto* job) { return job->row->Time; }));
    settle();
    show(member);
  }
  void askForJobAndPart(int owner) {
    askForJob(owner);
    ZupSendDataSocial::calldelfriend(owner);
    settle();
  }
  std::string job(int owner) {
    const bool isKnown = !TrainingInven::getInstance()->getSendRequestTrainingUID(owner);
    const Json::Value kept = fileOnServer()["jobsSent"];
    const bool isKept = std::ranges::any_of(kept, [=](const Json::Value& job) { return job["user"] == owner; });
    return isKnown != isKept ? "forgotten" : isKept ? "at work" : "paid";
  }

  void hire(int npc) {
    ZupSendEmployees::callDataEmployees(*NpcManager::getInstance()->getItemByNpcID(npc), 0);
    settle();
  }
  std::string clerk(int npc) {
    const auto clerk = Shop::shown().findClerk(npc);
    return clerk ? "here until " + clerk->hiredUntil : "gone";
  }

  void payCleaner(int which) {
    const auto& cleaners = AllCleanDataManager::getInstance()->getList();
    const AllCleanData& cleaner = **std::ranges::find(cleaners, which, &AllCleanData::no);
    ZupSendDataUser::callBuyAutoTrash(cleaner.no, {cleaner.costtype, cleaner.cost}, cleaner.Time);
    settle();
  }
  std::string cleaner(int) {
    const AllCleanDataManager& service = *AllCleanDataManager::getInstance();
    return service.state == AllCleanDataManager::running ? "here until " + service.getRestTimeDate() : "gone";
  }

  /// Reaches a new level in a friend's shop. The game doesn't celebrate it there, and the player leaves the game from
  /// there.
  void riseAt(int owner) {
    show(owner);
    const int missing =
        LevelDataManager::getInstance()->getItemByLevel(player.getM_level())->expMAX - player.getM_Exp();
    ZupSendDataUser::callSaveActivityArray(0, missing, 0, 0, true);
    player.addEXP(missing);
    settle();
  }
  std::string newLevel(int) {
    const Json::UInt visit = diary_["visits"].asUInt() + 1;
    if (std::exchange(LevelUpManager::getInstance()->newLevel, 0) == player.getM_level())
      diary_["celebrated"] = visit;
    return diary_["celebrated"].asUInt() == visit ? "celebrated" : "no news";
  }

  void acceptStory(int slot) {
    quests_.Change_Quest_Read(slot);
    settle();
  }
  std::string story(int slot) { return quests_.IsQuestOK(slot) ? "all have come" : "some are missing"; }

  void nothing(int) {}
  void cleanUp(int left) { play->cleaning()->startCleaningMode(static_cast<size_t>(left)); }
  std::string rubbish(int) { return std::to_string(play->cleaning()->rubbish().size()); }
  std::string bonus(int) {
    const Json::Value visits = fileOnServer()["visits"];
    return (visits["isTaken"].asInt() ? "taken for day " : "due for day ") + visits["days"].asString();
  }

 private:
  static constexpr const char* diaryName = "diary.json";

  double absence() const { return absences[diary_["visits"].asUInt()].seconds; }
  static void pass(double seconds) { gameClock::advance(seconds); }
  void signIn() {
    platform.init(nullptr);
    platform.setDRXState(ZMPManager::drxRunning);
  }
  void comeIn() {
    enter();
    signIn();
    ASSERT_TRUE(plays());
    settle();
  }

  void goAway() {
    AppDelegate game;
    earn();
    if (way_ == Way::isKilled) {
      if (diary_["visits"].asUInt() > 0) game.enteredBackground();  // not the first time, when the game crashes
      diary_["time"] = Json::Int64{ZupUtility::getCurrentTimeSecond()};
      std::ofstream(home_ / diaryName) << diary_;
      leaveBehind(home_);
      std::raise(SIGKILL);
    } else if (way_ == Way::signsOut) {
      leave();
      player.hasReturnedToTitle = false;
      settle();  // the server gets the last save before the long absence
      pass(absence());
      comeIn();
    } else {
      if (way_ == Way::visitsAFriend) show(friendOfMine);
      game.enteredBackground();
      pass(absence());
      game.willEnterForeground();
      if (isVisitingFriend()) show(member);
    }
    settle();
  }
  /// Earns something that isn't saved yet when the player leaves.
  void earn() {
    constexpr int gold = 7, hearts = 2;
    ZupSendDataUser::callSaveActivityArray(gold, 0, 0, hearts, false);
    player.addGold(gold);
    player.addHearts(hearts);
    diary_["gold"] = Json::Int64{player.getM_gold()};
    diary_["hearts"] = player.hearts;
  }

  static constexpr int patience = 12;  // rounds of ten seconds each
  void lookAround() {
    const Json::UInt visit = diary_["visits"].asUInt();
    SCOPED_TRACE(absences[visit].name);
    EXPECT_EQ(player.getM_gold(), diary_["gold"].asInt64());
    EXPECT_GE(player.hearts, diary_["hearts"].asInt()) << "hearts must not get lost; friends may have brought some";
    clearMessages();
    const auto finds = [&](const Promise& promise) { return (this->*promise.look)(promise.which); };
    const auto expected = [&](const Promise& promise) {
      const char* words = promise.finds[visit];
      return words ? words : diary_[promise.what].asString();
    };
    // The game asks for jobs only once a minute, so the player may have to wait for the expected state.
    for (int i = 0; i < patience && !std::ranges::equal(promises, promises, {}, finds, expected); ++i) playOn();
    for (const Promise& promise : promises) EXPECT_EQ(finds(promise), expected(promise)) << promise.what;
    agreeWithServer();
    diary_["visits"] = visit + 1;
  }
  void playOn() {
    constexpr double seconds = 10, frame = 0.1;
    for (double played = 0; played < seconds; played += frame) {
      pass(frame);
      stage.standStill();
    }
    clearMessages();
  }

  void takeEverything() {
    for (CFurnitureMtrl* shelf : shelves())
      if (shelf->state == Furniture::orderFinished) {
        play->touchHandler()->openCabinet(*shelf);
        settle();
      }
    // Clerks who have a customer show their star only afterwards.
    for (int i = 0; i < patience && !fileOnServer()["work"].empty(); ++i) {
      for (CIconCollecting* bubble : Stage::all<CIconCollecting>(stage.scene())) bubble->onTouchBackground();
      playOn();
    }
    EXPECT_TRUE(fileOnServer()["work"].empty()) << "everything that was earned must have been collected";
  }
  void agreeWithServer() {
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

  static std::vector<CFurnitureMtrl*> shelves() {
    std::vector<CFurnitureMtrl*> all;
    for (const auto& piece : CFurnitureMng::sharedMng()->getM_furnitureObjectIDList())
      if (piece->getKind() == furniture::cabinet && piece->isMainFurniture())
        all.push_back(static_cast<CFurnitureMtrl*>(piece.get()));
    return all;
  }

  const Way way_;
  const std::filesystem::path home_;
  QuestBook& quests_ = *QuestBook::getInstance();
  WorkInven& works_ = *WorkInven::getInstance();
  Json::Value diary_;
};

// clang-format off
const std::vector<Promise> promises{
    {"a story that needs customers",      &Player::acceptStory,      &Player::story,    1,      {"some are missing", "all have come", "all have come"}},
    {"products that take a minute",       &Player::orderProducts,    &Player::products, 1,      {"there", "sent back", "sent back"}},
    {"products that take two hours",      &Player::orderProducts,    &Player::products, 6,      {"on their way", "there", "sent back"}},
    {"products that take a day",          &Player::orderProducts,    &Player::products, 11,     {"on their way", "on their way", "there"}},
    {"work for a clerk",                  &Player::giveWork,         &Player::work,     1,      {"at work", "gold and star", "gold and star"}},
    {"a star that nobody takes",          &Player::leaveStar,        &Player::star,     0,      {"waits", "waits", "waits"}},
    {"a job of two hours at a friend's",  &Player::askForJob,        &Player::job,      barber, {"at work", "paid", "paid"}},
    {"the same, friends no longer",       &Player::askForJobAndPart, &Player::job,      salon,  {"at work", "paid", "paid"}},
    {"an angel hired for three days",     &Player::hire,             &Player::clerk,    14,     {asTold, asTold, asTold}},
    {"a cleaner paid for three days",     &Player::payCleaner,       &Player::cleaner,  2,      {asTold, asTold, asTold}},
    {"the day's bonus",                   &Player::nothing,          &Player::bonus,    0,      {"taken for day 1", "taken for day 1", "taken for day 2"}},
    {"a clean-up half done",              &Player::cleanUp,          &Player::rubbish,  3,      {"3", "5", "5"}},
    {"a level reached at a friend's",     &Player::riseAt,           &Player::newLevel, barber, {"celebrated", "no news", "no news"}},
};
// clang-format on

class ComingBack : public testing::TestWithParam<Way> {};

TEST_P(ComingBack, FindsWhatHeWasTold) {
  const TemporaryFolder home;
  setenv("TMPDIR", home.path.c_str(), true);  // where a killed game leaves its folders
  while (isKilled([&] { Player(GetParam(), home.path).TestBody(); })) {
  }
}

std::string nameOf(const testing::TestParamInfo<Way>& way) {
  static constexpr const char* names[] = {"SignsOut", "IsKilled", "DoesSomethingElse", "VisitsAFriend"};
  return names[static_cast<int>(way.param)];
}

INSTANTIATE_TEST_SUITE_P(Whoever, ComingBack,
                         testing::Values(Way::signsOut, Way::isKilled, Way::doesSomethingElse, Way::visitsAFriend),
                         nameOf);

}  // namespace
