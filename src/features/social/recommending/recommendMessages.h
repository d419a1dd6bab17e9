#pragma once

#include <functional>
#include <string>

/// Messages for players who say who has recommended the game to them, and for those who have recommended it.
namespace recommendMessages {

/// Tells the player that the name is missing. `onOk` is called when the player closes the message.
void showNameMissing(const std::function<void()>& onOk);
/// Shows the bonus for saying who has recommended the game.
void showBonus(const std::string& recommender);
/// Shows everybody who has said that this player has recommended the game, one after the other, and requests the
/// bonus for each of them.
void showNewcomers();

}  // namespace recommendMessages
