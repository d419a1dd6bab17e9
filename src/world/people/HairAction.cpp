#include "src/world/people/Minds.h"
#include "src/world/people/clerkTools.h"

using namespace mind;

namespace {

constexpr int whileIdle = 10000;

enum Balloon { saysYes = 2, isReady = 4, needsWork = 200 };
constexpr int rise = 8;  // clerks' names are beneath their balloons

constexpr Pose standing{545};
constexpr Pose ways[] = {{550}, {585}};  // to pass the time

/// What he can do, by licence kind.
constexpr int licencePoses[] = {500, 505, 510, 515, 520, 730, 735, 800, 790, 840};

bool hasWorkToShow(const GCharacter& clerk) {
  return isVisiting() || clerk.Is_Clerk_Collecting() || clerk.Is_Clerk_License();
}

/// Whether he says so when he comes. For later steps he stands there already, and therapists come without a word.
bool isAnswered(int step) { return step == cut || step == nail || step == makeup; }

/// Asks the player for work, unless he has some.
void lookForWork(GCharacter& clerk) {
  if (hasWorkToShow(clerk)) {
    if (clerk.m_curAIWork != AI_NEED_WORK) return;
    clerk.removeBalloon();
    clerk.m_curAIWork = AI_READY_WORK;
  } else {
    if (!clerk.m_stateBalloon) clerk.showBalloonNow({.kind = needsWork, .stays = true, .rise = rise});
    clerk.m_curAIWork = AI_NEED_WORK;
  }
}

}  // namespace

void HairAction::ProcessAI(GCharacter& clerk) {
  const int step = clerk.m_AIState;
  if (step == 0) return;
  if (step < beginIdling) beNew(clerk);
  else if (step <= waitOnToCollect) beIdle(clerk);
  else if (step <= lookWhoNeedsMe) meetCustomer(clerk);
  else work(clerk);
}

void HairAction::walkHasFailed(GCharacter& clerk) {
  clerk.m_curAIWork = AI_DOING_WORK_END;
  clerk.complete(arrive);
}

void HairAction::beNew(GCharacter& clerk) {
  switch (clerk.m_AIState) {
    case introduce:
      clerk.m_curAIWork = AI_SELECT_WORK;
      clerk.take({315});
      clerk.showBalloonNow({.kind = saysYes, .rise = rise});
      clerk.wait(2000, visitCabinet);
      break;
    case visitCabinet:
      if (const FurnitureFunc* cabinet = furnishings().firstOf(furniture::cabinet)) {
        clerk.walkTo(cabinet->getOccupiedTilePointByDirection().value_or(clerk.m_currTile), lookAtCabinet);
      } else {
        clerk.m_curAIWork = AI_READY_WORK;
        clerk.complete(idle);
      }
      break;
    case lookAtCabinet: {
      const FurnitureFunc* cabinet = furnishings().firstOf(furniture::cabinet);
      clerk.take({525}, cabinet && !cabinet->isTurned());
      clerk.wait(2000, wander);
      break;
    }
    case wander:
      if (const auto tile = anyFreeTile(clerk)) clerk.walkTo(*tile, clerk.m_curAIWork == AI_WORK_END_MOVE ? comeBack : showLicence);
      else clerk.complete(showLicence);
      break;
    case showLicence:
      if (clerk.m_licenseKind >= 0 && clerk.m_licenseKind < std::ssize(licencePoses))
        clerk.take({.animation = licencePoses[clerk.m_licenseKind], .isOnce = true});
      else clerk.takeEitherWay(standing);
      clerk.showBalloonNow({.kind = isReady, .rise = rise});
      clerk.wait(whileIdle, getReady);
      break;
    case comeBack:
      clerk.m_curAIWork = AI_READY_WORK;
      others().Compute_Service_Order();
      clerk.complete(idle);
      break;
    case getReady:
      if (!clerk.isPoseOver()) return;
      clerk.m_curAIWork = AI_READY_WORK;
      others().Compute_Service_Order();
      clerk.wait(3000, idle);
      break;
  }
}

