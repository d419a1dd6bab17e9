#include "src/play/ActivitySave.h"

#include <algorithm>
#include <array>
#include <utility>

#include "src/app/PerPlayer.h"
#include "src/data/LevelUpManager.h"
#include "src/data/PlayState.h"
#include "src/data/StoredActivity.h"
#include "src/data/applyTotals.h"
#include "src/net/NetworkEvents.h"
#include "src/net/QJCurl.h"
#include "src/net/Refused.h"
#include "src/net/Request.h"
#include "src/net/ZupCallBack.h"
#include "src/play/playMessages.h"
#include "src/ui/SavedFirst.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/messages/refusal.h"

namespace {

using Activity = ZupGameData::Activity;
using Save = Activity::Save;
using Amounts = ZupGameData::Amounts;

// What was earned gathers, here and on the device, until there is enough for a save, or until a screen is asked for
// where it may be spent; that opens with the answer. One save is on its way at a time. Where it is refused, its gains
// go with the next. Where nobody hears what became of it, the very same is sent again before anything newer; that may
// bring an old answer, so the totals are asked for once more. While the server fails only who leaves home waits.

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

void add(Amounts& amounts, const Amounts& gain) {
  for (size_t i = 0; i < amounts.size(); ++i) amounts[i] += gain[i];
}

/// It outlives the process from now on. The next run can read what is in a save only if that was never carried out,
/// and where the last answer held no next key, not at all. What is in none it can always read.
void store() {
  const Activity& now = activity();
  if (now.save.state != Save::settled) return storeActivity(now.save.gains, now.earned);
  const bool isNextKeyUnknown = player().cipherVector.empty() && !player().cipherKey.empty();
  storeActivity(now.earned, isNextKeyUnknown ? now.earned : Amounts{});
}

/// Empty when nobody knows it. A server that gives no keys when play starts couldn't tell the next run this one
/// either.
void setNextKey(const std::string& vector) {
  if (!player().cipherKey.empty()) player().cipherVector = vector;
}

void open(const Next& next) {
  if (PlayState::current().isPlaying) Screen::openNow(next.state, next.to);
}

/// The one that nobody has heard of, or else a new one with all that was earned.
void send(const Next& next) {
  awaited = next;
  Save& save = activity().save;
  const bool isRepeated = save.state == Save::unheard;
  if (!isRepeated) save.gains = std::exchange(activity().earned, {});
  save.isRepeated = save.areTotalsOld = isRepeated;
  save.state = Save::onItsWay;
  store();
  const auto [gold, experience, beautyProducts, hearts] = save.gains;
  const auto number = std::ranges::find(screensToSaveFor, next.state) - screensToSaveFor.begin();
  const auto [a, b, c, d] = next.to;
  save.key = Request("saveactivity")
                 .id()
                 .text(std::to_string(gold))
                 .text(std::to_string(experience))
                 .list(JsonList().row("0", "0"))
                 .text(std::to_string(beautyProducts))
                 .text(std::to_string(hearts))
                 .echo(static_cast<int>(number), a, b, c, d)
                 .send(Procedure::user, save.key);
}

/// The answer's totals count, whether there is anything to save or not.
void sendForTotals(const Next& next) {
  activity().areTotalsDue = true;
  if (activity().save.state == Save::onItsWay) activity().save.areTotalsOld = true;
  else send(next);
}

/// He sees that a save is on its way.
void waitFor(const Next& next) {
  if (awaited.state != inFront::nothing || next.state == inFront::nothing) return;
  awaited = {next.state, next.to, true};
  NetworkEvents::current().setNetworkLock(true);
}

bool isLeavingHome(const Next& next) {
  const bool isOwnShop = next.to[0] != 0;
  return !isVisitingFriend() && next.state == inFront::friendShop && !isOwnShop;
}

void saveFor(const Next& next) {
  const Save::State save = activity().save.state;
  const bool hasToWait = QJCurl::isAnswering || isLeavingHome(next);
  if (save != Save::settled && !hasToWait) {
    if (next.state != inFront::nothing) awaited = {};  // he no longer means the shop that waits
    return open(next);
  }
  if (save == Save::onItsWay) return waitFor(next);
  const bool isFirst = !std::exchange(activity().isRestored, true);
  if (isFirst) joinStoredArrivals();
  if (save == Save::settled && !ZupSendDataUser::callSaveDataValueZore()) return open(next);
  if (!isStoredActivitySound()) {
    activity().earned = {};
    activity().save = {};
    return store();
  }
  if (isFirst) {
    activity().earned = storedActivity();
    activity().areTotalsDue = true;
  }
  send({next.state, next.to});
}

class Door final : public SavedFirst {
  void open(int state, const Screen::Arguments& to) override {
    if (std::ranges::find(screensToSaveFor, state) == screensToSaveFor.end()) Screen::openNow(state, to);
    else saveFor({state, to});
  }
} door;

/// A refusal gives back what was earned. What was sent before may have been saved then: it is rather lost than paid
/// twice, unless the game ends anyway, as the next start learns what became of it.
void settle(const Reply& reply) {
  Save& save = activity().save;
  if (save.state != Save::onItsWay) return;  // the rest of its answer makes no sense
  const bool isLearntLater = save.isRepeated && reply.code() == refused::maintenance;
  if (!reply.isAnswer() || isLearntLater) {
    save.state = Save::unheard;
    return;
  }
  const bool isRefused = !reply.ok();
  if (isRefused && save.isRepeated) setNextKey("");
  else if (isRefused) add(activity().earned, save.gains);
  save = {};
}

void startOver(const Reply& next) {
  setNextKey(next.at(1).isText() ? next.at(1).asText() : "");
  activity().gains = 0;
  store();
  if (next.size() > 2) activity().gainsForASave = next.at(2).asInt();  // last: it may end the handler
}

/// All of them or none.
bool takeOver(const Reply& sdata, std::initializer_list<Total> totals) {
  if (!hasTotals(sdata, totals)) return false;
  if (applyTotals(sdata, totals)) LevelUpManager::getInstance()->setM_bLevelUp(true);  // by what an earlier run left
  return true;
}

/// What isn't saved goes with the next save. Only whoever wants to leave home waits for that.
void goOn(const Next& next, const Reply& reply) {
  if (reply.code() == refused::maintenance) playMessages::endGame("점검 중 입니다.");
  else if (!reply.ok() && isLeavingHome(next)) showRefusal("지금은 친구 샵에 갈 수 없어요.");
  else if (reply.ok() && next.isLate) saveFor(next);  // what was earned meanwhile
  else open(next);
}

constexpr auto allTotals = {Total::gold,  Total::cash,   Total::experience,
                            Total::level, Total::hearts, Total::beautyProducts};

/// All of them when they are due: others would wipe out what was earned meanwhile.
void takeTotals(const Reply& reply) {
  if (reply.ok() && activity().areTotalsDue && takeOver(reply["sdata"], allTotals)) activity().areTotalsDue = false;
  if (reply["return"].asText() == "OK")
    takeOver(reply["sdata"], {Total::gold, Total::cash, Total::experience, Total::level});
}

void callBackSaveActivity(const Reply& reply) {
  const bool areTotalsOld = reply.ok() && activity().save.areTotalsOld;
  settle(reply);  // first: what opens may save more
  if (reply.ok()) startOver(reply["data"]);
  else store();
  if (!areTotalsOld) takeTotals(reply);
  const Next next = std::exchange(awaited, {});  // not before: what can't be used comes again
  if (areTotalsOld) return sendForTotals({next.state, next.to});
  goOn(next, reply);
  if (reply["return"].asText() == "DUPLOGIN")
    PopupManager::sharedManager()->pushPopupOneButton(PopupManager::playedElsewhere);
}

const Replies replies({{"saveactivity", callBackSaveActivity, harmless, ZupSendDataUser::askForTotals}});

}  // namespace

