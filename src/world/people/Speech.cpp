#include "src/world/people/Speech.h"

#include <algorithm>

#include "src/data/ZupGameData.h"
#include "src/data/tables/Talk.h"
#include "src/world/people/mindTools.h"
#include "src/world/people/shopClock.h"

using namespace mind;

namespace {

/// Whether the customer and the clerk answer each other: only in services where both can talk. `speakersTalk` is the
/// member of `ServiceStep` for the person who speaks first.
bool hasReply(int kind, int ServiceStep::*speakersTalk) {
  return std::ranges::any_of(services::all(), [=](const ServiceStep& service) {
    return service.customerTalk && service.clerkTalk && service.*speakersTalk == kind;
  });
}

/// The lines of that kind that a person of that sex can say. The game counts the kinds from 50, but the table of talk
/// counts them from 0.
ServiceMentManager::List linesOf(int kind, int sex) {
  constexpr int firstKind = 50;
  return ServiceMentManager::getInstance()->getListByKind(kind - firstKind, sex);
}

/// Whether the person is asking the player for something. Talk would hide the balloon that shows what it is.
bool asksPlayer(const GCharacter& person) {
  const Work work = person.work();
  const bool hasAccident = work == AI_ALERT_CALL || work == AI_ALERT_WAIT || work == AI_ALERT_DOING;
  return hasAccident || work == AI_ADVICE_WAIT || person.isWaitingForWork() || person.showsExperience();
}

}  // namespace

bool Speech::CreateMent(int kind, int delay) {
  if (player().arePeopleSilent || speakAt_ > 0) return false;
  const auto lines = linesOf(kind, speaker_.m_sex);
  if (lines.empty()) return false;
  const int line = random(static_cast<int>(lines.size()));
  if (lines[line]->sound > 0) ZupSoundManager::sharedData()->preloadEffectIdx(lines[line]->sound);
  schedule(kind, delay, line, speaker_.m_sex, /*isReply=*/false);

  if (hasReply(kind, &ServiceStep::clerkTalk))
    characterManager().CreateMentToGuest(speaker_.m_occupied_char_id, kind, line, speaker_.m_sex);
  if (hasReply(kind, &ServiceStep::customerTalk))
    characterManager().CreateMentToClerk(speaker_, kind, line, speaker_.m_sex);
  player().CreateMentTimer();  // the people in the shop are silent for a while
  return true;
}

bool Speech::CreateMentReply(int kind, int line, int sex) {
  constexpr int delay = 7000;  // milliseconds
  if (speakAt_ > 0 || asksPlayer(speaker_)) return false;
  schedule(kind, delay, line, sex, /*isReply=*/true);
  return true;
}

void Speech::schedule(int kind, int delay, int line, int sex, bool isReply) {
  speakAt_ = shopClock::now() + delay;
  kind_ = kind;
  line_ = line;
  firstSpeakersSex_ = sex;
  isReply_ = isReply;
}

void Speech::ClearReplyMent() {
  if (isReply_) speakAt_ = 0;
}

void Speech::RunMentTimer() {
  if (speakAt_ == 0 || shopClock::now() < speakAt_) return;
  speakAt_ = 0;
  if (speaker_.showsExperience()) return;
  speaker_.showBalloon({.kind = kind_, .line = line_, .isReply = isReply_, .sex = firstSpeakersSex_});
}

bool Speech::CreateMentSound(int kind) {
  /// Each greeting has three sounds for each sex. The table contains the number of the middle one.
  struct Voice {
    int kind, man, woman;
  };
  constexpr Voice voices[] = {{comingIn, 150, 153}, {goingOut, 156, 159}, {meetingCustomer, 162, 165}};
  const float percentChance = rules().voice_chanceEnter * 100;
  if (player().arePeopleSilent || static_cast<float>(random(100)) > percentChance) return false;
  if (const auto* voice = std::ranges::find(voices, kind, &Voice::kind); voice != std::end(voices)) {
    const int middleSound = speaker_.m_sex == man ? voice->man : voice->woman;
    playEffect(middleSound - 1 + random(3));
  }
  player().CreateMentTimer();
  return true;
}
