#pragma once

#include <json/json.h>

struct Player;

/// What the player writes to people of the messenger, by their member numbers. Who plays hears from him once a day,
/// the others once in 31 days.
namespace messages {

/// Each refuses when it is too soon.
void toPlayer(Player& player, const Json::Value& member);
void toNewcomer(Player& player, const Json::Value& member);
/// [member, day, 2 when he plays or 1] for everybody who can't be written to again yet.
Json::Value tooRecent(const Player& player);

}  // namespace messages
