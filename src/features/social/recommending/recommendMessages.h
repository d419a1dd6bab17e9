#pragma once

#include <functional>
#include <string>

/// Messages for players who say who has recommended the game to them, and for those who have recommended it.
namespace recommendMessages {

void showNoName(const std::function<void()>& then);
/// Shows the bonus for saying who has recommended the game.
void showBonus(const std::string& recommender);
/// Shows everybody who has named the player, one after the other, and requests the bonus for each.
void showNewcomers();

}  // namespace recommendMessages
