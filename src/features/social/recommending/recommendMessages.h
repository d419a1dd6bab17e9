#pragma once

#include <functional>
#include <string>

/// Messages about recommendations. Players can name the person who has recommended the game to them, and both get
/// cash.
namespace recommendMessages {

void showNicknameMissing(const std::function<void()>& onOk);
/// Shows the cash that the player gets for naming the recommender.
void showBonus(const std::string& recommender);
/// Shows everybody who has named this player as the recommender, one after the other. Requests the player's bonus for
/// each of them.
void showRecommendedPlayers();

}  // namespace recommendMessages
