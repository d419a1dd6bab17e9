#pragma once

#include <json/json.h>

#include <filesystem>
#include <map>
#include <optional>
#include <string>

/// Every player's file, by user id. A file is replaced as a whole and safe before anybody hears of it; the one before
/// it stays beside it, for the day when it can't be read.
class Players {
 public:
  explicit Players(std::filesystem::path folder);

  /// Where new players begin, with the lessons behind them; without it they begin with those.
  std::optional<int> firstLevel;

  /// The player of that account; a new one without a name when nobody has it yet.
  Json::Value ofAccount(const std::string& account) const;
  /// Null when nobody has that number.
  Json::Value ofUser(int id) const;
  /// Null when the session is over, or was never there.
  Json::Value ofSession(const std::string& key) const;
  void keep(const Json::Value& file);

 private:
  static constexpr const char *current = ".json", *previous = ".before";
  std::filesystem::path pathOf(int id, const char* ending) const;
  /// Takes what was there one request earlier.
  void restore(int id);

  std::filesystem::path folder_;
  std::map<int, Json::Value> files_;
  int lastId_ = 10000;
};
