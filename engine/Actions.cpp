#include "engine/Actions.h"

#include <algorithm>
#include <cmath>

#include "engine/Entrance.h"
#include "engine/Node.h"
#include "engine/Sprite.h"

namespace {

float interpolate(float from, float to, float part) { return from + (to - from) * part; }
Point interpolate(Point from, Point to, float part) { return from + (to - from) * part; }

/// Moves the node along a path. `way` returns the position at `part` of the duration, from 0 to 1. `from` is where
/// the node was at the start.
class Move : public TimedAction {
 public:
  using Path = std::function<Point(Point from, float part)>;
  Move(float seconds, Path way) : TimedAction(seconds), path_(std::move(way)) {}

 private:
  void onStart(Node& node) override { from_ = node.position(); }
  void showAt(Node& node, float part) override { node.setPosition(path_(from_, part)); }

  Path path_;
  Point from_;
};

Point jumpOffset(float height, int jumps, float part) {
  const float inJump = std::fmod(part * jumps, 1.f);
  return {0, part < 1 ? height * 4 * inJump * (1 - inJump) : 0};
}

class Scale : public TimedAction {
 public:
  Scale(float seconds, Point to, bool relative) : TimedAction(seconds), to_(to), relative_(relative) {}

 private:
  void onStart(Node& node) override {
    from_ = {node.scaleX(), node.scaleY()};
    goal_ = relative_ ? Point{from_.x * to_.x, from_.y * to_.y} : to_;
  }
  void showAt(Node& node, float part) override {
    const Point scale = interpolate(from_, goal_, part);
    node.setScale(scale.x, scale.y);
  }

  Point to_;
  bool relative_;
  Point from_;
  Point goal_;
};

class Rotate : public TimedAction {
 public:
  Rotate(float seconds, float to) : TimedAction(seconds), to_(to) {}

 private:
  void onStart(Node& node) override {
    from_ = node.rotation();
    // Rotates in the shorter direction.
    goal_ = from_ + std::remainder(to_ - from_, 360.f);
  }
  void showAt(Node& node, float part) override { node.setRotation(part < 1 ? interpolate(from_, goal_, part) : to_); }

  float to_;
  float from_ = 0;
  float goal_ = 0;
};

class Fade : public TimedAction {
 public:
  Fade(float seconds, int from, int to) : TimedAction(seconds), from_(from), to_(to) {}

 private:
  void showAt(Node& node, float part) override {
    if (auto* sprite = dynamic_cast<Sprite*>(&node))
      sprite->setOpacity(static_cast<int>(interpolate(from_, to_, part)));
  }

  int from_;
  int to_;
};

class Animate : public TimedAction {
 public:
  Animate(std::vector<Frame> frames, float secondsPerFrame, bool restoreFirst)
      : TimedAction(secondsPerFrame * frames.size()), frames_(std::move(frames)), restoreFirst_(restoreFirst) {}

 private:
  void onStart(Node& node) override { showAt(node, 0); }
  void showAt(Node& node, float part) override {
    auto* sprite = dynamic_cast<Sprite*>(&node);
    if (!sprite || frames_.empty()) return;
    const auto last = frames_.size() - 1;
    const auto index = std::min(static_cast<size_t>(part * frames_.size()), last);
    sprite->setFrame(frames_[part >= 1 && restoreFirst_ ? 0 : index]);
  }

  std::vector<Frame> frames_;
  bool restoreFirst_;
};

class Call : public Action {
 public:
  explicit Call(std::function<void(Node&)> function) : function_(std::move(function)) {}
  float step(Node& node, float seconds) override {
    function_(node);
    return seconds;
  }

 private:
  std::function<void(Node&)> function_;
};

/// Whether the current action was stopped by a function that it has called. The rest of it must not run then.
bool wasStopped();

class Sequence : public Action {
 public:
  explicit Sequence(std::initializer_list<Action*> steps) : steps_(steps.begin(), steps.end()) {}

  void start(Node& node) override {
    current_ = 0;
    if (!steps_.empty()) steps_[0]->start(node);
  }
  float step(Node& node, float seconds) override {
    while (current_ < steps_.size()) {
      seconds = steps_[current_]->step(node, seconds);
      if (seconds == running || wasStopped()) return running;
      if (++current_ < steps_.size()) steps_[current_]->start(node);
    }
    return seconds;
  }

 private:
  std::vector<Ptr<Action>> steps_;
  size_t current_ = 0;
};

class Together : public Action {
 public:
  explicit Together(std::initializer_list<Action*> parts) : parts_(parts.begin(), parts.end()) {}

  void start(Node& node) override {
    done_.assign(parts_.size(), false);
    for (const auto& part : parts_) part->start(node);
  }
  float step(Node& node, float seconds) override {
    float left = seconds;
    bool allDone = true;
    for (size_t i = 0; i < parts_.size(); ++i) {
      if (done_[i]) continue;
      const float leftOfPart = parts_[i]->step(node, seconds);
      if (wasStopped()) return running;
      done_[i] = leftOfPart != running;
      if (done_[i]) left = std::min(left, leftOfPart);
      allDone = allDone && done_[i];
    }
    return allDone ? left : running;
  }

