#pragma once

#include <json/json.h>

#include <ctime>

class Tables;

/// What decides how a shop is furnished. `size` is the number of tiles on each side, `level` the level of its owner.
struct Room {
  int size;
  int level;
  bool isForMen;
};

/// The size of a neighbour's shop at this level, in tiles per side. New players who begin at the level get the same
/// size.
int shopSizeForLevel(int level, const Tables& tables);

/// Returns a new shop with the best furniture for its level. "tmap" contains the floor and "fmap" the furniture, as
/// the map needs them. "fitem" lists the cabinets and sales stands, because the server measures their time.
Json::Value createFurnishedShop(const Room& room, const Tables& tables, std::time_t now);

/// Returns the part of a reply that describes a shop: "tmap" and "fmap" as text, and the progress of each cabinet and
/// stand.
Json::Value shopForReply(const Json::Value& shop, std::time_t now);
/// Returns the row about the shop's owner in a reply to a visitor. It doesn't tell how much gold and so on the owner
/// has.
Json::Value ownerForVisitors(int user, int level, int shopSize);
/// Returns [state, beauty products, seconds left] for a cabinet, and [seconds left] for a sales stand.
Json::Value progressForReply(const Json::Value& piece, std::time_t now);

/// Whether a cabinet's delivery has been sent back because the player didn't collect it in time. In a player's file
/// this follows from the time alone: only the shops of neighbours have the state `sentBack`.
bool isTooLateToCollect(const Json::Value& piece, const Tables& tables, std::time_t now);

/// Returns a new entry of "fitem" for a cabinet or a sales stand. `number` is its number in the table of furniture,
/// `x` and `y` are its tile.
Json::Value createTimedPiece(const Tables& tables, int key, int number, int kind, int x, int y, std::time_t now);

/// What happens to the beauty products for a cabinet.
enum CabinetState { idle = 0, ordered = 1, delivered = 2, sentBack = 3 };
