#pragma once

/// If the player was away for longer than this, the whole shop has to be cleaned.
constexpr int secondsUntilDirty = 7200;

/// Called when the application comes back from the background. Continues the game if the player is still signed in.
void resumeGame();
