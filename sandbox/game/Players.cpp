#include "sandbox/game/Players.h"

#include <algorithm>
#include <fstream>
#include <iostream>
#include <optional>
#include <set>
#include <sstream>

#include "engine/Disk.h"

namespace fs = std::filesystem;

namespace {

std::optional<Json::Value> readPlayer(const fs::path& path) {
  try {
    Json::Value file;
    std::ifstream(path) >> file;
    if (file["id"].isInt()) return file;
  } catch (const std::exception&) {
    // The file is damaged or doesn't exist
  }
  return {};
}

}  // namespace

Players::Players(fs::path folder) : folder_(std::move(folder)) {
  fs::create_directories(folder_);
  // Other users of this machine mustn't read the accounts and session keys in the files.
  fs::permissions(folder_, fs::perms::owner_all);
  std::set<int> ids;
  for (const auto& entry : fs::directory_iterator(folder_))
    if (const fs::path kind = entry.path().extension(); kind == current || kind == previous)
      ids.insert(std::atoi(entry.path().stem().c_str()));
  for (const int id : ids) {
    // The id of an unreadable file isn't given to a new player, who would overwrite the file.
    lastId_ = std::max(lastId_, id);
    if (const auto file = readPlayer(pathOf(id, current))) files_[id] = *file;
    else restore(id);
  }
}

void Players::restore(int id) {
  const fs::path path = pathOf(id, current);
  const auto before = readPlayer(pathOf(id, previous));
  std::cerr << "Cannot read the player in " << path
            << (before ? ": his shop is as it was one request earlier\n" : ", nor what was there before\n");
  if (!before) return;
  if (fs::exists(path)) fs::rename(path, pathOf(id, ".unreadable"));
  files_[id] = *before;
}

fs::path Players::pathOf(int id, const char* ending) const { return folder_ / (std::to_string(id) + ending); }

Json::Value Players::ofAccount(const std::string& account) const {
  for (const auto& [id, file] : files_)
    if (file["account"] == account) return file;
  Json::Value file;
  file["id"] = lastId_ + 1;
  file["account"] = account;
  file["level"] = firstLevel.value_or(1);
  file["isTaught"] = firstLevel.has_value();
  return file;
}

Json::Value Players::ofUser(int id) const {
  const auto file = files_.find(id);
  return file == files_.end() ? Json::Value() : file->second;
}

Json::Value Players::ofSession(const std::string& key) const {
  for (const auto& [id, file] : files_)
    if (!key.empty() && file["sesskey"] == key) return file;
  return {};
}

void Players::keep(const Json::Value& file) {
  const int id = file["id"].asInt();
  if (const auto kept = files_.find(id); kept != files_.end() && kept->second == file) return;
  const fs::path path = pathOf(id, current), fresh = pathOf(id, ".new");
  std::ostringstream text;
  text << file;
  if (!disk::write(fresh, text.str())) throw std::runtime_error("cannot write " + fresh.string());
  if (fs::exists(path)) fs::rename(path, pathOf(id, previous));
  fs::rename(fresh, path);
  disk::waitFor(folder_);
  files_[id] = file;
  lastId_ = std::max(lastId_, id);
}
