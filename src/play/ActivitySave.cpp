#include "src/play/ActivitySave.h"

#include <algorithm>
#include <array>
#include <utility>

#include "src/app/PerPlayer.h"
#include "src/data/PlayState.h"
#include "src/data/StoredActivity.h"
#include "src/data/applyTotals.h"
#include "src/net/NetworkEvents.h"
#include "src/net/Refused.h"
#include "src/net/Request.h"
#include "src/net/ZupCallBack.h"
#include "src/play/playMessages.h"
#include "src/ui/SavedFirst.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/messages/refusal.h"

namespace {

using Activity = ZupGameData::Activity;

/// The screens that wait for a save. Each one's place is its number in the request; the options, which cost nothing,
/// don't wait any more.
constexpr std::array screensToSaveFor{
    inFront::nothing,        inFront::quest,         inFront::cashShop,       inFront::partTimeJobs,
    inFront::styleBook,      inFront::furnitureShop, inFront::staff,          inFront::licences,
    inFront::beautyMagazine, inFront::nothing,       inFront::mysteryShop,    inFront::collections,
    inFront::shopClasses,    inFront::friendShop,    inFront::beautyProducts, inFront::friendSearch};

/// Opens when the save that is on its way is done.
struct Next {
  int state = inFront::nothing;
  Screen::Arguments to{};
  bool isLate = false;  // the save had left before
} awaited;

const PerPlayer saves([] { awaited = {}; });

Activity& activity() { return player().activity; }

void add(ZupGameData::Amounts& amounts, const ZupGameData::Amounts& gain) {
  for (size_t i = 0; i < amounts.size(); ++i) amounts[i] += gain[i];
}

/// It outlives the process from now on. Where the last save's answer held no next key, the next run couldn't read
/// what waits, but what has arrived it can; what is on its way might be paid twice.
void store() {
  ZupGameData::Amounts readable = activity().arrivedMeanwhile;
  const bool isNextKeyUnknown = player().cipherVector.empty() && !player().cipherKey.empty();
  if (isNextKeyUnknown && activity().canSave && activity().sent.key.empty()) add(readable, activity().waiting);
  storeActivity(activity().waiting, readable);
}

void finishWithoutRequest() {
  activity().canSave = true;
  if (activity().stage == Activity::notLoaded) activity().stage = Activity::saved;
  activity().sent = {};
}

/// Starts over: with the cipher's next vector, and with what was earned while the save was on its way.
void startOver(const Reply& next) {
  // A server that gives no keys when play starts couldn't tell the next run this one either.
  if (!player().cipherKey.empty()) player().cipherVector = next.at(1).isText() ? next.at(1).asText() : "";
  activity().gains = 0;
  activity().waiting = std::exchange(activity().arrivedMeanwhile, {});
  store();
  if (next.size() > 2) activity().gainsForASave = next.at(2).asInt();  // last: it may end the handler
}

/// All of them or none.
bool takeOver(const Reply& sdata, std::initializer_list<Total> totals) {
  if (!hasTotals(sdata, totals)) return false;
  applyTotals(sdata, totals);
  return true;
}

constexpr auto allTotals = {Total::gold,  Total::cash,   Total::experience,
                            Total::level, Total::hearts, Total::beautyProducts};

/// The totals count once in a run, and when they are asked for: others would wipe out what was earned meanwhile.
void takeFirstTotals(const Reply& sdata) {
  if (activity().stage == Activity::loaded && takeOver(sdata, allTotals)) activity().stage = Activity::saved;
}

void open(const Next& next) {
  if (PlayState::current().isPlaying) Screen::openNow(next.state, next.to);
}

void send(const Next& next) {
  awaited = next;
  store();
  Activity::Sent& sent = activity().sent;
  ++sent.times;
  sent.areTotalsOld = !sent.key.empty();
  const auto [gold, experience, beautyProducts, hearts] = activity().waiting;
  const auto number = std::ranges::find(screensToSaveFor, next.state) - screensToSaveFor.begin();
  const auto [a, b, c, d] = next.to;
  sent.key = Request("saveactivity")
                 .id()
                 .text(std::to_string(gold))
                 .text(std::to_string(experience))
                 .list(JsonList().row("0", "0"))
                 .text(std::to_string(beautyProducts))
                 .text(std::to_string(hearts))
                 .echo(static_cast<int>(number), a, b, c, d)
                 .send(Procedure::user, sent.key);
}

/// The answer's totals count, whether there is anything to save or not.
void sendForTotals(const Next& next) {
  activity().stage = Activity::loaded;
  if (std::exchange(activity().canSave, false)) send(next);
  else activity().sent.areTotalsOld = true;
}

void saveFor(const Next& next) {
  if (!std::exchange(activity().canSave, false)) {
    if (awaited.state != inFront::nothing || next.state == inFront::nothing) return;
    awaited = {next.state, next.to, true};
    NetworkEvents::current().setNetworkLock(true);  // he sees that it is on its way
    return;
  }
  if (activity().stage == Activity::notLoaded) joinStoredArrivals();
  if (!ZupSendDataUser::callSaveDataValueZore()) {
    finishWithoutRequest();  // first: on the way there more may be earned, or asked for
    return open(next);
  }
  if (!isStoredActivitySound()) {
    activity().waiting = {};
    store();
    return finishWithoutRequest();
  }
  if (activity().stage == Activity::notLoaded) {
    activity().waiting = storedActivity();
    activity().stage = Activity::loaded;
  }
  send({next.state, next.to});
}

class Door final : public SavedFirst {
  void open(int state, const Screen::Arguments& to) override {
    if (std::ranges::find(screensToSaveFor, state) == screensToSaveFor.end()) Screen::openNow(state, to);
    else saveFor({state, to});
  }
} door;

/// What isn't saved is stored, and goes with the next save. Only whoever wants to leave home waits for that.
bool isLeavingHome(const Next& next) {
  const bool isOwnShop = next.to[0] != 0;
  return !isVisitingFriend() && next.state == inFront::friendShop && !isOwnShop;
}

/// What wasn't saved waits on. Where only the totals were asked for, what has come since waits now.
/// Where nobody will ever say whether it was saved, it is rather lost than paid twice.
void keepWaiting(const Reply& reply) {
  constexpr int mostTimes = 5;  // a server that fails each time may count it each time, and nothing else gets there
  const bool isRefused = reply.isAnswer(), isRepeated = activity().sent.times > 1;
  const bool isLost = isRefused ? isRepeated && reply.code() != refused::maintenance  // the next start will know
                                : activity().sent.times >= mostTimes;
  if (isLost) activity().waiting = {};
  const bool wasOfNothing = activity().waiting == ZupGameData::Amounts{};
  if (isRefused || wasOfNothing) activity().sent = {};
  if (wasOfNothing) std::swap(activity().waiting, activity().arrivedMeanwhile);
  store();
}

void callBackSaveActivity(const Reply& reply) {
  activity().canSave = true;
  const bool areTotalsOld = reply.ok() && activity().sent.areTotalsOld;
  if (reply.ok()) {
    activity().sent = {};
    startOver(reply["data"]);
    if (!areTotalsOld) takeFirstTotals(reply["sdata"]);
  } else {
    keepWaiting(reply);  // first: what opens may save more
  }
  const Next next = std::exchange(awaited, {});  // not before: what can't be used comes again
  if (areTotalsOld) {
    sendForTotals({next.state, next.to});
  } else if (reply.ok()) {
    next.isLate ? saveFor(next) : open(next);  // with what was earned meanwhile
  } else if (reply.code() == refused::maintenance) {
    playMessages::endGame("점검 중 입니다.");
  } else if (isLeavingHome(next)) {
    showRefusal("지금은 친구 샵에 갈 수 없어요.");
  } else {
    open(next);
  }

  const std::string result = reply["return"].asText();
  if (result == "DUPLOGIN") PopupManager::sharedManager()->pushPopupOneButton(PopupManager::playedElsewhere);
  if (result == "OK" && !areTotalsOld)
    takeOver(reply["sdata"], {Total::gold, Total::cash, Total::experience, Total::level});
}

const Replies replies({{"saveactivity", callBackSaveActivity, harmless, ZupSendDataUser::askForTotals}});

}  // namespace

