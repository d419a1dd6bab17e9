#pragma once

#include <vector>

#include "engine/Scene.h"
#include "engine/Wheel.h"
#include "src/ui/lists/cUIScrollitem.h"

/// What all lists are: a window onto a longer strip of items. The strip follows the finger, glides on, and comes to
/// rest. Nothing of it shows outside the window, wherever that is moved.
///
/// A finger taps what is beneath it unless it has moved on, in whichever direction, or has stopped a gliding strip.
class ScrollLayer : public Layer, public Wheeled {
 public:
  enum class Axis { x, y };

  /// The list keeps it, and asks it for its pictures once it comes into view.
  virtual void addItem(cUIScrollitem* item);
  void removeAllItems();
  /// Null beyond either end.
  cUIScrollitem* getItemIdx(int index) const;
  int itemCount() const { return static_cast<int>(items_.size()); }
  void setItemEnable(bool enabled);
  void setEnable(bool enabled) { enabled_ = enabled; }
  /// Whether a finger is on it.
  bool isHeld() const { return held_ || (button_ && button_->isOnStage()); }
  bool isGliding() const { return enabled_ && speed_ != 0; }
  /// The innermost list that the widget is on; null when it is on none.
  static ScrollLayer* around(const Node& widget);
  // A finger that is a button's, not the list's own. The strip follows it as soon as it is no tap.
  void buttonPressed(Node& button, Point windowPoint);
  void buttonDragged(const Node& button, const Touch& touch);
  void buttonReleased(const Node& button, const Touch& touch);
  /// Whether the finger taps what is beneath it when it leaves there.
  bool isTap(Point windowPoint) const;

  void onEnter() override;
  void onExit() override;
  void visit(Canvas& canvas, const Transform& parentToWindow) override;

  bool touchBegan(const Touch& touch) override;
  void touchMoved(const Touch& touch) override;
  void touchEnded(const Touch& touch) override;
  void touchCancelled(const Touch& touch) override;
  bool wheelTurned(Point windowPoint, float steps) override;

 protected:
  ScrollLayer(Axis axis, Size view, int priority);

  /// How far the strip has moved along the axis.
  float offset() const;
  void setOffset(float offset);
  /// Where the strip may rest: beyond these it springs back.
  virtual float leastOffset() const = 0;
  virtual float mostOffset() const = 0;

  enum class Pace { slackening, even };
  /// Moves on until the offset is just that.
  void glideTo(float offset, Pace pace = Pace::slackening);
  /// Glides back from beyond an end.
  void returnInside();
  void rest();

  /// Whether a finger that lands there may move the strip.
  virtual bool reaches(Point windowPoint) const { return isAt(windowPoint); }
  virtual bool canDrag() const { return true; }
  /// The finger that moved the strip has left, at last with this way in a sixtieth of a second; or it moved nothing.
  virtual void flicked(float lastStep) = 0;
  virtual void released() {}
  /// The strip is somewhere else.
  virtual void moved() {}
  virtual void cameToRest() {}
  /// How far one step of the wheel leads.
  virtual float wheelStep() const;

  /// The items of which something can be seen, and as many around them as `margin` points hold.
  std::vector<Ptr<cUIScrollitem>> itemsInView(float margin = 0) const;
  void loadItemsInView();

 private:
  /// Whether something of it is in the window, or within `margin` points of it.
  bool isNear(const cUIScrollitem& item, float margin) const;
  void loadWhereNear(cUIScrollitem& item) const;
  void tellItemsThatFingerLeft(Point point);
  void stopFollowing(const Touch& touch);
  void tick(float seconds);
  float along(Point point) const { return axis_ == Axis::x ? point.x : point.y; }

  const Axis axis_;
  const int priority_;
  Ptr<Layer> strip_;
  std::vector<Ptr<cUIScrollitem>> items_;
  bool enabled_ = true;
  bool held_ = false;
  Weak<Node> button_;  // that a finger has pressed, or drags the strip by
  bool dragging_ = false;
  bool mayTap_ = true;
  Point began_;
  std::vector<Touch> moves_;  // that the strip has followed, since the finger landed or stood still
  float end_ = 0;  // of the glide
  float speed_ = 0;
  float turned_ = 0;  // parts of a wheel's step
  Pace pace_ = Pace::slackening;
};
