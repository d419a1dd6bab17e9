#pragma once

#include <SDL.h>

/// Passes what the player types to the open text entry. Input methods, which are needed to write Korean, sometimes
/// keep a key that was meant for the game. Such keys are found among the raw events.
namespace keyboard {

/// Has to be called once, after the window was opened.
void open();
/// Handles an event of the keyboard or the input method. Other events are ignored.
void handle(const SDL_Event& event);
/// Has to be called in each frame after the last event. Handles the keys that had to wait for other events, and
/// accepts letters only while a text entry is open.
void finishInput();

}  // namespace keyboard
