#include "src/world/people/HairAction.h"

#include "src/world/people/mindTools.h"

using namespace mind;

namespace {

constexpr Pose preparing{315}, looking{525};  // numbers of animations

/// The animations with which clerks show their skills, in the order of the licence kinds.
constexpr int licencePoses[] = {500, 505, 510, 515, 520, 730, 735, 800, 790, 840};

/// Whether the clerk has work, or experience that the player has to collect first. Always true in a friend's shop,
/// where the player can't give work.
bool hasWorkOrExperience(const GCharacter& clerk) {
  return isVisitingFriend() || clerk.Is_Clerk_Collecting() || clerk.Is_Clerk_License();
}

/// Whether the clerk shows a balloon with "yes" when a customer calls for that step of the service.
bool saysYesToCall(int step) { return step == cut || step == nail || step == makeup; }

}  // namespace

void HairAction::ProcessAI(GCharacter& clerk) {
  const int step = clerk.step();
  if (step == 0) return;
  if (step < beginIdling) prepare(clerk);
  else if (step <= waitToCollectAgain) beIdle(clerk);
  else if (step <= checkReservation) meetCustomer(clerk);
  else work(clerk);
}

/// A clerk who can't get to the customer is free again, as after a finished service. The customer only waits for some
/// time, and then calls another clerk or leaves.
void HairAction::onWalkFailed(GCharacter& clerk) { clerk.continueWith(arrive, AI_DOING_WORK_END); }

void HairAction::prepare(GCharacter& clerk) {
  switch (clerk.step()) {
    case acceptWork:
      clerk.showPose(preparing);
      showBalloon(clerk, Balloon::saysYes);
      clerk.wait(rules().hairWaitShort, visitCabinet, AI_SELECT_WORK);
      break;
    case visitCabinet:
      if (const FurnitureFunc* cabinet = furnitureManager().firstPieceOf(furniture::cabinet)) {
        clerk.walkTo(cabinet->getOccupiedTilePointByDirection().value_or(clerk.m_currTile), lookAtCabinet);
      } else {
        clerk.continueWith(passTime, AI_READY_WORK);
      }
      break;
    case lookAtCabinet: {
      const FurnitureFunc* cabinet = furnitureManager().firstPieceOf(furniture::cabinet);
      clerk.showPose(looking, cabinet && !cabinet->isTurned());
      clerk.wait(rules().hairWaitShort, wander);
      break;
    }
    case wander: {
      const auto tile = randomFreeTile(clerk.m_currTile);
      const bool comesFromWork = clerk.work() == AI_WORK_END_MOVE;
      clerk.walkTo(tile.value_or(clerk.m_currTile), tile && comesFromWork ? becomeFree : showLicence);
      break;
    }
    case showLicence:
      if (clerk.m_licenseKind >= 0 && clerk.m_licenseKind < std::ssize(licencePoses))
        clerk.showPose(once(licencePoses[clerk.m_licenseKind]));
      else clerk.showRandomlyMirrored(standing);
      showBalloon(clerk, Balloon::isReady);
      clerk.wait(rules().actionWait, getReady);
      break;
    case getReady:
      if (!clerk.isPoseOver()) return;
      characterManager().Compute_Service_Order();
      clerk.wait(rules().hairWaitLong, passTime, AI_READY_WORK);
      break;
    case becomeFree:
      characterManager().Compute_Service_Order();
      clerk.continueWith(passTime, AI_READY_WORK);
      break;
  }
}

void HairAction::beIdle(GCharacter& clerk) {
  const int step = clerk.step();
  const bool passesTime = step == passTime || step == waitToCollectAgain;
  showIdlePose(clerk, passesTime);
  if (step == waitToCollect || step == waitToCollectAgain) {
    // If there is no experience to collect any more, the clerk asks for new work.
    const bool canAskForWork = !clerk.m_stateBalloon && !hasWorkOrExperience(clerk);
    return clerk.wait(rules().wait_wait, step == waitToCollect ? waitToCollectAgain : waitToCollect,
                      canAskForWork ? askForWorkIfNeeded(clerk) : clerk.work());
  }
  const Work work = askForWorkIfNeeded(clerk);
  if (!passesTime && work == AI_READY_WORK) clerk.speech.CreateMent(Speech::whileIdle);
  clerk.wait(rules().actionWait, passesTime ? standStill : passTime, work);
}

