#pragma once

/// Asks once more for what play is crippled without, some seconds later; each time it waits twice as long, up to a
/// minute. As it is the player's own that is missing, a visit to a friend comes first, and whoever leaves for the
/// title asks no more.
void askLater(void (*ask)());
