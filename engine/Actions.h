#pragma once

#include <functional>
#include <initializer_list>
#include <vector>

#include "engine/Callback.h"
#include "engine/Frames.h"
#include "engine/Geometry.h"
#include "engine/Ref.h"

class Node;

/// A movement, an animation, a delay or a call that a node carries out as time passes:
/// node->run(actions::moveBy(0.2f, {15, 0})). An action can only be used by one node at a time. To run it again
/// later, keep it in a Ptr. An action only advances while its node is part of the running scene. When the node is
/// removed, the action ends or pauses (Node::OnRemoval).
class Action : public Ref {
 public:
  /// The result of advance() while the action isn't finished.
  static constexpr float stillRunning = -1;

  /// Called before the first advance(), and again each time that the action is repeated. The action begins from the
  /// node's current state.
  virtual void start(Node&) {}
  /// Continues the action by `seconds`. Returns `stillRunning`, or the unused part of `seconds` if the action has
  /// finished.
  virtual float advance(Node& node, float seconds) = 0;
};

/// An action with a fixed duration. Subclasses override showProgress() to change the node. A plain TimedAction only
/// waits.
class TimedAction : public Action {
 public:
  /// A duration of less than a millisecond counts as 0. An action without any duration is repeated only once per
  /// frame. A very short one would be repeated thousands of times in a frame.
  explicit TimedAction(float seconds) : durationSeconds_(seconds >= 0.001f ? seconds : 0) {}
  void start(Node& node) final;
  float advance(Node& node, float seconds) final;

 protected:
  virtual void onStart(Node&) {}
  /// Shows the state at `progress`, a part of the duration from 0 to 1.
  virtual void showProgress(Node&, float /*progress*/) {}

 private:
  float durationSeconds_;
  float secondsPassed_ = 0;
};

namespace actions {

Action* moveTo(float seconds, Point to);
Action* moveBy(float seconds, Point by);
/// Like moveTo(), but the node jumps `jumps` times on the way, each time `height` points high.
Action* jumpTo(float seconds, Point to, float height, int jumps);
Action* jumpBy(float seconds, Point by, float height, int jumps);
/// Moves along a cubic Bezier curve. All points are positions in the node's parent, not relative to the node.
Action* bezierTo(float seconds, Point control1, Point control2, Point end);
Action* scaleTo(float seconds, float scaleX, float scaleY);
Action* scaleTo(float seconds, float scale);
Action* scaleBy(float seconds, float factorX, float factorY);
Action* scaleBy(float seconds, float factor);
/// Rotates in the shorter direction.
Action* rotateTo(float seconds, float degrees);
/// For sprites. fadeIn() begins with opacity 0 and fadeOut() with 255, whatever opacity the sprite has.
Action* fadeIn(float seconds);
Action* fadeOut(float seconds);
Action* delay(float seconds);
/// For sprites. At the end the last frame stays, or the first one if `endsWithFirstFrame` is true.
Action* animate(std::vector<Frame> frames, float secondsPerFrame, bool endsWithFirstFrame = false);
/// The function's argument is the node that runs the action.
Action* call(std::function<void(Node&)> function);
Action* call(const Callback<>& callback);
Action* removeNode();

Action* sequence(std::initializer_list<Action*> steps);
Action* together(std::initializer_list<Action*> parts);
Action* repeat(Action* action, int times);
Action* repeatForever(Action* action);

/// Called by the director as time passes.
void advance(float seconds);

}  // namespace actions
