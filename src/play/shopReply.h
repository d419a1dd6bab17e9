#pragma once

#include <string>

#include "src/data/Shop.h"
#include "src/play/GameScene.h"

class Reply;

/// What the start-up reply and the reply for a visit have in common: the shop that is going to be shown.
namespace shopReply {

/// Whether the reply has a shop in it, with its owner and a layout that can be read.
bool hasShop(const Reply& reply);
/// The side of a shop, whatever the reply says about it.
int sizeOf(int told);

/// What the owner's row tells, by its place there.
namespace owner {
enum { userId = 0, money = 1, level = 3, experience = 4, shopSize = 5, hasPlayed = 7, popularity = 9 };
enum { beautyProducts = 10, popularityReward = 12, hearts = 13 };
}  // namespace owner

/// How large the shop is, and what its owner's row says about it.
void takeOwner(const Reply& user);
/// When the owner is the player: his gold, cash, hearts and level.
void takePossessions(const Reply& user);
/// Its tiles and furniture, and their pictures.
void takeLayout(const Reply& data);
/// How many have been there today, and whether one of them has taken in what had gone back.
void takeCounts(const Reply& data);
void takeGuestBook(const Reply& data);

/// What is announced, unless the player has had it rest for today.
void takeEvent(const Reply& data);

/// What a piece of furniture holds of beauty products: nothing, unless it is a cabinet.
int roomFor(int kind, int item);

/// Fetches what is missing; the shop opens when it has arrived.
void openShop(GameScene& play);
/// The player has no shop yet: fetches what he needs to make his character.
void openNewShop(GameScene& play);

// The layout travels as JSON: lists of integers. Rows that are too short are left out.
std::vector<TileRecord> tilesIn(const std::string& json);
std::vector<PieceRecord> piecesIn(const std::string& json);
/// The same text again, for the server to keep.
std::string textOf(const std::vector<TileRecord>& tiles);
std::string textOf(const std::vector<PieceRecord>& pieces);

}  // namespace shopReply
