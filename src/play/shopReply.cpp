#include "src/play/shopReply.h"

#include <algorithm>
#include <limits>

#include "engine/Json.h"
#include "engine/Log.h"
#include "src/app/FurnitureKind.h"
#include "src/app/Text.h"
#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/data/applyTotals.h"
#include "src/data/cFriendManager.h"
#include "src/data/serverTime.h"
#include "src/data/tables/Furnitures.h"
#include "src/net/JsonWriter.h"
#include "src/net/ZupCallBack.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/platform/cPatchManager.h"
#include "src/play/GameScene.h"
#include "src/play/callIfOpen.h"
#include "src/play/hud/LoadingScreen.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/ShopPictures.h"

namespace {

int clampToInt(int64_t number) {
  using Limits = std::numeric_limits<int>;
  return static_cast<int>(std::clamp<int64_t>(number, Limits::min(), Limits::max()));
}

std::vector<std::vector<int>> readRows(const std::string& json, size_t numbersNeeded) {
  std::vector<std::vector<int>> rows;
  for (const Value& element : ZupCallBack::getArrayFromJsonString(json)) {
    std::vector<int> row;
    for (const Value& number : element.list()) row.push_back(clampToInt(number.integer()));
    if (row.size() >= numbersNeeded) rows.push_back(std::move(row));
    else logLine("skipped a row of a shop: it has %zu numbers, but needs %zu", row.size(), numbersNeeded);
  }
  return rows;
}

/// Whether this is a readable list of tiles or furniture. An unreadable one must not be used: an empty shop would be
/// shown, and might then be saved in place of the real one.
bool isReadableLayout(const Reply& reply) {
  if (reply.isList()) return reply.size() == 0;  // a shop with tiles or furniture is sent as text
  const std::string text = reply.asText();
  Json::Value layout;
  return reply.isText() && (text.empty() || (readJson(text, layout) && (layout.isArray() || layout.isNull())));
}

/// Reads the state of cabinets and stands. Each row contains: key, an unused value, kind, x, y, details. The details
/// of a cabinet are its state, the ordered amount of beauty products, and the seconds until they arrive. The details
/// of a stand are only the seconds until its sale ends. These seconds are converted to a point in time, because the
/// furniture may appear in the shop much later.
void setInfoFurnitureFunc(const Reply& list) {
  auto& pieces = CFurnitureMng::sharedMng()->cabinetAndStandRecords;
  pieces.clear();
  const int64_t now = ZupUtility::getCurrentTimeSecond();
  for (const Reply row : list) {
    const Reply details = row.at(5);
    const int kind = row.at(2).asInt();
    const IntPoint tile{row.at(3).asInt(), row.at(4).asInt()};
    if (kind == furniture::cabinet)
      pieces.push_back({row.at(0).asInt(), kind, tile, details.at(0).asInt(), details.at(1).asInt(),
                        now + details.at(2).asInt64()});
    else if (kind == furniture::salesStand)
      pieces.push_back(
          {.key = row.at(0).asInt(), .kind = kind, .tile = tile, .endTime = now + details.at(0).asInt64()});
  }
}

}  // namespace

bool shopReply::hasShop(const Reply& reply) {
  const Reply data = reply["data"];
  return reply.ok() && data["user"].at(owner::userId).isNumber() && isReadableLayout(data["tmap"]) &&
         isReadableLayout(data["fmap"]);
}

int shopReply::validShopSize(int tiles) {
  constexpr int smallest = 5, largest = 18;
  return std::clamp(tiles, smallest, largest);
}

std::vector<TileRecord> shopReply::readTiles(const std::string& json) {
  std::vector<TileRecord> tiles;
  for (const auto& row : readRows(json, 3)) tiles.push_back({row[0], row[1], row[2]});
  return tiles;
}

std::vector<FurnitureRecord> shopReply::readFurniture(const std::string& json) {
  std::vector<FurnitureRecord> pieces;
  for (const auto& row : readRows(json, 7))
    pieces.push_back({row[0], row[1], row[2], row[3], row[4], row[5], row[6]});
  return pieces;
}

