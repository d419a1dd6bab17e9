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

// In ticks of the clock
constexpr int serverTimeInterval = 301;
constexpr int trainingPollInterval = 61;
/// In seconds. If a tick took longer, the device was asleep.
constexpr int longestTick = 60;

}  // namespace

void ZupGameData::MakeTotalSec() {
  logLine("Received Server Time : %s", serverTime.c_str());
  serverSeconds = ZupUtility::calcTotalSec(serverTime);
  midnight_ = ZupUtility::calcTotalSec(getM_sYYMMDD() + "240000");
  wasClockJustSet_ = true;
  secondsSinceServerTime_ = 0;
  lastTick_ = ZupUtility::getCurrentTimeSecond();
  trainingPollSeconds = 0;
}

bool ZupGameData::hasDayChanged() {
  const std::string today = getM_sYYMMDD();
  if (today.empty()) return false;  // the server's time hasn't arrived yet
  const std::string before = std::exchange(lastDay, today);
  return !before.empty() && before != today;
}

void ZupGameData::CreateGameTimer() { timers::every(0, {this, &ZupGameData::UpdateServerSec}); }

void ZupGameData::UpdateServerSec(float seconds) {
  secondsSinceTick_ = std::exchange(wasClockJustSet_, false) ? 0 : secondsSinceTick_ + seconds;
  if (secondsSinceTick_ < 1) return;
  secondsSinceTick_ = 0;  // a long frame loses some time here; the server's next time corrects that

  const int64_t now = ZupUtility::getCurrentTimeSecond();
  const int64_t passed = now - std::exchange(lastTick_, now);
  const bool hasSlept = passed > longestTick;
  serverSeconds += hasSlept ? passed : 1;
  ++secondsSincePasserBy;
  ++secondsSinceCleanerUpdate;
  // Only the server decides whether a new day has begun, so it is asked at midnight, too.
  if (++secondsSinceServerTime_ == serverTimeInterval || serverSeconds == midnight_ || hasSlept) {
    secondsSinceServerTime_ = 0;
    ZupSendDataUser::callGetServerTime();
  }

  if (PlayState::current().isPlaying && PlayState::current().isRelocateMode) {
    trainingPollSeconds = 0;
    return;
  }
  updateTrainingPoll();
  updateMentPause();
}

void ZupGameData::updateTrainingPoll() {
  const PlayState& now = PlayState::current();
  if (!now.isPlaying || !now.isShopInFront() || now.isFriendListOpen) {
    trainingPollSeconds = 0;
    return;
  }
  if (now.isTrainingPopupShown) return;
  if (!std::exchange(isTrainingPollDue, false) && ++trainingPollSeconds < trainingPollInterval) return;
  trainingPollSeconds = 0;
  ZupSendDataTraining::callDataTrainingOrderList(userId());
}

void ZupGameData::updateMentPause() {
  if (!areMentsPaused || ++mentPauseElapsed_ <= mentPauseLength_) return;
  mentPauseElapsed_ = 0;
  areMentsPaused = false;
}

void ZupGameData::CreateMentTimer() {
  mentPauseElapsed_ = 0;
  mentPauseLength_ = ZupRuleData::sharedData()->Service_ment / 1000;
  areMentsPaused = true;
}

void ZupGameData::SaveBackground_StartTime() { backgroundStart = ZupUtility::getCurrentTimeSecond(); }

void ZupGameData::MakeBakcground_PassTime() {
  backgroundSeconds = ZupUtility::getCurrentTimeSecond() - backgroundStart;
  logLine("m_bg_pass_time : %lld", static_cast<long long>(backgroundSeconds));
}
