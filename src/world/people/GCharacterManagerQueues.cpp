#include <algorithm>

#include "src/world/people/GuestAction.h"
#include "src/world/people/mindTools.h"

using namespace mind;

namespace {

/// Whether the person is only sitting and waiting for the next step, and can therefore move to another seat.
bool isBetweenSteps(const GCharacter& person) {
  const int next = person.nextStep();
  return (person.work() == AI_NORMAL_WAIT || person.work() == AI_SERV_END_WAIT) &&
         (next == GuestAction::seekService || next == GuestAction::waitIsOver ||
          next == GuestAction::waitBetweenSteps);
}

/// Dyeing and cutting need the same chairs, so the customers wait in the same queue.
int queueStep(int step) { return step == dye ? cut : step; }

}  // namespace

std::vector<int>& GCharacterManager::queueFor(int step) { return queues_.at(static_cast<size_t>(queueStep(step))); }

bool GCharacterManager::Can_Service_Now(GCharacter& customer) {
  const int step = customer.m_waitService;
  if (!services::of(step)) return false;
  std::vector<int>& queue = queueFor(step);
  if (std::ranges::find(queue, customer.m_chaIndex) == queue.end()) {
    customer.m_wantListService = step;
    queue.push_back(customer.m_chaIndex);
  }
  // Drying needs the same chairs as cutting, and customers with wet hair come first.
  if (queueStep(step) == cut && !queueFor(dry).empty()) return false;
  return queue.front() == customer.m_chaIndex;
}

void GCharacterManager::Del_Char_WantList(GCharacter& customer) {
  const int step = customer.m_wantListService;
  customer.m_wantListService = noStep;
  if (services::of(step) && std::erase(queueFor(step), customer.m_chaIndex) > 0) Compute_Service_Order();
}

GCharacter* GCharacterManager::findSwapPartner(const GCharacter& customer) const {
  const auto other = std::ranges::find_if(people_, [&](const Ptr<GCharacter>& person) {
    return isBetweenSteps(*person) && person->m_curTargetKind == customer.m_nextTargetKind &&
           person->m_nextTargetKind == customer.m_curTargetKind;
  });
  return other == people_.end() ? nullptr : other->get();
}

/// Whether the customer can get a seat of that kind: a free one, one that the customer has already reserved, or that
/// of a customer who can swap seats.
bool GCharacterManager::hasSeatFor(const GCharacter& customer, int furniture) const {
  return furnitureManager().getLocationFree(furniture) ||
         furnitureManager().reservedPiece(customer.m_chaIndex, furniture) || findSwapPartner(customer);
}

/// Lets the first customer in the queue for a step try to begin it, if there is a seat. Returns whether the customer
/// tries.
bool GCharacterManager::callNextCustomer(int step) {
  const std::vector<int>& queue = queueFor(step);
  if (queue.empty()) return false;
  GCharacter& first = *getM_character(queue.front());
  return hasSeatFor(first, services::of(step)->furniture) && first.ChangeState_SERVICE_START();
}

void GCharacterManager::Compute_Service_Order() {
  // Only one customer for a hair stylist is called at a time. Those who have almost finished their visit come first.
  for (const int step : {dry, shampoo, perm, cut})
    if (callNextCustomer(step)) break;
  for (const int step : {nail, makeup, massage, tanning, footcare, spa, henna}) callNextCustomer(step);
}

bool GCharacterManager::Is_Guest_Doing_Service() const {
  return std::ranges::any_of(std::array{dry, shampoo, perm},
                             [this](int step) { return !queues_.at(static_cast<size_t>(step)).empty(); });
}
