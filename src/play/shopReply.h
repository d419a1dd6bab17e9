#pragma once

#include <string>

#include "src/data/Shop.h"
#include "src/play/GameScene.h"

class Reply;

/// Reads the data of a shop from a reply. The start-up reply and the reply for a visit both contain it.
namespace shopReply {

/// Whether the reply has a shop in it, with its owner and a layout that can be read.
bool hasShop(const Reply& reply);
/// The length of a shop's side in tiles. Values outside the valid range are corrected.
int validShopSize(int tiles);

/// The indices of the values in the owner's row.
namespace owner {
enum { userId = 0, gold = 1, level = 3, experience = 4, shopSize = 5, hasPlayed = 7, popularity = 9 };
enum { beautyProducts = 10, popularityReward = 12, hearts = 13 };
}  // namespace owner

/// Takes over the shop's size, popularity and beauty products from the owner's row.
void applyOwner(const Reply& ownerRow);
/// Takes over the player's gold, cash, hearts, beauty products and level. Only for the player's own shop.
void applyMoneyAndLevel(const Reply& ownerRow);
/// Takes over the shop's tiles and furniture. Missing pictures are marked for download.
void applyLayout(const Reply& data);
/// Takes over how many visitors the shop had today, and whether the player has already saved a delivery for the
/// friend whose shop it is. Beauty products that the friend doesn't collect in time are sent back, unless a visitor
/// saves them.
void applyCounts(const Reply& data);
/// Takes over whether the player's guest book has new entries.
void applyGuestBookNews(const Reply& data);

/// Takes over the event to announce, unless the player has hidden such notices for today.
void applyEvent(const Reply& data);

/// How many beauty products a cabinet of that type can hold; 0 for other kinds of furniture. `type` is its number in
/// the table of furniture.
int productCapacity(int kind, int type);

/// Downloads the missing files. The shop opens when they have arrived.
void downloadShop(GameScene& gameScene);
/// For a player without a shop: downloads what he needs to create his character.
void downloadForNewPlayer(GameScene& gameScene);

// A shop's layout is sent as JSON text, with lists of integers. Rows that are too short are skipped.
std::vector<TileRecord> readTiles(const std::string& json);
std::vector<FurnitureRecord> readFurniture(const std::string& json);
/// Converts a layout back to the same JSON text, to save it on the server.
std::string toJson(const std::vector<TileRecord>& tiles);
std::string toJson(const std::vector<FurnitureRecord>& pieces);

}  // namespace shopReply
