#include "src/features/decorating/shopSave.h"

#include <algorithm>
#include <cstdlib>
#include <ranges>
#include <string>
#include <utility>
#include <vector>

#include "engine/Settings.h"
#include "src/app/ClearAtSignOut.h"
#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/data/tables/Furnitures.h"
#include "src/features/decorating/ZupSendDataItem.h"
#include "src/net/Reply.h"
#include "src/net/Session.h"
#include "src/play/resyncShop.h"
#include "src/play/shopReply.h"
#include "src/ui/messages/PopupManager.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/map/ShopPictures.h"

namespace {

using Record = CFurnitureMng::CabinetOrStandRecord;

// The shop as the server knows it: its cabinets and stands, and a description of the whole shop from describeLayout()
std::vector<Record> knownRecords;
std::string knownLayout;

/// Describes a shop in three lines: its furniture, its floor, and its cabinets and stands with their places and their
/// keys (the server's numbers for them).
std::string describeLayout(const std::string& furniture, const std::string& floor, const auto& records) {
  std::vector<FurnitureRecord> keysAndTiles;
  for (const Record& record : records)
    keysAndTiles.push_back({record.tile.x, record.tile.y, record.key, record.kind});
  std::ranges::stable_sort(keysAndTiles, {}, &FurnitureRecord::type);
  return furniture + '\n' + floor + '\n' + shopReply::toJson(keysAndTiles) + '\n';
}

/// A cabinet or stand as it was sent to the server.
struct SentPiece {
  int objectId = Furniture::none;
  int type = 0;
  Record record;
};

/// A save that is waiting for its reply.
struct PendingSave {
  int session = 0;  // the number of the session in which it was sent; after a new sign-in, no reply will come
  std::vector<SentPiece> sentPieces;
  Value::Map changes;
  shopSave::ReplyCallback onReplied;
  bool hasChangedSince = false;  // the shop has changed, and will be saved again after the reply
};
std::optional<PendingSave> pendingSave;
bool isSaveUnconfirmed = false;  // true if nobody knows whether the server has carried out the last save
const ClearAtSignOut clearUnconfirmedAtSignOut([] { isSaveUnconfirmed = false; });

/// Returns the server's data about a cabinet or stand, but with a new tile. `endTime` is when the cabinet's delivery
/// arrives, or when the stand has sold its goods. For a new piece it is one day from now, until the reply to the save
/// contains the right time.
Record recordOf(int key, int kind, IntPoint tile) {
  constexpr int64_t secondsPerDay = 24 * 60 * 60;
  const auto known = std::ranges::find(knownRecords, key, &Record::key);
  Record record{.key = key, .kind = kind, .tile = {}, .endTime = ZupUtility::getCurrentTimeSecond() + secondsPerDay};
  if (known != knownRecords.end()) record = *known;
  record.tile = tile;
  return record;
}

std::vector<SentPiece> cabinetsAndStands() {
  std::vector<SentPiece> pieces;
  for (const auto& piece : CFurnitureMng::sharedMng()->getM_furnitureObjectIDList()) {
    const int kind = piece->getKind();
    if (kind != furniture::cabinet && kind != furniture::salesStand) continue;
    pieces.push_back({piece->getM_objectID(), piece->getType(), recordOf(piece->getKeyForDB(), kind, piece->tile())});
  }
  return pieces;
}

void addUnlessEmpty(Value::Map& changes, const char* name, Value::List list) {
  if (!list.empty()) changes[name] = std::move(list);
}

/// The contents of a request: which cabinets and stands are new, gone or moved, and the layout of the whole shop.
Value::Map changesSinceLastSave(const std::vector<SentPiece>& sentPieces) {
  Value::List added, removed, moved;
  for (const auto& [objectId, type, record] : sentPieces)
    if (record.key == Furniture::none) added.push_back({type, record.kind, record.tile.x, record.tile.y});
  for (const Record& known : knownRecords) {
    const auto sentPiece =
        std::ranges::find_if(sentPieces, [&](const SentPiece& piece) { return piece.record.key == known.key; });
    if (sentPiece == sentPieces.end()) removed.push_back(known.key);
    else if (sentPiece->record.tile != known.tile)
      moved.push_back({known.key, sentPiece->record.tile.x, sentPiece->record.tile.y});
  }
  Value::Map changes;
  addUnlessEmpty(changes, "fitemin", std::move(added));
  addUnlessEmpty(changes, "fitemout", std::move(removed));
  addUnlessEmpty(changes, "fitemmove", std::move(moved));
  const CIsometricMap& map = *CIsometricMap::sharedMap();
  changes["savemap"] = shopReply::toJson(map.SearchAllShopFurniture());
  changes["savetile"] = shopReply::toJson(map.SerchAllShopTile());
  return changes;
}

/// What the player pays and gains by a purchase or sale, according to the catalogue.
ZupSendDataItem::Purchases purchasesOf(const shopSave::Trade& trade) {
  const FurnitureData* item = FurnituresManager::getInstance()->getItemByID(trade.type);
  if (!item) return {};
  if (trade.deal == shopSave::Trade::sold) return {.gold = -int64_t{item->resaleGold} * trade.count};
  ZupSendDataItem::Purchases sum{.experience = item->purchaseExperience * trade.count};
  switch (trade.money) {
    case Money::cash: sum.cash = item->cashPrice * trade.count; break;
    case Money::hearts: sum.hearts = item->heartPrice * trade.count; break;
    default: sum.gold = int64_t{item->goldPrice} * trade.count;
  }
  return sum;
}

// Until the server has replied to a save, the device keeps a note with two layouts of the shop: the one that the
// server knows, and the new one. If the phone ends the game before the reply, the new one is read from the note.

std::string noteSetting() { return player().settingKey("SHOP_UNSAVED"); }
/// The name of the setting that counts how often the shop was opened with the layout in the note.
std::string openingsSetting() { return player().settingKey("SHOP_UNSAVED_OPENINGS"); }

/// An empty text deletes the note.
void saveNote(const std::string& text, int openings = 0) {
  settings::setText(noteSetting(), text);
  settings::setInt(openingsSetting(), openings);
  settings::flush();
}

/// The beginning of a note: the size of the shop and the layout that the server knows. The size is included because
/// the shop may be extended later.
std::string noteStart() { return std::to_string(player().shopSize) + '\n' + knownLayout; }

struct NewLayout {
  std::vector<FurnitureRecord> pieces;
  std::vector<TileRecord> tiles;
  std::vector<Record> records;
};

/// Reads the new layout from a note. Returns nullopt if the note is unreadable, or if the shop has changed since.
std::optional<NewLayout> readNewLayout(const std::string& noteText) {
  // The first line is the shop's size, the next three are the old layout, and the last three the new one.
  constexpr size_t lineCount = 7;
  const auto lines = ZupUtility::ArrayByString(noteText, "\n");
  if (lines.size() != lineCount || !noteText.starts_with(noteStart())) return {};
  NewLayout newLayout{shopReply::readFurniture(lines[4]), shopReply::readTiles(lines[5]), {}};
  for (const FurnitureRecord& row : shopReply::readFurniture(lines[6]))
    newLayout.records.push_back(recordOf(row.type, row.kind, {row.x, row.y}));
  const auto& [pieces, tiles, records] = newLayout;
  // If the same text can't be written again, a part of the note was unreadable.
  if (!noteText.ends_with(describeLayout(shopReply::toJson(pieces), shopReply::toJson(tiles), records))) return {};
  return newLayout;
}

void sendSave(const std::optional<shopSave::Trade>& trade, bool hasStoppedFurnishing,
              const shopSave::ReplyCallback& onReplied) {
  CIsometricMap::sharedMap()->selection().runWithoutHeldPiece([&] {
    pendingSave = {Session::current().number, cabinetsAndStands(), {}, onReplied};
    pendingSave->changes = changesSinceLastSave(pendingSave->sentPieces);
  });
  Value::Map changes = pendingSave->changes;
  const std::string newLayout = describeLayout(changes["savemap"].text(), changes["savetile"].text(),
                                               pendingSave->sentPieces | std::views::transform(&SentPiece::record));
  // A purchase or sale isn't noted: the layout alone, sent again, would place furniture that nobody has paid for.
  // The new note keeps the number of openings. Otherwise a layout that crashes the game would be opened again and
  // again.
  if (!trade) saveNote(newLayout == knownLayout ? "" : noteStart() + newLayout, settings::getInt(openingsSetting()));
  if (trade) changes["trade"] = Value::List{{trade->type, int(trade->deal), int(trade->money), trade->count}};
  ZupSendDataItem::callMyShopDP(trade ? purchasesOf(*trade) : ZupSendDataItem::Purchases{}, changes,
                                hasStoppedFurnishing);
}

/// Gives a new cabinet or stand the key that the server has assigned to it. `progress` is "state,ordered
/// amount,seconds left" for a cabinet, and only the seconds left for a stand. It may be in brackets.
void giveKey(SentPiece& piece, int key, const std::string& progress) {
  const auto numbers = ZupUtility::ArrayByString(progress, "[\", ]");
  const auto numberAt = [&](size_t i) { return i < numbers.size() ? std::atoll(numbers[i].c_str()) : 0; };
  Record& record = piece.record;
  const bool isCabinet = record.kind == furniture::cabinet;
  record.key = key;
  if (isCabinet) {
    record.state = static_cast<int>(numberAt(0));
    record.orderedAmount = static_cast<int>(numberAt(1));
  }
  const int64_t secondsLeft = numberAt(isCabinet ? 2 : 0);
  record.endTime = ZupUtility::getCurrentTimeSecond() + secondsLeft;
  Furniture* placedPiece = CFurnitureMng::sharedMng()->getFurniture(piece.objectId);
  if (!placedPiece) return;
  placedPiece->setKeyForDB(key);
  placedPiece->setOrder(record.state, record.orderedAmount);
  placedPiece->setTimeForDB(isCabinet ? record.endTime : secondsLeft);
}

/// Each row of the reply contains a key, the tile of the new piece, and its progress.
void assignKeys(std::vector<SentPiece>& sentPieces, const Reply& rows) {
  for (const Reply row : rows) {
    const IntPoint tile{row.at(1).asInt(), row.at(2).asInt()};
    const auto piece = std::ranges::find_if(sentPieces, [&](const SentPiece& other) {
      return other.record.tile == tile && other.record.key == Furniture::none;
    });
    if (piece != sentPieces.end()) giveKey(*piece, row.at(0).asInt(), row.at(3).asText());
  }
}

/// Remembers what the server knows after a save. This is taken from the request and not from the map, because the
/// shop may have been closed since.
void rememberSaved(const PendingSave& save) {
  knownRecords.clear();
  player().maxBeautyProducts = 0;
  for (const auto& [objectId, type, record] : save.sentPieces) {
    if (record.key != Furniture::none) knownRecords.push_back(record);  // otherwise it is sent as new again
    player().maxBeautyProducts += shopReply::productCapacity(record.kind, type);
  }
  knownLayout = describeLayout(save.changes.at("savemap").text(), save.changes.at("savetile").text(), knownRecords);
}

}  // namespace

