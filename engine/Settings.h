#pragma once

#include <functional>
#include <string>

/// Small values that outlive the process, by name. Main thread, once the files are set up.
namespace settings {

bool getBool(const std::string& key, bool missing = false);
int getInt(const std::string& key, int missing = 0);
/// A stored bool or number reads as a text too, never an empty one.
std::string getText(const std::string& key, const std::string& missing = "");

void setBool(const std::string& key, bool value);
void setInt(const std::string& key, int value);
void setText(const std::string& key, const std::string& value);
void remove(const std::string& key);

/// Writes what has changed since the last time.
void flush();
/// Forgets everything, in memory and on disk, but what is to be kept.
void removeAll(const std::function<bool(const std::string& key)>& isKept = {});

}  // namespace settings
