#include "src/app/ClearAtSignOut.h"
#include "src/app/Text.h"
#include "src/data/ZupSendDataUser.h"
#include "src/data/serverTime.h"
#include "src/data/tables/AllClean.h"

namespace {

const ClearAtSignOut atSignOut([] { AllCleanDataManager::getInstance()->resetService(); });

}  // namespace

/// Requests the end of the service once. While the service runs, it updates the time that is left.
void AllCleanDataManager::UpdateAutoTrash() {
  if (state == endNotRequested) {
    state = endRequested;
    ZupSendDataUser::callGetAutoTrashInfo();
  } else if (state == running) {
    setLeftTime();
  }
}

/// The server has sent the time when the service ends.
void AllCleanDataManager::CheckRestTimeDate() {
  if (state != endRequested) return;
  state = running;
  setLeftTime();
}

void AllCleanDataManager::resetService() {
  state = endNotRequested;
  restTimeDate_.clear();
  leftSeconds = 0;
  cleaning = idle;
}

void AllCleanDataManager::setLeftTime() {
  leftSeconds = std::max<int64_t>(ZupUtility::calcRemainTimeForSec(restTimeDate_), 0);
  if (leftSeconds == 0) state = ended;
}

std::string AllCleanDataManager::buttonText() const {
  constexpr int64_t minute = 60, hour = 60 * minute, day = 24 * hour;
  if (leftSeconds == 0) return "자동청소\n구매하기";
  return MakeStr("%02d일 %02d시\n%02d분 %02d초", int(leftSeconds / day), int(leftSeconds % day / hour),
                 int(leftSeconds % hour / minute), int(leftSeconds % minute));
}
