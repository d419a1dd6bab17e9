#pragma once

#include <functional>
#include <initializer_list>
#include <vector>

#include "engine/Callback.h"
#include "engine/Frames.h"
#include "engine/Geometry.h"
#include "engine/Ref.h"

class Node;

/// Something a node does as time passes: node->run(actions::moveBy(0.2f, {15, 0})). One action serves one node
/// at a time; kept in a Ptr it may run again. Off the stage it sleeps.
class Action : public Ref {
 public:
  static constexpr float running = -1;

  /// Begins from where the node stands now.
  virtual void start(Node&) {}
  /// Lets time pass. Answers `running`, or when it is done what was left over of the time.
  virtual float step(Node& node, float seconds) = 0;
};

/// An action that takes a set time and knows how far along it is. On its own it only waits.
class TimedAction : public Action {
 public:
  /// Less than a millisecond is none: what repeats it would never get through a frame.
  explicit TimedAction(float seconds) : seconds_(seconds >= 0.001f ? seconds : 0) {}
  void start(Node& node) final;
  float step(Node& node, float seconds) final;

 protected:
  virtual void begin(Node&) {}
  /// `part` goes from 0 to 1.
  virtual void show(Node&, float /*part*/) {}

 private:
  float seconds_;
  float passed_ = 0;
};

namespace actions {

Action* moveTo(float seconds, Point to);
Action* moveBy(float seconds, Point by);
/// `jumps` bounces of that height on the way.
Action* jumpTo(float seconds, Point to, float height, int jumps);
Action* jumpBy(float seconds, Point by, float height, int jumps);
/// A cubic curve; all points are absolute places.
Action* bezierTo(float seconds, Point control1, Point control2, Point end);
Action* scaleTo(float seconds, float x, float y);
Action* scaleTo(float seconds, float both);
Action* scaleBy(float seconds, float x, float y);
Action* scaleBy(float seconds, float both);
Action* rotateTo(float seconds, float degrees);
/// For sprites: from 0 to full opacity, and back.
Action* fadeIn(float seconds);
Action* fadeOut(float seconds);
Action* delay(float seconds);
/// For sprites: shows the frames one after the other, and then the first one again if asked.
Action* animate(std::vector<Frame> frames, float secondsPerFrame, bool restoreFirst = false);
Action* call(std::function<void(Node&)> function);
Action* call(const Callback<>& callback);
/// The node takes itself away.
Action* leave();

Action* sequence(std::initializer_list<Action*> steps);
Action* together(std::initializer_list<Action*> parts);
/// Does it again from the start: the action's own start is called each time.
Action* repeat(Action* action, int times);
Action* forever(Action* action);

/// Lets time pass for every acting node on the stage; the director calls it every frame.
void advance(float seconds);

}  // namespace actions
