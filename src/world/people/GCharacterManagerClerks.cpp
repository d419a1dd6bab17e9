#include <algorithm>
#include <iterator>

#include "src/data/inventories/WorkInven.h"
#include "src/data/tables/Licences.h"
#include "src/world/people/GCharacterManager.h"
#include "src/world/people/HairAction.h"
#include "src/world/people/mindTools.h"

using namespace mind;

namespace {

/// Whether the shop has the furniture for the clerk's licence. If `mustBeFree` is true, furniture that somebody is
/// using doesn't count.
bool hasFurnitureFor(const GCharacter& clerk, bool mustBeFree) {
  if (clerk.m_licenseKind < 0 || clerk.m_licenseKind >= std::ssize(furniture::furnitureForService)) return false;
  const int kind = furniture::furnitureForService[clerk.m_licenseKind];
  return mustBeFree ? furnitureManager().getLocationFree(kind) : furnitureManager().getLocationShop(kind);
}

bool hasWorkFor(int sex, const GCharacter& person) {
  return person.isClerk() && person.hasWork() && person.Is_CanLicense(sex);
}

/// Whether this is a clerk who can serve a customer of that sex. `wait` says whether the customer can wait until the
/// clerk is free, or until the clerk and a seat are free.
bool canServe(int sex, GCharacterManager::Wait wait, const GCharacter& person) {
  const bool mustClerkBeFree = wait == GCharacterManager::noWait;
  const bool mustSeatBeFree = wait != GCharacterManager::untilClerkAndSeatAreFree;
  return hasWorkFor(sex, person) && (person.isFree() || !mustClerkBeFree) && hasFurnitureFor(person, mustSeatBeFree);
}

/// Returns the licence of a random clerk from the list, or null if the list is empty. If possible, this isn't the
/// clerk who was chosen last time.
const LicenseData* licenceOfRandomClerk(const std::vector<const GCharacter*>& clerks) {
  static int lastClerk = GCharacter::nobody;
  if (clerks.empty()) return nullptr;
  std::vector<const GCharacter*> otherClerks;
  std::ranges::copy_if(clerks, std::back_inserter(otherClerks),
                       [](auto* clerk) { return clerk->m_chaIndex != lastClerk; });
  const auto& candidates = otherClerks.empty() ? clerks : otherClerks;
  const GCharacter& clerk = *candidates[static_cast<size_t>(random(std::ssize(candidates)))];
  lastClerk = clerk.m_chaIndex;
  return clerk.make_License();
}

}  // namespace

void GCharacterManager::giveWork(int clerkId, int licence, int customers) {
  GCharacter* clerk = clerkWithId(clerkId);
  if (!clerk) return;
  clerk->setM_can_serv_id(licence, customers);
  if (clerk->isFree()) clerk->continueWith(HairAction::acceptWork);
}

/// Removes a clerk whose contract has ended, unless the clerk can't leave yet.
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
    return person->isClerk() && !person->isShopMaster() && person->m_workType != noJob;
  }));
}

const LicenseData* GCharacterManager::licenceOfAvailableClerk(int sex, Wait wait) const {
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

const LicenseData* GCharacterManager::getM_ClerkHaveLicense_Number(int sex, Wait wait, int clerksToSkip) const {
  for (const auto& person : people_)
    if (canServe(sex, wait, *person) && clerksToSkip-- == 0) return person->make_License();
  return nullptr;
}

bool GCharacterManager::Can_Use_ClerkHaveLicenseAndFur(int sex) const {
  return std::ranges::any_of(people_, [&](const Ptr<GCharacter>& person) {
    return person->isClerk() && person->Is_CanLicense(sex) && hasFurnitureFor(*person, /*mustBeFree=*/false);
  });
}

/// Reserves a clerk for whom `isSuitable` returns true. Each search begins after the clerk who was reserved last, so
/// that all clerks get their turn.
template <class Condition>
bool GCharacterManager::reserveClerk(Condition isSuitable, int customer) {
  for (size_t i = 0; i < people_.size(); ++i) {
    const size_t index = (nextClerkIndex_ + i) % people_.size();
    GCharacter& person = *people_[index];
    if (!person.isClerk() || !isSuitable(person)) continue;
    person.reserveFor(customer);
    nextClerkIndex_ = index + 1;
    return true;
  }
  return false;
}

GCharacterManager::Reservation GCharacterManager::GetFreeClerk(int step, int licence, int customer) {
  const ServiceStep* service = services::of(step);
  if (!service) return noClerkIsFree;
  if (clerkOf(customer)) return reserved;  // an earlier attempt has already reserved a clerk
  const auto hasJob = [&](const GCharacter& clerk) { return clerk.canDoJob(service->job); };
  if (isVisitingFriend()) {  // anybody with the right job will do, even without work
    const auto isFree = [&](const GCharacter& clerk) { return hasJob(clerk) && clerk.isFree(); };
    return reserveClerk(isFree, customer) ? reserved : noClerkIsFree;
  }
  const bool anyStylistCan = step == shampoo || step == dry;
  if (!anyStylistCan && !WorkInven::getInstance()->IsCanWork(licence)) return noClerkHasLicence;
  if (reserveClerk([&](const GCharacter& clerk) { return hasJob(clerk) && clerk.canBeReserved(); }, customer))
    return reserved;
  // Clerks without work can wash and dry hair, too.
  const auto helpsOut = [&](const GCharacter& clerk) { return hasJob(clerk) && clerk.canHelpOut(); };
  return anyStylistCan && reserveClerk(helpsOut, customer) ? reserved : noClerkIsFree;
}

/// Cancels the reservation of the customer's clerk.
void GCharacterManager::setUnusedFClerk(int customer) {
  GCharacter* clerk = clerkOf(customer);
  if (!clerk) return;
  clerk->m_occupied_char_id = nobody;
  // There is no customer left who could end the service.
  if (clerk->nextStep() == HairAction::keepServing) clerk->continueWith(HairAction::standBy);
}
