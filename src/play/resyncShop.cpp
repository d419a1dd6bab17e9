#include "src/play/resyncShop.h"

#include <utility>
#include <vector>

#include "engine/Actions.h"
#include "engine/Clock.h"
#include "src/app/ClearAtSignOut.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/net/QJCurl.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/ActivitySave.h"
#include "src/play/GameScene.h"
#include "src/play/PlayHost.h"
#include "src/ui/messages/refusal.h"

namespace {

/// `due`: the shop has to be loaded again. `opening`: it is being loaded.
enum class ResyncStage { none, due, opening } resyncStage = ResyncStage::none;
std::vector<std::function<void()>> waitingCallbacks;
double delayMessageShownAt = 0;  // when the player was last told that something takes longer; 0 for never
const ClearAtSignOut atSignOut([] {
  resyncStage = ResyncStage::none, waitingCallbacks.clear(), delayMessageShownAt = 0;
});

void showDelayMessage(const char* advice) {
  delayMessageShownAt = gameClock::now();
  showRefusal("확인이 늦어지고 있어요.", advice);
}

/// Whether the shop can be loaded again now: the server answers, and the player is doing nothing else.
bool canOpenShop() {
  const PlayState& playState = PlayState::current();
  return QJCurl::isServerAnswering && playState.screenInFront == inFront::shop &&
         playState.gameState == PlayState::playing && !playState.isRequestPending && !player().isSwitchingShop &&
         !ZupSendDataUser::isScreenWaitingForSave();
}

/// Loads the shop again if that is due. Otherwise it has just been loaded, so the waiting callbacks are called.
void continueResync(GameScene& gameScene) {
  // A visit to the player's own shop loads it again, even if it is already open.
  if (resyncStage == ResyncStage::due) return gameScene.visitShopOf(platform().getMemberNo());
  resyncStage = ResyncStage::none;
  for (const auto& callback : std::exchange(waitingCallbacks, {})) callback();
}

/// Checks twice a second whether the next step is possible, until the shop was loaded again.
void continueWhenPossible() {
  constexpr float secondsBetweenChecks = 0.5f;
  GameScene* gameScene = ZupUtility::getGameScene();
  if (!gameScene || resyncStage == ResyncStage::none) return;
  if (canOpenShop()) continueResync(*gameScene);
  gameScene->run(actions::sequence(
      {actions::delay(secondsBetweenChecks), actions::call([](Node&) { continueWhenPossible(); })}));
}

}  // namespace

void resyncShop() {
  if (!ZupUtility::getGameScene()) return;
  const bool isAlreadyWaiting = resyncStage != ResyncStage::none;
  resyncStage = ResyncStage::due;
  PlayHost::current().requestPossessions();
  showDelayMessage("샵을 다시 열어 확인할게요.");
  if (!isAlreadyWaiting) continueWhenPossible();
}

void onShopLoadStarted() {
  if (resyncStage == ResyncStage::due) resyncStage = ResyncStage::opening;
}

void resyncData(void (*requestData)()) {
  constexpr double secondsBetweenMessages = 60;
  requestData();
  const bool wasPlayerTold =
      delayMessageShownAt > 0 && gameClock::now() - delayMessageShownAt < secondsBetweenMessages;
  if (ZupUtility::getGameScene() && !QJCurl::isServerAnswering && !wasPlayerTold)
    showDelayMessage("연결되는 대로 확인할게요.");
}

void afterResync(const std::function<void()>& callback) { waitingCallbacks.push_back(callback); }

void afterResyncIfIncreased(const std::function<int()>& getNumber,
                            const std::function<void(int increase)>& onIncreased) {
  afterResync([=, before = getNumber()] {
    if (const int increase = getNumber() - before; increase > 0) onIncreased(increase);
  });
}
