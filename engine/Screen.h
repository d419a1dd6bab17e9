#pragma once

#include <string>

#include "engine/Application.h"
#include "engine/Canvas.h"

/// The window, or a picture in memory if the game runs without a window.
namespace screen {

/// `width` and `height` are in pixels. If there is no display, returns false and writes a line to the log.
bool open(application::Display display, const std::string& title, int width, int height);
void setIcon(const std::string& file);
void close();

/// Handles the touches, keys and window events that have arrived. Events after a tap wait for the next call, because
/// buttons are asked only once per frame whether they were tapped.
void readInput();

/// False if the window is minimized, or if there is none.
bool isVisible();
Canvas& canvas();
/// Shows the finished frame in the window.
void present();

}  // namespace screen
