#pragma once

#include <optional>
#include <string>

#include "engine/Value.h"

/// Reads a property list with its dictionaries and arrays. All other values become text, also true ("1") and false
/// ("0"). If the file is missing or damaged, returns nullopt and writes a line to the log.
std::optional<Value> readPlist(const std::string& file);
