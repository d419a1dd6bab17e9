#include "src/app/FurnitureKind.h"
#include "src/app/ZupUtility.h"
#include "src/data/Shop.h"
#include "src/data/inventories/WorkInven.h"
#include "src/data/tables/Licences.h"
#include "src/play/people/ShopPeople.h"
#include "src/world/people/GCharacterManager.h"
#include "tests/game/EmptyShop.h"

namespace {

class Work : public EmptyShop {
 protected:
  static constexpr int id = 5, clerk = 9, licence = 1;

  Work() { player.serverSeconds = ZupUtility::calcTotalSec(start); }
  const WorkData& giveWork(int64_t secondsAgo, int count = 3, int64_t unitTime = 600) {
    player.serverSeconds = ZupUtility::calcTotalSec(start) + secondsAgo;
    WorkData work;
    work.nWorkID = id;
    work.nClerkID = clerk;
    work.nLicenseID = licence;
    work.nWorkCount = count;
    work.strStartTime = start;
    work.unitTime = unitTime;
    works.work_add(work);
    return *works.work_get_live(clerk);
  }
  int64_t secondsLeft(const WorkData& work) const { return work.customerEndTime - player.serverSeconds; }
  void passSeconds(int seconds) {
    for (int i = 0; i < seconds; ++i) updateAfter(1);
  }
  void updateAfter(int64_t seconds) {
    player.serverSeconds += seconds;
    works.work_update(1);
  }

