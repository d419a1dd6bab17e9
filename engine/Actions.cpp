#include "engine/Actions.h"

#include <algorithm>
#include <cmath>

#include "engine/Node.h"
#include "engine/NodeLoading.h"
#include "engine/Sprite.h"

namespace {

/// In this file, `progress` is always a part of the duration: 0 at the start, 1 at the end.
float interpolate(float from, float to, float progress) { return from + (to - from) * progress; }
Point interpolate(Point from, Point to, float progress) { return from + (to - from) * progress; }

/// Moves the node along a path. The path is a function that returns the node's position at `progress`; `from` is the
/// position at the start.
class Move : public TimedAction {
 public:
  using Path = std::function<Point(Point from, float progress)>;
  Move(float seconds, Path path) : TimedAction(seconds), path_(std::move(path)) {}

 private:
  void onStart(Node& node) override { from_ = node.position(); }
  void showProgress(Node& node, float progress) override { node.setPosition(path_(from_, progress)); }

  Path path_;
  Point from_;
};

/// How far the node is above its path. Each jump is a parabola that is `height` points high in the middle.
Point jumpOffset(float height, int jumps, float progress) {
  const float progressOfJump = std::fmod(progress * jumps, 1.f);
  return {0, progress < 1 ? height * 4 * progressOfJump * (1 - progressOfJump) : 0};
}

class Scale : public TimedAction {
 public:
  /// If `isRelative` is true, the node's current scale is multiplied by `scale`. Otherwise `scale` replaces it.
  Scale(float seconds, Point scale, bool isRelative)
      : TimedAction(seconds), scaleOrFactor_(scale), isRelative_(isRelative) {}

 private:
  void onStart(Node& node) override {
    from_ = {node.scaleX(), node.scaleY()};
    finalScale_ = isRelative_ ? Point{from_.x * scaleOrFactor_.x, from_.y * scaleOrFactor_.y} : scaleOrFactor_;
  }
  void showProgress(Node& node, float progress) override {
    const Point scale = interpolate(from_, finalScale_, progress);
    node.setScale(scale.x, scale.y);
  }

  Point scaleOrFactor_;
  bool isRelative_;
  Point from_;
  Point finalScale_;
};

class Rotate : public TimedAction {
 public:
  Rotate(float seconds, float to) : TimedAction(seconds), to_(to) {}

 private:
  void onStart(Node& node) override {
    from_ = node.rotation();
    // The same direction as `to_`, but at most half a turn away from `from_`. So the node rotates the shorter way.
    goal_ = from_ + std::remainder(to_ - from_, 360.f);
  }
  void showProgress(Node& node, float progress) override {
    node.setRotation(progress < 1 ? interpolate(from_, goal_, progress) : to_);
  }

  float to_;
  float from_ = 0;
  float goal_ = 0;
};

class Fade : public TimedAction {
 public:
  Fade(float seconds, int fromOpacity, int toOpacity) : TimedAction(seconds), from_(fromOpacity), to_(toOpacity) {}

 private:
  void showProgress(Node& node, float progress) override {
    if (auto* sprite = dynamic_cast<Sprite*>(&node))
      sprite->setOpacity(static_cast<int>(interpolate(from_, to_, progress)));
  }

  int from_;
  int to_;
};

class Animate : public TimedAction {
 public:
  Animate(std::vector<Frame> frames, float secondsPerFrame, bool endsWithFirstFrame)
      : TimedAction(secondsPerFrame * frames.size()),
        frames_(std::move(frames)),
        endsWithFirstFrame_(endsWithFirstFrame) {}

 private:
  void onStart(Node& node) override { showProgress(node, 0); }
  void showProgress(Node& node, float progress) override {
    auto* sprite = dynamic_cast<Sprite*>(&node);
    if (!sprite || frames_.empty()) return;
    const auto last = frames_.size() - 1;
    const auto index = std::min(static_cast<size_t>(progress * frames_.size()), last);
    sprite->setFrame(frames_[progress >= 1 && endsWithFirstFrame_ ? 0 : index]);
  }

  std::vector<Frame> frames_;
  bool endsWithFirstFrame_;
};

class Call : public Action {
 public:
  explicit Call(std::function<void(Node&)> function) : function_(std::move(function)) {}
  float advance(Node& node, float seconds) override {
    function_(node);
    return seconds;
  }

 private:
  std::function<void(Node&)> function_;
};

/// Whether the running action has just been stopped, for example by a function that one of its steps has called. Then
/// its remaining steps must not run.
bool wasStopped();

class Sequence : public Action {
 public:
  explicit Sequence(std::initializer_list<Action*> steps) : steps_(steps.begin(), steps.end()) {}

