#pragma once

#include <json/json.h>

#include <filesystem>
#include <map>
#include <optional>
#include <string>

/// The files of all players, by user id. When keep() returns, the new version of a file is safely on the disk. The
/// previous version stays next to it and is used if the new one can't be read.
class Players {
 public:
  explicit Players(std::filesystem::path folder);

  /// The level at which new players begin, without the lessons. If it is nullopt, they begin at level 1 with the
  /// lessons.
  std::optional<int> firstLevel;

  /// The player with this account, or a new player without a name if the account is unknown.
  Json::Value ofAccount(const std::string& account) const;
  /// Null if there is no player with this id.
  Json::Value ofUser(int id) const;
  /// Null if there is no such session, or if it is over.
  Json::Value ofSession(const std::string& key) const;
  void keep(const Json::Value& file);

 private:
  static constexpr const char *current = ".json", *previous = ".before";
  std::filesystem::path pathOf(int id, const char* ending) const;
  /// Loads the previous version of a file that can't be read.
  void restore(int id);

  std::filesystem::path folder_;
  std::map<int, Json::Value> files_;
  int lastId_ = 10000;
};
