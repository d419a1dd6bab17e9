#pragma once

#include "src/ui/UIBase.h"

/// A script screen that somebody can be told by.
class cUICmdTarget : public UIBase {
 public:
  using Command = Callback<cUICmdTarget*>;

  void setCommand(const Command& command) { command_ = command; }
  void onCallFn() { command_(this); }

 private:
  Command command_;
};

/// One thing in a list. The screen places it; the list asks for its pictures when it comes into view, has them
/// dropped when it is far away, and hands it touches. One that can be chosen tells the screen:
///
///   bool StyleItem::touchEndedWithLocation(Point point) {
///     if (!isAt(point)) return false;
///     onCallFn();
///     return true;
///   }
class cUIScrollitem : public cUICmdTarget {
 public:
  virtual float getItemWidth() const { return size().width; }
  virtual float getItemHeight() const { return size().height; }

  virtual void loadSprite() = 0;
  virtual void removeSprites() { removeAllChildren(); }

  /// Points of the window; true takes the touch. An ended one is a tap.
  virtual bool touchBeganWithLocation(Point) { return false; }
  virtual bool touchMovedWithLocation(Point) { return false; }
  virtual bool touchEndedWithLocation(Point) { return false; }

  void setEnable(bool enabled) { enabled_ = enabled; }
  bool isEnabled() const { return enabled_; }

  /// Kept by the list.
  bool isLoaded = false;

 private:
  bool enabled_ = true;
};
