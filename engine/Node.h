#pragma once

#include <algorithm>
#include <vector>

#include "engine/Geometry.h"
#include "engine/Ref.h"
#include "engine/Touches.h"

class Action;
class Canvas;

/// Something that has a place on the stage: a box with children in it. Positions of children count from the box's
/// bottom-left corner, whatever its anchor.
class Node : public Ref {
 public:
  static constexpr int noTag = -1;

  ~Node() override;

  // Place
  Point position() const { return position_; }
  void setPosition(Point position);
  /// The point of the box that stands at the position and stays put when the node is scaled or turned:
  /// (0, 0) bottom left, (1, 1) top right.
  Point anchor() const { return anchor_; }
  void setAnchor(Point anchor);
  float scaleX() const { return scaleX_; }
  float scaleY() const { return scaleY_; }
  void setScale(float both) { setScale(both, both); }
  void setScale(float x, float y);
  /// Clockwise, in degrees.
  float rotation() const { return rotation_; }
  void setRotation(float degrees);
  Size size() const { return size_; }
  void setSize(Size size);
  bool isVisible() const { return visible_; }
  /// A hidden node hides everything in it.
  void setVisible(bool visible) { visible_ = visible; }
  /// Whether neither it nor anything it is in is hidden.
  bool isShown() const { return visible_ && (!parent_ || parent_->isShown()); }
  int tag() const { return tag_; }
  void setTag(int tag) { tag_ = tag; }

  // Family
  Node* parent() const { return parent_; }
  /// In drawing order: by z as they came, until somebody arranges them.
  const std::vector<Ptr<Node>>& children() const { return children_; }
  /// Puts the child after the last one of the same or a lower z. Children below 0 are drawn behind their parent.
  void addChild(Node* child, int z = 0, int tag = noTag);
  /// Of several with this tag, the one that was added first.
  Node* childByTag(int tag) const;
  template <class T>
  T* childByTag(int tag) const {
    return dynamic_cast<T*>(childByTag(tag));
  }
  int z() const { return z_; }
  /// Moves the node among its siblings to where addChild would have put it.
  void setZ(int z);
  /// Puts the children into an order of the caller's, before(a, b), which stands until the next addChild or setZ.
  /// Equal ones keep their order; an order that is nearly right already costs little.
  template <class Before>
  void arrangeChildren(Before before);

  /// What a removed node's timers and actions do: end, or sleep until it is on a stage again.
  enum class Timing { end, sleep };
  void removeChild(Node* child, Timing timing = Timing::end);
  void removeChildByTag(int tag, Timing timing = Timing::end) { removeChild(childByTag(tag), timing); }
  void removeAllChildren(Timing timing = Timing::end);
  void removeFromParent(Timing timing = Timing::end);

  // Stage
  /// Whether the node belongs to the running scene. Not any more once its exit has begun.
  bool isOnStage() const { return onStage_; }
  /// The node joined the running scene, its children are about to; its children left it, the node is about to.
  virtual void onEnter() {}
  virtual void onExit() {}

  // Actions, defined in Actions.cpp
  void run(Action* action);
  void stopActions();
  bool isActing() const;

  // Spaces
  Transform toParent() const;
  Transform toWindow() const;
  Point middleInWindow() const { return toWindow().apply({size_.width / 2, size_.height / 2}); }
  Point fromWindow(Point windowPoint) const { return toWindow().inverse().apply(windowPoint); }
  /// The same, counted from the anchor instead of the bottom-left corner.
  Point fromWindowToAnchor(Point windowPoint) const { return fromWindow(windowPoint) - anchorInPoints(); }
  Point anchorInPoints() const { return {anchor_.x * size_.width, anchor_.y * size_.height}; }
  /// Whether that point of the window lies on it, seen or not.
  bool isAt(Point windowPoint) const {
    return Rect{0, 0, size_.width, size_.height}.contains(fromWindow(windowPoint));
  }

  // Touches, for nodes registered with touches::add. Answer true to claim the finger.
  virtual bool touchBegan(const Touch&) { return false; }
  virtual void touchMoved(const Touch&) {}
  virtual void touchEnded(const Touch&) {}
  virtual void touchCancelled(const Touch&) {}
  // For nodes registered with touches::addMultiTouch.
  virtual void touchesBegan(const std::vector<Touch>&) {}
  virtual void touchesMoved(const std::vector<Touch>&) {}
  virtual void touchesEnded(const std::vector<Touch>&) {}
  virtual void touchesCancelled(const std::vector<Touch>&) {}

  // Drawing
  /// Draws the node and everything in it. Overrides that clip do so around the base's visit.
  virtual void visit(Canvas& canvas, const Transform& parentToWindow);

 protected:
  /// Brings the node and everything in it onto the stage, and takes it off.
  void enterStage();
  void leaveStage();

  /// Draws what is the node's own, without its children.
  virtual void draw(Canvas&, const Transform& /*toWindow*/) {}

  /// Layers stand with their bottom-left corner at the position; their anchor is only the pivot of scale.
  void standOnCorner() { standsOnCorner_ = true; }

 private:
  template <class Visit>
  void forEachChild(Visit visit);
  void endTiming();
  void insertByZ(Ptr<Node> child);
  void placeChanged() { placeIsFresh_ = false; }

  Point position_;
  Point anchor_;
  Size size_;
  float scaleX_ = 1;
  float scaleY_ = 1;
  float rotation_ = 0;
  mutable Transform toParent_;
  mutable bool placeIsFresh_ = false;
  bool standsOnCorner_ = false;
  bool visible_ = true;
  bool onStage_ = false;
  int z_ = 0;
  int tag_ = noTag;
  unsigned arrival_ = 0;
  Node* parent_ = nullptr;
  std::vector<Ptr<Node>> children_;
};

template <class Before>
void Node::arrangeChildren(Before before) {
  // The order hardly changes from frame to frame, so only who has passed the one before him is put into his place.
  const auto comesBefore = [&](const Ptr<Node>& a, const Ptr<Node>& b) { return before(*a, *b); };
  for (auto child = children_.begin(); child != children_.end(); ++child)
    if (child != children_.begin() && comesBefore(*child, child[-1]))
      std::rotate(std::upper_bound(children_.begin(), child, *child, comesBefore), child, child + 1);
}
