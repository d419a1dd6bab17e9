#include "src/data/quests/QuestBook.h"
#include "src/world/people/Minds.h"
#include "src/world/people/mindTools.h"
#include "src/world/people/routes.h"

using namespace mind;

namespace {

enum Balloon { offersAdvice = 19, notice = 32 };

constexpr Pose standing{545};
constexpr Pose ways[] = {{535}, {545}, {540}, {680}, {685}};

/// Sends him to the next way point. False when there is none left.
bool walkToNext(GCharacter& walker, int step) {
  const routes::Route* route = routes::between(walker.m_routeFrom, walker.m_routeTo);
  const auto tile = route ? routes::wayPoint(*route, walker.m_wayIndex) : std::nullopt;
  if (!tile) return false;
  if (walker.m_curAIWork != AI_PASSERBY_SHOPFRONT) walker.m_curAIWork = AI_PASSERBY_WALK;
  if (route->front && walker.m_wayIndex == route->front && !walker.m_adviceGiven)
    walker.m_curAIWork = AI_PASSERBY_SHOPFRONT;
  if (route->past && walker.m_wayIndex == route->past && !walker.m_passedShop) walker.m_curAIWork = AI_PASSERBY_PAST;
  ++walker.m_wayIndex;
  walker.walkTo(*tile, step);
  return true;
}

}  // namespace

void PasserbyAction::ProcessAI(GCharacter& walker) {
  switch (walker.m_AIState) {
    case 0: break;
    case setOut:
    case walkOn: walkPast(walker); break;
    case vanish: mind::vanish(walker); break;
    case standAround:
    case standOn:
      walker.takeEitherWay(ways[random(std::ssize(ways))]);
      walker.wait(rules().wait_wait, walker.m_AIState == standAround ? standOn : standAround);
      break;
    default: takeAdvice(walker);
  }
}

void PasserbyAction::walkHasFailed(GCharacter& walker) { walker.complete(vanish); }

void PasserbyAction::walkPast(GCharacter& walker) {
  if (!walkToNext(walker, walkOn)) return walker.complete(vanish);
  if (isVisiting() || QuestBook::getInstance()->IsTutorialQuest()) return;
  if (walker.m_curAIWork == AI_PASSERBY_SHOPFRONT && !std::exchange(walker.m_adviceRolled, true) &&
      happens(rules().AdviceReward_chance)) {
    walker.m_adviceGiven = true;
    walker.showBalloon({.kind = offersAdvice, .stays = true});
  }
  if (walker.m_curAIWork == AI_PASSERBY_PAST) walker.removeBalloon();
}

void PasserbyAction::takeAdvice(GCharacter& walker) {
  constexpr Pose answers[] = {{.animation = 320, .isOnce = true}, {.animation = 310, .isOnce = true},
                              {.animation = 300, .isOnce = true}};
  switch (walker.m_AIState) {
    case standForAdvice:
      walker.takeEitherWay(standing);
      walker.waitForOthers(listenToAdvice);
      break;
    case listenToAdvice: walker.waitForOthers(listenToAdvice); break;
    case thankForAdvice: {
      constexpr int fromStreet = 2;
      QuestBook::getInstance()->Change_Quest_Value(QuestKind::adviceGiven, fromStreet, 1);
      walker.take(answers[std::clamp(walker.m_adviceResult, 1, 3) - 1]);
      payForAdvice(walker, rules().AdviceReward_reward2);
      walker.complete(goOn);
      break;
    }
    case goOn:
      if (!walker.isPoseOver()) return;
      walker.m_curAIWork = AI_PASSERBY_WALK;
      walker.m_wayIndex = std::max(walker.m_wayIndex - 1, 0);
      walker.showBalloon({.kind = answerTo(walker.m_adviceResult), .stays = true});
      walker.complete(walkOn);
      break;
  }
}

void NoticeNpcAction::ProcessAI(GCharacter& walker) {
  constexpr int turns = 2;
  switch (walker.m_AIState) {
    case setOut: walker.showBalloon({.kind = notice, .stays = true}); [[fallthrough]];
    case walkOn:
      if (!walkToNext(walker, walkOn)) walker.complete(walker.m_routeTo && walker.m_routeTurns < turns ? turnBack : vanish);
      break;
    case turnBack:
      std::swap(walker.m_routeFrom, walker.m_routeTo);
      walker.m_wayIndex = 0;
      ++walker.m_routeTurns;
      walker.complete(walkOn);
      break;
    case vanish: mind::vanish(walker); break;
  }
}

void NoticeNpcAction::walkHasFailed(GCharacter& walker) { walker.complete(vanish); }