 private:
  std::vector<Ptr<Action>> parts_;
  std::vector<bool> done_;
};

class Repeat : public Action {
 public:
  static constexpr int forEver = -1;
  Repeat(Action* action, int times) : action_(action), times_(times) {}

  void start(Node& node) override {
    timesLeft_ = times_;
    if (timesLeft_ != 0) action_->start(node);
  }
  float step(Node& node, float seconds) override {
    while (timesLeft_ != 0) {
      const float before = seconds;
      seconds = action_->step(node, seconds);
      if (seconds == running || wasStopped()) return running;
      if (timesLeft_ != forEver) --timesLeft_;
      if (timesLeft_ != 0) action_->start(node);
      // An action without a duration only runs once per step(). Otherwise this loop would never end.
      if (timesLeft_ != 0 && seconds == before) return running;
    }
    return seconds;
  }

 private:
  Ptr<Action> action_;
  int times_;
  int timesLeft_ = 0;
};

struct RunningAction {
  Weak<Node> node;
  Ptr<Action> action;  // null after the action has ended
};

/// Actions can start others, so the list can grow at its end during a loop over it.
std::vector<RunningAction>& runningActions() {
  static auto& list = *new std::vector<RunningAction>;
  return list;
}

/// The index of the action that is running now.
size_t currentIndex = 0;

bool wasStopped() { return !runningActions()[currentIndex].action; }

}  // namespace

void TimedAction::start(Node& node) {
  passed_ = 0;
  onStart(node);
}

float TimedAction::step(Node& node, float seconds) {
  passed_ += seconds;
  const bool done = passed_ >= seconds_;
  showAt(node, done ? 1 : passed_ / seconds_);
  return done ? passed_ - seconds_ : running;
}

Action* actions::moveTo(float seconds, Point to) {
  return new Move(seconds, [to](Point from, float part) { return interpolate(from, to, part); });
}
Action* actions::moveBy(float seconds, Point by) {
  return new Move(seconds, [by](Point from, float part) { return from + by * part; });
}
Action* actions::jumpTo(float seconds, Point to, float height, int jumps) {
  return new Move(
      seconds, [=](Point from, float part) { return interpolate(from, to, part) + jumpOffset(height, jumps, part); });
}
Action* actions::jumpBy(float seconds, Point by, float height, int jumps) {
  return new Move(seconds,
                  [=](Point from, float part) { return from + by * part + jumpOffset(height, jumps, part); });
}
Action* actions::bezierTo(float seconds, Point control1, Point control2, Point end) {
  return new Move(seconds, [=](Point from, float t) {
    const float u = 1 - t;
    return from * (u * u * u) + control1 * (3 * u * u * t) + control2 * (3 * u * t * t) + end * (t * t * t);
  });
}
Action* actions::scaleTo(float seconds, float x, float y) { return new Scale(seconds, {x, y}, false); }
Action* actions::scaleTo(float seconds, float both) { return scaleTo(seconds, both, both); }
Action* actions::scaleBy(float seconds, float x, float y) { return new Scale(seconds, {x, y}, true); }
Action* actions::scaleBy(float seconds, float both) { return scaleBy(seconds, both, both); }
Action* actions::rotateTo(float seconds, float degrees) { return new Rotate(seconds, degrees); }
Action* actions::fadeIn(float seconds) { return new Fade(seconds, 0, 255); }
Action* actions::fadeOut(float seconds) { return new Fade(seconds, 255, 0); }
Action* actions::delay(float seconds) { return new TimedAction(seconds); }
Action* actions::animate(std::vector<Frame> frames, float secondsPerFrame, bool restoreFirst) {
  return new Animate(std::move(frames), secondsPerFrame, restoreFirst);
}
Action* actions::call(std::function<void(Node&)> function) { return new Call(std::move(function)); }
Action* actions::call(const Callback<>& callback) {
  return call([callback](Node&) { callback(); });
}
Action* actions::removeNode() {
  return call([](Node& node) { node.removeFromParent(); });
}
Action* actions::sequence(std::initializer_list<Action*> steps) { return new Sequence(steps); }
Action* actions::together(std::initializer_list<Action*> parts) { return new Together(parts); }
Action* actions::repeat(Action* action, int times) { return new Repeat(action, times); }
Action* actions::forever(Action* action) { return new Repeat(action, Repeat::forEver); }

void actions::advance(float seconds) {
  const size_t count = runningActions().size();
  for (currentIndex = 0; currentIndex < count; ++currentIndex) {
    const Ptr<Node> node = runningActions()[currentIndex].node.get();
    const Ptr<Action> action = runningActions()[currentIndex].action;
    if (!node || !node->isOnStage() || !action || entrance::isInDelayedNode(*node)) continue;
    if (action->step(*node, seconds) != Action::running) runningActions()[currentIndex].action = nullptr;
  }
  std::erase_if(runningActions(), [](const RunningAction& entry) { return !entry.node || !entry.action; });
}

void Node::run(Action* action) {
  runningActions().push_back({this, action});
  action->start(*this);
}

void Node::stopActions() {
  for (RunningAction& entry : runningActions())
    if (entry.node.get() == this) entry.action = nullptr;
}

bool Node::hasActions() const {
  return std::any_of(runningActions().begin(), runningActions().end(),
                     [&](const RunningAction& entry) { return entry.node.get() == this && entry.action; });
}
