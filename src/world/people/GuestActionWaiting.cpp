#include "src/data/inventories/LicenseInven.h"
#include "src/data/inventories/WorkInven.h"
#include "src/data/tables/Licences.h"
#include "src/world/people/GuestAction.h"
#include "src/world/people/mindTools.h"

using namespace mind;

namespace {

/// Something that customers can ask for while they wait.
struct Wish {
  int balloon, disappointedBalloon;  // for a customer who asks for it, and for one who hasn't got it
  int talkKind;                      // a Speech::Kind
  Pose pose;                         // for a customer who has got it
};
/// In the order of people::Item.
constexpr Wish wishes[] = {{Balloon::wantsCoffee, Balloon::gotNoCoffee, Speech::aboutCoffee, {30}},
                           {Balloon::wantsMagazine, Balloon::gotNoMagazine, Speech::aboutMagazine, {35}},
                           {Balloon::wantsCookie, Balloon::gotNoCookie, Speech::aboutCookie, {25}}};

const Wish& wishOf(const GCharacter& guest) {
  return wishes[std::clamp<int>(guest.m_demandKind, coffee, cookie) - 1];
}

/// Shows a random pose on the sofa: sitting, yawning, drumming with the fingers, dozing or swinging a foot. Only
/// women have the last one.
void showWaitingPose(GCharacter& guest) {
  constexpr Pose poses[] = {{55}, {560}, {565}, {570}, {555}};
  guest.showSeatedPose(poses[random(guest.m_sex == man ? 4 : 5)]);
}

/// Returns the licence if it is for customers of that sex, otherwise null.
const LicenseData* licenceIfForSex(const LicenseData* licence, int sex) {
  return licence && (licence->customerGender == sex || licence->customerGender == both) ? licence : nullptr;
}

/// The licence of a clerk who can serve the customer soon. Work that the player has just given to a clerk comes
/// first.
const LicenseData* chooseLicenceOfClerk(int sex) {
  const int newest = WorkInven::getInstance()->getNewLicenseId();
  if (const auto* licence = licenceIfForSex(LicenseManager::getInstance()->getItemByID(newest), sex)) return licence;
  for (const auto wait : GCharacterManager::waitsShortestFirst)
    if (const auto* licence = characterManager().licenceOfAvailableClerk(sex, wait)) return licence;
  return characterManager().getM_ClerkHaveLicense(sex);
}

/// Chooses what the customer wants. If no clerk offers that service, the customer chooses again at the next attempt,
/// because the player may have given a clerk other work since then.
void chooseLicence(GCharacter& guest) {
  const bool canChange = !isVisitingFriend() && guest.m_licenseOrigin != GCharacter::offeredByClerk;
  if (guest.m_waitService != noStep || (guest.m_license && !canChange)) return;
  guest.m_licenseOrigin = GCharacter::offeredByClerk;
  guest.m_license = isVisitingFriend() ? nullptr : chooseLicenceOfClerk(guest.m_sex);
  if (guest.m_license) return;
  guest.m_license = LicenseInven::getInstance()->getOwnListByRandomOne(guest.m_sex);
  guest.m_licenseOrigin = guest.m_license ? GCharacter::ownedByPlayer : GCharacter::noLicence;
}

/// Lets two customers swap seats if each needs the seat of the other one. For example, one needs the basin after a
/// haircut. The other one is still sitting there with wet hair, and needs a chair.
bool swapSeats(GCharacter& guest) {
  GCharacter* other = characterManager().findSwapPartner(guest);
  if (!other) return false;
  FurnitureFunc* ownSeat = furnitureManager().reservedPiece(guest.m_chaIndex, guest.m_curTargetKind);
  FurnitureFunc* otherSeat = furnitureManager().reservedPiece(other->m_chaIndex, other->m_curTargetKind);
  if (!ownSeat || !otherSeat) return false;
  std::swap(ownSeat->reservedFor, otherSeat->reservedFor);
  guest.m_target = otherSeat->tile();
  guest.m_clerkNotice = 0;  // the clerk isn't ready at the new seat yet
  other->m_target = ownSeat->tile();
  other->removeBalloon();
  other->wait(rules().motion_moveDelay, GuestAction::moveToOtherSeat, AI_SERV_MOVE);
  return true;
}

}  // namespace

void GuestAction::chooseService(GCharacter& guest) {
  guest.removeBalloon();
  chooseLicence(guest);
  if (guest.m_license && beginNextStep(guest)) return;
  // The customer leaves the queue if no clerk offers the service.
  if (guest.m_licenseOrigin != GCharacter::offeredByClerk) characterManager().Del_Char_WantList(guest);
  // If the customer has chosen a service, beginNextStep() has already set the work: waiting for that service.
  guest.continueWith(chooseStepWhileWaiting(guest), guest.m_license ? guest.work() : AI_NORMAL_WAIT);
}

bool GuestAction::beginNextStep(GCharacter& guest) {
  previousStep_ = guest.m_waitService;
  guest.make_next_serv_AI();  // sets `m_waitService` to the next step of the service
  wantedStep_ = guest.m_waitService;
  const std::optional<Step> firstAction = reserveClerkAndSeat(guest);
  if (!firstAction) {
    guest.m_waitService = std::exchange(previousStep_, noStep);
    return false;
  }
  characterManager().Del_Char_WantList(guest);  // leaves the queue
  guest.continueWith(*firstAction, AI_SERV_WAIT);
  return true;
}

