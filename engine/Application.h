#pragma once

#include <functional>
#include <memory>
#include <stop_token>
#include <string>

/// What the engine tells the game. The game derives its delegate from it and names it in application::setDelegate.
class ApplicationDelegate {
 public:
  virtual ~ApplicationDelegate() = default;
  /// Before anything else; false stops the launch.
  virtual bool initInstance() { return true; }
  /// Once: time to run the first scene.
  virtual bool finishedLaunching() = 0;
  virtual void enteredBackground() {}
  virtual void willEnterForeground() {}
  /// The surface was lost and made anew; every texture has been loaded again.
  virtual void texturesReloaded() {}
};

/// The life of the process, told by whoever owns the window's loop.
namespace application {

/// Where the game is shown: in a window, or nowhere; director::picture() can be taken either way.
enum class Display { window, offscreen };
void setDisplay(Display display);
/// What the player knows the window by: its title, and the picture that stands for it among others.
void setWindow(std::string title, std::string icon);

/// `make` is called on the first surface.
void setDelegate(std::function<std::unique_ptr<ApplicationDelegate>()> make);

/// A surface of this many pixels is ready. The first one launches the game, a later one means that the old was lost.
void surfaceCreated(int width, int height);
void enteredBackground();
void willEnterForeground();

/// Waits for the next frame's time, reads the input and runs the frame. False when the game has ended.
bool frame();

/// Asked to stop as soon as the application begins to end, before anything in atEnd is called: what long waits on
/// worker threads listen to, so that they end together. Any thread.
std::stop_token ending();
/// Registers what has to stop before the process may end: worker threads, files to be written. Last in, first out.
void atEnd(std::function<void()> stop);
/// Stops everything in order. The process ends with status 0 after it.
void finish();

}  // namespace application
