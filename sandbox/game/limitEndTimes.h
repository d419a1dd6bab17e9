#pragma once

struct Player;

/// Corrects times in the player's file that are too far in the future. There can be such times if the server's clock
/// was ahead for a while. Waiting times become at most as long as the tables say, and past events that seem to be in
/// the future get the current time. Call this when a player enters the shop.
void limitEndTimes(Player& player);
