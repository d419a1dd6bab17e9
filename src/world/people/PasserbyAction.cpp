#include "src/world/people/PasserbyAction.h"

#include "src/data/quests/QuestBook.h"
#include "src/world/people/mindTools.h"
#include "src/world/people/routes.h"

using namespace mind;

namespace {

constexpr Pose idlePoses[] = {{535}, {545}, {540}, {680}, {685}};

}  // namespace

void PasserbyAction::ProcessAI(GCharacter& walker) {
  switch (walker.step()) {
    case 0: break;
    case setOut:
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

void PasserbyAction::onWalkFailed(GCharacter& walker) { walker.complete(vanish); }

bool PasserbyAction::walkToNext(GCharacter& walker) {
  const routes::Route* route = routes::between(walker.m_routeFrom, walker.m_routeTo);
  const auto tile = route ? routes::wayPoint(*route, nextWayPoint_) : std::nullopt;
  if (!tile) return false;
  Work work = walker.work() == AI_PASSERBY_SHOPFRONT ? AI_PASSERBY_SHOPFRONT : AI_PASSERBY_WALK;
  if (route->frontIndex && nextWayPoint_ == route->frontIndex && !walker.m_adviceGiven) work = AI_PASSERBY_SHOPFRONT;
  if (route->pastIndex && nextWayPoint_ == route->pastIndex) work = AI_PASSERBY_PAST;
  ++nextWayPoint_;
  walker.walkTo(*tile, walkOn, work);
  return true;
}

void PasserbyAction::walkPast(GCharacter& walker) {
  if (!walkToNext(walker)) return walker.complete(vanish);
  if (isVisitingFriend() || QuestBook::getInstance()->IsTutorialQuest()) return;
  if (walker.work() == AI_PASSERBY_PAST) walker.removeBalloon();
  if (walker.work() != AI_PASSERBY_SHOPFRONT || std::exchange(wasAtFront_, true)) return;
  if (!happensByChance(rules().AdviceReward_chance)) return;
  walker.m_adviceGiven = true;
  walker.showBalloon({.kind = Balloon::wantsAdvice, .stays = true});
}

void PasserbyAction::takeAdvice(GCharacter& walker) {
  constexpr Pose cheering = once(320), bowing = once(310), sulking = once(300);
  switch (walker.step()) {
    case standForAdvice:
      walker.showRandomlyMirrored(standing);
      walker.waitIndefinitely(listenToAdvice);
      break;
    case listenToAdvice: walker.waitIndefinitely(listenToAdvice); break;
    case thankForAdvice: {
      constexpr int toPasserby = 2;  // the number of such advice in quests
      QuestBook::getInstance()->Change_Quest_Value(QuestKind::adviceGiven, toPasserby, 1);
      walker.showPose(walker.m_adviceResult == goodAdvice   ? cheering
                      : walker.m_adviceResult == fairAdvice ? bowing
                                                            : sulking);
      rewardAdvice(walker, rules().AdviceReward_reward2);
      walker.complete(resumeWalk);
      break;
    }
    case resumeWalk:
      if (walker.m_adviceResult) {
        if (!walker.isPoseOver()) return;
        walker.showBalloon({.kind = balloonForAdvice(walker.m_adviceResult), .stays = true});
      }
      nextWayPoint_ = std::max(nextWayPoint_ - 1, 0);
      walker.complete(walkOn, AI_PASSERBY_WALK);
      break;
  }
}

void NoticeNpcAction::ProcessAI(GCharacter& walker) {
  constexpr int maxTurns = 2;
  switch (walker.step()) {
    case setOut: walker.showBalloon({.kind = Balloon::bearsNotice, .stays = true}); [[fallthrough]];
    case walkOn:
      if (!walkToNext(walker)) walker.complete(walker.m_routeTo && turnCount_ < maxTurns ? turnBack : vanish);
      break;
    case turnBack:
      std::swap(walker.m_routeFrom, walker.m_routeTo);
      nextWayPoint_ = 0;
      ++turnCount_;
      walker.complete(walkOn);
      break;
    case vanish: mind::vanish(walker); break;
  }
}
