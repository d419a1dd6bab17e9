#include "src/world/people/GuestAction.h"

#include "src/world/people/mindTools.h"

using namespace mind;

namespace {

/// Cancels the customer's reservations of a clerk and of furniture, and removes the customer from the queue. Then
/// other customers may have their turn.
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
  else if (step == seekService) chooseService(guest);
  else if (step <= enjoyItem) handleDemand(guest);
  else if (step <= sitOnOtherSeat) spendWaitingTime(guest);
  else if (step <= getUpAngry) beAngry(guest);
  else if (step <= giveUpOnClerk) meetClerk(guest);
  else if (step == beServed) startService(guest);
  else if (step <= reactToAdvice) takeAdvice(guest);
  else if (step == endStep) finishStep(guest);
  else if (step <= accidentWasHelped) sufferAccident(guest);
  else endVisit(guest);
}

/// A customer who finds no way out disappears. All others leave angry.
void GuestAction::onWalkFailed(GCharacter& guest) {
  const int next = guest.nextStep();
  const bool isLeaving = next == stepOutside || next == walkOff || next == vanish;
  guest.continueWith(isLeaving ? vanish : leaveAngry);
}

void GuestAction::comeAndGo(GCharacter& guest) {
  switch (guest.step()) {
    case comeToDoor:
      if (const auto door = map().getDoorOpenPosition()) guest.walkTo(*door, stepInside);
      else guest.continueWith(vanish);
      break;
    case stepInside:
      guest.speech.CreateMentSound(Speech::comingIn);  // plays a greeting, sometimes
      map().doorAniStart();                            // opens and closes the door
      playEffect(doorBellSound);
      guest.walkTo(grid::neighbour(guest.m_currTile, grid::downRight), lookForSeat);
      break;
    case lookForSeat:
      // getLocationForAI() also reserves the sofa.
      if (const auto seat = furnitureManager().getLocationForAI(furniture::sofa, guest.m_chaIndex)) {
        guest.m_curTargetKind = furniture::sofa;
        guest.walkToSeat(*seat, sitDown);
      } else {
        guest.continueWith(findNoSeat);
      }
      break;
    case findNoSeat:
      guest.showPose({305});  // looks round and taps a foot
      guest.showBalloonInsteadOfReply({.kind = Balloon::foundNoSeat, .staysUntilRemoved = true});
      guest.wait(rules().guestWaitLong, stepOutside);
      break;
    case sitDown: {
      const FurnitureFunc* sofa = furnitureManager().reservedPiece(guest.m_chaIndex, furniture::sofa);
      guest.m_direction = sofa && sofa->isTurned() ? grid::WalkDirection::downLeft : grid::WalkDirection::downRight;
      guest.sitDown({55});  // the usual pose on the sofa
      guest.wait(rules().guestWaitShort, seekService);
      break;
    }

    case leaveShop:
      releaseReservations(guest);
      if (const Furniture* door = map().customersDoor()) guest.walkTo(door->tile(), stepOutside);
      else guest.continueWith(vanish);
      break;
    case stepOutside:
      guest.speech.CreateMentSound(Speech::goingOut);
      map().doorAniStart();
      if (const auto door = map().getDoorOpenPosition()) guest.walkTo(*door, walkOff);
      else guest.continueWith(vanish);
      break;
    case walkOff: guest.walkTo(streetTile, vanish); break;
    case vanish: mind::vanish(guest); break;
  }
}

void GuestAction::beAngry(GCharacter& guest) {
  if (guest.step() == getUpAngry) {
    if (guest.isPoseOver()) guest.continueWith(leaveShop);
    return;
  }
  guest.wearOwnClothes();
  if (const int complaint = balloonForComplaint(guest))
    guest.showBalloonInsteadOfReply({.kind = complaint, .staysUntilRemoved = true});
  else guest.removeBalloon();
  if (guest.m_curTargetKind == GCharacter::noFurniture) return guest.continueWith(getUpAngry);  // already standing
  guest.showSeatedPose(services::seatOf(guest.m_curTargetKind).getUpPose);
  guest.wait(rules().actionWait, getUpAngry);  // leaves time to read the balloon
}

int GuestAction::balloonForComplaint(const GCharacter& guest) const {
  // A customer on a chair for haircuts has waited for the next step: a shampoo or a perm.
  if (guest.m_curTargetKind == furniture::cut)
    return wantedStep_ == shampoo ? Balloon::wantsShampoo : wantedStep_ == perm ? Balloon::wantsPerm : 0;
  if (guest.m_curTargetKind != furniture::sofa) return services::seatOf(guest.m_curTargetKind).complaintBalloon;
  // Coffee, magazines and cookies are also brought by a clerk, the shop master.
  if (guest.m_demandKind > 0 || waitingFor_ == WaitingFor::clerk) return Balloon::foundNoClerk;
  const ServiceStep* service = services::of(wantedStep_);
  return waitingFor_ == WaitingFor::furniture && service ? service->complaintBalloon : 0;
}
