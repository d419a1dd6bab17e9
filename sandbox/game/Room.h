#pragma once

#include <json/json.h>

#include <ctime>

class Tables;

/// What decides how a shop is furnished. `size` is the number of tiles on each side.
struct Room {
  int size;
  int level;
  bool forMen;
};

/// The size of the shop of a neighbour at this level, or of a player who begins at it, in tiles per side.
int shopSizeAt(int level, const Tables& tables);

/// Returns a new shop with the best furniture for its level. "tmap" contains the floor and "fmap" the furniture, as
/// the map needs them. "fitem" lists the cabinets and sales stands, because the server measures their time.
Json::Value createFurnishedShop(const Room& room, const Tables& tables, std::time_t now);

/// Returns the part of a reply that describes a shop: "tmap" and "fmap" as text, and the progress of each cabinet and
/// stand.
Json::Value shopForReply(const Json::Value& shop, std::time_t now);
/// Returns the owner's row in a reply to visitors. It doesn't tell them what the owner has.
Json::Value ownerForVisitors(int user, int level, int shopSize);
/// Returns [state, value, seconds left] for a cabinet, and [seconds left] for a sales stand.
Json::Value progressOf(const Json::Value& piece, std::time_t now);

/// Whether a cabinet's delivery has been sent back because the player didn't collect it in time.
bool wasSentBack(const Json::Value& piece, const Tables& tables, std::time_t now);

/// Returns a new entry of "fitem" for a cabinet or a sales stand.
Json::Value createTimedPiece(const Tables& tables, int key, int number, int kind, int x, int y, std::time_t now);

enum CabinetState { idle = 0, ordered = 1, delivered = 2, sentBack = 3 };
