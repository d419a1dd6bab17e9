#include "sandbox/game/Players.h"

#include <algorithm>
#include <fstream>
#include <iostream>

namespace fs = std::filesystem;

Players::Players(fs::path folder) : folder_(std::move(folder)) {
  fs::create_directories(folder_);
  for (const auto& entry : fs::directory_iterator(folder_)) {
    if (entry.path().extension() != ".json") continue;
    // An unreadable file keeps its number, and nobody writes over it.
    lastId_ = std::max(lastId_, std::atoi(entry.path().stem().c_str()));
    try {
      Json::Value file;
      std::ifstream(entry.path()) >> file;
      files_[file["id"].asInt()] = file;
    } catch (const std::exception&) {
      std::cerr << "Cannot read the player in " << entry.path() << '\n';
    }
  }
}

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
  const fs::path path = folder_ / (std::to_string(id) + ".json"), fresh = path.string() + ".new";
  std::ofstream stream(fresh);
  stream << file;
  stream.close();
  if (!stream) throw std::runtime_error("cannot write " + fresh.string());
  fs::rename(fresh, path);
  files_[id] = file;
  lastId_ = std::max(lastId_, id);
}
