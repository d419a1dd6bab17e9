#pragma once

#include <functional>
#include <string>

/// Small named values, such as the player's options, that are kept when the game is closed. Main thread only, after
/// files::setUp().
namespace settings {

bool getBool(const std::string& key, bool defaultValue = false);
int getInt(const std::string& key, int defaultValue = 0);
/// Also works for a stored bool or number: returns its text, such as "1".
std::string getText(const std::string& key, const std::string& defaultValue = "");

void setBool(const std::string& key, bool value);
void setInt(const std::string& key, int value);
void setText(const std::string& key, const std::string& value);
void remove(const std::string& key);

/// Writes the values to the disk if any has changed since the last time.
void flush();
/// Removes all values, in memory and on disk, except those for which `shouldKeep` returns true.
void removeAll(const std::function<bool(const std::string& key)>& shouldKeep = {});

}  // namespace settings
