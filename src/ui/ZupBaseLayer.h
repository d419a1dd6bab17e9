#pragma once

#include "engine/Scene.h"

/// What every screen and popup of the game is. A full screen hides the shop once it has slid in, and shows it again
/// when it closes.
class ZupBaseLayer : public Layer {
 public:
  /// From where a screen slides in. Bouncing comes from above too.
  enum class Side { left, right, below, above, bouncing };

  /// Slides the screen to its place, overshooting a little, and hides the shop behind it then.
  void MoveUiAnimation(Side side, Point target);
  /// Pops up in the middle of the window, moved by `offset`.
  void setPopupAnimation(Point offset = {});
  void setPositionCenter();

  /// Runs when the screen closes. Those that do more call this one too.
  virtual void BackToGamePlay();
  /// What most screens do then: the screen goes, and the shop with its menu is in front again, or the screen that has
  /// led to this one.
  void returnToShop();

  // For wayBack.h
  /// It closes because it leads to another.
  virtual void stepAside() { BackToGamePlay(); }
  /// It is in front again, as he had left it: what it lists may have changed since.
  virtual void onReturned() {}

  /// False while it waits for something that it hasn't asked for itself, such as what the start tells.
  virtual bool isFilled() const { return true; }

 protected:
  /// It has slid to its place.
  virtual void onArrived() {}

 private:
  void finishActionMove();
};
