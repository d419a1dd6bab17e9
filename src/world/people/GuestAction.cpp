#include "src/data/inventories/LicenseInven.h"
#include "src/data/inventories/WorkInven.h"
#include "src/data/tables/Licences.h"
#include "src/world/people/Minds.h"
#include "src/world/people/mindTools.h"

using namespace mind;

namespace {

constexpr IntPoint street{0, 41};  // where customers come from and go to

enum Balloon { noSeat = 85, noClerk = 84, thanks = 3 };

/// What somebody can ask for while he waits.
struct Item {
  int wish, disappointment;  // balloons
  int talk;
  Pose pose;
};
constexpr Item items[] = {{25, 26, 53, {30}}, {21, 22, 51, {35}}, {23, 24, 52, {25}}};
const Item& itemOf(const GCharacter& guest) { return items[std::clamp(guest.m_demandKind, 1, 3) - 1]; }

/// Sits on the sofa and passes the time. Women know one way more.
void passTime(GCharacter& guest) {
  constexpr Pose ways[] = {{55}, {560}, {565}, {570}, {555}};
  guest.takeSeated(ways[random(guest.m_sex == man ? 4 : 5)]);
}

/// What he complains about when he has waited in vain for his first step.
int complaintAbout(int step) {
  constexpr std::pair<int, int> complaints[] = {{cut, 57},      {nail, 58},     {makeup, 59}, {massage, 93},
                                                {tanning, 94}, {footcare, 97}, {spa, 96},    {henna, 102}};
  const auto* found = std::ranges::find(complaints, step, &std::pair<int, int>::first);
  return found == std::end(complaints) ? 0 : found->second;
}

const LicenseData* fitting(const LicenseData* licence, int sex) {
  return licence && (licence->Sex == sex || licence->Sex == both) ? licence : nullptr;
}

/// New work first, then whatever can be had soonest.
const LicenseData* offeredByClerks(int sex) {
  const int newest = WorkInven::getInstance()->getNewLicenseId();
  if (const auto* licence = fitting(LicenseManager::getInstance()->getItemByID(newest, false), sex)) return licence;
  for (const auto& [freeClerk, freeFurniture] : {std::pair(true, true), {false, true}, {false, false}})
    if (const auto* licence = others().licenceOfClerk(sex, freeClerk, freeFurniture)) return licence;
  return others().getM_ClerkHaveLicense(sex);
}

void chooseLicence(GCharacter& guest) {
  if (!isVisiting() && guest.m_licenseOrigin != GCharacter::fromClerk) {
    guest.m_licenseOrigin = GCharacter::fromClerk;
    guest.m_license = nullptr;
  }
  if (guest.m_waitService != noStep || guest.m_license) return;
  if (!isVisiting()) guest.m_license = offeredByClerks(guest.m_sex);
  if (guest.m_license) return;
  guest.m_license = LicenseInven::getInstance()->getOwnListByRandomOne(guest.m_sex);
  guest.m_licenseOrigin = guest.m_license ? GCharacter::fromPlayer : GCharacter::fromNobody;
}

void letGo(GCharacter& guest) {
  others().setUnusedFClerk(guest.m_chaIndex);
  furnishings().setUnusedForAI(guest.m_chaIndex);
  others().Del_Char_WantList(guest);
  others().Compute_Service_Order();
}

}  // namespace

void GuestAction::ProcessAI(GCharacter& guest) {
  const int step = guest.m_AIState;
  if (step == 0) return;
  if (step <= lookForSeat || step == findNoSeat || step == sitDown) arrive(guest);
  else if (step <= stepOutside) leave(guest);
  else if (step == choose) chooseService(guest);
  else if (step <= enjoyItem) demand(guest);
  else if (step <= waitBetweenSteps) wait(guest);
  else if (step <= getUpAngry) beAngry(guest);
  else if (step <= giveUpOnClerk) meetClerk(guest);
  else if (step == beServed) startService(guest);
  else if (step <= thankForAdvice) takeAdvice(guest);
  else if (step == endStep) finishStep(guest);
  else if (step <= accidentWasHelped) sufferAccident(guest);
  else finish(guest);
}

