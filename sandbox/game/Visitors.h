#pragma once

#include <cstdint>
#include <ctime>
#include <string>

struct Player;

// Visitors of a player's shop: other players, and neighbours (simulated players, see Neighbours.h). All of them leave
// hearts, and many write in the guest book.

/// Adds the first visits of neighbours to a new player's shop.
void addFirstVisits(Player& player);
/// Adds the visits of neighbours since the last call, and gives the player the hearts that they have left. A
/// neighbour comes every few hours, even if the player isn't playing. After a long absence, only the latest visits
/// are added.
void addNewVisits(Player& player);
/// Adds a visit of another real player, and gives the owner of the shop a heart for it.
void addPlayerVisit(Player& shopOwner, int64_t visitorMemberNumber, const std::string& visitorName);

/// Returns the number of today's visits.
int countVisitorsToday(const Player& player);
