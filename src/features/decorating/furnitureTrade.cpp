#include "src/features/decorating/furnitureTrade.h"

#include <algorithm>
#include <vector>

#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/inventories/FurnitureInven.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/Furnitures.h"
#include "src/features/decorating/decoratingMessages.h"
#include "src/features/decorating/shopSave.h"
#include "src/play/effects/EffectManager.h"
#include "src/ui/messages/PopupManager.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/furniture/FurnitureRow.h"
#include "src/world/map/CIsometricMap.h"

namespace {

CIsometricMap& map() { return *CIsometricMap::sharedMap(); }

bool isFloor(const FurnitureData& item) { return item.kind == furniture::floor; }
bool isFloorOrWallpaper(const FurnitureData& item) { return isFloor(item) || FurnitureRow::isWall(item.kind); }

/// All tiles that a floor or wallpaper can cover.
std::vector<IntPoint> tilesFor(const FurnitureData& cover) {
  std::vector<IntPoint> tiles;
  grid::forEachTile([&](IntPoint tile) {
    if (isFloor(cover) ? map().isRealShopTile(tile) : map().isRealShopWall(tile)) tiles.push_back(tile);
  });
  return tiles;
}

int countToBuy(const FurnitureData& item, bool isEverywhere) {
  return isEverywhere && isFloorOrWallpaper(item) ? static_cast<int>(tilesFor(item).size()) : 1;
}

/// What covers a tile: its floor, or the wall that stands on it.
struct Cover {
  IntPoint tile;
  int type = 0;
  int kind = furniture::floor;

  void putOnTile() const {
    if (kind == furniture::floor) map().setNewTile(tile, type);
    else map().setNewFurnitureByType(tile, type, /*direction=*/0, /*size=*/1, kind);
  }
};

Cover coverOf(IntPoint tile, bool isFloor) {
  const Furniture* wall = CFurnitureMng::sharedMng()->getFurnitureByTileXY(tile.x, tile.y);
  if (isFloor || !wall) return {tile, map().getTileArrayElement(tile)};
  return {tile, wall->getType(), wall->getKind()};
}

/// Leaves the piece that the player is trying where it is. Returns a function that undoes this.
std::function<void()> placeTriedPiece(const FurnitureData& item, bool isEverywhere) {
  FurnitureSelection& selection = map().selection();
  if (!isFloorOrWallpaper(item)) {
    const int pieceId = selection.getM_selectedFurnitureID();
    selection.resetSelectedFurnitureComplete();
    return [pieceId] { map().removeFurnitureByObjectID(pieceId); };
  }
  const std::vector<IntPoint> tiles = isEverywhere ? tilesFor(item) : std::vector{*selection.tile()};
  selection.cancel();
  std::vector<Cover> previousCovers;
  for (const IntPoint tile : tiles) previousCovers.push_back(coverOf(tile, isFloor(item)));
  for (const IntPoint tile : tiles) Cover{tile, item.ObjectNum, item.kind}.putOnTile();
  return [previousCovers] {
    if (map().isDrawn())
      for (const Cover& cover : previousCovers) cover.putOnTile();
  };
}

void rewardPurchase(const FurnitureData& item, int count, Point at) {
  constexpr Point aboveExperience{0, 45};
  if (item.learnXP > 0) EffectManager::addEffectAction(Reward::experience, item.learnXP * count, at);
  // If the player has stopped furnishing before the reply arrived, these points were already counted.
  if (item.POP > 0 && PlayState::current().isInteriorMode)
    EffectManager::addEffectAction(Reward::decorationPoints, item.POP, at + aboveExperience);
  QuestBook::getInstance()->Change_Quest_Value(QuestKind::furniturePlaced, item.kind, count);
}

}  // namespace

Price furnitureTrade::priceOf(const FurnitureData& item, bool isEverywhere) {
  const int64_t count = countToBuy(item, isEverywhere);
  if (item.Price) return {Money::gold, item.Price * count};
  if (item.Price_cash) return {Money::cash, item.Price_cash * count};
  return {Money::hearts, item.heart * count};
}

bool furnitureTrade::coversWholeShop(const FurnitureData& item) {
  const FurnitureSelection& selection = map().selection();
  const auto hasSameDesign = [&](IntPoint tile) { return coverOf(tile, isFloor(item)).type == item.ObjectNum; };
  return isFloorOrWallpaper(item) && selection.triedType() == item.ObjectNum &&
         !selection.isFurnitureValidLocation() && std::ranges::all_of(tilesFor(item), hasSameDesign);
}

void furnitureTrade::buy(const FurnitureData& item, bool isEverywhere, const std::function<void()>& onBought) {
  const FurnitureSelection& selection = map().selection();
  const auto tile = selection.tile();
  if (!tile || selection.triedType() != item.ObjectNum || shopSave::isSavePending()) return;
  const Price price = priceOf(item, isEverywhere);
  if (!price.canPay()) return price.offerMore();
  if (CFurnitureMng::sharedMng()->isLimitForFuncFuniture(item.kind))
    return PopupManager::sharedManager()->pushPopupOneButton(decoratingMessages::limitReached);

  const int count = countToBuy(item, isEverywhere);
  // The piece is placed before the server has agreed, because the request contains the new layout of the shop.
  const auto undoPlacement = placeTriedPiece(item, isEverywhere);
  shopSave::send({.type = item.ObjectNum, .money = price.money, .count = count}, [=](bool isAccepted) {
    if (!isAccepted) return undoPlacement();
    price.pay();
    rewardPurchase(item, count, grid::positionOnMap(*tile));
    onBought();
  });
}

void furnitureTrade::sell(const FurnitureData& item) {
  const InvenFurnitureInfo* stored = FurnitureInven::getInstance()->getFurniture(item.ObjectNum);
  if (!stored || stored->amount < 1 || shopSave::isSavePending()) return;
  shopSave::send({.type = item.ObjectNum, .deal = shopSave::Trade::sold}, [item](bool isAccepted) {
    // If it is unknown whether the piece was sold, it is removed as well. The player can't place it until the server
    // has sent the list of the pieces in storage.
    const bool wasThere = FurnitureInven::getInstance()->removeOne(item.ObjectNum);
    if (isAccepted && wasThere) player().addGold(item.Sell);
  });
}
