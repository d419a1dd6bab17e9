#include "src/world/people/GuestAction.h"

#include "src/world/people/mindTools.h"

using namespace mind;

namespace {

void releaseReservations(GCharacter& guest) {
  characterManager().setUnusedFClerk(guest.m_chaIndex);
  furnitureManager().setUnusedForAI(guest.m_chaIndex);
  characterManager().Del_Char_WantList(guest);
  characterManager().Compute_Service_Order();
}

}  // namespace

void GuestAction::ProcessAI(GCharacter& guest) {
  const int step = guest.step();
  if (step == 0) return;
  if (step <= sitDown) comeAndGo(guest);
  else if (step == choose) chooseService(guest);
  else if (step <= enjoyItem) demand(guest);
  else if (step <= sitOnOtherSeat) wait(guest);
  else if (step <= getUpAngry) beAngry(guest);
  else if (step <= giveUpOnClerk) meetClerk(guest);
  else if (step == beServed) startService(guest);
  else if (step <= thankForAdvice) takeAdvice(guest);
  else if (step == endStep) finishStep(guest);
  else if (step <= accidentWasHelped) sufferAccident(guest);
  else finish(guest);
}

void GuestAction::onWalkFailed(GCharacter& guest) {
  const int next = guest.nextStep();
  const bool isLeaving = next == stepOutside || next == walkOff || next == vanish;
  guest.complete(isLeaving ? vanish : leaveAngry);
}

void GuestAction::comeAndGo(GCharacter& guest) {
  switch (guest.step()) {
    case comeToDoor:
      if (const auto door = map().getDoorOpenPosition()) guest.walkTo(*door, stepInside);
      else guest.complete(vanish);
      break;
    case stepInside:
      guest.speech.CreateMentSound(Speech::comingIn);
      map().doorAniStart();
      playEffect(doorBellSound);
      guest.walkTo(grid::neighbour(guest.m_currTile, grid::downRight), lookForSeat);
      break;
    case lookForSeat:
      if (const auto seat = furnitureManager().getLocationForAI(furniture::sofa, guest.m_chaIndex)) {
        guest.m_curTargetKind = furniture::sofa;
        guest.walkToSeat(*seat, sitDown);
      } else {
        guest.complete(findNoSeat);
      }
      break;
    case findNoSeat:
      guest.showPose({305});  // looks round and taps a foot
      guest.showBalloonNow({.kind = Balloon::missesSeat, .stays = true});
      guest.wait(rules().guestWaitLong, stepOutside);
      break;
    case sitDown: {
      const FurnitureFunc* sofa = furnitureManager().reservedPiece(guest.m_chaIndex, furniture::sofa);
      guest.m_direction = sofa && sofa->isTurned() ? grid::WalkDirection::downLeft : grid::WalkDirection::downRight;
      guest.sitDown({55});  // the usual pose on the sofa
      guest.wait(rules().guestWaitShort, choose);
      break;
    }

    case leaveShop:
      releaseReservations(guest);
      if (const Furniture* door = map().doorForAI()) guest.walkTo(door->tile(), stepOutside);
      else guest.complete(vanish);
      break;
    case stepOutside:
      guest.speech.CreateMentSound(Speech::goingOut);
      map().doorAniStart();
      if (const auto door = map().getDoorOpenPosition()) guest.walkTo(*door, walkOff);
      else guest.complete(vanish);
      break;
    case walkOff: guest.walkTo(streetTile, vanish); break;
    case vanish: mind::vanish(guest); break;
  }
}

void GuestAction::beAngry(GCharacter& guest) {
  if (guest.step() == getUpAngry) {
    if (guest.isPoseOver()) guest.complete(leaveShop);
    return;
  }
  guest.wearOwnClothes();
  if (const int complaint = complaintOf(guest)) guest.showBalloonNow({.kind = complaint, .stays = true});
  else guest.removeBalloon();
  if (guest.m_curTargetKind == GCharacter::noFurniture) return guest.complete(getUpAngry);  // already standing
  guest.showSeatedPose(services::seatOf(guest.m_curTargetKind).getUpPose);
  guest.wait(rules().actionWait, getUpAngry);  // leaves time to read the balloon
}

/// The balloon that shows why the customer is leaving, or 0.
int GuestAction::complaintOf(const GCharacter& guest) const {
  if (guest.m_curTargetKind == furniture::cut)
    return wantedStep_ == shampoo ? Balloon::wantsShampoo : wantedStep_ == perm ? Balloon::wantsPerm : 0;
  if (guest.m_curTargetKind != furniture::sofa) return services::seatOf(guest.m_curTargetKind).complaintBalloon;
  if (guest.m_demandKind > 0 || waitingFor_ == WaitingFor::clerk) return Balloon::missesClerk;
  const Service* service = services::of(wantedStep_);
  return waitingFor_ == WaitingFor::furniture && service ? service->complaintBalloon : 0;
}
