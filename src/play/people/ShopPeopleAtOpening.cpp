#include <array>

#include "src/data/Account.h"
#include "src/data/PlayState.h"
#include "src/data/Shop.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/inventories/WorkInven.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/serverTime.h"
#include "src/play/PlayHost.h"
#include "src/play/balloons/CIconCollectingMng.h"
#include "src/play/people/ShopPeople.h"
#include "src/ui/faces/UserPhotoSprite.h"
#include "src/world/people/ClerkAction.h"
#include "src/world/people/DecoPopPoint.h"
#include "src/world/people/GuestAction.h"
#include "src/world/people/mindTools.h"

// Fills the shop when it opens: with its clerks, and with customers who are already being served or waiting.

using namespace mind;

namespace {

/// How many clerks the next customer has to skip, because earlier customers have chosen them. There is one number for
/// each GCharacterManager::Wait: for clerks who are free now, for those who are free soon, and so on.
using SkippedClerks = std::array<int, GCharacterManager::waitsShortestFirst.size()>;

/// Chooses the service that a customer wants, and returns its licence. A clerk who is free soon is preferred.
/// `skipped` prevents all customers from choosing the same clerk.
const LicenseData* chooseService(int sex, SkippedClerks& skipped) {
  if (isVisitingFriend()) return LicenseInven::getInstance()->getOwnListByRandomOne(sex);
  for (const auto wait : GCharacterManager::waitsShortestFirst)
    if (const auto* licence = characterManager().getM_ClerkHaveLicense_Number(sex, wait, skipped[wait])) {
      ++skipped[wait];
      return licence;
    }
  return characterManager().getM_ClerkHaveLicense(sex);  // of any clerk, however long the customer has to wait
}

/// Puts the customer onto a chair and calls a clerk. Returns false if no clerk or no chair is free.
bool beginService(GCharacter& guest) {
  guest.make_direct_serv_AI();  // leaves out the first steps if there is no free furniture for them
  guest.make_next_serv_AI();    // chooses the next step of the service, for which the customer now waits
  if (characterManager().GetFreeClerk(guest.m_waitService, guest.m_license->LicenseNum, guest.m_chaIndex) !=
      GCharacterManager::reserved)
    return false;
  const auto chair = furnitureManager().getLocationForAI(guest.m_nextTargetKind, guest.m_chaIndex);
  if (!chair) {
    characterManager().setUnusedFClerk(guest.m_chaIndex);  // frees the reserved clerk
    return false;
  }
  guest.m_curTargetKind = guest.m_nextTargetKind;
  guest.teleportTo(*chair);
  guest.continueWith(GuestAction::sitDownForService, AI_SERV_MOVE);
  characterManager().Call_Clerk_Position(guest);                 // puts the clerk beside the chair
  characterManager().Call_Clerk_Move(guest, AI_MOVETO_SITSIDE);  // lets the clerk get ready there
  return true;
}

void waitForTurn(GCharacter& guest) {
  guest.m_waitService = noStep;
  if (const auto seat = furnitureManager().getLocationForAI(furniture::sofa, guest.m_chaIndex)) {
    guest.m_curTargetKind = furniture::sofa;
    guest.teleportTo(*seat);
    guest.continueWith(GuestAction::sitDown);
  } else {
    guest.teleportTo(map().customersDoor()->tile());
    guest.continueWith(GuestAction::lookForSeat);
  }
}

}  // namespace

std::vector<std::pair<int, int>> ShopPeople::firstClothes(int sex) {
  using enum CzupCharacter::Slot;
  if (sex == man) return {{face, 2}, {hair, 9}, {feet, 136}, {chest, 62}, {hips, 187}};
  return {{face, 1}, {hair, 14}, {feet, 153}, {chest, 20}, {hips, 215}};
}

void ShopPeople::allUserCreate() {
  if (isVisitingFriend()) letEverybodyIn();
  else PlayHost::current().requestClerks();
}

Clerk ShopPeople::createShopMaster(int sex) {
  Clerk master;
  master.npcId = GCharacter::nobody;
  master.name = Account::current().nickname;
  master.job = shopMasterJob;
  master.gender = sex;
  master.clothes = firstClothes(sex);
  return master;
}

void ShopPeople::createAvatar(int sex) {
  Shop::shown().clerks.push_back(createShopMaster(sex));
  clerkCreate();
}

