#pragma once

#include <functional>
#include <string>

/// What comes of it when a player names the one who brought him to the game.
namespace recommendMessages {

void showNoName(const std::function<void()>& then);
/// For having told who it was.
void showBonus(const std::string& recommender);
/// Those who have named the player, one after the other. Each is worth a bonus.
void showNewcomers();

}  // namespace recommendMessages
