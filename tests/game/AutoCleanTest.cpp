#include <gtest/gtest.h>

#include "src/app/ZupUtility.h"
#include "src/data/ZupGameData.h"
#include "src/data/tables/AllClean.h"
#include "tests/Stage.h"

namespace {

TEST(AutoClean, StopsWhenThePaidTimeIsOver) {
  Stage stage;
  AllCleanDataManager& service = *AllCleanDataManager::getInstance();
  int64_t& now = ZupGameData::sharedData()->serverSeconds;
  now = ZupUtility::calcTotalSec("261222120000");

  service.setRestTimeDate("261222120130");
  service.CheckRestTimeDate();
  EXPECT_EQ(service.state, AllCleanDataManager::endTimeNotRequested)
      << "an end that the game hasn't asked for must change nothing";
  service.UpdateAutoTrash();
  EXPECT_EQ(service.state, AllCleanDataManager::endTimeRequested);
  service.CheckRestTimeDate();
  EXPECT_EQ(service.secondsLeft, 90);
  now += 89;
  service.UpdateAutoTrash();
  EXPECT_EQ(service.state, AllCleanDataManager::running);
  now += 5;
  service.UpdateAutoTrash();
  EXPECT_EQ(service.state, AllCleanDataManager::ended);
  EXPECT_EQ(service.secondsLeft, 0);

  service.setRestTimeDate("0");
  service.state = AllCleanDataManager::endTimeRequested;
  service.CheckRestTimeDate();
  EXPECT_EQ(service.state, AllCleanDataManager::ended) << "an end of 0 means that no cleaner was paid";
}

}  // namespace
