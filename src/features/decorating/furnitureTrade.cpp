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
#include "src/play/resyncShop.h"
#include "src/ui/messages/PopupManager.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/furniture/FurnitureProperties.h"
#include "src/world/map/CIsometricMap.h"

namespace {

CIsometricMap& map() { return *CIsometricMap::sharedMap(); }

bool isFloor(const FurnitureData& item) { return item.kind == furniture::floor; }
bool isFloorOrWallpaper(const FurnitureData& item) { return isFloor(item) || FurnitureProperties::isWall(item.kind); }

std::vector<IntPoint> tilesFor(const FurnitureData& floorOrWallpaper) {
  std::vector<IntPoint> tiles;
  grid::forEachTile([&](IntPoint tile) {
    if (isFloor(floorOrWallpaper) ? map().isRealShopTile(tile) : map().isRealShopWall(tile)) tiles.push_back(tile);
  });
  return tiles;
}

/// How many pieces the player has to buy: one for each tile if a floor or wallpaper will cover the whole shop.
int countToBuy(const FurnitureData& item, bool forWholeShop) {
  return forWholeShop && isFloorOrWallpaper(item) ? static_cast<int>(tilesFor(item).size()) : 1;
}

/// What covers a tile: its floor, or the wall that stands on it.
struct FloorOrWall {
  IntPoint tile;
  int type = 0;
  int kind = furniture::floor;

  void putOnTile() const {
    if (kind == furniture::floor) map().setNewTile(tile, type);
    else map().setNewFurnitureByType(tile, type, /*direction=*/0, /*size=*/1, kind);
  }
};

FloorOrWall floorOrWallAt(IntPoint tile, bool isFloor) {
  const Furniture* wall = CFurnitureMng::sharedMng()->getFurnitureByTileXY(tile.x, tile.y);
  if (isFloor || !wall) return {tile, map().getTileArrayElement(tile)};
  return {tile, wall->getType(), wall->getKind()};
}

/// Places what the player is trying, as if it were already bought. Returns a function that undoes this.
std::function<void()> placeTriedPiece(const FurnitureData& item, bool forWholeShop) {
  FurnitureSelection& selection = map().selection();
  if (!isFloorOrWallpaper(item)) {
    const int pieceId = selection.getM_selectedFurnitureID();
    selection.resetSelectedFurnitureComplete();  // stops holding the piece
    return [pieceId] { map().removeFurnitureByObjectID(pieceId); };
  }
  const std::vector<IntPoint> tiles = forWholeShop ? tilesFor(item) : std::vector{*selection.tile()};
  selection.cancel();
  std::vector<FloorOrWall> previousDesigns;
  for (const IntPoint tile : tiles) previousDesigns.push_back(floorOrWallAt(tile, isFloor(item)));
  for (const IntPoint tile : tiles) FloorOrWall{tile, item.ObjectNum, item.kind}.putOnTile();
  return [previousDesigns] {
    if (map().isFurniturePlaced())  // otherwise the shop has been closed, and there are no tiles to restore
      for (const FloorOrWall& previous : previousDesigns) previous.putOnTile();
  };
}

void reportToQuests(int furnitureKind, int count) {
  QuestBook::getInstance()->Change_Quest_Value(QuestKind::furniturePlaced, furnitureKind, count);
}

int countStored(int type) {
  const InvenFurnitureInfo* stored = FurnitureInven::getInstance()->getFurniture(type);
  return stored ? stored->amount : 0;
}

void rewardPurchase(const FurnitureData& item, int count, Point mapPosition) {
  constexpr Point aboveExperience{0, 45};
  if (item.purchaseExperience > 0)
    EffectManager::dropReward(Reward::experience, item.purchaseExperience * count, mapPosition);
  // The decoration points of a single piece appear, whatever `count` is: all points are counted again when furnishing
  // ends. If furnishing has ended before the reply arrived, these points were already counted.
  if (item.POP > 0 && PlayState::current().isFurnishingShop)
    EffectManager::dropReward(Reward::decorationPoints, item.POP, mapPosition + aboveExperience);
  reportToQuests(item.kind, count);
}

}  // namespace

Price furnitureTrade::priceOf(const FurnitureData& item, bool forWholeShop) {
  const int64_t count = countToBuy(item, forWholeShop);
  if (item.goldPrice) return {Money::gold, item.goldPrice * count};
  if (item.cashPrice) return {Money::cash, item.cashPrice * count};
  return {Money::hearts, item.heartPrice * count};
}

bool furnitureTrade::alreadyCoversWholeShop(const FurnitureData& item) {
  const FurnitureSelection& selection = map().selection();
  const auto hasSameDesign = [&](IntPoint tile) { return floorOrWallAt(tile, isFloor(item)).type == item.ObjectNum; };
  // The tile where the player tries a floor already has this floor, so hasSameDesign() is always true there. But
  // isFurnitureValidLocation() is false if this tile had the same design before.
  return isFloorOrWallpaper(item) && selection.triedType() == item.ObjectNum &&
         !selection.isFurnitureValidLocation() && std::ranges::all_of(tilesFor(item), hasSameDesign);
}

void furnitureTrade::buy(const FurnitureData& item, bool forWholeShop, const std::function<void()>& onBought) {
  const FurnitureSelection& selection = map().selection();
  const auto tile = selection.tile();
  if (!tile || selection.triedType() != item.ObjectNum || shopSave::isSavePending()) return;
  const Price price = priceOf(item, forWholeShop);
  if (!price.canPay()) return price.offerMoreMoney();
  if (CFurnitureMng::sharedMng()->isLimitForFuncFuniture(item.kind))
    return PopupManager::sharedManager()->pushPopupOneButton(decoratingMessages::limitReached);

  const int count = countToBuy(item, forWholeShop);
  // The piece is placed before the server has agreed, because the request contains the new layout of the shop.
  const auto undoPlacement = placeTriedPiece(item, forWholeShop);
  shopSave::saveTrade({.type = item.ObjectNum, .money = price.currency, .count = count}, [=](bool isAccepted) {
    if (!isAccepted) {
      undoPlacement();
      // If only the reply was lost, the shop is loaded again, and what the player has bought is in storage.
      return afterResyncIfIncreased([=] { return countStored(item.ObjectNum); },
                                    [=](int) { reportToQuests(item.kind, count); });
    }
    price.pay();
    rewardPurchase(item, count, grid::positionOnMap(*tile));
    onBought();
  });
}

void furnitureTrade::sell(const FurnitureData& item) {
  const InvenFurnitureInfo* stored = FurnitureInven::getInstance()->getFurniture(item.ObjectNum);
  if (!stored || stored->amount < 1 || shopSave::isSavePending()) return;
  shopSave::saveTrade({.type = item.ObjectNum, .deal = shopSave::Trade::sold}, [item](bool isAccepted) {
    // The piece is removed even if the server has refused the sale or its reply got lost, so that the player can't
    // place something that may already be sold. If it wasn't sold, it comes back with the server's next list of the
    // player's furniture.
    const bool wasThere = FurnitureInven::getInstance()->removeOne(item.ObjectNum);
    if (isAccepted && wasThere) player().addGold(item.resaleGold);
  });
}
