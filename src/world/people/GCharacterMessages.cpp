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

bool GCharacter::GuestToClerk_Move(std::optional<IntPoint> tile, Work work, int step) {
  if (!tile) return false;
  m_target = *tile;
  m_waitService = step;
  complete(HairAction::goToCustomer, work);
  return true;
}

void GCharacter::GuestToClerk_ServiceOrder(int step) {
  m_waitService = step;
  complete(HairAction::serve, AI_SERV_MOVE);
}

void GCharacter::ClerkToGuest_NextOrder(Notice notice) {
  m_clerkNotice = notice;
  if (notice == clerkIsHere) complete(GuestAction::followClerk, AI_SERV_MOVE);
  else if (notice == clerkIsReady && m_curAIWork == AI_SERV_MOVE_DONE) complete(GuestAction::beServed, AI_SERV_DOING);
}

bool GCharacter::GuestToClerk_ItemCall(std::optional<IntPoint> tile, int customer, int item) {
  if (!tile) return false;
  m_target = *tile;
  m_demandKind = item;
  m_occupied_char_id = customer;
  complete(ShopAction::prepareItem, AI_ITEM_CALL_ACCEPT);
  return true;
}

bool GCharacter::ClerkToGuest_GiveItem() {
  if (m_curAIWork != AI_ITEM_SERV_WAIT) return false;
  complete(GuestAction::enjoyItem, AI_ITEM_SERV_DOING);
  return true;
}

void GCharacter::Set_Clerk_AlertState(Alert alert, int variant) {
  m_alertVariant = variant;
  const auto reaction = alert == accident ? HairAction::reactToAccident : HairAction::reactToFailure;
  complete(alert == recovery ? HairAction::serve : reaction, AI_ALERT_WORK);
}

bool GCharacter::ChangeState_SERVICE_START() {
  constexpr std::pair<Work, int> interruptibleWaits[] = {{AI_NORMAL_WAIT, GuestAction::waitIsOver},
                                                         {AI_SERV_END_WAIT, GuestAction::waitBetweenSteps},
                                                         {AI_WAIT, GuestAction::demandIsOver},
                                                         {AI_WAIT, GuestAction::choose},
                                                         {AI_ITEM_SERV_DOING, GuestAction::enjoyItem}};
  if (std::ranges::find(interruptibleWaits, std::pair(m_curAIWork, m_nextAIState)) == std::end(interruptibleWaits))
    return false;
  removeBalloon();
  if (m_curAIWork != AI_SERV_END_WAIT) m_restTime = std::max<int64_t>(m_delayTime - shopClock::now(), 0);
  m_demandKind = 0;
  complete(GuestAction::choose);
  return true;
}

void GCharacter::ChangeState_MOVE_IN_ADVICE() {
  removeBalloon();
  m_adviceGiven = true;
  complete(PasserbyAction::standForAdvice, AI_ADVICE_DOING);
}

void GCharacter::ChangeState_ADVICE_WAIT() {
  removeBalloon();
  complete(GuestAction::listenToAdvice, AI_ADVICE_DOING);
}

bool GCharacter::ChangeState_ADVICE_DONE(int result) {
  if (m_curAIWork != AI_ADVICE_DOING) return false;
  m_adviceResult = result;
  const int customersStep = result ? GuestAction::thankForAdvice : GuestAction::adviceWasMissed;
  const int passerbysStep = result ? PasserbyAction::thankForAdvice : PasserbyAction::resumeWalk;
  complete(m_peopleType == customer ? customersStep : passerbysStep, AI_ADVICE_DONE);
  return true;
}

bool GCharacter::ChangeState_COLLECT_WAIT(int experience) {
  // A clerk who is still standing next to a chair has to walk away first, because the next clerk needs that tile.
  const bool isIdling = m_nextAIState >= ClerkAction::beginIdling && m_nextAIState <= ClerkAction::idleAgain;
  if (!isFree() || !isIdling || isOnTheWay()) return false;
  removeBalloon();
  ShopRewards::current().showCollecting(*this, experience);
  complete(HairAction::waitToCollect, AI_COLLECT_WAIT);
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
  m_licenseSex = m_licenseKind = nobody;
  complete(HairAction::beginIdling, AI_NEED_WORK);
  return true;
}
