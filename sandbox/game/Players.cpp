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

/// Returns nullopt if the file is damaged or doesn't exist.
std::optional<Json::Value> readPlayer(const fs::path& path) {
  try {
    Json::Value file;
    std::ifstream(path) >> file;
    if (file["id"].isInt()) return file;
  } catch (const std::exception&) {
    // The result is nullopt.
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
    if (const fs::path extension = entry.path().extension();
        extension == currentExtension || extension == previousExtension)
      ids.insert(std::atoi(entry.path().stem().c_str()));
  for (const int id : ids) {
    // Includes the ids of files that can't be read. Otherwise a new player could get such an id and overwrite the
    // file.
    lastId_ = std::max(lastId_, id);
    if (const auto file = readPlayer(pathOf(id, currentExtension))) files_[id] = *file;
    else loadPrevious(id);
  }
}

void Players::loadPrevious(int id) {
  const fs::path path = pathOf(id, currentExtension);
  const auto previousFile = readPlayer(pathOf(id, previousExtension));
  std::cerr << "Cannot read the player's file " << path
            << (previousFile ? ": using the previous version, from one request earlier\n"
                             : ", nor its previous version\n");
  if (!previousFile) return;
  if (fs::exists(path)) fs::rename(path, pathOf(id, ".unreadable"));
  files_[id] = *previousFile;
}

fs::path Players::pathOf(int id, const char* extension) const { return folder_ / (std::to_string(id) + extension); }

Json::Value Players::fileOfAccount(const std::string& account) const {
  for (const auto& [id, file] : files_)
    if (file["account"] == account) return file;
  Json::Value file;
  file["id"] = lastId_ + 1;
  file["account"] = account;
  file["level"] = startLevel.value_or(1);
  // Whether the player needs no tutorial
  file["isTaught"] = startLevel.has_value();
  return file;
}

Json::Value Players::fileOfUser(int userId) const {
  const auto file = files_.find(userId);
  return file == files_.end() ? Json::Value() : file->second;
}

Json::Value Players::fileOfSession(const std::string& sessionKey) const {
  for (const auto& [id, file] : files_)
    if (!sessionKey.empty() && file["sesskey"] == sessionKey) return file;
  return {};
}

void Players::save(const Json::Value& file) {
  const int id = file["id"].asInt();
  if (const auto savedFile = files_.find(id); savedFile != files_.end() && savedFile->second == file) return;
  const fs::path path = pathOf(id, currentExtension), newPath = pathOf(id, ".new");
  std::ostringstream text;
  text << file;
  if (!disk::write(newPath, text.str())) throw std::runtime_error("cannot write " + newPath.string());
  if (fs::exists(path)) fs::rename(path, pathOf(id, previousExtension));
  fs::rename(newPath, path);
  disk::syncToDisk(folder_);
  files_[id] = file;
  lastId_ = std::max(lastId_, id);
}
