#pragma once

#include <json/json.h>

#include <cstdint>
#include <ctime>
#include <initializer_list>
#include <string>

#include "sandbox/game/Money.h"

class Players;
class Tables;

/// A player while a request is carried out, usually the one who sent it. `file` is what the server keeps about the
/// player.
struct Player {
  Json::Value& file;
  const Tables& tables;
  const std::time_t now;
  /// The address below which the players' photos are.
  const std::string& photos;
  /// All players of the server. Null if this player isn't the one who sent the request.
  Players* everybody = nullptr;

  int id() const { return file["id"].asInt(); }
  /// The number by which other players know this one. It is the same as the account.
  int64_t member() const { return std::atoll(file["account"].asCString()); }
  int level() const { return file["level"].asInt(); }

  int64_t purse(Money money) const;
  /// Refuses the request if the player doesn't have enough.
  void pay(const Price& price);
  void earn(Money money, int64_t amount);
  /// Adds experience. If it is enough, the player reaches the next level, or several.
  void learn(int64_t experience);
  /// Adds to the time in which the player can have friends' shops cleaned automatically.
  void keepClean(int minutes) { prolong("cleanedUntil", minutes); }
  void keepWings(int minutes) { prolong("wingsUntil", minutes); }
  /// The player's totals for a reply, under these keys.
  Json::Value totals(std::initializer_list<const char*> keys) const;
  Json::Value allTotals() const { return totals({"gold", "cash", "level", "exp", "heart", "bmitem_qty"}); }

  // What the player owns. `kind` is "furniture", "materials", "licences" (their count is the licence's level), "jobs"
  // or "collected"; `what` is the number in the kind's table.
  int owned(const char* kind, int what) const;
  /// Takes things away if `count` is negative. Refuses the request if the player doesn't have so many.
  void add(const char* kind, int what, int count = 1);
  /// A row [what, count] for everything of this kind.
  Json::Value owned(const char* kind) const;

  // Clothes are identified by the part of the body and the item's number for that part
  int ownedClothes(int part, int what) const;
  void addClothes(int part, int what);

  /// Returns a number that nothing else in the player's file has as its key: 1, 2, 3 and so on.
  int newKey();

 private:
  void prolong(const char* end, int minutes);
};

/// The current time, for the member "sdata" of a reply.
Json::Value timeOf(const Player& player);

/// Converts a time to a stamp, the game's text format YYMMDDhhmmss.
std::string stamp(std::time_t time);
/// Converts a stamp to a time. Returns 0 if it isn't valid.
std::time_t timeIn(const std::string& stamp);
/// The day in the format YYMMDD, which is the beginning of a stamp.
std::string day(std::time_t time);