Work HairAction::askForWorkIfNeeded(GCharacter& clerk) {
  if (!hasWorkOrExperience(clerk)) {
    if (!clerk.m_stateBalloon) showBalloon(clerk, Balloon::needsWork, /*staysUntilRemoved=*/true);
    return AI_NEED_WORK;
  }
  if (!clerk.isWaitingForWork()) return clerk.work();
  clerk.removeBalloon();
  return AI_READY_WORK;
}

void HairAction::meetCustomer(GCharacter& clerk) {
  switch (clerk.step()) {
    case goToCustomer:
      clerk.removeBalloon();
      if (clerk.work() == AI_MOVETO_GUEST && saysYesToCall(clerk.m_waitService)) showBalloon(clerk, Balloon::saysYes);
      clerk.walkTo(clerk.m_target, arrive);
      break;
    case arrive:
      clerk.showRandomlyMirrored(standing);
      tellCustomer(clerk);
      break;
    case standBy:
      clerk.showRandomlyMirrored(standing);
      clerk.wait(rules().wait_wait, checkReservation);
      break;
    case checkReservation:
      if (clerk.isFree()) walkAway(clerk);
      else clerk.continueWith(standBy);
      break;
  }
}

/// Tells the customer that the clerk has come, is ready, or has finished. Then the clerk waits for the next message.
void HairAction::tellCustomer(GCharacter& clerk) {
  const int customer = clerk.m_occupied_char_id;
  Work work = clerk.work();
  if (work == AI_MOVETO_GUEST) {
    work = AI_MOVETO_GUEST_DONE;
    clerk.speech.CreateMentSound(Speech::meetingCustomer);
    characterManager().Call_Guest_NextOrder(customer, clerkIsHere);
  } else if (work == AI_MOVETO_SITSIDE) {
    work = AI_MOVETO_SITSIDE_DONE;
    characterManager().Call_Guest_NextOrder(customer, clerkIsReady);
  } else if (work == AI_DOING_WORK_END) {
    const ServiceStep* service = services::of(clerk.m_waitService);
    characterManager().Call_Guest_NextOrder(customer, clerkIsDone);
    if (service && service->clerkLeavesAfterwards) return walkAway(clerk);
    clerk.ClearWork();
    work = AI_READY_WORK;
  }
  clerk.wait(rules().wait_wait, standBy, work);
}

void HairAction::walkAway(GCharacter& clerk) {
  clerk.ClearWork();
  clerk.continueWith(wander, AI_WORK_END_MOVE);
}

void HairAction::work(GCharacter& clerk) {
  const ServiceStep* service = services::of(clerk.m_waitService);
  if (!service) return clerk.continueWith(standBy);
  switch (clerk.step()) {
    case serve:
      clerk.showWorkPose(service->clerkPose, service->furniture);
      if (service->sound) playEffect(service->sound);
      if (service->clerkTalk) clerk.speech.CreateMent(service->clerkTalk);
      clerk.wait(rules().*service->clerkTime, service->clerkLeavesEarly ? leaveEarly : keepServing, AI_DOING_WORK);
      break;
    case reactToAccident:
    case reactToFailure:
      clerk.showWorkPose(clerk.step() == reactToAccident ? service->clerkAccidentPose : service->clerkFailurePose,
                         service->furniture, clerk.m_alertVariant);
      clerk.waitIndefinitely(keepServing);
      break;
    case keepServing: clerk.waitIndefinitely(keepServing); break;  // until the customer ends the service
    case leaveEarly: clerk.continueWith(arrive, AI_DOING_WORK_END); break;
  }
}
