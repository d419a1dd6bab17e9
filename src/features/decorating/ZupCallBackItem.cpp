#include "src/features/decorating/ZupCallBackItem.h"

#include <algorithm>

#include "src/data/ZupGameData.h"
#include "src/data/applyTotals.h"
#include "src/data/inventories/FurnitureInven.h"
#include "src/data/quests/QuestBook.h"
#include "src/features/decorating/ShopExtension.h"
#include "src/features/decorating/UIDecoShop.h"
#include "src/features/decorating/ZupSendDataItem.h"
#include "src/features/decorating/shopSave.h"
#include "src/net/ZupCallBack.h"
#include "src/play/GameScene.h"
#include "src/play/callIfOpen.h"
#include "src/ui/messages/refusal.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"

namespace {

/// Returns how many pieces of this type stand in the shop. For a type of floor, returns how many tiles it covers.
int countPlaced(int type) {
  int count = 0;
  for (const auto& piece : CFurnitureMng::sharedMng()->getM_furnitureObjectIDList())
    count += piece->getType() == type && piece->isMainFurniture();
  const CIsometricMap& map = *CIsometricMap::sharedMap();
  grid::forEachTile(
      [&](IntPoint tile) { count += map.isRealShopTile(tile) && map.getTileArrayElement(tile) == type; });
  return count;
}

/// Subtracts the price of an extension if it was paid in gold. The server's reply only contains cash and hearts.
void payGoldForExtension(int size) {
  for (const ShopExtension& extension : ShopExtension::offers())
    if (extension.size == size && extension.price.currency == Money::gold) extension.price.pay();
}

/// The reply to "extendmap" only has to contain the new size, its first element. Missing prices count as 0.
const ReplyHandlers handlers({{"myshopdp", ZupCallBackItem::callBackMyShopDP},
                              {"myitem", ZupCallBackItem::callBackMyShopItem, harmlessIfLost,
                               ZupSendDataItem::callMyShopItem},
                              {"extendmap", ZupCallBackUser::callBackExtendMap, /*elementsNeeded=*/1},
                              {"rewardpoppoint", ZupCallBackPoppoint::callBackRewardPopPoint, harmlessIfLost}});

}  // namespace

void ZupCallBackItem::callBackMyShopDP(const Reply& reply) {
  if (!ZupUtility::getGameScene()) return;
  shopSave::handleReply(reply);
  if (!reply.ok()) return;
  applyTotals(reply["sdata"], {Total::gold, Total::cash});
  if (findScreen<UIDecoShop>()) ZupSendDataItem::callMyShopItem();  // updates the list of stored furniture
}

void ZupCallBackItem::callBackMyShopItem(const Reply& reply) {
  const Reply owned = reply["data"];
  if (!reply.ok() || !owned.isList()) return;
  applyTotals(reply["sdata"], {Total::gold, Total::cash});
  // All furniture that doesn't stand in the shop is in storage. The pieces in the shop can't be counted while a
  // friend's shop is on the map, or while the player is trying out a piece. The furniture shop requests the list
  // again whenever it opens.
  if (!shopSave::isOwnShopShown() || CIsometricMap::sharedMap()->selection().triedType()) return;
  constexpr int plainWallpaper = 1200;  // the simplest wallpaper, which the storage doesn't list
  FurnitureInven& storage = *FurnitureInven::getInstance();
  storage.clear();
  for (const Reply item : owned) {
    const int type = item.at(0).asInt();
    const int storedAmount = item.at(1).asAmount() - countPlaced(type);
    if (type != plainWallpaper && storedAmount > 0) storage.set(type, storedAmount);
  }
  if (UIDecoShop* shop = findScreen<UIDecoShop>(); shop && shop->isStorageShown()) shop->setDPList();
}

void ZupCallBackPoppoint::callBackRewardPopPoint(const Reply& reply) {
  if (const Reply gold = reply["data"]["gold"]; reply.ok() && !gold.isMissing())
    player().popularityRewardGold = static_cast<int>(gold.asInt64());
}

void ZupCallBackUser::callBackExtendMap(const Reply& reply) {
  if (!ZupUtility::getGameScene()) return;
  if (!reply.ok()) return showRefusal(reply, "샵을 확장하지 못했어요.");
  const Reply data = reply["data"];  // the new size, an unused 0, the price in cash, and the price in hearts
  const int size = std::min(data.at(0).asInt(), player().shopSize + 1);  // the map can only grow by one tile
  player().reduceHearts(std::max<int64_t>(0, data.at(3).asInt64()));
  player().reduceCash(data.at(2).asAmount());
  payGoldForExtension(size);
  UIDecoShop::processAfterShopExtend(size);
  QuestBook::getInstance()->Change_Quest_Value(QuestKind::shopExtended, player().shopExtensionStep, 1);
}