void ZupSendDataUser::callSaveActivityArray(int gold, int experience, int beautyProducts, int hearts, bool saveNow) {
  add(activity().earned, {gold, experience, beautyProducts, hearts});
  store();
  if (activity().save.state != Save::settled) return;  // it goes with the next
  if (saveNow || activity().gains + 1 >= activity().gainsForASave) callSaveActivityToServer();
  else ++activity().gains;
}

void ZupSendDataUser::callSaveActivityToServer() { saveFor({}); }

void ZupSendDataUser::askForTotals() {
  if (activity().isRestored) sendForTotals({});  // the start-up reply has just told them
}

bool ZupSendDataUser::isScreenOnItsWay() { return awaited.state != inFront::nothing; }

void ZupSendDataUser::saveForTheLastTime() {
  callSaveActivityToServer();
  // The next key tells whether it was saved. A server that gives none couldn't tell: it would be paid twice.
  if (player().cipherKey.empty()) storeActivity({}, activity().earned);
}

void ZupSendDataUser::saveInTime() {
  // A server that gives no keys couldn't tell the next run that it was saved: it would be paid twice.
  if (activity().isRestored && !player().cipherKey.empty()) callSaveActivityToServer();
}

bool ZupSendDataUser::callSaveDataValueZore() {
  repairStoredActivity();
  return storedActivity() != Amounts{};
}
