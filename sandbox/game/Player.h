#pragma once

#include <json/json.h>

#include <cstdint>
#include <ctime>
#include <initializer_list>
#include <string>

#include "sandbox/game/Money.h"

class Players;
class Tables;

/// A player during one request: what his file holds, the tables he plays by and the time it is.
struct Player {
  Json::Value& file;
  const Tables& tables;
  const std::time_t now;
  /// Under this address lie the photos of those who have one.
  const std::string& photos;
  /// Null when he is alone.
  Players* everybody = nullptr;

  int id() const { return file["id"].asInt(); }
  /// By this number other players know him.
  int64_t member() const { return std::atoll(file["account"].asCString()); }
  int level() const { return file["level"].asInt(); }

  int64_t purse(Money money) const;
  /// Refuses when it is too dear.
  void pay(const Price& price);
  void earn(Money money, int64_t amount);
  /// Leads to the next levels when it is enough.
  void learn(int64_t experience);
  /// The shop cleans itself for so many minutes more.
  void keepClean(int minutes) { prolong("cleanedUntil", minutes); }
  void keepWings(int minutes) { prolong("wingsUntil", minutes); }
  /// What he has now, under the keys of the game's totals.
  Json::Value totals(std::initializer_list<const char*> keys) const;
  Json::Value allTotals() const { return totals({"gold", "cash", "level", "exp", "heart", "bmitem_qty"}); }

  // What he owns of a kind: "furniture", "materials", "licences" (with their levels), "jobs" ...
  int owned(const char* kind, int what) const;
  /// Takes them away when count is below 0; refuses to take what isn't there.
  void add(const char* kind, int what, int count = 1);
  /// [what, count] for each.
  Json::Value owned(const char* kind) const;

  // Clothes are known by the part of the body that wears them and their number there.
  int ownedClothes(int part, int what) const;
  void addClothes(int part, int what);

  /// Counts up from 1; no two things of the player have the same.
  int newKey();

 private:
  void prolong(const char* end, int minutes);
};

/// The time it is, for a reply's totals.
Json::Value timeOf(const Player& player);

/// YYMMDDhhmmss, as the game writes times.
std::string stamp(std::time_t time);
/// The time that such a text tells; 0 when it tells none.
std::time_t timeIn(const std::string& stamp);
/// YYMMDD.
std::string day(std::time_t time);
