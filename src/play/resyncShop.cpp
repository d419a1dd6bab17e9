#include "src/play/resyncShop.h"

#include <utility>
#include <vector>

#include "engine/Actions.h"
#include "engine/Clock.h"
#include "src/app/PerPlayer.h"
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
std::vector<std::function<void()>> waiting;
double delayMessageTime = 0;
const PerPlayer checks([] { stage = Stage::none, waiting.clear(), delayMessageTime = 0; });

void tellOfDelay(const char* next) {
  delayMessageTime = gameClock::now();
  showRefusal("확인이 늦어지고 있어요.", next);
}

/// Whether the player is doing nothing else, and the server answers, which is needed to load the shop again.
bool canOpenShop() {
  const PlayState& now = PlayState::current();
  return QJCurl::isAnswering && now.popupState == inFront::shop && now.gameState == PlayState::playing &&
         !now.isRequestPending && !player().isSwitchingShop && !ZupSendDataUser::isScreenOnItsWay();
}

void continueResync(GameScene& play) {
  if (stage == Stage::due) return play.visitShopOf(platform().getMemberNo());
  stage = Stage::none;
  for (const auto& look : std::exchange(waiting, {})) look();
}

void watch() {
  constexpr float aMoment = 0.5f;
  GameScene* play = ZupUtility::getGameScene();
  if (!play || stage == Stage::none) return;
  if (canOpenShop()) continueResync(*play);
  play->run(actions::sequence({actions::delay(aMoment), actions::call([](Node&) { watch(); })}));
}

}  // namespace

void resyncShop() {
  if (!ZupUtility::getGameScene()) return;
  const bool isWatched = stage != Stage::none;
  stage = Stage::due;
  PlayHost::current().askForPossessions();
  tellOfDelay("샵을 다시 열어 확인할게요.");
  if (!isWatched) watch();
}

void shopIsOpening() {
  if (stage == Stage::due) stage = Stage::opening;
}

void resyncData(void (*look)()) {
  constexpr double aMinute = 60;
  look();
  const bool isToldOf = delayMessageTime > 0 && gameClock::now() - delayMessageTime < aMinute;
  if (ZupUtility::getGameScene() && !QJCurl::isAnswering && !isToldOf) tellOfDelay("연결되는 대로 확인할게요.");
}

void afterResync(const std::function<void()>& look) { waiting.push_back(look); }

void afterResyncIfMore(const std::function<int()>& count, const std::function<void(int more)>& found) {
  afterResync([=, before = count()] {
    if (const int more = count() - before; more > 0) found(more);
  });
}
