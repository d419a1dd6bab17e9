#include "src/play/ActivitySave.h"

#include <algorithm>
#include <array>
#include <utility>

#include "src/app/ClearAtSignOut.h"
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
#include "src/ui/ScreenOpener.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/messages/refusal.h"

namespace {

using Activity = ZupGameData::Activity;
using Save = Activity::Save;
using Amounts = ZupGameData::Amounts;

// How saving works:
// - Gains are collected in memory and on the device. They are saved on the server when there are enough of them, or
//   when the player opens a screen where something can be spent. That screen appears when the reply arrives.
// - Only one save runs at a time. If the server refuses it at the first attempt, its gains go into the next one.
// - If no reply arrives, the same save is sent again before any newer one. The server may then repeat its old reply,
//   so the totals are requested once more.
// - While the server doesn't answer, screens open without waiting. Only a visit to a friend still has to wait.

/// The screens that open only after a save. A screen's index is the number by which the server knows it. Index 0
/// stands for a save without a screen. Index 9 belongs to the options, which open without a save because the player
/// spends nothing there.
constexpr std::array screensToSaveFor{
    inFront::nothing,        inFront::quest,         inFront::cashShop,       inFront::partTimeJobs,
    inFront::styleBook,      inFront::furnitureShop, inFront::staff,          inFront::licences,
    inFront::beautyMagazine, inFront::nothing,       inFront::mysteryShop,    inFront::collections,
    inFront::shopClasses,    inFront::friendShop,    inFront::beautyProducts, inFront::friendSearch};

/// The screen that opens when the running save is finished.
struct WaitingScreen {
  int state = inFront::nothing;
  Screen::Arguments arguments{};
  bool wasSaveRunning = false;  // the player wanted the screen when the save was already running
} waitingScreen;

const ClearAtSignOut atSignOut([] { waitingScreen = {}; });

Activity& activity() { return player().activity; }

void addGains(Amounts& amounts, const Amounts& gain) {
  for (size_t i = 0; i < amounts.size(); ++i) amounts[i] += gain[i];
}

/// Stores the unsaved gains on the device, so that they aren't lost when the game ends. The first argument of
/// storeEarnedAmounts() is encrypted, and the server changes the key after each save. If the game ends during a save
/// that succeeds, the next run can't read these gains any more, so they aren't paid twice. The second argument always
/// stays readable.
void storeGains() {
  const Activity& current = activity();
  if (current.save.state != Save::settled) return storeEarnedAmounts(current.save.amounts, current.earned);
  // Without the next key, the first argument would be unreadable in the next run.
  const bool isNextKeyUnknown = player().cipherVector.empty() && !player().cipherKey.empty();
  storeEarnedAmounts(current.earned, isNextKeyUnknown ? current.earned : Amounts{});
}

/// Remembers the key with which the gains of the next save are encrypted on the device. The key has two parts:
/// `cipherKey` always stays the same, and `cipherVector` is replaced here. An empty text means that the new part is
/// unknown. Does nothing if the server sent no key at the start of play, because the next run would get none either.
void rememberNextKey(const std::string& nextKey) {
  if (!player().cipherKey.empty()) player().cipherVector = nextKey;
}

void openScreen(const WaitingScreen& screen) {
  if (PlayState::current().isPlaySceneRunning) Screen::openWithoutSaving(screen.state, screen.arguments);
}

/// Sends a save, after which `screen` opens. If the last save got no reply, the same save is sent again. Otherwise it
/// is a new one with all collected gains.
void sendSave(const WaitingScreen& screen) {
  waitingScreen = screen;
  Save& save = activity().save;
  const bool isRepeated = save.state == Save::unanswered;
  if (!isRepeated) save.amounts = std::exchange(activity().earned, {});
  // The server may answer a repeated save with its first reply, whose totals are out of date by now.
  save.isRepeated = save.areTotalsOld = isRepeated;
  save.state = Save::pending;
  storeGains();
  const auto [gold, experience, beautyProducts, hearts] = save.amounts;
  const auto screenNumber = std::ranges::find(screensToSaveFor, screen.state) - screensToSaveFor.begin();
  const auto [first, second, third, fourth] = screen.arguments;
  // If the save is repeated, it is sent with the same key, so that the server doesn't carry it out twice.
  save.key = Request("saveactivity")
                 .addUserId()
                 .addText(std::to_string(gold))
                 .addText(std::to_string(experience))
                 .addList(JsonList().addRow("0", "0"))  // required, but not used any more
                 .addText(std::to_string(beautyProducts))
                 .addText(std::to_string(hearts))
                 .addEcho(static_cast<int>(screenNumber), first, second, third, fourth)
                 .send(ServerScript::user, save.key);
}

/// Starts a save to get the totals from its reply, even if there are no gains. If a save is already running, its
/// reply may contain old totals. `areTotalsOld` then lets another save follow it.
void saveToGetTotals(const WaitingScreen& screen) {
  activity().mustReplaceAllTotals = true;
  if (activity().save.state == Save::pending) activity().save.areTotalsOld = true;
  else sendSave(screen);
}

/// Lets the screen wait for the running save. The network lock shows the player that something is loading.
void waitForRunningSave(const WaitingScreen& screen) {
  if (waitingScreen.state != inFront::nothing || screen.state == inFront::nothing) return;
  waitingScreen = {screen.state, screen.arguments, true};
  NetworkEvents::current().setNetworkLock(true);
}

/// Whether the player wants to go from the own shop to a friend's shop.
bool isLeavingHome(const WaitingScreen& screen) {
  const bool isOwnShop = screen.arguments[0] != 0;
  return !isVisitingFriend() && screen.state == inFront::friendShop && !isOwnShop;
}

/// Saves if there is anything to save, and then opens the screen. Without a screen it only saves.
void saveAndOpen(const WaitingScreen& screen) {
  const Save::State saveState = activity().save.state;
  const bool hasToWait = QJCurl::isServerAnswering || isLeavingHome(screen);
  if (saveState != Save::settled && !hasToWait) {
    if (screen.state != inFront::nothing)
      waitingScreen = {};  // the player wants this screen instead of the waiting one
    return openScreen(screen);
  }
  if (saveState == Save::pending) return waitForRunningSave(screen);
  // The first save also contains the gains that an earlier run of the game has left on the device. If that run ended
  // during a save, its gains are stored in two parts. These are added up here and loaded below.
  const bool isFirstSave = !std::exchange(activity().areStoredGainsIncluded, true);
  if (isFirstSave) mergeEarnedDuringSave();
  // callSaveDataValueZore() returns whether there is anything to save.
  if (saveState == Save::settled && !ZupSendDataUser::callSaveDataValueZore()) return openScreen(screen);
  if (!areStoredAmountsValid()) {  // somebody has changed the stored gains, so nothing is paid
    activity().earned = {};
    activity().save = {};
    return storeGains();
  }
  if (isFirstSave) {
    activity().earned = loadStoredAmounts();
    activity().mustReplaceAllTotals = true;
  }
  sendSave({screen.state, screen.arguments});  // without `wasSaveRunning`, because this is a new save
}

class SavingScreenOpener final : public ScreenOpener {
  void open(int state, const Screen::Arguments& arguments) override {
    if (std::ranges::find(screensToSaveFor, state) == screensToSaveFor.end())
      Screen::openWithoutSaving(state, arguments);
    else saveAndOpen({state, arguments});
  }
} savingScreenOpener;

/// Finishes the running save, unless its result is still unknown.
void finishSave(const Reply& reply) {
  Save& save = activity().save;
  // If a part of the reply is unreadable, this handler is called a second time, when the save is already finished.
  if (save.state != Save::pending) return;
  // During maintenance, the server refuses every request. So its refusal of a repeated save doesn't tell whether the
  // first attempt was carried out. The game ends then, and finds out at the next start.
  const bool isResultUnknown = save.isRepeated && reply.code() == refused::maintenance;
  if (!reply.isFromServer() || isResultUnknown) {
    save.state = Save::unanswered;
    return;
  }
  const bool isRefused = !reply.ok();
  // If a repeated save is refused, the server may have carried out the first attempt. So its gains are dropped,
  // because they might be paid twice otherwise. The gains of any other refused save go into the next one.
  if (isRefused && save.isRepeated) rememberNextKey("");
  else if (isRefused) addGains(activity().earned, save.amounts);
  save = {};
}

void prepareNextSave(const Reply& data) {
  constexpr size_t nextKeyIndex = 1, gainsPerSaveIndex = 2;  // in the reply
  rememberNextKey(data.at(nextKeyIndex).isText() ? data.at(nextKeyIndex).asText() : "");
  activity().gainCount = 0;
  storeGains();
  // This comes last, because an unreadable number ends the handler.
  if (data.size() > gainsPerSaveIndex) activity().gainsPerSave = data.at(gainsPerSaveIndex).asInt();
}

bool applyTotalsIfComplete(const Reply& sdata, std::initializer_list<Total> totals) {
  if (!hasTotals(sdata, totals)) return false;
  // Gains of an earlier run may have raised the player's level. setM_bLevelUp() lets the game announce it.
  if (applyTotals(sdata, totals)) LevelUpManager::getInstance()->setM_bLevelUp(true);
  return true;
}

/// Opens the screen that waited for the save. If the save has failed, the screen still opens, except during
/// maintenance or if the player wants to visit a friend.
void openWaitingScreen(const WaitingScreen& screen, const Reply& reply) {
  if (reply.code() == refused::maintenance) playMessages::showFinalMessage("점검 중 입니다.");
  else if (!reply.ok() && isLeavingHome(screen)) showRefusal("지금은 친구 샵에 갈 수 없어요.");
  else if (reply.ok() && screen.wasSaveRunning) saveAndOpen(screen);  // first saves what was earned meanwhile
  else openScreen(screen);
}

constexpr auto allTotals = {Total::gold,  Total::cash,   Total::experience,
                            Total::level, Total::hearts, Total::beautyProducts};

/// Sets the player's totals to those in the reply. Hearts and beauty products change only if
/// `mustReplaceAllTotals` is true. Otherwise those that the player has earned since the save would be lost.
void applyTotalsInReply(const Reply& reply) {
  if (reply.ok() && activity().mustReplaceAllTotals && applyTotalsIfComplete(reply["sdata"], allTotals))
    activity().mustReplaceAllTotals = false;
  // ok() only checks the result code. "return" may still say that the account is used on another device ("DUPLOGIN").
  if (reply["return"].asText() == "OK")
    applyTotalsIfComplete(reply["sdata"], {Total::gold, Total::cash, Total::experience, Total::level});
}

void callBackSaveActivity(const Reply& reply) {
  const bool areTotalsOld = reply.ok() && activity().save.areTotalsOld;
  finishSave(reply);  // first, because a screen that opens may start another save
  if (reply.ok()) prepareNextSave(reply["data"]);
  else storeGains();
  if (!areTotalsOld) applyTotalsInReply(reply);
  // The screen opens after the totals were read. If they are unreadable, this handler runs again, and the screen must
  // still be waiting then.
  const WaitingScreen screen = std::exchange(waitingScreen, {});
  if (areTotalsOld) return saveToGetTotals({screen.state, screen.arguments});
  openWaitingScreen(screen, reply);
  if (reply["return"].asText() == "DUPLOGIN")
    PopupManager::sharedManager()->pushPopupOneButton(PopupManager::playedElsewhere);
}

// If there is no usable reply, requestTotals() starts another save.
const ReplyHandlers handlers({{"saveactivity", callBackSaveActivity, harmlessIfLost,
                               ZupSendDataUser::requestTotals}});

}  // namespace

