#include <algorithm>
#include <utility>

#include "src/data/inventories/WorkInven.h"
#include "src/world/people/GCharacter.h"
#include "src/world/people/GuestAction.h"
#include "src/world/people/HairAction.h"
#include "src/world/people/PasserbyAction.h"
#include "src/world/people/ShopAction.h"
#include "src/world/people/ShopRewards.h"
#include "src/world/people/shopClock.h"

using namespace people;

// Most of these functions interrupt what the person is doing: continueWith() names the step with which the person
// goes on

bool GCharacter::GuestToClerk_Move(std::optional<IntPoint> tile, Work work, int step) {
  if (!tile) return false;
  m_target = *tile;
  m_waitService = step;
  continueWith(HairAction::goToCustomer, work);
  return true;
}

void GCharacter::GuestToClerk_ServiceOrder(int step) {
  m_waitService = step;
  continueWith(HairAction::serve, AI_SERV_MOVE);
}

void GCharacter::ClerkToGuest_NextOrder(Notice notice) {
  m_clerkNotice = notice;
  if (notice == clerkIsHere) continueWith(GuestAction::followClerk, AI_SERV_MOVE);
  else if (notice == clerkIsReady && m_curAIWork == AI_SERV_MOVE_DONE)
    continueWith(GuestAction::beServed, AI_SERV_DOING);
  // After `clerkIsDone`, the customer goes on as before, because the customer's own time decides when the step ends.
}

bool GCharacter::GuestToClerk_ItemCall(std::optional<IntPoint> tile, int customer, int item) {
  if (!tile) return false;
  m_target = *tile;
  m_demandKind = item;
  m_occupied_char_id = customer;
  continueWith(ShopAction::prepareItem, AI_ITEM_CALL_ACCEPT);
  return true;
}

bool GCharacter::ClerkToGuest_GiveItem() {
  if (m_curAIWork != AI_ITEM_SERV_WAIT) return false;
  continueWith(GuestAction::enjoyItem, AI_ITEM_SERV_DOING);
  return true;
}

void GCharacter::Set_Clerk_AlertState(Alert alert, int variant) {
  m_alertVariant = variant;
  const auto reaction = alert == accident ? HairAction::reactToAccident : HairAction::reactToFailure;
  continueWith(alert == recovery ? HairAction::serve : reaction, AI_ALERT_WORK);
}

/// Lets a waiting customer try again to begin the next step of the service.
bool GCharacter::ChangeState_SERVICE_START() {
  constexpr std::pair<Work, int> interruptibleWaits[] = {{AI_NORMAL_WAIT, GuestAction::waitIsOver},
                                                         {AI_SERV_END_WAIT, GuestAction::waitBetweenSteps},
                                                         {AI_WAIT, GuestAction::demandIsOver},
                                                         {AI_WAIT, GuestAction::seekService}};
  if (std::ranges::find(interruptibleWaits, std::pair(m_curAIWork, m_nextAIState)) == std::end(interruptibleWaits))
    return false;
  removeBalloon();
  // If the attempt fails, the customer goes on waiting for the rest of the time. With AI_SERV_END_WAIT, the customer
  // is only about to wait. Then `m_restTime` may still contain the rest of an earlier wait, and doesn't change.
  if (m_curAIWork != AI_SERV_END_WAIT) m_restTime = std::max<int64_t>(m_delayTime - shopClock::now(), 0);
  m_demandKind = 0;
  continueWith(GuestAction::seekService);
  return true;
}

/// The player has tapped a passer-by who wants advice.
void GCharacter::ChangeState_MOVE_IN_ADVICE() {
  removeBalloon();
  m_adviceGiven = true;
  continueWith(PasserbyAction::standForAdvice, AI_ADVICE_DOING);
}

/// The player has tapped a customer who wants advice.
void GCharacter::ChangeState_ADVICE_WAIT() {
  removeBalloon();
  continueWith(GuestAction::listenToAdvice, AI_ADVICE_DOING);
}

bool GCharacter::ChangeState_ADVICE_DONE(int result) {
  if (m_curAIWork != AI_ADVICE_DOING) return false;
  m_adviceResult = result;
  const int customersStep = result ? GuestAction::reactToAdvice : GuestAction::adviceWasMissed;
  const int passerbysStep = result ? PasserbyAction::reactToAdvice : PasserbyAction::resumeWalk;
  continueWith(m_peopleType == customer ? customersStep : passerbysStep, AI_ADVICE_DONE);
  return true;
}

bool GCharacter::ChangeState_COLLECT_WAIT(int experience) {
  // A clerk who is still standing next to a chair has to walk away first, because the next clerk needs that tile.
  const bool isIdling = m_nextAIState >= ClerkAction::beginIdling && m_nextAIState <= ClerkAction::standStill;
  if (!isFree() || !isIdling || isOnTheWay()) return false;
  removeBalloon();
  ShopRewards::current().showCollectable(*this, experience);
  continueWith(HairAction::waitToCollect, AI_COLLECT_WAIT);
  return true;
}

bool GCharacter::ChangeState_COLLECT_REQUEST() {
  if (m_curAIWork != AI_COLLECT_WAIT) return false;
  removeBalloon();
  m_curAIWork = AI_COLLECT_REQUEST;
  return WorkInven::getInstance()->work_ClerkCollectRequest(m_clerkId);
}

bool GCharacter::ChangeState_COLLECT_CLEAR() {
  if (!showsExperience()) return false;
  removeBalloon();
  m_can_serv_id = 0;
  m_licenseSex = m_licenseKind = none;
  continueWith(HairAction::beginIdling, AI_NEED_WORK);
  return true;
}
