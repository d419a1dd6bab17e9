#pragma once

#include <json/json.h>

#include <optional>
#include <string>

/// The form in which the game server writes its replies. Other game servers may write numbers as texts or leave out
/// what the game doesn't need. With this setting, the tests check that the game understands all of these forms. Every
/// server has to send the "promised" members, which are listed in Wording.cpp.
enum class Wording {
  plain,    // integers, and all members that this server knows
  texts,    // only the promised members, with all numbers as strings
  doubles,  // only the promised members, with all numbers as floating-point numbers, and null for empty lists
};

/// Returns the wording with this name (plain, texts or doubles), or nullopt if there is none.
std::optional<Wording> parseWording(const std::string& name);

/// Returns the reply in this wording. The name of the request decides which members are promised.
Json::Value applyWording(const std::string& requestName, const Json::Value& reply, Wording wording);
