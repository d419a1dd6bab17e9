#pragma once

#include <functional>
#include <memory>
#include <stop_token>
#include <string>

/// The events that the engine reports to the game. The game implements this class and passes a function that creates
/// it to application::setDelegate().
class ApplicationDelegate {
 public:
  virtual ~ApplicationDelegate() = default;
  /// Called first, for preparations before the first scene. If it returns false, the game ends.
  virtual bool prepare() { return true; }
  /// Called once after prepare(), to run the first scene. If it returns false, the game ends.
  virtual bool runFirstScene() = 0;
  /// Called when the game goes to the background: on a desktop, when its window is minimized.
  virtual void onEnteredBackground() {}
  virtual void onReturnedToForeground() {}
  /// Called after the surface (the drawing area of the window) was lost and a new one was created. All textures have
  /// been reloaded by then.
  virtual void onTexturesReloaded() {}
};

/// The application's life cycle. The program that has loaded the game calls onSurfaceCreated(), then runFrame() for
/// each frame, and shutDown() at the end.
namespace application {

/// Whether the game opens a window. director::renderPicture() also works without one.
enum class Display { window, offscreen };
void setDisplay(Display display);
void setWindowTitleAndIcon(std::string title, std::string iconFile);

/// `create` is called when the first surface is ready, and returns a new delegate.
void setDelegate(std::function<std::unique_ptr<ApplicationDelegate>()> create);

/// Has to be called when a surface is ready. `width` and `height` are in pixels. The first call launches the game.
/// Later calls mean that the old surface was lost.
void onSurfaceCreated(int width, int height);
/// Call these when the game goes to the background and when it returns. With a window, the engine calls them itself.
void enteredBackground();
void returnedToForeground();

/// Waits until the next frame is due, reads the input, and updates and draws the game. Returns false when the game
/// has ended.
bool runFrame();

/// A token that is triggered as soon as the application begins to end, before the functions passed to runAtEnd() are
/// called. Background threads that wait for a long time should check it, so that they all stop at the same time.
/// Thread-safe.
std::stop_token endingToken();
/// Registers a function that has to run before the process ends, for example to stop background threads or to write
/// files. The function that was registered last is called first.
void runAtEnd(std::function<void()> function);
/// Ends the application: calls the functions passed to runAtEnd(), saves the settings and closes the screen.
void shutDown();

}  // namespace application
