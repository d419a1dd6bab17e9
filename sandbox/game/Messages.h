#pragma once

#include <json/json.h>

struct Player;

/// Remembers to whom the player has written in the messenger. People who play the game can get a message once a day,
/// others once in 31 days. `member` is the recipient's member number.
namespace messages {

/// Refuses the request if the player has written to this recipient today.
void recordMessageToPlayer(Player& player, const Json::Value& member);
/// Refuses the request if the player has written to this recipient in the last 31 days.
void recordMessageToNonPlayer(Player& player, const Json::Value& member);
/// Returns everybody to whom the player can't write yet. Each has a row [member, day of the last message, 2 for a
/// player of the game or 1 for others].
Json::Value blockedRecipients(const Player& player);

}  // namespace messages
