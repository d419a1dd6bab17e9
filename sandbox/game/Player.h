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
  const std::string& photoAddress;
  /// All players of the server. Null if this player isn't the one who sent the request.
  Players* allPlayers = nullptr;

  int id() const { return file["id"].asInt(); }
  /// The number by which other players know this one. It is the same as the account.
  int64_t memberNumber() const { return std::atoll(file["account"].asCString()); }
  int level() const { return file["level"].asInt(); }

  /// How much the player has of this currency.
  int64_t balance(Money money) const;
  /// Refuses the request if the player doesn't have enough.
  void pay(const Price& price);
  void earn(Money money, int64_t amount);
  /// Adds experience. If it is enough, the player reaches the next level, or several.
  void addExperience(int64_t experience);
  /// Adds to the time in which the player can have friends' shops cleaned automatically.
  void extendAutomaticCleaning(int minutes) { extendTime("cleanedUntil", minutes); }
  /// Adds to the time in which the player's clerks have wings, with which they walk faster.
  void extendWings(int minutes) { extendTime("wingsUntil", minutes); }
  /// Returns some of the player's totals for a reply, such as gold and cash. `keys` are their names in the player's
  /// file.
  Json::Value totals(std::initializer_list<const char*> keys) const;
  Json::Value allTotals() const { return totals({"gold", "cash", "level", "exp", "heart", "bmitem_qty"}); }

  // What the player owns. `kind` is "furniture", "materials", "licences" (their count is the licence's level), "jobs"
  // or "collected"; `number` identifies the thing in the kind's table.
  int countOwned(const char* kind, int number) const;
  /// Takes things away if `count` is negative. Refuses the request if the player doesn't have so many.
  void addOwned(const char* kind, int number, int count = 1);
  /// A row [number, count] for everything of this kind.
  Json::Value listOwned(const char* kind) const;

  // Clothes are identified by the part of the body and the type, which is the item's number for that part
  int countClothes(int part, int type) const;
  void addClothes(int part, int type);

  /// Returns a number that nothing else in the player's file has as its key: 1, 2, 3 and so on.
  int takeNextKey();

 private:
  void extendTime(const char* endKey, int minutes);
};

/// Returns the current time, as the member "sdata" of a reply.
Json::Value createTimeData(const Player& player);

/// Converts a time to a time stamp. This is how the game writes a time as text: YYMMDDhhmmss.
std::string timeStamp(std::time_t time);
/// Converts a time stamp to a time. Returns 0 if it isn't valid.
std::time_t parseTimeStamp(const std::string& stamp);
/// The day in the format YYMMDD, which is the beginning of a time stamp.
std::string dayStamp(std::time_t time);
