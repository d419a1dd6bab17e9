#include "src/features/decorating/GameSceneDeco.h"

#include <algorithm>
#include <cfloat>
#include <utility>

#include "engine/Director.h"
#include "engine/Scene.h"
#include "engine/Touches.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/Furnitures.h"
#include "src/features/decorating/CursorCircle.h"
#include "src/features/decorating/DecoBar.h"
#include "src/features/decorating/DecoPopPointUI.h"
#include "src/features/decorating/FurnitureTabs.h"
#include "src/features/decorating/decoratingMessages.h"
#include "src/features/decorating/furnitureTrade.h"
#include "src/features/decorating/shopSave.h"
#include "src/platform/resources.h"
#include "src/play/GameScene.h"
#include "src/play/effects/EffectManager.h"
#include "src/play/people/ShopPeople.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/messages/PopupTwoButton.h"
#include "src/ui/messages/popups.h"
#include "src/world/furniture/FurnitureProperties.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/map/ShopPictures.h"
#include "src/world/map/underFinger.h"
#include "src/world/people/DecoPopPoint.h"

namespace {

constexpr int placeSound = 5;               // played when furniture appears on the map
constexpr IntPoint firstPieceTile{10, 30};  // where the first new piece appears

CIsometricMap& map() { return *CIsometricMap::sharedMap(); }
FurnitureSelection& selection() { return map().selection(); }
PlayState& playState() { return PlayState::current(); }

/// Whether the piece that the player is trying out can stay on this tile. Floor or wallpaper can't be replaced with
/// the same design.
bool canStayOn(const FurnitureData& item, IntPoint tile) {
  if (item.kind == furniture::floor)
    return map().isRealShopTile(tile) && map().getTileArrayElement(tile) != item.ObjectNum;
  const Furniture* tried = selection().getSelectedFurniture();
  if (!tried || tried->coversSameWallpaper(tile)) return false;
  // Only wallpaper and wall decoration on the right wall have to be turned. Everything else keeps the normal
  // direction.
  const int direction = FurnitureProperties::facesShop(item.kind) && grid::isOnRightSide(tile);
  return map().isCanFurnitureSet(*tried, tile, direction);
}

IntPoint nearestFreeTile(const FurnitureData& item, IntPoint from) {
  IntPoint nearest = from;
  float smallestDistance = FLT_MAX;
  grid::forEachTile([&](IntPoint tile) {
    const Point offset = grid::middleOf(tile) - grid::middleOf(from);
    const float distance = offset.x * offset.x + offset.y * offset.y;
    // Of several equally near tiles, the last one is chosen: the lowest on the screen.
    if (distance > smallestDistance || !canStayOn(item, tile)) return;
    smallestDistance = distance;
    nearest = tile;
  });
  return nearest;
}

}  // namespace

void GameSceneDeco::begin() {
  GameScene* gameScene = ZupUtility::getGameScene();
  if (!gameScene || current_) return;
  current_ = new GameSceneDeco;
  current_->mapPositionBefore_ = PlayStage::mapLayer()->position();
  current_->mapScaleBefore_ = PlayStage::mapLayer()->scaleX();
  gameScene->openInteriorMode();  // removes the people and hides parts of the HUD
}

void GameSceneDeco::release() {
  const Ptr<GameSceneDeco> ended = std::exchange(current_, nullptr);
  if (!ended) return;
  ended->closeQuestion();
  ended->removeCircleCursor();
  if (ended->buttonBar_) ended->buttonBar_->removeFromParent();
  DecoPopPointUI::hideUI();
  playState().isMovingFurniture = false;
}

/// Moves the map back to where it was before furnishing began. Each new piece has moved it.
void GameSceneDeco::restoreMapView() const {
  PlayStage::mapLayer()->setScale(mapScaleBefore_);
  PlayStage::mapLayer()->setPosition(mapPositionBefore_);
  map().SetMapLayerPositionByScale();  // keeps the edges of the map outside the window
  map().setIsometricMapVisiblility();  // hides what is outside the window
}

