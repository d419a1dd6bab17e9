#include "engine/Settings.h"

#include <json/writer.h>

#include <cstdio>
#include <cstdlib>
#include <map>

#include "engine/Clock.h"
#include "engine/Files.h"
#include "engine/Json.h"
#include "engine/Log.h"

namespace {

std::string fileName() { return files::writablePath() + "settings.json"; }

std::map<std::string, std::string> readFile() {
  std::map<std::string, std::string> values;
  if (!files::exists(fileName())) return values;
  const std::string bytes = files::read(fileName()).value_or("");
  Json::Value stored;
  if (readJson(bytes, stored) && stored.isObject()) {
    for (const auto& key : stored.getMemberNames())
      if (stored[key].isConvertibleTo(Json::stringValue)) values[key] = stored[key].asString();
    return values;
  }
  // The damaged file is renamed, not deleted, because its content may still be useful.
  const std::string newName = fileName() + ".unreadable-" + std::to_string(gameClock::wallMilliseconds());
  std::rename(files::toDiskPath(fileName()).c_str(), files::toDiskPath(newName).c_str());
  logLine("settings not readable, renamed to %s", files::toDiskPath(newName).c_str());
  return values;
}

/// All values are stored as text.
struct State {
  std::map<std::string, std::string> values = readFile();
  bool hasUnsavedChanges = false;
};

State& state() {
  static auto& state = *new State;
  return state;
}

}  // namespace

bool settings::getBool(const std::string& key, bool defaultValue) { return getInt(key, defaultValue) != 0; }

int settings::getInt(const std::string& key, int defaultValue) {
  const auto value = state().values.find(key);
  return value == state().values.end() ? defaultValue : std::atoi(value->second.c_str());
}

std::string settings::getText(const std::string& key, const std::string& defaultValue) {
  const auto value = state().values.find(key);
  return value == state().values.end() ? defaultValue : value->second;
}

void settings::setBool(const std::string& key, bool value) { setText(key, value ? "1" : "0"); }

void settings::setInt(const std::string& key, int value) { setText(key, std::to_string(value)); }

void settings::setText(const std::string& key, const std::string& value) {
  const auto [entry, isNew] = state().values.try_emplace(key, value);
  if (!isNew && entry->second == value) return;
  entry->second = value;
  state().hasUnsavedChanges = true;
}

void settings::remove(const std::string& key) {
  if (state().values.erase(key) > 0) state().hasUnsavedChanges = true;
}

void settings::flush() {
  if (!state().hasUnsavedChanges) return;
  Json::Value stored(Json::objectValue);
  for (const auto& [key, value] : state().values) stored[key] = value;
  state().hasUnsavedChanges = !files::write(fileName(), Json::writeString(Json::StreamWriterBuilder(), stored));
}

void settings::removeAll(const std::function<bool(const std::string&)>& shouldKeep) {
  std::erase_if(state().values, [&](const auto& entry) { return !shouldKeep || !shouldKeep(entry.first); });
  state().hasUnsavedChanges = !state().values.empty();  // the values that were kept have to be written again
  if (state().hasUnsavedChanges) flush();
  else files::remove(fileName());
}
