#pragma once

#include <algorithm>
#include <vector>

#include "engine/Geometry.h"
#include "engine/Ref.h"
#include "engine/Touches.h"

class Action;
class Canvas;

/// The base class of everything that the game draws: a box with a position and children. The positions of children
/// are relative to the bottom-left corner of the box, wherever its anchor is.
class Node : public Ref {
 public:
  static constexpr int noTag = -1;

  ~Node() override;

  // Position, size and visibility
  Point position() const { return position_; }
  void setPosition(Point position);
  /// The point of the box that lies at the node's position. It stays in place when the node is scaled or rotated. The
  /// bottom left of the box is (0, 0), the top right (1, 1).
  Point anchor() const { return anchor_; }
  void setAnchor(Point anchor);
  float scaleX() const { return scaleX_; }
  float scaleY() const { return scaleY_; }
  void setScale(float scale) { setScale(scale, scale); }
  void setScale(float x, float y);
  /// Clockwise, in degrees.
  float rotation() const { return rotation_; }
  void setRotation(float degrees);
  Size size() const { return size_; }
  void setSize(Size size);
  bool isVisible() const { return isVisible_; }
  /// Hiding a node also hides its children.
  void setVisible(bool visible) { isVisible_ = visible; }
  /// False if the node or one of its parents is hidden.
  bool isVisibleWithParents() const { return isVisible_ && (!parent_ || parent_->isVisibleWithParents()); }
  /// The parent's childByTag() finds the node by this number.
  int tag() const { return tag_; }
  void setTag(int tag) { tag_ = tag; }

  // Parent and children
  Node* parent() const { return parent_; }
  /// In drawing order: by z, unless sortChildren() has changed this.
  const std::vector<Ptr<Node>>& children() const { return children_; }
  /// Adds the child in front of the children with the same or a lower z, and removes it from its old parent. Children
  /// with a z below 0 are drawn behind their parent.
  void addChild(Node* child, int z = 0, int tag = noTag);
  /// Returns the child with this tag, or null. If there are several, it is the one that was added first.
  Node* childByTag(int tag) const;
  template <class T>
  T* childByTag(int tag) const {
    return dynamic_cast<T*>(childByTag(tag));
  }
  /// The drawing order among the siblings. Those with a higher z are drawn in front.
  int z() const { return z_; }
  /// Changes z and puts the node in front of its siblings with the same or a lower z.
  void setZ(int z);
  /// `before(a, b)` returns whether a has to be drawn before b. Equal children keep their order. This is fast if the
  /// children are nearly sorted already. A later addChild() or setZ() places its child by z again.
  template <class Before>
  void sortChildren(Before before);

  /// What happens to the timers and actions of a removed node: they end, or they pause until it is on the stage
  /// again.
  enum class OnRemoval { end, pause };
  void removeChild(Node* child, OnRemoval onRemoval = OnRemoval::end);
  void removeChildByTag(int tag) { removeChild(childByTag(tag)); }
  void removeAllChildren(OnRemoval onRemoval = OnRemoval::end);
  void removeFromParent(OnRemoval onRemoval = OnRemoval::end);

  // Stage
  /// Whether the node belongs to the running scene. Already false when onExit() is called.
  bool isOnStage() const { return isOnStage_; }
  /// Called when the node joins the running scene, before its children join.
  virtual void onEnter() {}
  /// Called when the node leaves the running scene, after its children have left.
  virtual void onExit() {}

  // Actions, defined in Actions.cpp
  /// Starts a movement or an animation (Actions.h). A node can carry out several at the same time.
  void run(Action* action);
  void stopActions();
  bool hasActions() const;

  // Coordinates. The node's own ones begin at its bottom-left corner.
  Transform toParent() const;
  Transform toWindow() const;
  Point middleInWindow() const { return toWindow().apply({size_.width / 2, size_.height / 2}); }
  Point fromWindow(Point windowPoint) const { return toWindow().inverse().apply(windowPoint); }
  /// Like fromWindow(), but the result is counted from the node's anchor.
  Point fromWindowToAnchor(Point windowPoint) const { return fromWindow(windowPoint) - anchorInPoints(); }
  Point anchorInPoints() const { return {anchor_.x * size_.width, anchor_.y * size_.height}; }
  /// Whether this point of the window is inside the node's box, even if the node is hidden.
  bool containsWindowPoint(Point windowPoint) const {
    return Rect{0, 0, size_.width, size_.height}.contains(fromWindow(windowPoint));
  }

  // Touches, for nodes that are registered for them (Touches.h). If touchBegan() returns true, the node also receives
  // the other events of this finger.
  virtual bool touchBegan(const Touch&) { return false; }
  virtual void touchMoved(const Touch&) {}
  virtual void touchEnded(const Touch&) {}
  virtual void touchCancelled(const Touch&) {}
  // For nodes that are registered for multi-touch. All fingers of an event are passed together.
  virtual void touchesBegan(const std::vector<Touch>&) {}
  virtual void touchesMoved(const std::vector<Touch>&) {}
  virtual void touchesEnded(const std::vector<Touch>&) {}
  virtual void touchesCancelled(const std::vector<Touch>&) {}

  // Drawing
  /// To clip the node and its children, override this and call the base class between beginClip() and endClip().
  virtual void drawWithChildren(Canvas& canvas, const Transform& parentToWindow);

 protected:
  void enterStage();
  void leaveStage();

  /// Draws the node itself, without its children.
  virtual void draw(Canvas&, const Transform& /*toWindow*/) {}

  /// For layers (Scene.h).
  void positionByCorner() { isPositionedByCorner_ = true; }

 private:
  template <class Visit>
  void forEachChild(Visit visit);
  void stopTimersAndActions();
  void insertByZ(Ptr<Node> child);
  void invalidateTransform() { isTransformUpToDate_ = false; }

  Point position_;
  Point anchor_;
  Size size_;
  float scaleX_ = 1;
  float scaleY_ = 1;
  float rotation_ = 0;
  mutable Transform toParent_;
  mutable bool isTransformUpToDate_ = false;
  bool isPositionedByCorner_ = false;
  bool isVisible_ = true;
  bool isOnStage_ = false;
  int z_ = 0;
  int tag_ = noTag;
  unsigned addedAsNumber_ = 0;  // tells which of two children was added first
  Node* parent_ = nullptr;
  std::vector<Ptr<Node>> children_;
};

template <class Before>
void Node::sortChildren(Before before) {
  // An insertion sort, because the order hardly changes from one frame to the next.
  const auto comesBefore = [&](const Ptr<Node>& a, const Ptr<Node>& b) { return before(*a, *b); };
  for (auto child = children_.begin(); child != children_.end(); ++child)
    if (child != children_.begin() && comesBefore(*child, child[-1]))
      std::rotate(std::upper_bound(children_.begin(), child, *child, comesBefore), child, child + 1);
}
