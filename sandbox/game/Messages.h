#pragma once

#include <json/json.h>

struct Player;

/// Limits how often a player can write to somebody in the messenger: once a day to people who play the game, and once
/// in 31 days to others. `memberNumber` is the recipient's number in the messenger.
namespace messages {

/// Records a message to somebody who plays the game. Refuses the request if the sender has already written to this
/// person today.
void recordMessageToPlayer(Player& sender, const Json::Value& memberNumber);
/// Records a message to somebody who doesn't play the game. Refuses the request if the sender has already written to
/// this person in the last 31 days.
void recordMessageToNonPlayer(Player& sender, const Json::Value& memberNumber);
/// Returns the people to whom the sender can't write again yet. Each has a row [member number, day of the last
/// message, 2 for a player of the game or 1 for others].
Json::Value blockedRecipients(const Player& sender);

}  // namespace messages