void GuestAction::walkHasFailed(GCharacter& guest) {
  const bool isLeaving = guest.m_nextAIState >= walkOff && guest.m_nextAIState <= stepOutside;
  guest.complete(isLeaving ? vanish : leaveAngry);
}

void GuestAction::arrive(GCharacter& guest) {
  switch (guest.m_AIState) {
    case comeToDoor:
      if (const auto door = map().getDoorOpenPosition()) guest.walkTo(*door, stepInside);
      else guest.complete(vanish);
      break;
    case stepInside:
      guest.speech.CreateMentSound(79);
      map().doorAniStart();
      playSound(1);
      guest.walkTo(grid::neighbour(guest.m_currTile, grid::downRight), lookForSeat);
      break;
    case lookForSeat:
      if (const auto seat = furnishings().getLocationForAI(furniture::sofa, guest.m_chaIndex)) {
        guest.m_curTargetKind = furniture::sofa;
        guest.walkTo(*seat, sitDown);
      } else {
        guest.complete(findNoSeat);
      }
      break;
    case findNoSeat:
      guest.take({305});
      guest.showBalloonNow({.kind = noSeat, .stays = true});
      guest.wait(2000, stepOutside);
      break;
    case sitDown: {
      const FurnitureFunc* sofa = furnishings().usedBy(guest.m_chaIndex, furniture::sofa);
      guest.m_direction = sofa && sofa->isTurned() ? grid::Walk::downLeft : grid::Walk::downRight;
      guest.takeSeated({55});
      guest.wait(500, choose);
      break;
    }
  }
}

void GuestAction::chooseService(GCharacter& guest) {
  guest.m_curAIWork = AI_NORMAL_WAIT;
  guest.removeBalloon();
  chooseLicence(guest);
  if (guest.m_license && begin(guest)) return;
  if (guest.m_licenseOrigin != GCharacter::fromClerk) others().Del_Char_WantList(guest);
  beDisappointed(guest);
}

/// Whether clerk and furniture for his next step are his.
bool GuestAction::begin(GCharacter& guest) {
  enum Reason { nobodyIsFree = 1, nothingIsFree = 2 };
  stepBefore_ = guest.m_waitService;
  guest.make_next_serv_AI();
  stepWanted_ = guest.m_waitService;
  bool canBegin = false;
  if (others().Can_Service_Now(guest)) {
    switch (others().GetFreeClerk(guest.m_waitService, guest.m_license->LicenseNum, guest.m_chaIndex)) {
      case GCharacterManager::nobodyCan: others().Del_Char_WantList(guest); break;
      case GCharacterManager::nobodyIsFree: guest.m_pendingTalk = nobodyIsFree; break;
      case GCharacterManager::reserved:
        if (const auto place = furnishings().getLocationForAI(guest.m_nextTargetKind, guest.m_chaIndex)) {
          guest.m_target = *place;
          canBegin = true;
        } else if (disappointments_ < 1 || guest.m_restTime <= 0) {
          guest.m_pendingTalk = nothingIsFree;
          others().setUnusedFClerk(guest.m_chaIndex);
        }
    }
  } else {
    guest.m_pendingTalk = nobodyIsFree;
    others().Compute_Service_Order();
  }
  if (canBegin) {
    guest.m_curAIWork = AI_SERV_WAIT;
    others().Del_Char_WantList(guest);
    guest.complete(callClerk);
    return true;
  }
  guest.m_waitService = std::exchange(stepBefore_, noStep);
  return false;
}

/// One try is free. Then he leaves as soon as he has waited long enough.
void GuestAction::beDisappointed(GCharacter& guest) {
  const bool isOnSofa = guest.m_curTargetKind == furniture::sofa;
  if (disappointments_ > 0 && guest.m_restTime <= 0) {
    disappointments_ = 0;
    return guest.complete(leaveAngry);
  }
  const bool isFirst = disappointments_ == 0;
  if (isFirst) ++disappointments_;
  if (!isOnSofa) return guest.complete(waitBetweenSteps);
  const bool wantsItem = isFirst && !isVisiting() && happens(rules().chance_demand);
  if (wantsItem) guest.m_demandKind = 1 + random(3);
  guest.complete(wantsItem ? demandItem : waitOnSofa);
}

