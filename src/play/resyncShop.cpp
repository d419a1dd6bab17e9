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

enum class ResyncStage { none, due, opening } stage = ResyncStage::none;
std::vector<std::function<void()>> callbacks;
double delayMessageShownAt = 0;  // when the player was last told that something takes longer; 0 for never
const ClearAtSignOut atSignOut([] { stage = ResyncStage::none, callbacks.clear(), delayMessageShownAt = 0; });

void showDelayMessage(const char* advice) {
  delayMessageShownAt = gameClock::now();
  showRefusal("확인이 늦어지고 있어요.", advice);
}

/// Whether the player is doing nothing else, and the server answers, which is needed to load the shop again.
bool canOpenShop() {
  const PlayState& playState = PlayState::current();
  return QJCurl::isServerAnswering && playState.screenInFront == inFront::shop &&
         playState.gameState == PlayState::playing && !playState.isRequestPending && !player().isSwitchingShop &&
         !ZupSendDataUser::isScreenWaitingForSave();
}

void continueResync(GameScene& gameScene) {
  // Visiting his own shop loads it again, even if the player is already there.
  if (stage == ResyncStage::due) return gameScene.visitShopOf(platform().getMemberNo());
  stage = ResyncStage::none;
  for (const auto& callback : std::exchange(callbacks, {})) callback();
}

void continueWhenPossible() {
  constexpr float secondsBetweenChecks = 0.5f;
  GameScene* gameScene = ZupUtility::getGameScene();
  if (!gameScene || stage == ResyncStage::none) return;
  if (canOpenShop()) continueResync(*gameScene);
  gameScene->run(actions::sequence(
      {actions::delay(secondsBetweenChecks), actions::call([](Node&) { continueWhenPossible(); })}));
}

}  // namespace

void resyncShop() {
  if (!ZupUtility::getGameScene()) return;
  const bool isAlreadyWaiting = stage != ResyncStage::none;
  stage = ResyncStage::due;
  PlayHost::current().requestPossessions();
  showDelayMessage("샵을 다시 열어 확인할게요.");
  if (!isAlreadyWaiting) continueWhenPossible();
}

void onShopLoadStarted() {
  if (stage == ResyncStage::due) stage = ResyncStage::opening;
}

void resyncData(void (*requestData)()) {
  constexpr double secondsBetweenMessages = 60;
  requestData();
  const bool wasPlayerTold =
      delayMessageShownAt > 0 && gameClock::now() - delayMessageShownAt < secondsBetweenMessages;
  if (ZupUtility::getGameScene() && !QJCurl::isServerAnswering && !wasPlayerTold)
    showDelayMessage("연결되는 대로 확인할게요.");
}

void afterResync(const std::function<void()>& callback) { callbacks.push_back(callback); }

void afterResyncIfMore(const std::function<int()>& countOwned, const std::function<void(int more)>& onMore) {
  afterResync([=, before = countOwned()] {
    if (const int more = countOwned() - before; more > 0) onMore(more);
  });
}
