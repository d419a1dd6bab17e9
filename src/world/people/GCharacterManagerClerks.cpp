#include <algorithm>
#include <iterator>

#include "src/data/inventories/WorkInven.h"
#include "src/data/tables/Licences.h"
#include "src/world/people/GCharacterManager.h"
#include "src/world/people/HairAction.h"
#include "src/world/people/mindTools.h"

using namespace mind;

namespace {

/// Whether the shop has the furniture for the clerk's licence. If `isFree` is true, a piece also has to be free.
bool hasFurnitureFor(const GCharacter& clerk, bool isFree) {
  if (clerk.m_licenseKind < 0 || clerk.m_licenseKind >= std::ssize(furniture::kindForLicence)) return false;
  const int kind = furniture::kindForLicence[clerk.m_licenseKind];
  return isFree ? furnitureManager().getLocationFree(kind) : furnitureManager().getLocationShop(kind);
}

bool hasWorkFor(int sex, const GCharacter& person) {
  return person.isClerk() && person.hasWork() && person.Is_CanLicense(sex);
}

bool canServe(int sex, GCharacterManager::Wait wait, const GCharacter& person) {
  return hasWorkFor(sex, person) && (wait != GCharacterManager::none || person.isFree()) &&
         hasFurnitureFor(person, wait != GCharacterManager::untilBothAreFree);
}

/// The licence of a random clerk, but if possible not the same clerk as last time.
const LicenseData* licenceOfRandomClerk(const std::vector<const GCharacter*>& clerks) {
  static int last = GCharacter::nobody;
  if (clerks.empty()) return nullptr;
  std::vector<const GCharacter*> rested;
  std::ranges::copy_if(clerks, std::back_inserter(rested), [](auto* clerk) { return clerk->m_chaIndex != last; });
  const auto& choice = rested.empty() ? clerks : rested;
  const GCharacter& clerk = *choice[static_cast<size_t>(random(std::ssize(choice)))];
  last = clerk.m_chaIndex;
  return clerk.make_License();
}

}  // namespace

void GCharacterManager::giveWork(int clerkId, int licence, int customers) {
  GCharacter* clerk = clerkWithId(clerkId);
  if (!clerk) return;
  clerk->setM_can_serv_id(licence, customers);
  if (clerk->isFree()) clerk->complete(HairAction::acceptWork);
}

bool GCharacterManager::WorkTimeOver(int clerkId) {
  const GCharacter* clerk = clerkWithId(clerkId);
  if (!clerk || !clerk->canLeave()) return false;
  deletePlayer(clerk->m_chaIndex);
  return true;
}

bool GCharacterManager::Set_Clerk_Collect(int clerkId, int mode, int experience) {
  GCharacter* clerk = clerkWithId(clerkId);
  if (!clerk) return false;
  return mode == showExperience ? clerk->ChangeState_COLLECT_WAIT(experience) : clerk->ChangeState_COLLECT_REQUEST();
}

void GCharacterManager::Set_Clerk_Collect_Clear(int clerkId) {
  if (GCharacter* clerk = clerkWithId(clerkId)) clerk->ChangeState_COLLECT_CLEAR();
}

int GCharacterManager::ClerkTotalHaveLicense() const {
  return static_cast<int>(std::ranges::count_if(people_, [](const Ptr<GCharacter>& person) {
    return person->isClerk() && person->hasWork() && person->Is_Clerk_License();
  }));
}

int GCharacterManager::GetClerkCount() const {
  return static_cast<int>(std::ranges::count_if(people_, [](const Ptr<GCharacter>& person) {
    return person->isClerk() && !person->isShopClerk() && person->m_workType != noJob;
  }));
}

const LicenseData* GCharacterManager::licenceOfClerk(int sex, Wait wait) const {
  std::vector<const GCharacter*> clerks;
  for (const auto& person : people_)
    if (canServe(sex, wait, *person)) clerks.push_back(person);
  return licenceOfRandomClerk(clerks);
}

const LicenseData* GCharacterManager::getM_ClerkHaveLicense(int sex) const {
  std::vector<const GCharacter*> clerks;
  for (const auto& person : people_)
    if (hasWorkFor(sex, *person)) clerks.push_back(person);
  return licenceOfRandomClerk(clerks);
}

const LicenseData* GCharacterManager::getM_ClerkHaveLicense_Number(int sex, Wait wait, int skip) const {
  for (const auto& person : people_)
    if (canServe(sex, wait, *person) && skip-- == 0) return person->make_License();
  return nullptr;
}

bool GCharacterManager::Can_Use_ClerkHaveLicenseAndFur(int sex) const {
  return std::ranges::any_of(people_, [&](const Ptr<GCharacter>& person) {
    return person->isClerk() && person->Is_CanLicense(sex) && hasFurnitureFor(*person, /*isFree=*/false);
  });
}

template <class Condition>
bool GCharacterManager::reserveClerk(Condition canCome, int customer) {
  for (size_t i = 0; i < people_.size(); ++i) {
    const size_t index = (nextClerk_ + i) % people_.size();
    GCharacter& person = *people_[index];
    if (!person.isClerk() || !canCome(person)) continue;
    person.reserveFor(customer);
    nextClerk_ = index + 1;
    return true;
  }
  return false;
}

/// Reserves a clerk for the customer.
GCharacterManager::Reservation GCharacterManager::GetFreeClerk(int step, int licence, int customer) {
  const Service* service = services::of(step);
  if (!service) return nobodyIsFree;
  if (clerkOf(customer)) return reserved;  // an earlier attempt has already reserved a clerk
  const auto hasJob = [&](const GCharacter& clerk) { return clerk.canDo(service->job); };
  if (isVisitingFriend()) {
    const auto isFree = [&](const GCharacter& clerk) { return hasJob(clerk) && clerk.isFree(); };
    return reserveClerk(isFree, customer) ? reserved : nobodyIsFree;
  }
  const bool anyStylistCan = step == shampoo || step == dry;
  if (!anyStylistCan && !WorkInven::getInstance()->IsCanWork(licence)) return nobodyCan;
  if (reserveClerk([&](const GCharacter& clerk) { return hasJob(clerk) && clerk.canBeReserved(); }, customer))
    return reserved;
  const auto helpsOut = [&](const GCharacter& clerk) { return hasJob(clerk) && clerk.canHelpOut(); };
  return anyStylistCan && reserveClerk(helpsOut, customer) ? reserved : nobodyIsFree;
}

/// Cancels the reservation of the customer's clerk.
void GCharacterManager::setUnusedFClerk(int customer) {
  forEachClerkOf(customer, [](GCharacter& clerk) {
    clerk.m_occupied_char_id = nobody;
    // There is no customer left who could end the service.
    if (clerk.nextStep() == HairAction::keepServing) clerk.complete(HairAction::standBy);
  });
}
