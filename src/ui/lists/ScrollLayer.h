#pragma once

#include <vector>

#include "engine/Scene.h"
#include "engine/WheelHandler.h"
#include "src/ui/lists/cUIScrollitem.h"

/// The base class of all lists: a view that shows a part of a longer strip of items. The strip follows the finger,
/// continues to glide when the finger leaves, and then stops. Only the part inside the view is drawn.
///
/// A touch counts as a tap on an item, unless the finger has moved too far, or has stopped the strip while it was
/// gliding.
class ScrollLayer : public Layer, public WheelHandler {
 public:
  enum class Axis { x, y };

  /// The list owns the item, and loads its pictures when it comes near the view.
  virtual void addItem(cUIScrollitem* item);
  void removeAllItems();
  /// Returns null if there is no item with this index.
  cUIScrollitem* getItemIdx(int index) const;
  int itemCount() const { return static_cast<int>(items_.size()); }
  /// How far the list is scrolled. After the list was filled again, scrollTo() can restore this position.
  float scrollPosition() const { return offset(); }
  void scrollTo(float newPosition);
  /// Enables or disables all items. No item reacts to this so far.
  void setItemEnable(bool enabled);
  /// A disabled list ignores touches and doesn't glide.
  void setEnable(bool enabled) { isEnabled_ = enabled; }
  bool isTouched() const { return isFingerOnList_ || (pressedButton_ && pressedButton_->isOnStage()); }
  bool isGliding() const { return isEnabled_ && speed_ != 0; }
  /// The innermost list that contains the widget. Null if there is none.
  static ScrollLayer* enclosingList(const Node& widget);
  // Called by buttons on the list, because they get the touches instead of the list. When the finger has moved too
  // far for a tap, the strip follows it.
  void onButtonPressed(Node& button, Point windowPoint);
  void onButtonDragged(const Node& button, const Touch& touch);
  void onButtonReleased(const Node& button, const Touch& touch);
  /// Whether the current touch counts as a tap if the finger leaves at this point.
  bool isTap(Point windowPoint) const;

  void onEnter() override;
  void onExit() override;
  void drawWithChildren(Canvas& canvas, const Transform& parentToWindow) override;

  bool touchBegan(const Touch& touch) override;
  void touchMoved(const Touch& touch) override;
  void touchEnded(const Touch& touch) override;
  void touchCancelled(const Touch& touch) override;
  bool wheelTurned(Point windowPoint, float steps) override;

 protected:
  /// Of the nodes that belong to the same screen, those with a lower `touchPriority` get touches first. Buttons have
  /// 0.
  ScrollLayer(Axis axis, Size viewSize, int touchPriority);

  /// How far the strip has moved along the axis, in points.
  float offset() const;
  void setOffset(float offset);
  /// The range of offsets at which the strip may stop. From an offset outside this range, it glides back.
  virtual float minOffset() const = 0;
  virtual float maxOffset() const = 0;

  enum class Pace { slowingDown, constant };
  /// Lets the strip glide to this offset: slower and slower (`slowingDown`), or at a constant speed (`constant`).
  void glideTo(float offset, Pace pace = Pace::slowingDown);
  /// If the strip was moved beyond one of its ends, it glides back.
  void glideBackInside();
  void stopGliding();

  /// Whether a finger that lands at this point can move the strip.
  virtual bool acceptsTouchAt(Point windowPoint) const { return containsWindowPoint(windowPoint); }
  virtual bool canDrag() const { return true; }
  /// Called when a finger leaves while it is moving the strip. `pointsPerFrame` is the finger's last speed, in points
  /// per sixtieth of a second.
  virtual void onFlicked(float pointsPerFrame) = 0;
  /// Called when a finger leaves while it isn't moving the strip, or when its touch is cancelled.
  virtual void onReleased() {}
  virtual void onMoved() {}
  /// Called when the strip has reached the place where it stops.
  virtual void onStopped() {}
  /// How far the list scrolls with one step of the mouse wheel, in points.
  virtual float wheelStep() const;

  /// The items that are, at least partly, in the view.
  std::vector<Ptr<cUIScrollitem>> itemsInView() const;
  void updateLoadedItems();

 private:
  /// Whether a part of the item is in the view or at most `margin` points away from it.
  bool isNearView(const cUIScrollitem& item, float margin) const;
  void loadOrUnloadItem(cUIScrollitem& item) const;
  void endTouchOnItems(Point point);
  void finishDrag(const Touch& touch);
  void updateGlide(float seconds);
  float alongAxis(Point point) const { return axis_ == Axis::x ? point.x : point.y; }

  const Axis axis_;
  const int touchPriority_;
  Ptr<Layer> strip_;
  std::vector<Ptr<cUIScrollitem>> items_;
  bool isEnabled_ = true;
  bool isFingerOnList_ = false;
  /// The button on the list that a finger has pressed, even if the finger moves the strip now.
  Weak<Node> pressedButton_;
  bool canMoveStrip_ = false;      // false while an item handles the touch
  bool canBeTap_ = true;           // whether the current touch can still become a tap
  Point touchStart_;               // in window coordinates
  std::vector<Touch> stripMoves_;  // moves that the strip has followed since the finger landed or last stood still
  float glideEnd_ = 0;             // the offset at which the glide ends
  float speed_ = 0;                // points per second; 0 if the strip isn't gliding
  float unusedWheelSteps_ = 0;     // part of a wheel step that hasn't moved the strip yet
  Pace pace_ = Pace::slowingDown;
};
