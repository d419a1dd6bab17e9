#pragma once

#include <SDL.h>

/// Passes what the player types to the open text entry. Input methods, which are needed to write Korean, sometimes
/// keep a key that was meant for the game. Such keys are found among the raw events.
namespace keyboard {

/// Has to be called after the window was opened.
void open();
void handle(const SDL_Event& event);
/// Has to be called after the last event that has arrived.
void finishInput();

}  // namespace keyboard
