#include "src/world/people/GCharacterManager.h"

#include <algorithm>
#include <numeric>
#include <utility>

#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/people/NpcAI.h"
#include "src/world/people/shopClock.h"

GCharacterManager::GCharacterManager() : freeSlots_(maxPeople) { std::iota(freeSlots_.begin(), freeSlots_.end(), 0); }

GCharacter* GCharacterManager::addChar(int peopleType, int sex, int outfit, int job) {
  if (freeSlots_.empty()) return nullptr;
  const int slot = freeSlots_.back();
  freeSlots_.pop_back();
  auto* person = new GCharacter(slot, sex, peopleType, job);
  people_.push_back(person);
  slots_[static_cast<size_t>(slot)] = person;
  if (peopleType != people::clerk) person->setCharClothType(outfit);
  return person;
}

GCharacter* GCharacterManager::getM_character(int slot) const {
  return slot >= 0 && slot < maxPeople ? slots_[static_cast<size_t>(slot)] : nullptr;
}

void GCharacterManager::characterDelete() {
  for (const int slot : std::exchange(leavingSlots_, {})) {
    const Ptr<GCharacter> person = getM_character(slot);
    if (!person) continue;  // deletePlayer() has been called twice
    Del_Char_WantList(*person);
    std::erase(itemQueue_, slot);
    setUnusedFClerk(slot);  // cancels the reservation of this customer's clerk
    CFurnitureMng::sharedMng()->setUnusedForAI(slot);
    person->leaveMap();
    slots_[static_cast<size_t>(slot)] = nullptr;
    freeSlots_.push_back(slot);
    std::erase_if(people_, [&](const Ptr<GCharacter>& other) { return other.get() == person.get(); });
  }
}

void GCharacterManager::deleteAllPlayer() {
  for (const auto& person : people_) person->leaveMap();
  people_.clear();
  slots_.fill(nullptr);
  freeSlots_.resize(maxPeople);
  std::iota(freeSlots_.begin(), freeSlots_.end(), 0);
  leavingSlots_.clear();
  itemQueue_.clear();
  for (auto& queue : queues_) queue.clear();
  CFurnitureMng::sharedMng()->resetAllUsingValueForAllFurniture();
}

void GCharacterManager::updateAniFrame(float seconds) {
  shopClock::advance(seconds);
  // People who are added during the loop start in the next frame.
  for (size_t i = 0, count = people_.size(); i < count; ++i) people_[i]->updateAniFrame(seconds);
}

bool GCharacterManager::IsCharExist(IntPoint tile) const {
  return std::ranges::any_of(people_, [&](const Ptr<GCharacter>& person) {
    return person->m_currTile == tile || (person->isOnTheWay() && person->m_target == tile);
  });
}

GCharacter* GCharacterManager::clerkWithId(int clerkId) const {
  const auto clerk = std::ranges::find_if(
      people_, [&](const Ptr<GCharacter>& person) { return person->isClerk() && person->m_clerkId == clerkId; });
  return clerk == people_.end() ? nullptr : clerk->get();
}

GCharacter* GCharacterManager::clerkOf(int customer) const {
  const auto clerk =
      std::ranges::find_if(people_, [&](const Ptr<GCharacter>& person) { return person->isServing(customer); });
  return clerk == people_.end() ? nullptr : clerk->get();
}

CzupCharacter* GCharacterManager::copyCharacterWithIndex(int slot) const {
  const GCharacter* person = getM_character(slot);
  if (!person) return nullptr;
  constexpr int standing = 545;  // number of the animation
  auto* copy = new CzupCharacter;
  copy->prepareForRendering(person->m_sex);
  copy->dressLike(person->m_zupCharacter->getClothesInfo());
  copy->readyToRender(person->m_sex, standing);
  return copy;
}

void GCharacterManager::CreateClerkName() {
  for (const auto& person : people_)
    if (person->isClerk()) person->m_nameBalloon = PersonBalloons::current().AddNameBalloonWithJob(*person);
}
