#pragma once

#include <json/json.h>

#include <filesystem>
#include <map>
#include <optional>
#include <string>

/// Reads and writes the files of all players. Each file is named after the user id. When save() returns, the new
/// version of a file is safely on the disk. The previous version is kept beside it, and is used if the new version
/// can't be read.
class Players {
 public:
  explicit Players(std::filesystem::path folder);

  /// The level at which new players begin without the tutorial. If it is nullopt, new players begin at level 1 with
  /// the tutorial.
  std::optional<int> startLevel;

  // Each of these returns a copy of a player's file. Changes to it have no effect until save() is called.
  /// If the account is unknown, returns the file of a new player, who has no name yet.
  Json::Value fileOfAccount(const std::string& account) const;
  /// Returns null if there is no player with this user id.
  Json::Value fileOfUser(int userId) const;
  /// Returns null if the session is unknown or has ended.
  Json::Value fileOfSession(const std::string& sessionKey) const;
  void save(const Json::Value& file);

 private:
  static constexpr const char *currentExtension = ".json", *previousExtension = ".before";
  std::filesystem::path pathOf(int id, const char* extension) const;
  /// Loads the previous version of a file whose current version can't be read.
  void loadPrevious(int id);

  std::filesystem::path folder_;
  std::map<int, Json::Value> files_;
  int lastId_ = 10000;  // the highest user id so far
};
