#include <optional>

#include "src/data/inventories/FurnitureInven.h"
#include "src/data/inventories/WorkInven.h"
#include "src/features/decorating/GameSceneDeco.h"
#include "src/features/decorating/decoratingMessages.h"
#include "src/features/decorating/furnitureTrade.h"
#include "src/features/decorating/shopSave.h"
#include "src/play/GameScene.h"
#include "src/play/effects/EffectManager.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/messages/PopupTwoButton.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/people/DecoPopPoint.h"

namespace {

CIsometricMap& map() { return *CIsometricMap::sharedMap(); }
FurnitureSelection& selection() { return map().selection(); }

void showMessage(int message) { PopupManager::sharedManager()->pushPopupOneButton(message); }

/// Returns the message that explains why a piece can't be put into storage, or nullopt if it can. A cabinet would
/// lose its order, and a stand the gold that the player hasn't collected yet. Gold that a clerk has earned lies at a
/// piece of furniture until the player collects it, so the last piece of that kind has to stay.
std::optional<int> reasonNotToStore(const Furniture& piece) {
  const int kind = piece.getKind();
  const bool isLast = CFurnitureMng::sharedMng()->getFurnitureCount(kind) < 2;
  if (isLast && kind == furniture::door) return decoratingMessages::lastDoorMustStay;
  if (isLast && WorkInven::getInstance()->hasGoldAtFurniture(kind)) return decoratingMessages::uncollectedWorkGold;
  if (kind == furniture::cabinet && piece.state != Furniture::idle) return decoratingMessages::orderInCabinet;
  // getTimeForDB() returns the seconds until the stand has sold its goods.
  if (kind == furniture::salesStand && piece.getTimeForDB() <= 0) return decoratingMessages::goldInStand;
  return {};
}

}  // namespace

/// The button for cancelling: a new piece disappears, and the player can choose another one in the furniture shop.
void GameSceneDeco::processAfterCancelButton() {
  selection().cancel();
  removeCircleCursor();
  if (!PlayState::current().isMovingFurniture) openShop();
}

void GameSceneDeco::processAfterRotateButton() {
  selection().setSelectedFurnitureDirection();
  updateHeldPiece();
}

/// The button for putting the piece into the storage.
void GameSceneDeco::processAfterKeepButton() {
  const Furniture* piece = selection().getSelectedFurniture();
  if (!piece || shopSave::isSavePending()) return;
  if (const auto reason = reasonNotToStore(piece->mainPiece())) return showMessage(*reason);
  const int objectId = piece->getM_objectID(), type = piece->getType();
  selection().cancel();
  removeCircleCursor();
  if (!CFurnitureMng::sharedMng()->getFurniture(objectId)) return;  // a piece that was only tried is still in storage
  FurnitureInven::getInstance()->addAmount(type);
  map().removeFurnitureByObjectID(objectId);
  DecoPopPoint::updatePoint();
}

/// The piece stays where it is, and the player no longer holds it.
void GameSceneDeco::confirmPlacement() {
  const Furniture* piece = selection().getSelectedFurniture();
  selection().resetSelectedFurnitureComplete();  // stops holding the piece
  // Until now, the new wallpaper was only shown in front of the old one. Now it replaces the old one.
  if (piece && piece->isWall())
    map().setNewFurnitureByType(piece->tile(), piece->getType(), /*direction=*/0, /*size=*/1, piece->getKind());
  removeCircleCursor();
  updateHeldPiece();
}

/// The button for placing the piece on the tile where it is now. A new piece is bought first.
void GameSceneDeco::processAfterSelectButton() {
  if (shopSave::isSavePending()) return;
  const FurnitureData* item = chosenFurniture();
  if (!selection().isFurnitureValidLocation()) {
    // Furniture that can't stay is already shown in red, so only floors and wallpapers need a message.
    if (item && furnitureTrade::alreadyCoversWholeShop(*item))
      showMessage(decoratingMessages::alreadyCoversWholeShop);
    return;
  }
  if (PlayState::current().isMovingFurniture) {
    DecoPopPoint::updatePoint(/*onlyIfOnNewTile=*/true);  // turning it doesn't change the popularity
    confirmPlacement();
  } else if (item && isFromStorage_) {
    if (!FurnitureInven::getInstance()->removeOne(item->ObjectNum)) return cancelHeldPiece();
    EffectManager::dropReward(Reward::decorationPoints, item->POP, grid::positionOnMap(*selection().tile()));
    confirmPlacement();
  } else if (item) {
    const auto buyIt = [self = Ptr<GameSceneDeco>(this)] { self->buy(/*forWholeShop=*/false); };
    question_ = decoratingMessages::askToBuy(*item, furnitureTrade::priceOf(*item, /*forWholeShop=*/false), buyIt);
  }
}

/// The button for covering the whole shop with the same floor or wallpaper.
void GameSceneDeco::processAllBatchButton() {
  const FurnitureData* item = chosenFurniture();
  if (!item || shopSave::isSavePending()) return;
  if (furnitureTrade::alreadyCoversWholeShop(*item)) return showMessage(decoratingMessages::alreadyCoversWholeShop);
  const auto buyIt = [self = Ptr<GameSceneDeco>(this)] { self->buy(/*forWholeShop=*/true); };
  question_ =
      decoratingMessages::askToBuyForWholeShop(*item, furnitureTrade::priceOf(*item, /*forWholeShop=*/true), buyIt);
}

void GameSceneDeco::buy(bool forWholeShop) {
  const FurnitureData* item = chosenFurniture();
  const auto tile = selection().tile();
  if (!item || !tile) return;
  nextPieceTile_ = *tile;
  const Ptr<GameSceneDeco> self = this;
  furnitureTrade::buy(*item, forWholeShop, [self, forWholeShop] {
    if (self == current_) forWholeShop ? self->updateHeldPiece() : self->offerAnotherPiece();
  });
  // If the purchase was sent to the server, the player no longer holds the piece. Otherwise a message says what is
  // wrong, and the ring stays.
  if (!selection().tile()) removeCircleCursor();
}

/// Offers the same piece again next to the last one, unless the player has reached the limit for its kind.
void GameSceneDeco::offerAnotherPiece() {
  generateObject();
  // The new piece is already counted, so this asks whether there is one too many.
  if (CFurnitureMng::sharedMng()->isLimitForFuncFuniture(chosenFurniture()->kind)) cancelHeldPiece();
}
