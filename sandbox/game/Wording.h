#pragma once

#include <json/json.h>

#include <optional>
#include <string>

/// How the game server writes its replies. The game has to understand each of these ways, because other servers use
/// other types for numbers and don't send more than the game needs. What the game can rely on is listed in
/// Wording.cpp and called "promised" here.
enum class Wording {
  plain,    // integers, and all members that this server knows
  texts,    // only the promised members, with all numbers as strings
  doubles,  // only the promised members, with all numbers as floating-point numbers, and null for empty lists
};

/// Returns the wording for a name on the command line, or nullopt if there is none.
std::optional<Wording> parseWording(const std::string& name);

/// Returns the reply to a request of this mode in the given wording.
Json::Value applyWording(const std::string& mode, const Json::Value& reply, Wording wording);