  void start(Node& node) override {
    current_ = 0;
    if (!steps_.empty()) steps_[0]->start(node);
  }
  float advance(Node& node, float seconds) override {
    while (current_ < steps_.size()) {
      seconds = steps_[current_]->advance(node, seconds);
      if (seconds == stillRunning || wasStopped()) return stillRunning;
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
    isDone_.assign(parts_.size(), false);
    for (const auto& part : parts_) part->start(node);
  }
  float advance(Node& node, float seconds) override {
    float unusedSeconds = seconds;
    bool allDone = true;
    for (size_t i = 0; i < parts_.size(); ++i) {
      if (isDone_[i]) continue;
      const float unusedByPart = parts_[i]->advance(node, seconds);
      if (wasStopped()) return stillRunning;
      isDone_[i] = unusedByPart != stillRunning;
      if (isDone_[i]) unusedSeconds = std::min(unusedSeconds, unusedByPart);
      allDone = allDone && isDone_[i];
    }
    return allDone ? unusedSeconds : stillRunning;
  }

 private:
  std::vector<Ptr<Action>> parts_;
  std::vector<bool> isDone_;
};

class Repeat : public Action {
 public:
  static constexpr int withoutEnd = -1;
  Repeat(Action* action, int times) : action_(action), times_(times) {}

  void start(Node& node) override {
    timesLeft_ = times_;
    if (timesLeft_ != 0) action_->start(node);
  }
  float advance(Node& node, float seconds) override {
    while (timesLeft_ != 0) {
      const float secondsBefore = seconds;
      seconds = action_->advance(node, seconds);
      if (seconds == stillRunning || wasStopped()) return stillRunning;
      if (timesLeft_ != withoutEnd) --timesLeft_;
      if (timesLeft_ != 0) action_->start(node);
      // If the action has taken no time, it is only repeated in the next call. Otherwise this loop might never end.
      if (timesLeft_ != 0 && seconds == secondsBefore) return stillRunning;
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
  Ptr<Action> action;  // null after the action has ended or was stopped
};

/// The running actions of all nodes. An action can start others, so the list can grow at its end during a loop over
/// it.
std::vector<RunningAction>& runningActions() {
  static auto& list = *new std::vector<RunningAction>;
  return list;
}

/// The index in runningActions() of the action that actions::advance() is continuing now.
size_t runningActionIndex = 0;

bool wasStopped() { return !runningActions()[runningActionIndex].action; }

}  // namespace

void TimedAction::start(Node& node) {
  secondsPassed_ = 0;
  onStart(node);
}

float TimedAction::advance(Node& node, float seconds) {
  secondsPassed_ += seconds;
  const bool done = secondsPassed_ >= durationSeconds_;
  showProgress(node, done ? 1 : secondsPassed_ / durationSeconds_);
  return done ? secondsPassed_ - durationSeconds_ : stillRunning;
}

Action* actions::moveTo(float seconds, Point to) {
  return new Move(seconds, [to](Point from, float progress) { return interpolate(from, to, progress); });
}
Action* actions::moveBy(float seconds, Point by) {
  return new Move(seconds, [by](Point from, float progress) { return from + by * progress; });
}
Action* actions::jumpTo(float seconds, Point to, float height, int jumps) {
  return new Move(seconds, [=](Point from, float progress) {
    return interpolate(from, to, progress) + jumpOffset(height, jumps, progress);
  });
}
Action* actions::jumpBy(float seconds, Point by, float height, int jumps) {
  return new Move(seconds, [=](Point from, float progress) {
    return from + by * progress + jumpOffset(height, jumps, progress);
  });
}
Action* actions::bezierTo(float seconds, Point control1, Point control2, Point end) {
  return new Move(seconds, [=](Point from, float progress) {
    const float rest = 1 - progress;
    return from * (rest * rest * rest) + control1 * (3 * rest * rest * progress) +
           control2 * (3 * rest * progress * progress) + end * (progress * progress * progress);
  });
}
Action* actions::scaleTo(float seconds, float scaleX, float scaleY) {
  return new Scale(seconds, {scaleX, scaleY}, /*isRelative=*/false);
}
Action* actions::scaleTo(float seconds, float scale) { return scaleTo(seconds, scale, scale); }
Action* actions::scaleBy(float seconds, float factorX, float factorY) {
  return new Scale(seconds, {factorX, factorY}, /*isRelative=*/true);
}
Action* actions::scaleBy(float seconds, float factor) { return scaleBy(seconds, factor, factor); }
Action* actions::rotateTo(float seconds, float degrees) { return new Rotate(seconds, degrees); }
Action* actions::fadeIn(float seconds) { return new Fade(seconds, 0, 255); }
Action* actions::fadeOut(float seconds) { return new Fade(seconds, 255, 0); }
Action* actions::delay(float seconds) { return new TimedAction(seconds); }
Action* actions::animate(std::vector<Frame> frames, float secondsPerFrame, bool endsWithFirstFrame) {
  return new Animate(std::move(frames), secondsPerFrame, endsWithFirstFrame);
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
Action* actions::repeatForever(Action* action) { return new Repeat(action, Repeat::withoutEnd); }

void actions::advance(float seconds) {
  // Actions that are started during this loop only advance from the next call on.
  const size_t countBeforeLoop = runningActions().size();
  for (runningActionIndex = 0; runningActionIndex < countBeforeLoop; ++runningActionIndex) {
    const Ptr<Node> node = runningActions()[runningActionIndex].node.get();
    const Ptr<Action> action = runningActions()[runningActionIndex].action;
    // A delayed node isn't visible yet, because its pictures are still loading. Its actions wait, so that the player
    // sees their beginning.
    if (!node || !node->isOnStage() || !action || nodeLoading::isInDelayedNode(*node)) continue;
    if (action->advance(*node, seconds) != Action::stillRunning)
      runningActions()[runningActionIndex].action = nullptr;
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
