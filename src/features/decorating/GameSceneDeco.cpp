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
#include "src/features/decorating/decoratingMessages.h"
#include "src/features/decorating/furnitureTrade.h"
#include "src/features/decorating/shopSave.h"
#include "src/platform/resources.h"
#include "src/play/GameScene.h"
#include "src/play/effects/EffectManager.h"
#include "src/play/guests/Guests.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/messages/PopupTwoButton.h"
#include "src/ui/messages/popups.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/furniture/FurnitureRow.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/map/ShopPictures.h"
#include "src/world/map/underFinger.h"
#include "src/world/people/DecoPopPoint.h"

namespace {

constexpr int beautyTab = 1;
constexpr int placed = 5;  // a sound
constexpr IntPoint firstTile{10, 30};

CIsometricMap& map() { return *CIsometricMap::sharedMap(); }
FurnitureSelection& hand() { return map().selection(); }
PlayState& state() { return PlayState::current(); }

/// Whether what he tries may stay there. The same floor or wallpaper twice makes no difference.
bool hasRoom(const FurnitureData& item, IntPoint tile) {
  if (item.kind == furniture::floor)
    return map().isRealShopTile(tile) && map().getTileArrayElement(tile) != item.ObjectNum;
  const Furniture* tried = hand().getSelectedFurniture();
  if (!tried || tried->coversItsLike(tile)) return false;
  return map().isCanFurnitureSet(*tried, tile, FurnitureRow::facesShop(item.kind) && grid::isRightWall(tile));
}

/// Of equal ones the lowest, and there the one on the right.
IntPoint nearestRoom(const FurnitureData& item, IntPoint from) {
  IntPoint nearest = from;
  float least = FLT_MAX;
  grid::forEachTile([&](IntPoint tile) {
    const Point way = grid::middleOf(tile) - grid::middleOf(from);
    const float distance = way.x * way.x + way.y * way.y;
    if (distance > least || !hasRoom(item, tile)) return;
    least = distance;
    nearest = tile;
  });
  return nearest;
}

}  // namespace

void GameSceneDeco::begin() {
  GameScene* play = ZupUtility::getGameScene();
  if (!play || current_) return;
  current_ = new GameSceneDeco;
  current_->viewedFrom_ = PlayStage::mapLayer()->position();
  current_->viewedAt_ = PlayStage::mapLayer()->scaleX();
  play->openInteriorMode();
}

void GameSceneDeco::release() {
  const Ptr<GameSceneDeco> ended = std::exchange(current_, nullptr);
  if (!ended) return;
  ended->withdrawQuestion();
  ended->removeCircleCursor();
  if (ended->bar_) ended->bar_->removeFromParent();
  DecoPopPointUI::hideUI();
  state().isRelocateMode = false;
}

/// As he saw it before: each piece that he tries moves the map.
void GameSceneDeco::showShopAgain() const {
  PlayStage::mapLayer()->setScale(viewedAt_);
  PlayStage::mapLayer()->setPosition(viewedFrom_);
  map().SetMapLayerPositionByScale();
  map().setIsometricMapVisiblility();
}

GameSceneDeco::~GameSceneDeco() { ZupUtility::removeDownloadCallBack(this); }

void GameSceneDeco::showBar(bool isRelocating) {
  state().isRelocateMode = isRelocating;
  if (bar_) bar_->removeFromParent();
  bar_ = new DecoBar(isRelocating, {.toShop = {this, &GameSceneDeco::openShop},
                                    .toRelocating = {this, &GameSceneDeco::startRelocateMode},
                                    .out = {this, &GameSceneDeco::exitDecoMode}});
  ZupUtility::getGameScene()->addChild(bar_, stageOrder::furnishing);
  DecoPopPointUI::showUI();
}

void GameSceneDeco::startRelocateMode() {
  putDown();
  showBar(true);
}

void GameSceneDeco::awaitChoice() {
  putDown();
  showBar(false);
}

void GameSceneDeco::openShop() {
  putDown();
  const bool hasMoved = state().isRelocateMode;
  if (hasMoved) {
    DecoPopPoint::updatePoint();
    shopSave::send();
    showBar(false);
  }
  Screen::open(inFront::furnitureShop, {beautyTab, hasMoved});
}

void GameSceneDeco::exitDecoMode() {
  putDown();
  EffectManager::countAll();  // points on their way are those of pieces that are counted now
  DecoPopPoint::updatePoint();
  shopSave::send(true);
  QuestBook::getInstance()->setArrowStep(0);
  if (current_) current_->showShopAgain();
  release();
  if (GameScene* play = ZupUtility::getGameScene()) play->closeInteriorMode();
  touches::mustBeRead();
}

// What he brings

void GameSceneDeco::handOver(const FurnitureData& item, bool fromStore) {
  putDown();
  showBar(false);
  chosenItem_ = item.ObjectNum;
  isFromStore_ = fromStore;
  nextTile_ = firstTile;
  generateObject();
}

