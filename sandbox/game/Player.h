#pragma once

#include <json/json.h>

#include <cstdint>
#include <ctime>
#include <initializer_list>
#include <string>

#include "sandbox/game/Money.h"

class Players;
class Tables;

/// The player who has sent the request that is being carried out, or another player whom it affects. `file` contains
/// everything that the server stores about the player.
struct Player {
  Json::Value& file;
  const Tables& tables;
  const std::time_t now;
  /// The web address of the folder with the players' photos.
  const std::string& photoAddress;
  /// All players of the server. The sender of a request needs them to change another player's file. Null for that
  /// other player, who changes nobody else's file.
  Players* allPlayers = nullptr;

  int id() const { return file["id"].asInt(); }
  /// The number that identifies the player in the messenger. The account has the same number.
  int64_t memberNumber() const { return std::atoll(file["account"].asCString()); }
  int level() const { return file["level"].asInt(); }

  int64_t balance(Money currency) const;
  /// Refuses the request if the player doesn't have enough.
  void pay(const Price& price);
  void earn(Money currency, int64_t amount);
  /// Adds experience. If it is enough, the player reaches the next level, or several.
  void addExperience(int64_t experience);
  /// Gives the player more time in which friends' shops can be cleaned automatically.
  void extendAutomaticCleaning(int minutes) { extendTime("cleanedUntil", minutes); }
  void extendWings(int minutes) { extendTime("wingsUntil", minutes); }
  /// Returns some of the player's totals, such as gold and cash, for a reply. `keys` are the names of the totals in
  /// the player's file.
  Json::Value totals(std::initializer_list<const char*> keys) const;
  Json::Value allTotals() const { return totals({"gold", "cash", "level", "exp", "heart", "bmitem_qty"}); }

  // These functions are about things that the player owns. `kind` is "furniture", "materials", "licences" (the count
  // is the licence's level), "jobs" (part-time jobs) or "collected" (things of the collections). `number` is the
  // number of the thing in its table.
  int countOwned(const char* kind, int number) const;
  /// Gives the player `count` more of a thing, or takes some away if `count` is negative. Refuses the request if the
  /// player doesn't have enough.
  void addOwned(const char* kind, int number, int count = 1);
  /// Returns a row [number, count] for each thing of this kind.
  Json::Value listOwned(const char* kind) const;

  // A piece of clothing is identified by the part of the body and by `type`, its number among the clothes for this
  // part.
  int countClothes(int part, int type) const;
  void addClothes(int part, int type);

  /// Returns a new number for an entry in the player's file. No other entry of this player has the same number.
  int takeNextKey();

 private:
  void extendTime(const char* endKey, int minutes);
};

/// Returns the current time in the form of a reply's "sdata".
Json::Value createTimeData(const Player& player);

/// Converts a time to a time stamp, the text YYMMDDhhmmss. The game uses the same format.
std::string timeStamp(std::time_t time);
/// Converts a time stamp to a time. Returns 0 if it isn't valid.
std::time_t parseTimeStamp(const std::string& stamp);
/// Returns the day as the text YYMMDD, which is the beginning of a time stamp.
std::string dayStamp(std::time_t time);
