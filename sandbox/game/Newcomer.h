#pragma once

#include <json/json.h>

#include <string>

struct Player;

/// Opens a new player's shop with what his level allows: a furnished room, clerks, licences to work with, friends, a
/// letter and some money. `worn` has a pair [part of the body, item] for each piece he chose.
void openShop(Player& player, const std::string& name, int sex, const Json::Value& worn);
