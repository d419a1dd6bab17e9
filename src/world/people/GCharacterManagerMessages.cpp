#include <algorithm>

#include "src/data/ZupGameData.h"
#include "src/data/tables/Staff.h"
#include "src/world/people/GCharacterManager.h"
#include "src/world/people/HairAction.h"
#include "src/world/people/mindTools.h"

using namespace mind;

namespace {

/// Decides at random whether a clerk gets a tip. If fewer customers come, each of them is more likely to give one.
bool isTipped() {
  const float minutes = static_cast<float>(player().getM_createClientTime()) / 60;
  return happensByChance(static_cast<int>(minutes * rules().ClerkTip_chance * 100));
}

/// Gives the player the clerk's tip. It is always the same for the same clerk.
void giveTipToPlayer(const GCharacter& clerk) {
  const NpcData* row = NpcManager::getInstance()->getItemByNpcID(clerk.m_npcId);
  constexpr int gold = 0, experience = 1;  // indexes in `tip`
  if (row && (row->tip[gold] > 0 || row->tip[experience] > 0))
    ShopRewards::current().giveTip(clerk, std::max(row->tip[gold], 0), std::max(row->tip[experience], 0));
}

/// The tile to which the customer calls the clerk. `work` says whether that is at the furniture for the next step
/// (AI_MOVETO_SITSIDE), or where the customer is now.
std::optional<IntPoint> clerkTileFor(const GCharacter& customer, Work work) {
  if (work == AI_MOVETO_SITSIDE) return customer.Get_Service_Side();
  if (customer.m_curTargetKind == furniture::sofa) return customer.Get_My_Front();
  return customer.Get_Cur_Service_front();
}

}  // namespace

void GCharacterManager::Call_Clerk_Position(GCharacter& customer) {
  GCharacter* clerk = clerkOf(customer.m_chaIndex);
  const auto side = customer.Get_Service_Side();
  if (clerk && side) clerk->teleportTo(*side);
}

bool GCharacterManager::Call_Clerk_Move(GCharacter& customer, Work work) {
  GCharacter* clerk = clerkOf(customer.m_chaIndex);
  const auto place = clerkTileFor(customer, work);
  if (!clerk || !clerk->GuestToClerk_Move(place, work, customer.m_waitService)) return false;
  // The clerk who has done the previous step may still be waiting on that tile. continueWith() ends this wait early,
  // so that the clerk walks away now.
  for (const auto& other : people_)
    if (other->isClerk() && other->isFree() && other->nextStep() == HairAction::checkReservation &&
        other->m_currTile == *place)
      other->continueWith(HairAction::checkReservation);
  return true;
}

bool GCharacterManager::Call_Clerk_Service(const GCharacter& customer) {
  GCharacter* clerk = clerkOf(customer.m_chaIndex);
  if (clerk) clerk->GuestToClerk_ServiceOrder(customer.m_waitService);
  return clerk;
}

void GCharacterManager::Call_Guest_NextOrder(int customer, Notice notice) {
  if (GCharacter* guest = getM_character(customer)) guest->ClerkToGuest_NextOrder(notice);
}

void GCharacterManager::Call_Clerk_AlertState(int customer, Alert alert, int variant) {
  if (GCharacter* clerk = clerkOf(customer)) clerk->Set_Clerk_AlertState(alert, variant);
}

void GCharacterManager::Stop_Clerk_Service(const GCharacter& customer) {
  GCharacter* clerk = clerkOf(customer.m_chaIndex);
  if (!clerk) return;
  const ServiceStep* service = services::of(customer.m_waitService);
  const bool walksAway = service && service->clerkLeavesAfterwards;
  if (walksAway) clerk->continueWith(HairAction::wander, AI_WORK_END_MOVE);
  else clerk->continueWith(HairAction::standBy, AI_READY_WORK);
  clerk->ClearWork();
  if (!isVisitingFriend() && isTipped()) giveTipToPlayer(*clerk);
}

void GCharacterManager::CreateMentToGuest(int customer, int kind, int line, int sex) {
  if (GCharacter* guest = getM_character(customer)) guest->speech.CreateMentReply(kind, line, sex);
}

void GCharacterManager::CreateMentToClerk(const GCharacter& customer, int kind, int line, int sex) {
  if (GCharacter* clerk = clerkOf(customer.m_chaIndex)) clerk->speech.CreateMentReply(kind, line, sex);
}

void GCharacterManager::Add_Clerk_Call(GCharacter& customer) {
  for (const auto& person : people_)
    if (person->canBringItem() &&
        person->GuestToClerk_ItemCall(customer.Get_My_Front(), customer.m_chaIndex, customer.m_demandKind))
      return;
  if (std::ranges::find(itemQueue_, customer.m_chaIndex) == itemQueue_.end())
    itemQueue_.push_back(customer.m_chaIndex);
}

int GCharacterManager::Get_Clerk_Call() {
  while (!itemQueue_.empty()) {
    const int customer = itemQueue_.front();
    itemQueue_.erase(itemQueue_.begin());
    const GCharacter* guest = getM_character(customer);
    if (guest && guest->work() == AI_ITEM_SERV_WAIT) return customer;
  }
  return nobody;
}

bool GCharacterManager::Pop_Clerk_Call(GCharacter& clerk, int customer) {
  const GCharacter* guest = getM_character(customer);
  return guest && clerk.GuestToClerk_ItemCall(guest->Get_My_Front(), customer, guest->m_demandKind);
}

bool GCharacterManager::Complete_Call(int customer) {
  GCharacter* guest = getM_character(customer);
  return guest && guest->ClerkToGuest_GiveItem();
}
