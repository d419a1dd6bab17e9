#pragma once

#include <json/json.h>

#include <filesystem>
#include <map>
#include <optional>
#include <string>

/// Reads and writes the files of all players, which are named after the user ids. When save() returns, the new
/// version of a file is safely on the disk. The previous version stays next to it and is used if the new one can't be
/// read.
class Players {
 public:
  explicit Players(std::filesystem::path folder);

  /// The level at which new players begin, without the tutorial. If it is nullopt, they begin at level 1 with the
  /// tutorial.
  std::optional<int> startLevel;

  // Each of these returns a copy of a player's file. Changes only count after save()
  /// Returns a new file without a name if the account is unknown.
  Json::Value fileOfAccount(const std::string& account) const;
  /// Null if there is no player with this id.
  Json::Value fileOfUser(int id) const;
  /// Null if there is no such session, or if it is over.
  Json::Value fileOfSession(const std::string& key) const;
  void save(const Json::Value& file);

 private:
  static constexpr const char *currentExtension = ".json", *previousExtension = ".before";
  std::filesystem::path pathOf(int id, const char* extension) const;
  /// Loads the previous version of a file that can't be read.
  void loadPrevious(int id);

  std::filesystem::path folder_;
  std::map<int, Json::Value> files_;
  int lastId_ = 10000;
};
