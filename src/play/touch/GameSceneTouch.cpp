#include "src/play/touch/GameSceneTouch.h"

#include <algorithm>

#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/quests/QuestBook.h"
#include "src/play/ActivitySave.h"
#include "src/play/Decorating.h"
#include "src/play/balloons/CCareMng.h"
#include "src/play/balloons/CIconFurnitureStandMng.h"
#include "src/play/hud/CabinetSigns.h"
#include "src/play/touch/PeopleTouch.h"
#include "src/play/touch/isUnderFinger.h"
#include "src/ui/Screen.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/map/underFinger.h"
#include "src/world/people/GCharacterManager.h"
#include "src/world/people/ShopAction.h"

namespace {

bool isInOwnShop() { return !isVisitingFriend(); }

bool tapCareBalloon(Point point) { return CCareMng::sharedMng()->touchEndedWithLocation(point); }

/// The signs around the shop offer to enlarge it: a tap opens the furniture shop on the tab with extensions.
bool tapExtensionSign(Point point) {
  constexpr int extensionsTab = 3;
  if (!furnitureUnderFinger(point, &Furniture::isExtensionSign)) return false;
  if (!QuestBook::getInstance()->isTutorialRunning()) Decorating::current().openFurnitureShopAtTab(extensionsTab);
  return true;
}

GCharacter* shopMaster() {
  const auto& people = GCharacterManager::sharedManager()->getM_charInstance();
  const auto master = std::ranges::find_if(people, [](const auto& person) { return person->isShopMaster(); });
  return master == people.end() ? nullptr : master->get();
}

bool sendShopMaster(Point point) {
  const CIsometricMap& map = *CIsometricMap::sharedMap();
  const auto tile = tileUnderFinger(point);
  GCharacter* master = shopMaster();
  const bool isFree = tile && map.isRealShopTile(*tile) && map.isFurnitureEmptyArea(*tile) &&
                      !GCharacterManager::sharedManager()->IsCharExist(*tile);
  if (!isFree || !master || !CIsometricMap::sharedMap()->checkAccessableTile(master->m_currTile, *tile)) return false;
  master->m_pendingTarget = tile;
  // canBringItem() is true if he has time. If he is busy, he goes there later.
  if (master->canBringItem()) master->continueWith(ShopAction::goToTappedTile);
  return true;
}

}  // namespace

/// Tries the balloons and signs from front to back. The signs of waiting deliveries are in front of all balloons, and
/// the other signs are behind them.
bool GameSceneTouch::tapBalloonOrSign(Point point) {
  return tapCabinetSign(point, hasDeliveryNews) || tapPersonsBalloon(point) || tapCareBalloon(point) ||
         tapCabinetSign(point, [](const Furniture&) { return true; });
}

bool GameSceneTouch::tapPersonOrFurniture(Point point) {
  return tapPerson(point) || (isInOwnShop() && (tapFurniture(point) || tapExtensionSign(point)));
}

bool GameSceneTouch::tapFloor(Point point) { return isInOwnShop() && sendShopMaster(point); }

/// Only cabinets that fulfil `condition` are tried.
bool GameSceneTouch::tapCabinetSign(Point point, bool (*condition)(const Furniture& cabinet)) {
  if (!isInOwnShop()) return false;
  const auto& pieces = CFurnitureMng::sharedMng()->getM_furnitureObjectIDList();
  const auto found = std::ranges::find_if(pieces, [&](const auto& piece) {
    const Node* sign =
        piece->getKind() == furniture::cabinet && condition(*piece) ? findCabinetSign(*piece) : nullptr;
    return sign && isUnderFinger(*sign, point);
  });
  if (found == pieces.end()) return false;
  openCabinet(**found);
  return true;
}

bool GameSceneTouch::tapFurniture(Point point) {
  const Furniture* hit = furnitureUnderFinger(point);
  // The finger may be on the second half of a piece. This finds the first half, which the functions below need.
  Furniture* piece = hit ? CFurnitureMng::sharedMng()->getFurniture(hit->mainPiece().getM_objectID()) : nullptr;
  if (!piece) return false;
  if (piece->getKind() == furniture::salesStand) CIconFurnitureStandMng::sharedMng()->changeVisiblility(*piece);
  else if (piece->getKind() == furniture::cabinet) openCabinet(*piece);
  else return false;
  return true;
}

/// The window opens after the player's gains have been saved (Screen::open).
void GameSceneTouch::openCabinet(Furniture& cabinet) {
  // Other cabinets can be tapped before the reply: the reply to a delivery names its cabinet, and during an order, a
  // pop-up covers the shop until the reply arrives.
  const bool isReplyPending = player().isCabinetRequestPending && tappedCabinet_.get() == &cabinet;
  // While a window waits for the save, no other cabinet may be chosen: the window belongs to the one tapped before.
  if (isReplyPending || ZupSendDataUser::isScreenWaitingForSave()) return;
  tappedCabinet_ = &cabinet;
  const auto secondsLeft = static_cast<int>(cabinet.getTimeForDB() - ZupUtility::getCurrentTimeSecond());
  Screen::open(inFront::beautyProducts, {cabinet.getKeyForDB(), secondsLeft, cabinet.state,
                                         static_cast<const CFurnitureMtrl&>(cabinet).orderedAmount()});
}

int GameSceneTouch::getBpKey() const { return tappedCabinet_ ? tappedCabinet_->getKeyForDB() : Furniture::none; }

void GameSceneTouch::setOrder(int64_t deliveryTime, int state, int amount) {
  if (!tappedCabinet_) return;
  tappedCabinet_->setTimeForDB(deliveryTime);
  tappedCabinet_->setOrder(state, amount);
}
