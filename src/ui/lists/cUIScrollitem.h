#pragma once

#include "src/ui/UIBase.h"

/// A part of a screen that can be tapped, such as a card in a list. It then calls its command: a function that the
/// screen has set.
class cUICmdTarget : public UIBase {
 public:
  using Command = Callback<cUICmdTarget*>;

  void setCommand(const Command& command) { command_ = command; }
  void onCallFn() { command_(this); }

 private:
  Command command_;
};

/// An item of a list. The screen sets its position. The list calls loadSprite() when the item comes near the view and
/// removeSprites() when it is far away, and passes touches to it. An item that can be chosen calls onCallFn() in
/// touchEndedWithLocation().
class cUIScrollitem : public cUICmdTarget {
 public:
  virtual float getItemWidth() const { return size().width; }
  virtual float getItemHeight() const { return size().height; }

  virtual void loadSprite() = 0;
  virtual void removeSprites() { removeAllChildren(); }

  /// The points are in window coordinates. If a function returns true, no other item gets the touch. If the touch
  /// wasn't a tap, touchEndedWithLocation() gets a point outside the window.
  virtual bool touchBeganWithLocation(Point) { return false; }
  virtual bool touchMovedWithLocation(Point) { return false; }
  virtual bool touchEndedWithLocation(Point) { return false; }

  void setEnable(bool enabled) { isEnabled_ = enabled; }
  bool isEnabled() const { return isEnabled_; }

  /// Set by the list: whether the pictures are loaded.
  bool isLoaded = false;

 private:
  bool isEnabled_ = true;
};