GameSceneDeco::~GameSceneDeco() { ZupUtility::removeDownloadCallBack(this); }

void GameSceneDeco::showBar(bool isRelocating) {
  playState().isMovingFurniture = isRelocating;
  if (buttonBar_) buttonBar_->removeFromParent();
  buttonBar_ = new DecoBar(isRelocating, {.openShop = {this, &GameSceneDeco::openShop},
                                          .startRelocating = {this, &GameSceneDeco::startRelocateMode},
                                          .leave = {this, &GameSceneDeco::exitDecoMode}});
  ZupUtility::getGameScene()->addChild(buttonBar_, stageOrder::furnishing);
  DecoPopPointUI::showUI();
}

void GameSceneDeco::startRelocateMode() {
  cancelHeldPiece();
  showBar(true);
}

void GameSceneDeco::continueWithoutPiece() {
  cancelHeldPiece();
  showBar(false);
}

void GameSceneDeco::openShop() {
  cancelHeldPiece();
  const bool wasRelocating = playState().isMovingFurniture;
  if (wasRelocating) {
    DecoPopPoint::updatePoint();
    shopSave::saveLayout();
    showBar(false);
  }
  Screen::open(inFront::furnitureShop, {furnitureTabs::beauty, /*forgetsLastView=*/wasRelocating});
}

void GameSceneDeco::exitDecoMode() {
  cancelHeldPiece();
  // The popularity of new furniture may still be flying to its counter, and is added now. Then updatePoint() counts
  // all furniture again, and replaces the sum. In the other order, the new furniture would count twice.
  EffectManager::addAllToTotals();
  DecoPopPoint::updatePoint();
  shopSave::saveLayout(/*hasStoppedFurnishing=*/true);
  QuestBook::getInstance()->setArrowStep(0);  // for the tutorial's arrow: the player is back in the shop
  if (current_) current_->restoreMapView();
  release();
  if (GameScene* gameScene = ZupUtility::getGameScene()) gameScene->closeInteriorMode();  // the people come back
  // The player may still be tapping where a button was. Those taps must not reach what is in the shop.
  touches::ignoreHastyTaps();
}

// Pieces from the furniture shop

void GameSceneDeco::placeNewPiece(const FurnitureData& item, bool fromStorage) {
  cancelHeldPiece();
  showBar(false);
  chosenType_ = item.ObjectNum;
  isFromStorage_ = fromStorage;
  nextPieceTile_ = firstPieceTile;
  generateObject();
}

const FurnitureData* GameSceneDeco::chosenFurniture() const {
  return FurnituresManager::getInstance()->getItemByID(chosenType_);
}

void GameSceneDeco::generateObject() {
  const FurnitureData* item = chosenFurniture();
  if (!item) return;
  ZupUtility::removeDownloadCallBack(this);
  isLoadingPictures_ = !ShopPictures::areOnDevice(*item, {this, &GameSceneDeco::onPictureDownloaded});
  if (isLoadingPictures_) return;
  if (item->kind == furniture::floor) selection().tryFloor(nextPieceTile_, chosenType_);
  else
    selection().tryFurniture(nextPieceTile_, chosenType_, /*direction=*/0, std::max(item->tileCount, 1), item->kind);
  selection().carryTo(nearestFreeTile(*item, nextPieceTile_));
  // Looks at a tile above the piece, so that the screen has room for the ring around it.
  map().lookAt(grid::neighbour(*selection().tile(), grid::twoUp), PlayStage::mapLayer()->scaleX());
  playEffect(placeSound);
  createCircleCursor();
}

void GameSceneDeco::onPictureDownloaded(const std::string&) {
  if (isLoadingPictures_) generateObject();
}

void GameSceneDeco::askAndSell(const FurnitureData& item) {
  if (shopSave::isSavePending()) return;
  question_ =
      decoratingMessages::askToSell(item, {Money::gold, item.resaleGold}, [item] { furnitureTrade::sell(item); });
}

// The piece that the player is holding