std::string shopReply::toJson(const std::vector<TileRecord>& tiles) {
  JsonList rows;
  for (const auto& [x, y, type] : tiles) rows.addRow(x, y, type);
  return rows.json();
}

std::string shopReply::toJson(const std::vector<FurnitureRecord>& pieces) {
  JsonList rows;
  for (const auto& [x, y, id, kind, size, order, direction] : pieces)
    rows.addRow(x, y, id, kind, size, order, direction);
  return rows.json();
}

void shopReply::applyOwner(const Reply& ownerRow) {
  player().shopSize = validShopSize(ownerRow.at(owner::shopSize).asInt());
  player().popularity = StrToFloat(ownerRow.at(owner::popularity).asText());
  player().setM_BMP(ownerRow.at(owner::beautyProducts).asAmount());
  player().popularityRewardGold = ownerRow.at(owner::popularityReward).asInt();
}

void shopReply::applyMoneyAndLevel(const Reply& ownerRow) {
  // The last argument is the index of the first total. In the row, cash comes directly after gold.
  applyListedTotals(ownerRow, {Total::gold, Total::cash}, owner::gold);
  applyListedTotals(ownerRow, {Total::beautyProducts}, owner::beautyProducts);
  applyListedTotals(ownerRow, {Total::hearts}, owner::hearts);
  // The level may be too high while the last save is in doubt, because the server may have counted its experience
  // twice. The player would keep that level, whereas wrong amounts of money are corrected later.
  if (!player().activity.save.isInDoubt()) player().setM_level(ownerRow.at(owner::level).asInt());
}

void shopReply::applyLayout(const Reply& data) {
  Shop::shown().tiles = readTiles(data["tmap"].asText());
  Shop::shown().furniturePieces = readFurniture(data["fmap"].asText());
  ShopPictures::addFloorsToDownloads(Shop::shown().tiles);
  ShopPictures::addFurnitureToDownloads(Shop::shown().furniturePieces);
  setInfoFurnitureFunc(data["fitem"]);
}

void shopReply::applyCounts(const Reply& data) {
  player().savedDeliveryStatus = data["revivestatus"].asAmount();
  cFriendManager::GetInstance()->m_nTodayVisitor = data["todaycnt"].asAmount();
}

void shopReply::applyGuestBookNews(const Reply& data) { platform().m_guestBookNew = data["gbnew"].asInt() == 1; }

void shopReply::applyEvent(const Reply& data) {
  player().eventNoticeKind = std::max(data["eventpromotion"].asInt(), 0);
  player().eventNoticeKind = ZupUtility::CheckEventNoticShow();  // the same kind, or 0 if the player has hidden it
  player().eventNoticeUrl = player().eventNoticeKind ? data["eventpromotionurl"].asText() : "";
}

int shopReply::productCapacity(int kind, int type) {
  const FurnitureData* row = FurnituresManager::getInstance()->getItemByID(type);
  return row && kind == furniture::cabinet ? row->productCapacity : 0;
}

void shopReply::downloadShop(GameScene& gameScene) {
  gameScene.setGameState(GameScene::downloading);
  if (LoadingScreen::countsFiles()) callIfOpen(&LoadingScreen::initAniLoadingGauge);
  cPatchManager* patcher = cPatchManager::GetInstance();
  patcher->changeState(cPatchManager::ePatchState_Download_SyncData);  // starts the download
  // If there is nothing to download, the next stage of loading has already begun, and fills the gauge itself.
  const int fileCount = patcher->totalCount();
  if (fileCount < 1 || !LoadingScreen::countsFiles()) return;
  callIfOpen(&LoadingScreen::setAniLoadingGauge, /*from=*/0, /*to=*/fileCount, /*seconds=*/0,
             /*fullValue=*/fileCount);
  callIfOpen(&LoadingScreen::UpdateLoadingGauge, patcher->doneCount());
}

void shopReply::downloadForNewPlayer(GameScene& gameScene) {
  PlayState::current().isNewUser = true;
  ShopPictures::addDefaultsToDownloads();
  gameScene.setGameState(GameScene::downloading);
  cPatchManager::GetInstance()->changeState(cPatchManager::ePatchState_Download_NewUser);
}
