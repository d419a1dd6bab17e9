#include "src/world/people/PasserbyAction.h"

#include "src/data/quests/QuestBook.h"
#include "src/world/people/mindTools.h"
#include "src/world/people/routes.h"

using namespace mind;

namespace {

/// The numbers of the animations for people who stand on the street.
constexpr Pose idlePoses[] = {{535}, {545}, {540}, {680}, {685}};

}  // namespace

void PasserbyAction::ProcessAI(GCharacter& walker) {
  switch (walker.step()) {
    case 0: break;
    case beginWalk:
    case walkOn: walkPast(walker); break;
    case vanish: mind::vanish(walker); break;
    case standAround:
    case keepStanding:
      walker.showRandomlyMirrored(idlePoses[random(std::ssize(idlePoses))]);
      walker.wait(rules().wait_wait, walker.step() == standAround ? keepStanding : standAround);
      break;
    default: takeAdvice(walker);
  }
}

void PasserbyAction::onWalkFailed(GCharacter& walker) { walker.continueWith(vanish); }

/// The work tells whether the person is in front of the shop, because only there passers-by ask for advice.
bool PasserbyAction::walkToNextWayPoint(GCharacter& walker) {
  const routes::Route* route = routes::findRoute(walker.m_routeFrom, walker.m_routeTo);
  const auto tile = route ? routes::wayPointTile(*route, nextWayPoint_) : std::nullopt;
  if (!tile) return false;
  Work work = walker.work() == AI_PASSERBY_SHOPFRONT ? AI_PASSERBY_SHOPFRONT : AI_PASSERBY_WALK;
  // Both indexes are 0 if the route doesn't pass the shop.
  if (route->shopFrontIndex && nextWayPoint_ == route->shopFrontIndex && !walker.m_adviceGiven)
    work = AI_PASSERBY_SHOPFRONT;
  if (route->afterShopIndex && nextWayPoint_ == route->afterShopIndex) work = AI_PASSERBY_PAST;
  ++nextWayPoint_;
  walker.walkTo(*tile, walkOn, work);
  return true;
}

/// Continues the walk. In front of the shop, some people ask the player for advice.
void PasserbyAction::walkPast(GCharacter& walker) {
  if (!walkToNextWayPoint(walker)) return walker.continueWith(vanish);
  if (isVisitingFriend() || QuestBook::getInstance()->IsTutorialQuest()) return;
  if (walker.work() == AI_PASSERBY_PAST) walker.removeBalloon();
  if (walker.work() != AI_PASSERBY_SHOPFRONT || std::exchange(hasReachedShopFront_, true)) return;
  if (!happensByChance(rules().AdviceReward_chance)) return;
  walker.m_adviceGiven = true;
  walker.showBalloon({.kind = Balloon::wantsAdvice, .staysUntilRemoved = true});
}

void PasserbyAction::takeAdvice(GCharacter& walker) {
  constexpr Pose cheering = once(320), bowing = once(310), sulking = once(300);
  switch (walker.step()) {
    case standForAdvice:
      walker.showRandomlyMirrored(standing);
      walker.waitIndefinitely(listenToAdvice);
      break;
    case listenToAdvice: walker.waitIndefinitely(listenToAdvice); break;
    case reactToAdvice: {
      constexpr int adviceToPasserby = 2;  // quests count advice to customers (1) and to passers-by (2) separately
      QuestBook::getInstance()->Change_Quest_Value(QuestKind::adviceGiven, adviceToPasserby, 1);
      walker.showPose(walker.m_adviceResult == goodAdvice   ? cheering
                      : walker.m_adviceResult == fairAdvice ? bowing
                                                            : sulking);
      rewardAdvice(walker, /*rewardForGoodAdvice=*/rules().AdviceReward_reward2);
      walker.continueWith(resumeWalk);
      break;
    }
    case resumeWalk:
      if (walker.m_adviceResult) {
        if (!walker.isPoseOver()) return;
        walker.showBalloon({.kind = balloonForAdvice(walker.m_adviceResult), .staysUntilRemoved = true});
      }
      nextWayPoint_ = std::max(nextWayPoint_ - 1, 0);  // the person was interrupted before reaching the way point
      walker.continueWith(walkOn, AI_PASSERBY_WALK);
      break;
  }
}

void NoticeNpcAction::ProcessAI(GCharacter& walker) {
  constexpr int maxTurns = 2;
  switch (walker.step()) {
    case beginWalk: walker.showBalloon({.kind = Balloon::carriesNotice, .staysUntilRemoved = true}); [[fallthrough]];
    case walkOn:
      // At the end of the route, the person turns back. `m_routeTo` is 0 if the person has no route.
      if (!walkToNextWayPoint(walker))
        walker.continueWith(walker.m_routeTo && turnCount_ < maxTurns ? turnBack : vanish);
      break;
    case turnBack:
      std::swap(walker.m_routeFrom, walker.m_routeTo);
      nextWayPoint_ = 0;
      ++turnCount_;
      walker.continueWith(walkOn);
      break;
    case vanish: mind::vanish(walker); break;
  }
}