const FurnitureData* GameSceneDeco::chosen() const {
  return FurnituresManager::getInstance()->getItemByID(chosenItem_);
}

void GameSceneDeco::generateObject() {
  const FurnitureData* item = chosen();
  if (!item) return;
  ZupUtility::removeDownloadCallBack(this);
  isOnItsWay_ = !ShopPictures::areHere(*item, {this, &GameSceneDeco::pictureArrived});
  if (isOnItsWay_) return;
  if (item->kind == furniture::floor) hand().tryFloor(nextTile_, chosenItem_);
  else hand().tryFurniture(nextTile_, chosenItem_, 0, std::max(item->Tile, 1), item->kind);
  hand().carryTo(nearestRoom(*item, nextTile_));
  // With room for the ring around it
  map().lookAt(grid::neighbour(*hand().tile(), grid::twoUp), PlayStage::mapLayer()->scaleX());
  playEffect(placed);
  createCircleCursor();
}

void GameSceneDeco::pictureArrived(const std::string&) {
  if (isOnItsWay_) generateObject();
}

void GameSceneDeco::sell(const FurnitureData& item) {
  if (shopSave::isUnderWay()) return;
  question_ = decoratingMessages::askToSell(item, {Money::gold, item.Sell}, [item] { furnitureTrade::sell(item); });
}

// What he holds

/// What he has not placed is gone, or back where it was.
void GameSceneDeco::putDown() {
  withdrawQuestion();
  ZupUtility::removeDownloadCallBack(this);
  isOnItsWay_ = false;
  hand().cancel();
  removeCircleCursor();
}

void GameSceneDeco::createCircleCursor() {
  removeCircleCursor();
  const Furniture* piece = hand().getSelectedFurniture();
  if (!piece && !hand().getM_tileClicked()) return;
  const bool isCover = !piece || piece->isWall();
  CursorCircle::Actions actions{.cancel = {this, &GameSceneDeco::processAfterCancelButton},
                                .place = {this, &GameSceneDeco::processAfterSelectButton}};
  if (piece && FurnitureRow::isRotatable(piece->getKind()))
    actions.turn = {this, &GameSceneDeco::processAfterRotateButton};
  // What comes from his store is still there until it is placed.
  if (state().isRelocateMode) actions.keep = {this, &GameSceneDeco::processAfterKeepButton};
  else if (isCover && !isFromStore_) actions.placeAll = {this, &GameSceneDeco::processAllBatchButton};
  cursor_ = new CursorCircle(actions);
  ZupUtility::getGameScene()->addChild(cursor_, stageOrder::furnishing);
  showHeld();
}

void GameSceneDeco::removeCircleCursor() {
  isCarrying_ = false;
  if (cursor_) cursor_->removeFromParent();
  cursor_ = nullptr;
}

/// He can't answer it any more.
void GameSceneDeco::withdrawQuestion() {
  if (question_ && question_->isOnStage()) popups::close(question_.get());
}

void GameSceneDeco::showHeld() {
  ZupUtility::getGameScene()->guests()->reorderObjectInShop();
  if (!cursor_) return;
  cursor_->enableBtnDone(hand().isFurnitureValidLocation());
  const FurnitureData* item = chosen();
  cursor_->enableBtnAll(item && !furnitureTrade::liesEverywhere(*item));
}

void GameSceneDeco::touchBegan(Point point) {
  isCarrying_ = cursor_ && cursor_->isTouchBeganInCircle(point);
  if (!cursor_ && state().isRelocateMode) {
    const Furniture* piece = furnitureUnderFinger(point);
    if (!piece || shopSave::isUnderWay()) return;
    hand().setSelectFurniture(piece->getM_objectID());
    createCircleCursor();
    cursor_->setVisible(false);  // until he carries it or lets go; its buttons would take a second finger
    isCarrying_ = true;
  }
  if (const auto tile = hand().tile(); tile && isCarrying_)
    grip_ = PlayStage::mapLayer()->toWindow().apply(grid::placeOf(*tile)) - point;
}

void GameSceneDeco::touchMoved(Point point) {
  if (isOnItsWay_) return PopupManager::sharedManager()->pushPopupOneButton(decoratingMessages::onItsWay);
  if (!isCarrying_) return;
  const auto tile = tileUnderFinger(point + grip_);
  if (!tile || !hand().isChangeMousePos(*tile)) return;
  cursor_->setVisible(true);
  hand().carryTo(*tile);
  showHeld();
}

void GameSceneDeco::touchJoined() {
  isCarrying_ = false;
  if (cursor_ && !cursor_->isVisible()) putDown();
}

void GameSceneDeco::touchEnded(Point point) {
  isCarrying_ = false;
  if (cursor_) cursor_->setVisible(true);
  auto* points = director::runningScene()->childByTag<DecoPopPointUI>(DecoPopPointUI::sceneTag);
  if (points && !cursor_) points->touchPopPointEnded(point);
}

bool GameSceneDeco::isDisableMapTileMove() const { return isCarrying_ || isOnItsWay_ || !state().isShopInFront(); }
