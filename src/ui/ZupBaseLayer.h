#pragma once

#include "engine/Scene.h"

/// The base class of all screens, and of most pop-ups. A screen that covers the whole shop hides it after sliding in,
/// and shows it again when it closes.
class ZupBaseLayer : public Layer {
 public:
  /// The side from which a screen slides in. With `bouncing`, it comes from above and bounces.
  enum class Side { left, right, below, above, bouncing };

  /// Slides the screen to `target`, and a little beyond it at first. After that, the shop is hidden if the screen
  /// covers it.
  void MoveUiAnimation(Side side, Point target);
  /// Shows a pop-up in the middle of the window, moved by `offset`.
  void setPopupAnimation(Point offset = {});
  void setPositionCenter();

  /// Screens override this function to close themselves. If the screen has hidden the shop, this version shows the
  /// shop again, and does nothing else. So the overriding function has to call it, or returnToShop(), which does
  /// both.
  virtual void BackToGamePlay();
  /// Removes the screen, as most screens do when they close. After that, the shop is in front again, or the screen
  /// from which this one was opened.
  void returnToShop();

  // The next two functions are called by screenHistory.h.
  /// Called when the screen makes room for another one that was opened from it.
  virtual void onReplaced() { BackToGamePlay(); }
  /// Called when the screen comes back after the other one has closed. It still shows what it has shown before, but
  /// the player's data may have changed in the meantime.
  virtual void onReturned() {}

  /// Returns false while the screen waits for data that it hasn't requested itself, such as the player's licences,
  /// which the game requests when play starts.
  virtual bool hasContent() const { return true; }

 protected:
  /// Called when the screen has reached its place.
  virtual void onArrived() {}

 private:
  void finishActionMove();
};
