#pragma once

#include <SDL.h>

/// Brings what the player types to the open text entry. Input methods, with which Korean is written, keep some keys
/// to themselves that were not meant for them; those are found among the raw keys.
namespace keyboard {

/// Once there is a window.
void open();
void handle(const SDL_Event& event);
/// After the last event that has arrived.
void endOfInput();

}  // namespace keyboard
