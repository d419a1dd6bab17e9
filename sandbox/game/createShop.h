#pragma once

#include <json/json.h>

#include <string>

struct Player;

/// Opens a new player's shop with most of what the level allows: a furnished room, clerks, licences, friends,
/// guest book entries and some money. `clothes` has a pair [part of the body, item] for each piece of clothing that
/// the player chose. `sex` is 0 for women and 1 for men.
void createShop(Player& player, const std::string& name, int sex, const Json::Value& clothes);
