#pragma once

#include <json/json.h>

#include <optional>
#include <string>

/// How the game server words its answers. The game has to understand each of them: other servers have their own
/// types, and say nothing that they needn't.
enum class Wording {
  plain,    // numbers as numbers, and more than anybody needs
  texts,    // only what is promised, and every number as a text
  doubles,  // the same with a fraction, and null for an empty list
};

/// As somebody calls it who starts the server; nothing when there is no such wording.
std::optional<Wording> wordingCalled(const std::string& name);

/// What is left of the reply to that mode.
Json::Value asPromised(const std::string& mode, const Json::Value& reply, Wording wording);