void HairAction::beIdle(GCharacter& clerk) {
  const int step = clerk.m_AIState;
  const bool movesAbout = step == idle || step == waitOnToCollect;
  clerk.takeEitherWay(movesAbout ? ways[random(2)] : standing);
  if (step == waitToCollect || step == waitOnToCollect) {
    if (!clerk.m_stateBalloon && !hasWorkToShow(clerk)) lookForWork(clerk);
    return clerk.wait(rules().wait_wait, step == waitToCollect ? waitOnToCollect : waitToCollect);
  }
  lookForWork(clerk);
  if (!movesAbout && clerk.m_curAIWork == AI_READY_WORK) clerk.speech.CreateMent(55);
  clerk.wait(whileIdle, step == idle ? idleOn : idle);
}

void HairAction::meetCustomer(GCharacter& clerk) {
  switch (clerk.m_AIState) {
    case goWhereCalled:
      clerk.removeBalloon();
      if (clerk.m_curAIWork == AI_MOVETO_GUEST && isAnswered(clerk.m_waitService))
        clerk.showBalloonNow({.kind = saysYes, .rise = rise});
      clerk.walkTo(clerk.m_target, arrive);
      break;
    case arrive: {
      clerk.takeEitherWay(standing);
      const int customer = clerk.m_occupied_char_id;
      if (clerk.m_curAIWork == AI_MOVETO_GUEST) {
        clerk.m_curAIWork = AI_MOVETO_GUEST_DONE;
        clerk.speech.CreateMentSound(83);
        others().Call_Guest_NextOrder(customer, clerkIsHere);
      } else if (clerk.m_curAIWork == AI_MOVETO_SITSIDE) {
        clerk.m_curAIWork = AI_MOVETO_SITSIDE_DONE;
        others().Call_Guest_NextOrder(customer, clerkIsReady);
      } else if (clerk.m_curAIWork == AI_DOING_WORK_END) {
        const Service* service = services::of(clerk.m_waitService);
        others().Call_Guest_NextOrder(customer, clerkIsDone);
        clerk.ClearWork();
        if (service && service->isClerksLast) {
          clerk.m_curAIWork = AI_WORK_END_MOVE;
          return clerk.complete(wander);
        }
        clerk.m_curAIWork = AI_READY_WORK;
      }
      clerk.wait(rules().wait_wait, standBy);
      break;
    }
    case standBy:
      clerk.takeEitherWay(standing);
      clerk.wait(rules().wait_wait, lookWhoNeedsMe);
      break;
    case lookWhoNeedsMe:
      if (!clerk.isFree()) return clerk.complete(standBy);
      clerk.ClearWork();
      clerk.m_curAIWork = AI_WORK_END_MOVE;
      clerk.complete(wander);
      break;
  }
}

void HairAction::work(GCharacter& clerk) {
  const Service* service = services::of(clerk.m_waitService);
  switch (clerk.m_AIState) {
    case serve:
      if (!service) return clerk.complete(standBy);
      clerk.m_curAIWork = AI_DOING_WORK;
      clerk.takeAtWork(service->clerkPose, service->furniture);
      if (service->sound) playSound(service->sound);
      if (service->clerkTalk) clerk.speech.CreateMent(service->clerkTalk);
      clerk.wait(rules().*service->clerkTime, service->clerkLeavesEarly ? leaveToMachine : keepServing);
      break;
    case keepServing: clerk.waitForOthers(keepServing); break;  // until his customer has had enough
    case alarmed:
    case atALoss:
      if (service)
        clerk.takeAtWork(clerk.m_AIState == alarmed ? service->clerkAccident : service->clerkFailure, service->furniture,
                         clerk.m_alertVariant);
      clerk.waitForOthers(keepServing);
      break;
    case leaveToMachine:
      clerk.m_curAIWork = AI_DOING_WORK_END;
      clerk.complete(arrive);
      break;
  }
}
