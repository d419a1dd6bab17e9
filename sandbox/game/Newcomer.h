#pragma once

#include <json/json.h>

#include <string>

struct Player;

/// Opens a new player's shop: a furnished room, the first clerks, a licence to work with, friends, a letter and some
/// money. `worn` has a pair [part of the body, item] for each piece he chose.
void openShop(Player& player, const std::string& name, int sex, const Json::Value& worn);
