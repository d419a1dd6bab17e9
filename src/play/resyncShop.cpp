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

enum class Stage { none, due, opening } stage = Stage::none;
std::vector<std::function<void()>> callbacks;
double delayMessageTime = 0;
const ClearAtSignOut atSignOut([] { stage = Stage::none, callbacks.clear(), delayMessageTime = 0; });

void showDelayMessage(const char* advice) {
  delayMessageTime = gameClock::now();
  showRefusal("확인이 늦어지고 있어요.", advice);
}

/// Whether the player is doing nothing else, and the server answers, which is needed to load the shop again.
bool canOpenShop() {
  const PlayState& playState = PlayState::current();
  return QJCurl::isServerAnswering && playState.popupState == inFront::shop &&
         playState.gameState == PlayState::playing && !playState.isRequestPending && !player().isSwitchingShop &&
         !ZupSendDataUser::isScreenWaitingForSave();
}

void continueResync(GameScene& gameScene) {
  if (stage == Stage::due) return gameScene.visitShopOf(platform().getMemberNo());
  stage = Stage::none;
  for (const auto& callback : std::exchange(callbacks, {})) callback();
}

void continueWhenPossible() {
  constexpr float secondsBetweenChecks = 0.5f;
  GameScene* gameScene = ZupUtility::getGameScene();
  if (!gameScene || stage == Stage::none) return;
  if (canOpenShop()) continueResync(*gameScene);
  gameScene->run(actions::sequence(
      {actions::delay(secondsBetweenChecks), actions::call([](Node&) { continueWhenPossible(); })}));
}

}  // namespace

void resyncShop() {
  if (!ZupUtility::getGameScene()) return;
  const bool isAlreadyWaiting = stage != Stage::none;
  stage = Stage::due;
  PlayHost::current().requestPossessions();
  showDelayMessage("샵을 다시 열어 확인할게요.");
  if (!isAlreadyWaiting) continueWhenPossible();
}

void onShopLoadStarted() {
  if (stage == Stage::due) stage = Stage::opening;
}

void resyncData(void (*requestData)()) {
  constexpr double secondsBetweenMessages = 60;
  requestData();
  const bool wasPlayerTold = delayMessageTime > 0 && gameClock::now() - delayMessageTime < secondsBetweenMessages;
  if (ZupUtility::getGameScene() && !QJCurl::isServerAnswering && !wasPlayerTold)
    showDelayMessage("연결되는 대로 확인할게요.");
}

void afterResync(const std::function<void()>& callback) { callbacks.push_back(callback); }

void afterResyncIfMore(const std::function<int()>& countOwned, const std::function<void(int more)>& onMore) {
  afterResync([=, before = countOwned()] {
    if (const int more = countOwned() - before; more > 0) onMore(more);
  });
}
