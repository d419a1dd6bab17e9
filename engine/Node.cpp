#include "engine/Node.h"

#include <cmath>
#include <numbers>

#include "engine/NodeLoading.h"
#include "engine/Timers.h"

namespace {

/// Counts all children that have been added to any node.
unsigned addedChildCount = 0;

}  // namespace

Node::~Node() {
  for (const auto& child : children_) child->parent_ = nullptr;
}

void Node::setPosition(Point position) {
  position_ = position;
  invalidateTransform();
}

void Node::setAnchor(Point anchor) {
  anchor_ = anchor;
  invalidateTransform();
}

void Node::setScale(float x, float y) {
  scaleX_ = x;
  scaleY_ = y;
  invalidateTransform();
}

void Node::setRotation(float degrees) {
  rotation_ = degrees;
  invalidateTransform();
}

void Node::setSize(Size size) {
  size_ = size;
  invalidateTransform();
}

/// Calls `visit` for each child that the node has now. Children that `visit` removes before their turn are left out.
template <class Visit>
void Node::forEachChild(Visit visit) {
  const std::vector<Ptr<Node>> children = children_;
  for (const auto& child : children)
    if (child->parent_ == this) visit(*child);
}

void Node::insertByZ(Ptr<Node> child) {
  const auto lastBelow = std::find_if(children_.rbegin(), children_.rend(),
                                      [&](const Ptr<Node>& other) { return other->z_ <= child->z_; });
  children_.insert(lastBelow.base(), std::move(child));
}

void Node::addChild(Node* child, int z, int tag) {
  if (!child) return;
  const Ptr<Node> childPtr = child;
  child->removeFromParent(OnRemoval::pause);
  child->parent_ = this;
  child->z_ = z;
  if (tag != noTag) child->tag_ = tag;
  child->addedAsNumber_ = ++addedChildCount;
  insertByZ(childPtr);
  if (isOnStage_) child->enterStage();
}

Node* Node::childByTag(int tag) const {
  Node* first = nullptr;
  for (const auto& child : children_)
    if (child->tag_ == tag && (!first || child->addedAsNumber_ < first->addedAsNumber_)) first = child;
  return first;
}

void Node::setZ(int z) {
  z_ = z;
  if (!parent_) return;
  const Ptr<Node> self = this;
  std::erase(parent_->children_, self);
  parent_->insertByZ(self);
}

void Node::removeChild(Node* child, OnRemoval onRemoval) {
  if (!child || child->parent_ != this) return;
  const Ptr<Node> childPtr = child;
  if (child->isOnStage_) child->leaveStage();
  if (child->parent_ != this) return;  // onExit() has removed it already
  if (onRemoval == OnRemoval::end) child->stopTimersAndActions();
  child->parent_ = nullptr;
  std::erase(children_, childPtr);
}

void Node::removeAllChildren(OnRemoval onRemoval) {
  while (!children_.empty()) removeChild(children_.back(), onRemoval);
}

void Node::removeFromParent(OnRemoval onRemoval) {
  if (parent_) parent_->removeChild(this, onRemoval);
}

void Node::enterStage() {
  isOnStage_ = true;
  onEnter();
  // Children that were added by onEnter() are on the stage already. A child's onEnter() may also remove this node.
  forEachChild([this](Node& child) {
    if (isOnStage_ && !child.isOnStage_) child.enterStage();
  });
}

void Node::leaveStage() {
  isOnStage_ = false;  // first, so that onExit() can add and remove nodes
  forEachChild([](Node& child) {
    if (child.isOnStage_) child.leaveStage();
  });
  onExit();
}

void Node::stopTimersAndActions() {
  timers::stopAll(this);
  stopActions();
  for (const auto& child : children_) child->stopTimersAndActions();
}

Transform Node::toParent() const {
  if (isTransformUpToDate_) return toParent_;
  const Point anchor = anchorInPoints();
  const Point pivot = isPositionedByCorner_ ? position_ + anchor : position_;
  Transform pivotToParent{scaleX_, 0, 0, scaleY_, pivot.x, pivot.y};
  if (rotation_ != 0) {
    const float angle = -rotation_ * std::numbers::pi_v<float> / 180;
    const float cosine = std::cos(angle);
    const float sine = std::sin(angle);
    pivotToParent = {cosine * scaleX_, sine * scaleX_, -sine * scaleY_, cosine * scaleY_, pivot.x, pivot.y};
  }
  toParent_ = pivotToParent * Transform{1, 0, 0, 1, -anchor.x, -anchor.y};
  isTransformUpToDate_ = true;
  return toParent_;
}

Transform Node::toWindow() const { return parent_ ? parent_->toWindow() * toParent() : toParent(); }

void Node::drawWithChildren(Canvas& canvas, const Transform& parentToWindow) {
  if (!isVisible_ || nodeLoading::isDelayed(*this)) return;
  const Transform toWindow = parentToWindow * toParent();
  size_t next = 0;
  while (next < children_.size() && children_[next]->z_ < 0) children_[next++]->drawWithChildren(canvas, toWindow);
  draw(canvas, toWindow);
  while (next < children_.size()) children_[next++]->drawWithChildren(canvas, toWindow);
}
