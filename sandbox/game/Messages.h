#pragma once

#include <json/json.h>

struct Player;

/// Remembers to whom the player has written in the messenger, by member number. The player can write to people who
/// play the game once a day, and to others once in 31 days.
namespace messages {

/// These refuse the request if it is too soon for another message.
void recordToPlayer(Player& player, const Json::Value& member);
void recordToNewcomer(Player& player, const Json::Value& member);
/// A row [member, day of the last message, 2 for a player of the game or 1 for others] for everybody to whom the
/// player can't write yet.
Json::Value blockedRecipients(const Player& player);

}  // namespace messages
