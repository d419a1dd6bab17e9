#include <utility>

#include "engine/Log.h"
#include "engine/Timers.h"
#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupRuleData.h"
#include "src/data/ZupSendDataUser.h"
#include "src/data/inventories/workRequests.h"

namespace {

// The clock ticks once a second. After so many ticks, the server is asked for its time, and for requests from friends
// for part-time jobs ("training").
constexpr int ticksPerServerTime = 301;
constexpr int ticksPerTrainingPoll = 61;
/// If more seconds than these have passed since the last tick, the device was asleep.
constexpr int maxTickSeconds = 60;

}  // namespace

/// Sets the clock to `serverTime`.
void ZupGameData::MakeTotalSec() {
  logLine("Received Server Time : %s", serverTime.c_str());
  serverSeconds = ZupUtility::calcTotalSec(serverTime);
  nextMidnight_ = ZupUtility::calcTotalSec(getM_sYYMMDD() + "240000");
  wasClockJustSet_ = true;
  secondsSinceServerTime_ = 0;
  lastTickTime_ = ZupUtility::getCurrentTimeSecond();
  trainingPollSeconds = 0;
}

bool ZupGameData::hasDayChanged() {
  const std::string today = getM_sYYMMDD();
  if (today.empty()) return false;  // the server's time hasn't arrived yet
  const std::string dayBefore = std::exchange(lastDay, today);
  return !dayBefore.empty() && dayBefore != today;
}

void ZupGameData::CreateGameTimer() { timers::callEvery(timers::eachFrame, {this, &ZupGameData::UpdateServerSec}); }

void ZupGameData::UpdateServerSec(float seconds) {
  secondsSinceTick_ = std::exchange(wasClockJustSet_, false) ? 0 : secondsSinceTick_ + seconds;
  if (secondsSinceTick_ < 1) return;
  secondsSinceTick_ = 0;  // a long frame loses some time here; the server's next time corrects that

  const int64_t now = ZupUtility::getCurrentTimeSecond();
  const int64_t secondsPassed = now - std::exchange(lastTickTime_, now);
  const bool hasSlept = secondsPassed > maxTickSeconds;
  serverSeconds += hasSlept ? secondsPassed : 1;
  ++secondsSincePasserBy;
  ++secondsSinceCleanerUpdate;
  // Only the server decides whether a new day has begun, so it is asked at midnight, too.
  if (++secondsSinceServerTime_ == ticksPerServerTime || serverSeconds == nextMidnight_ || hasSlept) {
    secondsSinceServerTime_ = 0;
    ZupSendDataUser::callGetServerTime();
  }

  // While furniture is being moved, the game would ignore the list of part-time jobs, and the people stand still.
  if (PlayState::current().isPlaySceneRunning && PlayState::current().isMovingFurniture) {
    trainingPollSeconds = 0;
    return;
  }
  updateTrainingPoll();
  updateMentPause();
}

void ZupGameData::updateTrainingPoll() {
  const PlayState& now = PlayState::current();
  if (!now.isPlaySceneRunning || !now.isShopInFront() || now.isFriendListOpen) {
    trainingPollSeconds = 0;
    return;
  }
  if (now.isJobRequestShown) return;
  if (!std::exchange(isTrainingPollDue, false) && ++trainingPollSeconds < ticksPerTrainingPoll) return;
  trainingPollSeconds = 0;
  ZupSendDataTraining::callDataTrainingOrderList(userId());
}

void ZupGameData::updateMentPause() {
  if (!areMentsPaused || ++mentPauseSecondsPassed_ <= mentPauseSeconds_) return;
  mentPauseSecondsPassed_ = 0;
  areMentsPaused = false;
}

/// Begins a pause in which nobody in the shop speaks.
void ZupGameData::CreateMentTimer() {
  mentPauseSecondsPassed_ = 0;
  mentPauseSeconds_ = ZupRuleData::sharedData()->Service_ment / 1000;
  areMentsPaused = true;
}

void ZupGameData::SaveBackground_StartTime() { backgroundStart = ZupUtility::getCurrentTimeSecond(); }

/// Works out how long the application was in the background.
void ZupGameData::MakeBakcground_PassTime() {
  backgroundSeconds = ZupUtility::getCurrentTimeSecond() - backgroundStart;
  logLine("m_bg_pass_time : %lld", static_cast<long long>(backgroundSeconds));
}