void GuestAction::wait(GCharacter& guest) {
  if (guest.m_AIState == waitIsOver) {
    guest.removeBalloon();
    return guest.complete(choose);
  }
  guest.m_curAIWork = AI_NORMAL_WAIT;
  if (guest.m_AIState == waitOnSofa) passTime(guest);
  else guest.takeSeated(services::seatOf(guest.m_curTargetKind).rest);
  guest.speech.CreateMent(54);
  guest.wait(guest.m_restTime > 0 ? std::exchange(guest.m_restTime, 0) : rules().wait_wait, waitIsOver);
}

void GuestAction::demand(GCharacter& guest) {
  const Item& item = itemOf(guest);
  switch (guest.m_AIState) {
    case demandItem:
      guest.m_curAIWork = AI_ITEM_SERV_CALL;
      guest.showBalloonNow({.kind = item.wish, .stays = true});
      playSound(10);
      guest.takeSeated({20});
      guest.wait(rules().wait_wait, demandIsOver);
      break;
    case callForItem:
      guest.removeBalloon();
      guest.m_curAIWork = AI_ITEM_SERV_WAIT;
      passTime(guest);
      guest.wait(rules().wait_demandWait, demandIsOver);
      others().Add_Clerk_Call(guest);
      break;
    case demandIsOver:
      guest.m_curAIWork = AI_WAIT;
      guest.showBalloonNow({.kind = item.disappointment});
      guest.m_demandKind = 0;
      guest.takeSeated(services::seatOf(furniture::sofa).getUp);
      guest.complete(getUpAfterDemand);
      break;
    case getUpAfterDemand:
      if (guest.isPoseOver()) guest.complete(choose);
      break;
    case enjoyItem: {
      guest.showBalloonNow({.kind = thanks});
      guest.takeSeated(item.pose);
      guest.speech.CreateMent(item.talk);
      playSound(39);
      guest.m_demandKind = 0;
      guest.m_curAIWork = AI_WAIT;
      guest.wait(rules().wait_demandWait, choose);
      const auto [gold, experience] = rules().demandchance_reward;
      ShopRewards::current().reward(guest, gold, experience, false);
      break;
    }
  }
}

void GuestAction::beAngry(GCharacter& guest) {
  if (guest.m_AIState == getUpAngry) {
    if (!guest.isPoseOver()) return;
    letGo(guest);
    return guest.complete(leaveShop);
  }
  const int kind = guest.m_curTargetKind;
  const Seat& seat = services::seatOf(kind);
  int complaint = seat.complaint;
  if (kind == furniture::cut) complaint = stepWanted_ == shampoo ? 60 : stepWanted_ == perm ? 56 : 0;
  if (kind == furniture::sofa) {
    const int reason = std::exchange(guest.m_pendingTalk, 0);
    complaint = guest.m_demandKind > 0 || reason == 1 ? int{noClerk} : reason == 2 ? complaintAbout(stepWanted_) : 0;
  }
  if (kind == furniture::shampoo || kind == furniture::massage)
    guest.m_zupCharacter->setClothesWithSubParts(1, guest.m_hairPart);
  if (complaint) guest.showBalloonNow({.kind = complaint, .stays = true});
  else guest.removeBalloon();
  if (kind == GCharacter::noFurniture) return guest.complete(getUpAngry);  // he stands already
  constexpr int untilItIsRead = 10000;
  guest.takeSeated(seat.getUp);
  guest.wait(untilItIsRead, getUpAngry);
}

void GuestAction::leave(GCharacter& guest) {
  switch (guest.m_AIState) {
    case leaveShop:
      letGo(guest);
      if (const Furniture* door = map().doorForAI()) guest.walkTo(door->tile(), stepOutside);
      else guest.complete(vanish);
      break;
    case stepOutside:
      guest.speech.CreateMentSound(80);
      map().doorAniStart();
      if (const auto door = map().getDoorOpenPosition()) guest.walkTo(*door, walkOff);
      else guest.complete(vanish);
      break;
    case walkOff: guest.walkTo(street, vanish); break;
    case vanish: mind::vanish(guest); break;
  }
}
