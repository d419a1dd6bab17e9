#pragma once

/// Call this when the player has sent a friend an order for clothes. Adds friendship points, here and on the server.
void createRandomViralPoint(int userId);
