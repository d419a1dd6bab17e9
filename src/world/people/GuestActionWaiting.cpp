#include "src/data/inventories/LicenseInven.h"
#include "src/data/inventories/WorkInven.h"
#include "src/data/tables/Licences.h"
#include "src/world/people/GuestAction.h"
#include "src/world/people/mindTools.h"

using namespace mind;

namespace {

/// Something that customers can ask for while they wait.
struct Wish {
  int balloon, disappointment;
  int talk;
  Pose pose;
};
/// In the order of people::Item.
constexpr Wish wishes[] = {{Balloon::wantsCoffee, Balloon::gotNoCoffee, Speech::aboutCoffee, {30}},
                           {Balloon::wantsMagazine, Balloon::gotNoMagazine, Speech::aboutMagazine, {35}},
                           {Balloon::wantsCookie, Balloon::gotNoCookie, Speech::aboutCookie, {25}}};
const Wish& wishOf(const GCharacter& guest) {
  return wishes[std::clamp<int>(guest.m_demandKind, coffee, cookie) - 1];
}

/// Shows a random pose on the sofa: sitting, yawning, drumming with the fingers, dozing or swinging a foot. The last
/// one is only for women.
void passTime(GCharacter& guest) {
  constexpr Pose poses[] = {{55}, {560}, {565}, {570}, {555}};
  guest.showSeatedPose(poses[random(guest.m_sex == man ? 4 : 5)]);
}

const LicenseData* fitting(const LicenseData* licence, int sex) {
  return licence && (licence->Sex == sex || licence->Sex == both) ? licence : nullptr;
}

/// The licence that a customer can have soonest. New work comes first.
const LicenseData* offeredByClerks(int sex) {
  const int newest = WorkInven::getInstance()->getNewLicenseId();
  if (const auto* licence = fitting(LicenseManager::getInstance()->getItemByID(newest), sex)) return licence;
  for (const auto wait : GCharacterManager::waitsShortestFirst)
    if (const auto* licence = characterManager().licenceOfClerk(sex, wait)) return licence;
  return characterManager().getM_ClerkHaveLicense(sex);
}

/// Chooses what the customer wants. This can't change any more after the service has begun, or if a clerk offers it.
/// Otherwise the customer chooses again each time.
void chooseLicence(GCharacter& guest) {
  const bool canChange = !isVisitingFriend() && guest.m_licenseOrigin != GCharacter::fromClerk;
  if (guest.m_waitService != noStep || (guest.m_license && !canChange)) return;
  guest.m_licenseOrigin = GCharacter::fromClerk;
  guest.m_license = isVisitingFriend() ? nullptr : offeredByClerks(guest.m_sex);
  if (guest.m_license) return;
  guest.m_license = LicenseInven::getInstance()->getOwnListByRandomOne(guest.m_sex);
  guest.m_licenseOrigin = guest.m_license ? GCharacter::fromPlayer : GCharacter::fromNobody;
}

/// Lets two customers swap seats if each needs the other one's. For example, one needs the basin after a haircut, and
/// the other is still sitting there with wet hair and needs a chair.
bool swapSeats(GCharacter& guest) {
  GCharacter* other = characterManager().findSwapPartner(guest);
  if (!other) return false;
  FurnitureFunc* ownSeat = furnitureManager().reservedPiece(guest.m_chaIndex, guest.m_curTargetKind);
  FurnitureFunc* otherSeat = furnitureManager().reservedPiece(other->m_chaIndex, other->m_curTargetKind);
  if (!ownSeat || !otherSeat) return false;
  std::swap(ownSeat->reservedFor, otherSeat->reservedFor);
  guest.m_target = otherSeat->tile();
  guest.m_clerkNotice = 0;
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
  if (guest.m_licenseOrigin != GCharacter::fromClerk) characterManager().Del_Char_WantList(guest);
  // If the customer has chosen a service, beginNextStep() has already set the work: waiting for that service.
  guest.complete(chooseStepWhileWaiting(guest), guest.m_license ? guest.work() : AI_NORMAL_WAIT);
}

/// Begins the next step. Returns false if that isn't possible now.
bool GuestAction::beginNextStep(GCharacter& guest) {
  previousStep_ = guest.m_waitService;
  guest.make_next_serv_AI();
  wantedStep_ = guest.m_waitService;
  const std::optional<Step> first = reserveClerkAndSeat(guest);
  if (!first) {
    guest.m_waitService = std::exchange(previousStep_, noStep);
    return false;
  }
  characterManager().Del_Char_WantList(guest);
  guest.complete(*first, AI_SERV_WAIT);
  return true;
}

/// Reserves a clerk and the furniture for the next step. Returns how the customer begins, or nullopt if one of them
/// isn't available.
std::optional<GuestAction::Step> GuestAction::reserveClerkAndSeat(GCharacter& guest) {
  if (!characterManager().Can_Service_Now(guest)) {
    waitingFor_ = WaitingFor::clerk;
    characterManager().Compute_Service_Order();
    return {};
  }
  switch (characterManager().GetFreeClerk(guest.m_waitService, guest.m_license->LicenseNum, guest.m_chaIndex)) {
    case GCharacterManager::nobodyCan:  // `waitingFor_` doesn't change
      characterManager().Del_Char_WantList(guest);
      return {};
    case GCharacterManager::nobodyIsFree: waitingFor_ = WaitingFor::clerk; return {};
    case GCharacterManager::reserved: break;
  }
  if (const auto seatTile = furnitureManager().getLocationForAI(guest.m_nextTargetKind, guest.m_chaIndex)) {
    guest.m_target = *seatTile;
    return callClerk;
  }
  if (swapSeats(guest)) return followClerk;  // both customers have to move now, without waiting for the clerk
  // A customer who was called while waiting, and has waiting time left, keeps the clerk, because the furniture will
  // soon be free.
  if (hasFailedBefore_ && guest.m_restTime > 0) return {};
  waitingFor_ = WaitingFor::furniture;
  characterManager().setUnusedFClerk(guest.m_chaIndex);
  return {};
}

GuestAction::Step GuestAction::chooseStepWhileWaiting(GCharacter& guest) {
  const bool isFirst = !std::exchange(hasFailedBefore_, true);
  if (!isFirst && guest.m_restTime <= 0) return leaveAngry;
  if (guest.m_curTargetKind != furniture::sofa) return waitBetweenSteps;
  if (!isFirst || isVisitingFriend() || !happensByChance(rules().chance_demand)) return waitOnSofa;
  guest.m_demandKind = coffee + random(std::ssize(wishes));
  return demandItem;
}

void GuestAction::wait(GCharacter& guest) {
  switch (guest.step()) {
    case waitIsOver: guest.removeBalloon(); return guest.complete(choose);
    case moveToOtherSeat:
      hasFailedBefore_ = false;
      guest.m_curTargetKind = guest.m_nextTargetKind;
      return guest.walkToSeat(guest.m_target, sitOnOtherSeat);
    case sitOnOtherSeat:
      guest.sitDown(services::seatOf(guest.m_curTargetKind).restPose);
      return guest.complete(choose);
    case waitOnSofa: passTime(guest); break;
    default: guest.showSeatedPose(services::seatOf(guest.m_curTargetKind).restPose);
  }
  guest.speech.CreateMent(Speech::whileWaiting);
  guest.wait(guest.m_restTime > 0 ? std::exchange(guest.m_restTime, 0) : rules().wait_wait, waitIsOver,
             AI_NORMAL_WAIT);
}

void GuestAction::demand(GCharacter& guest) {
  const Wish& wish = wishOf(guest);
  switch (guest.step()) {
    case demandItem:
      guest.showBalloonNow({.kind = wish.balloon, .stays = true});
      playEffect(requestSound);
      guest.showSeatedPose(waving);
      guest.wait(rules().wait_wait, demandIsOver, AI_ITEM_SERV_CALL);
      break;
    case callForItem:
      guest.removeBalloon();
      passTime(guest);
      guest.wait(rules().wait_demandWait, demandIsOver, AI_ITEM_SERV_WAIT);
      characterManager().Add_Clerk_Call(guest);
      break;
    case enjoyItem: {
      guest.m_demandKind = 0;
      guest.showBalloonNow({.kind = Balloon::thanks});
      guest.showSeatedPose(wish.pose);
      guest.speech.CreateMent(wish.talk);
      playEffect(thanksSound);
      guest.wait(rules().wait_demandWait, choose, AI_WAIT);
      const auto [gold, experience] = rules().demandchance_reward;
      ShopRewards::current().giveReward(guest, gold, experience, /*saveNow=*/false);
      break;
    }
    case demandIsOver:
      guest.m_demandKind = 0;
      guest.showBalloonNow({.kind = wish.disappointment});
      guest.showSeatedPose(services::seatOf(furniture::sofa).getUpPose);
      guest.complete(getUpAfterDemand, AI_WAIT);
      break;
    case getUpAfterDemand:
      if (guest.isPoseOver()) guest.complete(choose);
      break;
  }
}