void GameSceneDeco::cancelHeldPiece() {
  closeQuestion();
  ZupUtility::removeDownloadCallBack(this);
  isLoadingPictures_ = false;
  selection().cancel();
  removeCircleCursor();
}

void GameSceneDeco::createCircleCursor() {
  removeCircleCursor();
  const Furniture* piece = selection().getSelectedFurniture();
  if (!piece && !selection().getM_tileClicked()) return;  // the player is holding neither furniture nor a floor
  const bool isFloorOrWallpaper = !piece || piece->isWall();
  CursorCircle::Callbacks callbacks{.cancel = {this, &GameSceneDeco::processAfterCancelButton},
                                    .place = {this, &GameSceneDeco::processAfterSelectButton}};
  if (piece && FurnitureProperties::isRotatable(piece->getKind()))
    callbacks.turn = {this, &GameSceneDeco::processAfterRotateButton};
  // Only a piece that already stands in the shop gets the button for putting it into storage. A new piece doesn't
  // need it, and a piece from the storage only leaves the storage when it is placed.
  if (playState().isMovingFurniture) callbacks.putInStorage = {this, &GameSceneDeco::processAfterKeepButton};
  else if (isFloorOrWallpaper && !isFromStorage_) callbacks.placeAll = {this, &GameSceneDeco::processAllBatchButton};
  ring_ = new CursorCircle(callbacks);
  ZupUtility::getGameScene()->addChild(ring_, stageOrder::furnishing);
  updateHeldPiece();
}

void GameSceneDeco::removeCircleCursor() {
  isCarrying_ = false;
  if (ring_) ring_->removeFromParent();
  ring_ = nullptr;
}

void GameSceneDeco::closeQuestion() {
  if (question_ && question_->isOnStage()) popups::close(question_.get());
}

void GameSceneDeco::updateHeldPiece() {
  ZupUtility::getGameScene()->shopPeople()->reorderObjectInShop();
  if (!ring_) return;
  ring_->enableBtnDone(selection().isFurnitureValidLocation());
  const FurnitureData* item = chosenFurniture();
  ring_->enablePlaceAllButton(item && !furnitureTrade::alreadyCoversWholeShop(*item));
}

void GameSceneDeco::touchBegan(Point point) {
  isCarrying_ = ring_ && ring_->isTouchBeganInCircle(point);
  if (!ring_ && playState().isMovingFurniture) {
    const Furniture* piece = furnitureUnderFinger(point);
    if (!piece || shopSave::isSavePending()) return;
    selection().setSelectFurniture(piece->getM_objectID());
    createCircleCursor();
    // The ring stays hidden until the finger moves or is lifted. Otherwise a second finger could press its buttons.
    ring_->setVisible(false);
    isCarrying_ = true;
  }
  if (const auto tile = selection().tile(); tile && isCarrying_)
    fingerToTile_ = PlayStage::mapLayer()->toWindow().apply(grid::positionOnMap(*tile)) - point;
}

void GameSceneDeco::touchMoved(Point point) {
  if (isLoadingPictures_) return PopupManager::sharedManager()->pushPopupOneButton(decoratingMessages::stillLoading);
  if (!isCarrying_) return;
  const auto tile = tileUnderFinger(point + fingerToTile_);
  if (!tile || !selection().isChangeMousePos(*tile)) return;  // returns if the piece is already there
  ring_->setVisible(true);
  selection().carryTo(*tile);
  updateHeldPiece();
}

void GameSceneDeco::stopCarrying() {
  isCarrying_ = false;
  if (ring_ && !ring_->isVisible()) cancelHeldPiece();  // the piece was only just picked up
}

void GameSceneDeco::touchEnded(Point point) {
  isCarrying_ = false;
  if (ring_) ring_->setVisible(true);
  auto* popularityBar = director::runningScene()->childByTag<DecoPopPointUI>(DecoPopPointUI::screenState);
  if (popularityBar && !ring_) popularityBar->touchPopPointEnded(point);
}

bool GameSceneDeco::isDisableMapTileMove() const {
  return isCarrying_ || isLoadingPictures_ || !playState().isShopInFront();
}