void ZupSendDataUser::callSaveActivityArray(int gold, int experience, int beautyProducts, int hearts, bool saveNow) {
  const ZupGameData::Amounts gain = {gold, experience, beautyProducts, hearts};
  const int enough = activity().gainsForASave;
  const bool isTooLate = !activity().canSave || (enough > 0 && activity().gains >= enough);
  add(isTooLate || !activity().sent.key.empty() ? activity().arrivedMeanwhile : activity().waiting, gain);
  store();
  if (isTooLate) return;
  if (saveNow || activity().gains + 1 >= enough) callSaveActivityToServer();
  else ++activity().gains;
}

void ZupSendDataUser::callSaveActivityToServer() { saveFor({}); }

void ZupSendDataUser::askForTotals() {
  if (activity().stage != Activity::notLoaded) sendForTotals({});  // the start-up reply has just told them
}

bool ZupSendDataUser::isScreenOnItsWay() { return awaited.state != inFront::nothing; }

void ZupSendDataUser::saveForTheLastTime() {
  callSaveActivityToServer();
  // The next key tells whether it was saved. A server that gives none couldn't tell: it would be paid twice.
  if (player().cipherKey.empty()) storeActivity({}, activity().arrivedMeanwhile);
}

bool ZupSendDataUser::callSaveDataValueZore() {
  repairStoredActivity();
  return storedActivity() != ZupGameData::Amounts{};
}
