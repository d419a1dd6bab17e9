#pragma once

#include <cstdint>
#include <ctime>
#include <string>

struct Player;

// Visitors of a player's shop. They leave hearts, and many of them write in the guest book.

/// Adds the first visits of neighbours to a new player's shop.
void addFirstVisits(Player& player);
/// Adds the visits of neighbours since the last call, and the hearts that they have left. A neighbour comes every few
/// hours, even if the player isn't playing. After a long absence, only the latest visits are added.
void addNewVisits(Player& player);
/// Adds a visit of another real player.
void addPlayerVisit(Player& host, int64_t visitor, const std::string& visitorName);

int countVisitorsToday(const Player& player);
