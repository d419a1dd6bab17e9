#pragma once

/// If nobody has played for longer than this, the whole shop has to be cleaned.
constexpr int secondsUntilDirty = 7200;

/// Called when the player returns to the application. The game only continues if the player is still signed in.
void resumeGame();
