#include "src/app/ClearAtSignOut.h"
#include "src/app/Text.h"
#include "src/data/ZupSendDataUser.h"
#include "src/data/serverTime.h"
#include "src/data/tables/AllClean.h"

namespace {

const ClearAtSignOut atSignOut([] { AllCleanDataManager::getInstance()->resetService(); });

}  // namespace

void AllCleanDataManager::UpdateAutoTrash() {
  if (state == endTimeNotRequested) {
    state = endTimeRequested;
    ZupSendDataUser::callGetAutoTrashInfo();
  } else if (state == running) {
    setLeftTime();
  }
}

void AllCleanDataManager::CheckRestTimeDate() {
  if (state != endTimeRequested) return;
  state = running;
  setLeftTime();
}

void AllCleanDataManager::resetService() {
  state = endTimeNotRequested;
  restTimeDate_.clear();
  secondsLeft = 0;
  cleaning = idle;
}

void AllCleanDataManager::setLeftTime() {
  secondsLeft = std::max<int64_t>(ZupUtility::calcRemainTimeForSec(restTimeDate_), 0);
  if (secondsLeft == 0) state = ended;
}

std::string AllCleanDataManager::buttonText() const {
  constexpr int64_t minute = 60, hour = 60 * minute, day = 24 * hour;
  if (secondsLeft == 0) return "자동청소\n구매하기";
  return MakeStr("%02d일 %02d시\n%02d분 %02d초", int(secondsLeft / day), int(secondsLeft % day / hour),
                 int(secondsLeft % hour / minute), int(secondsLeft % minute));
}
