#pragma once

#include <cstdint>
#include <ctime>
#include <string>

struct Player;

// Who comes into a player's shop, and what he leaves there

/// He opens his shop, and some neighbours are there already.
void welcomeGuests(Player& player);
/// Every few hours a neighbour comes by, whether the player is there or not. He leaves hearts, and often a line in
/// the guest book.
void receiveGuests(Player& player);
/// Another player was there.
void noteGuest(Player& host, int64_t member, const std::string& name);

int guestsToday(const Player& player);
