#include <algorithm>

#include "src/data/inventories/WorkInven.h"
#include "src/data/tables/Licences.h"
#include "src/world/people/GCharacter.h"
#include "src/world/people/Services.h"

using namespace people;

namespace {

const WorkInven& works() { return *WorkInven::getInstance(); }

}  // namespace

void GCharacter::setM_can_serv_id(int licence, int customers) {
  m_can_serv_id = licence;
  if (const LicenseData* row = make_License()) {
    m_licenseSex = row->customerGender;
    m_licenseKind = row->Kind;
  }
  if (!isFree()) return;  // the clerk is still busy with a customer
  const bool needsLicence = m_workType != shopMasterJob && m_workType != noJob;
  m_curAIWork = !needsLicence || (licence && customers) ? AI_READY_WORK : AI_NEED_WORK;
}

const LicenseData* GCharacter::make_License() const {
  return m_can_serv_id > 0 ? LicenseManager::getInstance()->getItemByID(m_can_serv_id) : nullptr;
}

bool GCharacter::Is_Clerk_License() const { return works().work_get_License(m_clerkId) > 0; }

bool GCharacter::Is_Clerk_Collecting() const { return works().work_is_collect(m_clerkId); }

bool GCharacter::Is_Clerk_Working() const {
  if (!isClerk()) return false;
  // Finished work counts as the current work until its experience is collected.
  if (isWaitingForWork()) return Is_Clerk_Collecting();
  return m_curAIWork != AI_SELECT_WORK && (!isShopMaster() || Is_Clerk_License());
}

int GCharacter::Get_Live_Clerk_WorkID() const {
  const WorkData* running = isClerk() ? works().work_get_live(m_clerkId) : nullptr;
  return running ? running->nWorkID : none;
}

bool GCharacter::Is_CanLicense(int sex) const { return m_licenseSex == both || m_licenseSex == sex; }

bool GCharacter::isServing(int customer) const {
  const bool onlyBringsItem = m_demandKind != 0;  // coffee, a magazine or a cookie
  return customer != nobody && isClerk() && !onlyBringsItem && m_occupied_char_id == customer;
}

bool GCharacter::hasWork() const { return works().getWorkCount(m_clerkId) > 0; }

bool GCharacter::showsExperience() const {
  return m_curAIWork == AI_COLLECT_WAIT || m_curAIWork == AI_COLLECT_REQUEST;
}

bool GCharacter::canLeave() const {
  return isFree() && (isShopMaster() || (isWaitingForWork() && !Is_Clerk_Collecting()));
}

bool GCharacter::canBeReserved() const {
  return !isWaitingForWork() && m_curAIWork != AI_SELECT_WORK && isFree() && hasWork();
}

bool GCharacter::canHelpOut() const { return (isWaitingForWork() || m_curAIWork == AI_READY_WORK) && isFree(); }

bool GCharacter::canDoJob(int job) const {
  if (m_workType == job) return true;
  if (!isShopMaster() || !hasWork()) return false;
  const auto steps = services::stepsFor(m_licenseKind);
  return std::ranges::any_of(steps, [=](int step) { return services::of(step)->job == job; });
}

bool GCharacter::canBringItem() const { return isShopMaster() && isFree() && !showsExperience(); }

void GCharacter::reserveFor(int customer) {
  m_occupied_char_id = customer;
  if (isWaitingForWork()) m_curAIWork = AI_READY_WORK;  // the clerk stops asking the player for work
}

void GCharacter::ClearWork() {
  m_waitService = noStep;
  m_occupied_char_id = nobody;
}
