#pragma once

#include <SDL.h>

/// Passes what the player types to the text field that is open, which TextEntry.h calls the open question. Korean is
/// written with an input method: a program that makes letters from the keys. Sometimes it keeps a key that was meant
/// for the game, such as Enter. The game then finds the key in the events that the desktop has sent.
namespace keyboard {

/// Prepares for input. Has to be called once, after the window was opened.
void prepare();
/// Handles an event of the keyboard or the input method. Other events are ignored.
void handle(const SDL_Event& event);
/// Call this when no more events are waiting. Handles the keys that had to wait for other events, and accepts letters
/// only while a question is open.
void finishInput();

}  // namespace keyboard
