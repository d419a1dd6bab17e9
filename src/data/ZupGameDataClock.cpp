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

// The clock ticks once a second.
/// After this many ticks, about five minutes, the game asks the server for its time.
constexpr int ticksPerServerTime = 301;
/// After this many ticks, about a minute, the game asks which friends want to do a part-time job ("training") in the
/// player's shop.
constexpr int ticksPerJobPoll = 61;
/// If more seconds have passed since the last tick, the device was asleep.
constexpr int maxTickSeconds = 60;

}  // namespace

void ZupGameData::MakeTotalSec() {
  logLine("Received Server Time : %s", serverTime.c_str());
  serverSeconds = ZupUtility::calcTotalSec(serverTime);
  nextMidnight_ = ZupUtility::calcTotalSec(getM_sYYMMDD() + "240000");
  wasClockJustSet_ = true;
  secondsSinceServerTime_ = 0;
  lastTickTime_ = ZupUtility::getCurrentTimeSecond();
  secondsSinceJobPoll = 0;
}

bool ZupGameData::hasDayChangedSinceLastCall() {
  const std::string today = getM_sYYMMDD();
  if (today.empty()) return false;  // the server's time hasn't arrived yet
  const std::string dayBefore = std::exchange(lastDayInShop, today);
  return !dayBefore.empty() && dayBefore != today;
}

void ZupGameData::CreateGameTimer() { timers::callEvery(timers::eachFrame, {this, &ZupGameData::UpdateServerSec}); }

void ZupGameData::UpdateServerSec(float seconds) {
  secondsSinceTick_ = std::exchange(wasClockJustSet_, false) ? 0 : secondsSinceTick_ + seconds;
  if (secondsSinceTick_ < 1) return;
  secondsSinceTick_ = 0;  // a long frame loses some time here; the server's next time corrects that

  const int64_t now = ZupUtility::getCurrentTimeSecond();
  const int64_t secondsPassed = now - std::exchange(lastTickTime_, now);
  const bool wasDeviceAsleep = secondsPassed > maxTickSeconds;
  serverSeconds += wasDeviceAsleep ? secondsPassed : 1;
  ++secondsSincePasserBy;
  ++secondsSinceCleanerUpdate;
  // Only the server decides whether a new day has begun, so it is asked at midnight, too.
  if (++secondsSinceServerTime_ == ticksPerServerTime || serverSeconds == nextMidnight_ || wasDeviceAsleep) {
    secondsSinceServerTime_ = 0;
    ZupSendDataUser::callGetServerTime();
  }

  // While the player moves furniture, the people in the shop stay silent, and requests for part-time jobs aren't
  // loaded, because the game would ignore them.
  if (PlayState::current().isPlaySceneRunning && PlayState::current().isMovingFurniture) {
    secondsSinceJobPoll = 0;
    return;
  }
  updateJobPoll();
  updateSilence();
}

void ZupGameData::updateJobPoll() {
  const PlayState& playState = PlayState::current();
  if (!playState.isPlaySceneRunning || !playState.isShopInFront() || playState.isFriendListOpen) {
    secondsSinceJobPoll = 0;
    return;
  }
  if (playState.isJobRequestShown) return;
  if (!std::exchange(isJobPollDue, false) && ++secondsSinceJobPoll < ticksPerJobPoll) return;
  secondsSinceJobPoll = 0;
  ZupSendDataTraining::callDataTrainingOrderList(userId());
}

/// Lets the people in the shop speak again when the silence after the last talk is over.
void ZupGameData::updateSilence() {
  if (!arePeopleSilent || ++silenceSecondsPassed_ <= silenceSeconds_) return;
  silenceSecondsPassed_ = 0;
  arePeopleSilent = false;
}

/// Begins a silence, so that the people in the shop don't talk all the time.
void ZupGameData::CreateMentTimer() {
  silenceSecondsPassed_ = 0;
  silenceSeconds_ = ZupRuleData::sharedData()->Service_ment / 1000;
  arePeopleSilent = true;
}

void ZupGameData::SaveBackground_StartTime() { backgroundStart = ZupUtility::getCurrentTimeSecond(); }

void ZupGameData::MakeBakcground_PassTime() {
  backgroundSeconds = ZupUtility::getCurrentTimeSecond() - backgroundStart;
  logLine("m_bg_pass_time : %lld", static_cast<long long>(backgroundSeconds));
}
