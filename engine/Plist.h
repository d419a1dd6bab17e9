#pragma once

#include <optional>
#include <string>

#include "engine/Value.h"

/// Reads a property list with its nesting: dictionaries, arrays, and everything else as text ("1" and "0" for true
/// and false). Nothing, and one log line, when the file is missing or broken.
std::optional<Value> readPlist(const std::string& file);