void ShopPeople::letEverybodyIn() {
  if (PlayState::current().isFurnishingShop) return;
  processForAllClerkCreate();
  addPlayersInShop();
  scheduleStateBalloon();
}

void ShopPeople::processForAllClerkCreate() {
  if (Shop::shown().clerks.empty()) return;
  deleteAllPlayer();
  // The marks of finished work disappear with the clerks. BackCollectingWork() lets them appear again later.
  WorkInven::getInstance()->BackCollectingWork();
  CIconCollectingMng::sharedMng()->DeleteIconAll();
  clerkCreate();
  AddPasserByStand();
}

void ShopPeople::sendEverybodyAway() {
  unscheduleStateBalloon();
  WorkInven::getInstance()->BackCollectingWork();  // the marks of finished work appear again later
  CIconCollectingMng::sharedMng()->DeleteIconAll();
  deleteAllPlayer();
}

void ShopPeople::clerkCreate() {
  const Furniture* door = map().customersDoor();
  const IntPoint entrance = door ? door->tile() : grid::shopTile(0, 0);
  for (Clerk& clerk : Shop::shown().clerks) {
    const IntPoint tile = ClerkAction::randomFreeTile(entrance, /*mayShareTile=*/true).value_or(entrance);
    GCharacter* person = characterManager().addChar(people::clerk, clerk.gender, 0, clerk.job);
    if (!person) break;
    person->m_clerkId = clerk.id;
    person->m_npcId = clerk.npcId;
    person->setM_NickName(clerk.name);
    person->m_zupCharacter->dressLike(CzupCharacter::itemsFromRecord(clerk.clothes));
    showOnMap(*person, tile);
    person->m_nameBalloon = PersonBalloons::current().AddNameBalloonWithJob(*person);
    const WorkData* work = WorkInven::getInstance()->work_get_live(clerk.id);
    // Only the device knows when a clerk's work is done, so the server's list can be out of date.
    clerk.license = WorkInven::getInstance()->work_get_License(clerk.id);
    if (work) person->setM_can_serv_id(work->nLicenseID, work->nWorkCount - work->nDoneCount);
    else person->setM_can_serv_id(0, 0);
    person->continueWith(ClerkAction::beginIdling);
    // Each clerk is reported whenever the shop opens. The quests take this into account (QuestBookProgress.cpp).
    if (!isVisitingFriend()) QuestBook::getInstance()->Change_Quest_Value(QuestKind::clerkHired, clerk.npcId, 1);
  }
  if (isVisitingFriend()) return;
  UserPhotoSprite::updatePlayerFaces();
  DecoPopPoint::UpdatePopularPoint();
  // The server doesn't know how long the clerks' work takes. For work that was given on another device, the time has
  // to be estimated.
  WorkInven::getInstance()->estimateUnitTimes();
}

void ShopPeople::addPlayersInShop() {
  const auto door = map().getDoorOpenPosition();
  const int clerkCount =
      isVisitingFriend() ? characterManager().GetClerkCount() : characterManager().ClerkTotalHaveLicense();
  SkippedClerks skipped{};
  // Without a door, customers can't enter the shop.
  for (int i = 0; door && i < clerkCount; ++i) {
    GCharacter* guest = addCustomer();
    if (!guest) break;
    const int skippedBefore = skipped[GCharacterManager::noWait];
    guest->m_license = chooseService(guest->m_sex, skipped);
    // chooseService() has counted the chosen clerk as one to skip. If the service begins at once, this clerk is busy,
    // and the search for the next customer doesn't find busy clerks anyway. So the clerk isn't counted then.
    if (guest->m_license && beginService(*guest)) skipped[GCharacterManager::noWait] = skippedBefore;
    else waitForTurn(*guest);
  }
  reorderObjectInShop();
}

void ShopPeople::getLeftTime() {
  const auto hasContractEnded = [](const Clerk& clerk) {
    return clerk.isTemporary && ZupUtility::calcRemainTimeForSec(clerk.hiredUntil) <= 0;
  };
  Shop& shop = Shop::shown();
  std::erase_if(shop.idleClerks, hasContractEnded);  // hired, but without a job in the shop
  // WorkTimeOver() also removes the clerk from the map. If the clerk can't leave yet, it only returns false.
  const auto leavingCount = std::erase_if(shop.clerks, [&](const Clerk& clerk) {
    return hasContractEnded(clerk) && characterManager().WorkTimeOver(clerk.id);
  });
  if (leavingCount > 0) DecoPopPoint::UpdatePopularPoint();
}
