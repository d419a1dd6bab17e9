#pragma once

#include <json/json.h>

#include <ctime>

class Tables;

/// A square shop as the map knows it.
struct Room {
  int size;
  int level;
  bool forMen;
};

/// How many tiles a side the shop has of somebody who makes it as large as his level allows.
int shopSizeAt(int level, const Tables& tables);

/// What a shop looks like before its owner has moved anything, with the best furniture of its level: "tmap" and
/// "fmap" for the map, and in "fitem" the cabinets and stands that the server keeps time for.
Json::Value furnished(const Room& room, const Tables& tables, std::time_t now);

/// The shop's part of a reply: the two maps as text, and how long each cabinet and stand still needs.
Json::Value shownShop(const Json::Value& shop, std::time_t now);
/// The owner's row as visitors get it: what he owns is nobody's business.
Json::Value ownerForVisitors(int user, int level, int shopSize);
/// [state, value, seconds left] of a cabinet, [seconds left] of a stand.
Json::Value progressOf(const Json::Value& piece, std::time_t now);

/// Whether a cabinet's delivery has waited for the player longer than the courier does.
bool hasGoneBack(const Json::Value& piece, const Tables& tables, std::time_t now);

/// A new cabinet or stand, as "fitem" keeps it.
Json::Value timedPiece(const Tables& tables, int key, int what, int kind, int x, int y, std::time_t now);

enum CabinetState { idle = 0, ordered = 1, delivered = 2, sentBack = 3 };