bool shopSave::isOwnShopShown() {
  return CIsometricMap::sharedMap()->isFurniturePlaced() && !isVisitingFriend() && !player().isSwitchingShop;
}

bool shopSave::isSavePending() { return pendingSave && pendingSave->session == Session::current().number; }

void shopSave::saveLayout(bool hasStoppedFurnishing) {
  if (!isOwnShopShown()) return;
  if (isSavePending()) pendingSave->hasChangedSince = true;
  else ::sendSave({}, hasStoppedFurnishing, {});
}

void shopSave::saveTrade(const Trade& trade, const ReplyCallback& onReplied) {
  if (isOwnShopShown() && !isSavePending()) ::sendSave(trade, /*hasStoppedFurnishing=*/false, onReplied);
}

void shopSave::resendUnconfirmedSave() {
  // The player isn't furnishing at this moment, or has to stop because the shop closes.
  if (isSaveUnconfirmed && !isSavePending()) saveLayout(/*hasStoppedFurnishing=*/true);
}

void shopSave::onShopReceived() {
  Shop& shop = Shop::shown();
  auto& shownRecords = CFurnitureMng::sharedMng()->cabinetAndStandRecords;
  knownRecords = shownRecords;
  knownLayout = describeLayout(shopReply::toJson(shop.furniturePieces), shopReply::toJson(shop.tiles), knownRecords);
  const std::string noteText = settings::getText(noteSetting());
  const int openings = settings::getInt(openingsSetting());
  saveNote("");  // deleted first, so that the note isn't used twice
  isSaveUnconfirmed = false;
  constexpr int maxOpenings = 2;  // after that the note is ignored, because it might make the game crash each time
  const auto newLayout = openings < maxOpenings ? readNewLayout(noteText) : std::nullopt;
  if (!newLayout) return;
  saveNote(noteText, openings + 1);
  isSaveUnconfirmed = true;
  shop.furniturePieces = newLayout->pieces;
  shop.tiles = newLayout->tiles;
  shownRecords = newLayout->records;
  ShopPictures::addFloorsToDownloads(shop.tiles);
  ShopPictures::addFurnitureToDownloads(shop.furniturePieces);
}

void shopSave::handleReply(const Reply& reply) {
  if (!isSavePending()) return;  // the reply has arrived twice
  // This comes first, because it throws an exception if the reply is unusable. ZupCallBack.cpp then calls this
  // function again with a reply that is in doubt, which ends the save.
  if (reply.ok()) assignKeys(pendingSave->sentPieces, reply["data"]);
  const PendingSave repliedSave = *std::exchange(pendingSave, {});
  const bool wasInDoubt = std::exchange(isSaveUnconfirmed, reply.isInDoubt());
  if (!isSaveUnconfirmed) saveNote("");
  if (reply.ok()) rememberSaved(repliedSave);
  // After a refusal, the server's shop differs from the one on the map, so the shop has to be loaded again. Usually,
  // the message furnitureSaveRefused leads back to the login for this. `wasInDoubt` means that the previous save had
  // no reply. The refusal may only come from that, so resyncShop() loads the shop, and the player can go on.
  if (reply.wasRefused())
    wasInDoubt ? resyncShop() : PopupManager::sharedManager()->pushPopupOneButton(PopupManager::furnitureSaveRefused);
  if (repliedSave.onReplied) repliedSave.onReplied(reply.ok());
  if (repliedSave.hasChangedSince) saveLayout();
}