  const std::string start = "261222120000";
  WorkInven& works = *WorkInven::getInstance();
};

TEST_F(Work, ContinuesWhileThePlayerIsAway) {
  const struct {
    int64_t secondsAgo;
    int done;
    int64_t remain;
  } cases[] = {{0, 0, 660},  {-5, 0, 665},   {659, 0, 1},  {700, 1, 500},
               {1199, 1, 1}, {1250, 2, 550}, {1800, 3, 0}, {int64_t{1} << 33, 3, 0}};
  for (const auto& c : cases) {
    const WorkData& work = giveWork(c.secondsAgo);
    EXPECT_EQ(work.nDoneCount, c.done) << c.secondsAgo;
    EXPECT_EQ(work.isDone() ? 0 : secondsLeft(work), c.remain) << c.secondsAgo;
    works.clearListWork();
  }
}

TEST_F(Work, CountsDownInSeconds) {
  const WorkData& work = giveWork(0);
  ++player.serverSeconds;
  for (int i = 0; i < 3; ++i) works.work_update(0.4f);
  EXPECT_EQ(secondsLeft(work), 659);
  passSeconds(659);
  EXPECT_EQ(works.getWorkCount(clerk), 2);
  EXPECT_EQ(works.work_get_License(clerk), licence);
  passSeconds(1199);
  EXPECT_FALSE(work.isDone());
  passSeconds(1);
  EXPECT_TRUE(works.work_is_collect(clerk));
  EXPECT_FALSE(works.IsCanWork(licence));
}

TEST_F(Work, IsPaidEvenIfItsLicenceNoLongerExists) {
  ASSERT_FALSE(LicenseManager::getInstance()->getItemByID(licence));
  giveWork(1800);
  EXPECT_TRUE(works.hasGoldAtFurniture(furniture::cut));
}

TEST_F(Work, CatchesUpAfterTheClockJumps) {
  const int64_t now = player.serverSeconds;
  const WorkData& work = giveWork(-now);  // before the server's time has arrived
  updateAfter(now + 700);
  EXPECT_EQ(work.nDoneCount, 1);
  EXPECT_EQ(secondsLeft(work), 560);
  updateAfter(6000);
  EXPECT_EQ(work.nDoneCount, 3);
}

TEST_F(Work, SurvivesInvalidNumbers) {
  giveWork(100, 3, 0);
  updateAfter(5);
  works.work_one_time_update(0);
  works.clearListWork();
  EXPECT_TRUE(giveWork(0, 0).isDone());
}

TEST_F(Work, TakesLongerWhenClerksShareTheCustomers) {
  player.secondsBetweenCustomers = 100;
  EXPECT_EQ(works.getUnitTime(1), 130);
  const WorkData& work = giveWork(700);
  works.work_one_time_update(works.getUnitTime(1));
  EXPECT_EQ(work.unitTime, 260);
  EXPECT_EQ(work.nDoneCount, 2);
}

TEST_F(Work, FreesItsClerkWhenTheShopIsInFront) {
  Clerk& worker = Shop::shown().clerks.emplace_back();
  worker.id = clerk;
  worker.license = licence;
  giveWork(0);
  EXPECT_FALSE(works.work_SetDoneByCash(id, 0));
  EXPECT_TRUE(works.work_SetDoneByCash(id, 1));
  play->setGamePopupState(inFront::staff);
  passSeconds(2);
  EXPECT_EQ(worker.license, licence);
  play->setGamePopupState(inFront::shop);
  passSeconds(1);
  EXPECT_EQ(worker.license, 0);
}

TEST_F(Work, FinishedWorkKeepsTheClerksNextWork) {
  Clerk& worker = Shop::shown().clerks.emplace_back();
  worker.id = clerk;
  worker.license = licence;
  WorkData before;  // its gold isn't collected yet
  before.nWorkID = id - 1;
  before.nClerkID = clerk;
  before.collectStates[WorkData::experienceAtClerk] = WorkData::collected;
  before.strStartTime = start;
  works.work_add(before);
  giveWork(0);
  passSeconds(1);
  EXPECT_EQ(worker.license, licence);
}

TEST_F(Work, RemovedStarsCanAppearAgain) {
  giveWork(0);
  works.work_get_LicenseList()[0]->collectStates[WorkData::experienceAtClerk] = WorkData::markShown;
  works.BackCollectingWork();
  EXPECT_EQ(works.getCollectStateClerk(clerk), WorkData::notOffered)
      << "the next update must be able to show the star again";
}

TEST_F(Work, GivesExperienceAtTheClerkAndGoldAtTheFurniture) {
  Clerk& worker = Shop::shown().clerks.emplace_back();
  worker.id = clerk;
  worker.job = people::hairStylist;
  giveWork(0, 0);
  play->shopPeople()->processForAllClerkCreate();
  const GCharacter& person = *GCharacterManager::sharedManager()->clerkWithId(clerk);
  passSeconds(1);
  EXPECT_EQ(person.work(), people::AI_COLLECT_WAIT);
  works.work_ClerkCollectRun(clerk, 8);
  EXPECT_EQ(works.getCollectStateClerk(clerk), WorkData::requested);
  works.work_ClerkCollectEnd(id, WorkData::experienceAtClerk, 0, 8);
  EXPECT_TRUE(works.work_ClerkCollectCheck(clerk, WorkData::experienceAtClerk));
  EXPECT_EQ(person.work(), people::AI_NEED_WORK);
  passSeconds(1);
  EXPECT_TRUE(works.hasGoldAtFurniture(furniture::cut)) << "the gold at the furniture must wait for another tap";
}

TEST_F(Work, OffersItsExperienceAgainAfterTheStarWasRemoved) {
  Clerk& worker = Shop::shown().clerks.emplace_back();
  worker.id = clerk;
  worker.job = people::hairStylist;
  giveWork(0, 0);
  const auto isOffered = [&] {
    passSeconds(1);
    return works.getCollectStateClerk(clerk) == WorkData::markShown &&
           GCharacterManager::sharedManager()->clerkWithId(clerk)->work() == people::AI_COLLECT_WAIT;
  };
  play->shopPeople()->processForAllClerkCreate();
  EXPECT_TRUE(isOffered());
  works.BackCollectingWork();
  EXPECT_TRUE(isOffered()) << "the experience must be offered again after its star was removed";
  play->shopPeople()->processForAllClerkCreate();
  EXPECT_TRUE(isOffered()) << "the experience must be offered again after all clerks have come in again";
}

TEST_F(Work, IsRemovedAfterGoldAndExperienceAreCollected) {
  WorkData work;
  work.nWorkID = id;
  work.nClerkID = clerk;
  work.nWorkCount = 1;
  work.isDoneByCash = true;
  work.strStartTime = start;
  work.collectStates = {WorkData::markShown, 0, 0, WorkData::markShown};
  works.work_add(work);

  EXPECT_TRUE(works.work_FurnitureCollectRun(id));
  EXPECT_FALSE(works.work_FurnitureCollectRun(id)) << "gold that was asked for must not be asked for again";
  EXPECT_FALSE(works.work_FunitureCollectCheck(id, WorkData::goldAtFurniture))
      << "the gold must wait for the server's reply";
  works.work_ClerkCollectEnd(id, WorkData::goldAtFurniture, 70, 0);
  EXPECT_EQ(works.GetSeverFurnitureGold(id), 70);
  EXPECT_TRUE(works.work_FunitureCollectCheck(id, WorkData::goldAtFurniture));

  EXPECT_TRUE(works.work_ClerkCollectRequest(clerk));
  works.work_ClerkCollectRefused(id, WorkData::experienceAtClerk);
  EXPECT_EQ(works.getCollectStateClerk(clerk), WorkData::notOffered)
      << "the next update must be able to show the star again";
  works.work_ClerkCollectEnd(id, WorkData::experienceAtClerk, 0, 8);
  works.work_ClerkCollectRefused(id, WorkData::experienceAtClerk);
  EXPECT_TRUE(works.work_ClerkCollectCheck(clerk, WorkData::experienceAtClerk))
      << "a refusal must not undo what the server has confirmed";
  EXPECT_EQ(works.GetSeverClerkExp(clerk), 8);
  passSeconds(1);
  EXPECT_EQ(works.GetSeverClerkExp(clerk), 0);
}

}  // namespace
