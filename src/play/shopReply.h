#pragma once

#include <string>

#include "src/data/Shop.h"
#include "src/play/GameScene.h"

class Reply;

/// Reads the data of a shop from a reply. Two replies contain it: the one at the start of the game, and the one for
/// every shop that is loaded later.
namespace shopReply {

/// Whether the reply contains a shop's owner and a readable layout of its tiles and furniture.
bool hasShop(const Reply& reply);
/// Returns the nearest valid size of a shop: the length of one side, in tiles.
int validShopSize(int tiles);

/// The indices of the values in the owner's row. `hasPlayed` is 0 for a new player. `popularityReward` is an amount
/// of gold, which the game doesn't use.
namespace owner {
enum { userId = 0, gold = 1, level = 3, experience = 4, shopSize = 5, hasPlayed = 7, popularity = 9 };
enum { beautyProducts = 10, popularityReward = 12, hearts = 13 };
}  // namespace owner

/// Stores the shop's size, popularity and beauty products from the owner's row.
void applyOwner(const Reply& ownerRow);
/// Stores the player's gold, cash, hearts, beauty products and level. Only for the player's own shop.
void applyMoneyAndLevel(const Reply& ownerRow);
/// Stores the shop's tiles and furniture, and marks missing pictures for download.
void applyLayout(const Reply& data);
/// Stores how many visitors the shop had today, and whether the player has already saved a delivery for this friend.
void applyCounts(const Reply& data);
void applyGuestBookNews(const Reply& data);

/// Stores the event that the game has to announce, unless the player has hidden such notices for today.
void applyEvent(const Reply& data);

/// How many beauty products a piece of furniture can hold; 0 if it isn't a cabinet. `kind` is a furniture::Kind, and
/// `type` is the piece's number in the table of furniture.
int productCapacity(int kind, int type);

/// Downloads the missing files. The shop opens when they have arrived.
void downloadShop(GameScene& gameScene);
/// For a player without a shop: downloads what is needed to create a character.
void downloadForNewPlayer(GameScene& gameScene);

// A shop's layout is sent as JSON text, with lists of integers. Rows that are too short are skipped.
std::vector<TileRecord> readTiles(const std::string& json);
std::vector<FurnitureRecord> readFurniture(const std::string& json);
/// Converts a layout back to the same JSON text, to save it on the server.
std::string toJson(const std::vector<TileRecord>& tiles);
std::string toJson(const std::vector<FurnitureRecord>& pieces);

}  // namespace shopReply
