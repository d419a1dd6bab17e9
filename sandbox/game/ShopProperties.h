#pragma once

#include <json/json.h>

#include <ctime>

class Tables;

/// The properties of a shop that decide how it is furnished. `size` is the number of tiles on each side, and `level`
/// the level of the shop's owner. `isForMen` is true if the owner is a man.
struct ShopProperties {
  int size;
  int level;
  bool isForMen;
};

/// Returns the size of the shops that the server furnishes for an owner of this level, in tiles per side. These are
/// the shops of new players and of neighbours (simulated players, see Neighbours.h).
int shopSizeForLevel(int level, const Tables& tables);

/// Returns a new shop with the best furniture for its level. The members of the result are "tmap" (the floor), "fmap"
/// (the furniture) and "fitem": the cabinets and sales stands again, because the server has to know when each
/// delivery arrives and when each stand has sold its goods.
Json::Value createFurnishedShop(const ShopProperties& properties, const Tables& tables, std::time_t now);

/// Returns the members of a reply that describe a shop: "tmap" and "fmap" as they are, and "fitem" with the progress
/// of each cabinet and sales stand.
Json::Value shopForReply(const Json::Value& shop, std::time_t now);
/// Returns the row about a shop's owner in the reply to a visitor. It leaves out the owner's totals, such as gold.
Json::Value ownerForVisitors(int userId, int level, int shopSize);
/// Returns [state, beauty products, seconds left] for a cabinet, and [seconds left] for a sales stand. `piece` is an
/// entry of "fitem", also in the next function.
Json::Value progressForReply(const Json::Value& piece, std::time_t now);

/// Whether a cabinet's delivery has been sent back because the player didn't collect it in time. The state of the
/// cabinet doesn't say so, because it stays the same. Only the shops of neighbours have the state `sentBack`.
bool isTooLateToCollect(const Json::Value& piece, const Tables& tables, std::time_t now);

/// Returns a new entry of "fitem" for a cabinet or a sales stand. `pieceNumber` is the number of the piece in the
/// table of furniture, `x` and `y` are the tile on which it stands.
Json::Value createTimedPiece(const Tables& tables, int key, int pieceNumber, int kind, int x, int y, std::time_t now);

/// The state of a cabinet and of the beauty products that were ordered for it.
enum CabinetState {
  idle = 0,            // there is no order
  ordered = 1,         // the products are on the way, or wait for the player to collect them
  deliveredAgain = 2,  // the products were sent back, but then they came a second time
  sentBack = 3,        // the products were sent back, because the player didn't collect them in time
};