void ZupSendDataUser::callSaveActivityArray(int gold, int experience, int beautyProducts, int hearts, bool saveNow) {
  addGains(activity().earned, {gold, experience, beautyProducts, hearts});
  storeGains();
  if (activity().save.state != Save::settled) return;  // the gains go into the next save
  if (saveNow || activity().gainCount + 1 >= activity().gainsPerSave) callSaveActivityToServer();
  else ++activity().gainCount;
}

void ZupSendDataUser::callSaveActivityToServer() { saveAndOpen({}); }

void ZupSendDataUser::requestTotals() {
  // Before the first save, the totals are still those of the start-up reply, so they needn't be requested.
  if (activity().areStoredGainsIncluded) saveToGetTotals({});
}

bool ZupSendDataUser::isScreenWaitingForSave() { return waitingScreen.state != inFront::nothing; }

void ZupSendDataUser::saveBeforeTitle() {
  callSaveActivityToServer();
  // At the next start, the game learns from the server's key whether this save was carried out. Without keys it can't
  // know this, and would save the same gains again. So they are removed from the device.
  if (player().cipherKey.empty()) storeEarnedAmounts({}, activity().earned);
}

void ZupSendDataUser::saveForBackground() {
  // Without keys, the next run couldn't find out that this save was carried out, and would save the same gains again.
  if (activity().areStoredGainsIncluded && !player().cipherKey.empty()) callSaveActivityToServer();
}

bool ZupSendDataUser::callSaveDataValueZore() {
  repairStoredAmounts();
  return loadStoredAmounts() != Amounts{};
}
