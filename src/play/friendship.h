#pragma once

/// Adds friendship points between the player and a friend, in the game and on the server. Call this when the player
/// has ordered clothes from that friend.
void createRandomViralPoint(int userId);
