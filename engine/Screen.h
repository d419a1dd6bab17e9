#pragma once

#include <string>

#include "engine/Application.h"
#include "engine/Canvas.h"

/// The window, or the canvas that stands for it when there is none.
namespace screen {

/// False, and one log line, when there is no display to be had.
bool open(application::Display display, const std::string& title, int width, int height);
/// The window's picture among others.
void setIcon(const std::string& file);
void close();

/// Hands the input that has arrived since the last call to touches and the application.
void readInput();

/// Not when it is minimized, nor without a window.
bool isSeen();
Canvas& canvas();
/// Shows what has been drawn.
void show();

}  // namespace screen