std::optional<GuestAction::Step> GuestAction::reserveClerkAndSeat(GCharacter& guest) {
  if (!characterManager().Can_Service_Now(guest)) {  // it is somebody else's turn
    waitingFor_ = WaitingFor::clerk;
    characterManager().Compute_Service_Order();  // calls the customer whose turn it is
    return {};
  }
  switch (characterManager().GetFreeClerk(guest.m_waitService, guest.m_license->LicenseNum, guest.m_chaIndex)) {
    case GCharacterManager::noClerkHasLicence: characterManager().Del_Char_WantList(guest); return {};
    case GCharacterManager::noClerkIsFree: waitingFor_ = WaitingFor::clerk; return {};
    case GCharacterManager::reserved: break;
  }
  if (const auto seatTile = furnitureManager().getLocationForAI(guest.m_nextTargetKind, guest.m_chaIndex)) {
    guest.m_target = *seatTile;
    return callClerk;
  }
  if (swapSeats(guest)) return followClerk;  // both customers have to move now, without waiting for the clerk
  // Compute_Service_Order() interrupts a customer's wait when there is a seat. `m_restTime` is the rest of that wait.
  // If somebody else has taken the seat meanwhile, the clerk stays reserved for the next attempt.
  if (hasFailedBefore_ && guest.m_restTime > 0) return {};
  waitingFor_ = WaitingFor::furniture;
  characterManager().setUnusedFClerk(guest.m_chaIndex);
  return {};
}

GuestAction::Step GuestAction::chooseStepWhileWaiting(GCharacter& guest) {
  const bool isFirstAttempt = !std::exchange(hasFailedBefore_, true);
  // The customer leaves after the second attempt, unless it has only interrupted a wait. Then the wait goes on for
  // the rest of its time.
  if (!isFirstAttempt && guest.m_restTime <= 0) return leaveAngry;
  if (guest.m_curTargetKind != furniture::sofa) return waitBetweenSteps;
  if (!isFirstAttempt || isVisitingFriend() || !happensByChance(rules().chance_demand)) return waitOnSofa;
  guest.m_demandKind = coffee + random(std::ssize(wishes));  // coffee, a magazine or a cookie
  return demandItem;
}

void GuestAction::spendWaitingTime(GCharacter& guest) {
  switch (guest.step()) {
    case waitIsOver: guest.removeBalloon(); return guest.continueWith(seekService);
    case moveToOtherSeat:
      hasFailedBefore_ = false;
      guest.m_curTargetKind = guest.m_nextTargetKind;
      return guest.walkToSeat(guest.m_target, sitOnOtherSeat);
    case sitOnOtherSeat:
      guest.sitDown(services::seatOf(guest.m_curTargetKind).restPose);
      return guest.continueWith(seekService);
    case waitOnSofa: showWaitingPose(guest); break;
    default: guest.showSeatedPose(services::seatOf(guest.m_curTargetKind).restPose);
  }
  guest.speech.CreateMent(Speech::whileWaiting);
  guest.wait(guest.m_restTime > 0 ? std::exchange(guest.m_restTime, 0) : rules().wait_wait, waitIsOver,
             AI_NORMAL_WAIT);
}

void GuestAction::handleDemand(GCharacter& guest) {
  const Wish& wish = wishOf(guest);
  switch (guest.step()) {
    case demandItem:
      guest.showBalloonInsteadOfReply({.kind = wish.balloon, .staysUntilRemoved = true});
      playEffect(requestSound);
      guest.showSeatedPose(waving);
      guest.wait(rules().wait_wait, demandIsOver, AI_ITEM_SERV_CALL);
      break;
    case callForItem:  // the player has tapped the balloon
      guest.removeBalloon();
      showWaitingPose(guest);
      guest.wait(rules().wait_demandWait, demandIsOver, AI_ITEM_SERV_WAIT);
      characterManager().Add_Clerk_Call(guest);
      break;
    case enjoyItem: {
      guest.m_demandKind = 0;
      guest.showBalloonInsteadOfReply({.kind = Balloon::thanks});
      guest.showSeatedPose(wish.pose);
      guest.speech.CreateMent(wish.talkKind);
      playEffect(thanksSound);
      guest.wait(rules().wait_demandWait, seekService, AI_WAIT);
      const auto [gold, experience] = rules().demandchance_reward;
      ShopRewards::current().giveReward(guest, gold, experience, /*saveNow=*/false);
      break;
    }
    case demandIsOver:
      guest.m_demandKind = 0;
      guest.showBalloonInsteadOfReply({.kind = wish.disappointedBalloon});
      guest.showSeatedPose(services::seatOf(furniture::sofa).getUpPose);
      guest.continueWith(getUpAfterDemand, AI_WAIT);
      break;
    case getUpAfterDemand:
      if (guest.isPoseOver()) guest.continueWith(seekService);
      break;
  }
}
