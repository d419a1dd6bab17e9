#pragma once

/// Xlib ends the process on the spot when the window or its server is gone. The game has threads to stop and files to
/// write first: it ends as if the player had closed the window. Other displays than X11 tell SDL of their end.
namespace lostWindow {

/// Before SDL begins, which puts handlers of its own over these and takes them away again.
void endsInOrder();
/// With the window that is open, once it has its renderer, which may have put another one into its place.
void alsoWithoutConnection();

}  // namespace lostWindow
