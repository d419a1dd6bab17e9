#pragma once

/// Ends the game properly when its window or the display is lost. Xlib, the library of the window system X11, would
/// exit the process at once, but the game has to stop its threads and write its files first. With other window
/// systems, SDL reports the loss.
namespace lostWindow {

/// Installs the error handlers. Has to be called before SDL is initialised: SDL uses its own handlers for a short
/// time and then puts back those that were installed before.
void installErrorHandlers();
/// Keeps Xlib from exiting when the connection to the display is lost. Has to be called after the renderer was
/// created, because that may replace the window.
void surviveLostConnection();

}  // namespace lostWindow
