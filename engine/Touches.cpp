#include "engine/Touches.h"

#include <algorithm>
#include <cmath>

#include "engine/Clock.h"
#include "engine/Director.h"
#include "engine/Node.h"
#include "engine/NodeLoading.h"
#include "engine/Scene.h"
#include "engine/TapGuard.h"
#include "engine/TextEntry.h"
#include "engine/WheelHandler.h"

namespace {

using TouchFunction = void (Node::*)(const Touch&);
using MultiTouchFunction = void (Node::*)(const std::vector<Touch>&);

struct Handler {
  Weak<Node> node;
  int priority;
  bool swallows;
};

/// A finger on the screen. It belongs to the pop-up that was in front when it landed. If another pop-up is in front
/// later, or none, the touch is cancelled and its further events are ignored.
struct Finger {
  int id;
  Point lastPoint;
  bool wasPopupInFront;  // whether a pop-up was in front then; `popup` is null if it was destroyed later
  Weak<Node> popup;
  bool swallowed = false;  // a handler has claimed the touch for itself alone
  bool cancelled = false;
  std::vector<Weak<Node>> receivers = {};
  Point restPoint = lastPoint;             // where the finger began to rest
  double restingSince = gameClock::now();  // when this or another finger last moved
};

struct State {
  TapGuard tapGuard;
  std::vector<Handler> handlers;
  std::vector<Handler> multiTouchHandlers;
  std::vector<Weak<Node>> popups;
  std::vector<Finger> fingers;
};

State& state() {
  static auto& state = *new State;
  return state;
}

void insertByPriority(std::vector<Handler>& handlers, const Handler& handler) {
  const auto next = std::find_if(handlers.begin(), handlers.end(),
                                 [&](const Handler& other) { return other.priority >= handler.priority; });
  handlers.insert(next, handler);
}

bool contains(const std::vector<Handler>& handlers, const Node* node) {
  return std::any_of(handlers.begin(), handlers.end(), [&](const Handler& h) { return h.node.get() == node; });
}

Node* popupInFront() {
  auto& popups = state().popups;
  std::erase_if(popups, [](const Weak<Node>& popup) { return !popup || !popup->isOnStage(); });
  return popups.empty() ? nullptr : popups.back().get();
}

/// Whether the node belongs to the pop-up. Always true if there is no pop-up.
bool isInside(const Node* node, const Node* popup) {
  while (node && node != popup) node = node->parent();
  return node == popup;
}

Finger* findFinger(int id) {
  auto& fingers = state().fingers;
  const auto finger = std::find_if(fingers.begin(), fingers.end(), [&](const Finger& f) { return f.id == id; });
  return finger == fingers.end() ? nullptr : &*finger;
}

void removeFinger(int id) {
  const Finger* finger = findFinger(id);
  if (!finger) return;
  auto receivers = finger->receivers;
  // A button may disappear while its pop-up stays open. In that case the touch has closed nothing, so
  // TapGuard::endsDoubleTap() has to check the pop-up, too.
  if (finger->wasPopupInFront) receivers.push_back(finger->popup);
  state().tapGuard.touchHandled(std::move(receivers));
  std::erase_if(state().fingers, [&](const Finger& other) { return other.id == id; });
}

/// Calls `call` for each handler that is on the stage, and stops when `call` returns false. Handlers that are removed
/// before their turn are left out.
template <class Call>
void forEachHandler(const std::vector<Handler>& registered, Call call) {
  const std::vector<Handler> handlers = registered;
  for (const Handler& handler : handlers) {
    const Ptr<Node> node = handler.node.get();
    if (node && node->isOnStage() && contains(registered, node) && !call(*node, handler)) return;
  }
}

void callMultiTouchHandlers(const std::vector<Touch>& touches, MultiTouchFunction function, const Node* popup) {
  if (touches.empty()) return;
  forEachHandler(state().multiTouchHandlers, [&](Node& node, const Handler&) {
    if (isInside(&node, popup)) (node.*function)(touches);
    return true;
  });
}

void callReceivers(const Touch& touch, TouchFunction function) {
  const Finger* finger = findFinger(touch.fingerId);
  if (!finger) return;
  const auto receivers = finger->receivers;
  for (const auto& receiver : receivers) {
    const Ptr<Node> node = receiver.get();
    if (node && node->isOnStage() && contains(state().handlers, node)) (node->*function)(touch);
  }
}

void addFinger(const Touch& touch) {
  state().fingers.push_back({touch.fingerId, touch.point, popupInFront() != nullptr, popupInFront()});
}

/// Asks the handlers about a new finger. Returns true if one of them has swallowed it.
bool offerToHandlers(const Touch& touch) {
  addFinger(touch);
  const Ptr<Node> popup = popupInFront();
  bool swallowed = false;
  forEachHandler(state().handlers, [&](Node& node, const Handler& handler) {
    // If a handler has opened or closed a pop-up, this was the effect of the touch, and no other handler is asked.
    if (popupInFront() != popup) return false;
    if (!isInside(&node, popup) || nodeLoading::isInDelayedNode(node) || !node.touchBegan(touch)) return true;
    swallowed = handler.swallows;
    if (Finger* finger = findFinger(touch.fingerId)) {
      finger->receivers.push_back(&node);
      finger->swallowed = swallowed;
    }
    return !swallowed;
  });
  return swallowed;
}

/// Returns true if a node has scrolled with the wheel.
bool scrollWithWheel(Point mousePoint, float steps) {
  const Ptr<Node> popup = popupInFront();
  bool hasScrolled = false;
  forEachHandler(state().handlers, [&](Node& node, const Handler&) {
    auto* wheelHandler =
        isInside(&node, popup) && !nodeLoading::isInDelayedNode(node) ? dynamic_cast<WheelHandler*>(&node) : nullptr;
    hasScrolled = wheelHandler && wheelHandler->wheelTurned(mousePoint, steps);
    return !hasScrolled;
  });
  return hasScrolled;
}

void cancelTouch(const Touch& touch) {
  Finger* finger = findFinger(touch.fingerId);
  finger->cancelled = true;
  const bool isPopupDestroyed = finger->wasPopupInFront && !finger->popup;
  const Ptr<Node> popup = finger->popup.get();
  // If the pop-up was destroyed, `popup` is null, and handlers outside of the pop-up would be called.
  const bool needsMultiTouchCall = !finger->swallowed && !isPopupDestroyed;
  callReceivers(touch, &Node::touchCancelled);
  if (needsMultiTouchCall) callMultiTouchHandlers({touch}, &Node::touchesCancelled, popup);
}

/// Cancels the touches of fingers that have not moved for `seconds`.
void cancelRestingFingers(double seconds) {
  const auto fingers = state().fingers;
  for (const Finger& finger : fingers)
    if (!finger.cancelled && gameClock::now() - finger.restingSince >= seconds && findFinger(finger.id))
      cancelTouch({finger.id, finger.lastPoint, finger.lastPoint});
}

void updateFinger(Finger& finger, Point point) {
  constexpr float restTolerance = 5;  // in points; no finger rests quite still
  finger.lastPoint = point;
  if (std::hypot(point.x - finger.restPoint.x, point.y - finger.restPoint.y) <= restTolerance) return;
  finger.restPoint = point;
  for (Finger& other : state().fingers)
    other.restingSince = gameClock::now();  // one of two fingers may rest while the player zooms
}

/// Passes the movement or the end of touches to the nodes that have received their beginning. `function` is called
/// for each finger, and `multiTouchFunction` for all fingers together.
void continueTouches(std::vector<Touch> touches, TouchFunction function, MultiTouchFunction multiTouchFunction,
                     bool hasEnded) {
  const Ptr<Node> popupBefore = popupInFront();
  std::vector<Touch> notSwallowed;
  for (Touch& touch : touches) {
    if (hasEnded) state().tapGuard.fingerLifted(touch);
    Finger* finger = findFinger(touch.fingerId);
    if (!finger) continue;
    touch.previousPoint = finger->lastPoint;
    updateFinger(*finger, touch.point);
    const Node* popup = popupInFront();
    const bool isSamePopupInFront = finger->popup.get() == popup && finger->wasPopupInFront == (popup != nullptr);
    if (!finger->cancelled && !isSamePopupInFront) {
      cancelTouch(touch);
    } else if (!finger->cancelled) {
      if (!finger->swallowed) notSwallowed.push_back(touch);
      callReceivers(touch, function);
    }
    if (hasEnded) removeFinger(touch.fingerId);
  }
  callMultiTouchHandlers(notSwallowed, multiTouchFunction, popupBefore);
}

}  // namespace

void touches::addHandler(Node* handler, int priority, bool swallows) {
  if (handler && !contains(state().handlers, handler))
    insertByPriority(state().handlers, {handler, priority, swallows});
}

void touches::addMultiTouchHandler(Node* handler) {
  if (handler && !contains(state().multiTouchHandlers, handler))
    insertByPriority(state().multiTouchHandlers, {handler, 0, false});
}

void touches::removeHandler(Node* handler) {
  const auto isGone = [&](const Handler& h) { return !h.node || h.node.get() == handler; };
  std::erase_if(state().handlers, isGone);
  std::erase_if(state().multiTouchHandlers, isGone);
}

void touches::setModal(Node* popup) {
  state().popups.push_back(popup);
  state().tapGuard.popupOpened();
}

void touches::ignoreHastyTaps(Node& node) { state().tapGuard.ignoreHastyTaps(&node); }

void touches::ignoreHastyTaps() { state().tapGuard.ignoreHastyTaps(director::runningScene()); }

void touches::ignoreHastyTapsOn(Node& node) { state().tapGuard.ignoreHastyTapsOn(&node); }

void touches::stopIgnoringHastyTaps() { state().tapGuard.stopIgnoringHastyTaps(); }

void touches::began(std::vector<Touch> touches) {
  // If this finger is already known, the event for its end was lost. Cancels the old touch, so that its handlers
  // don't wait for the end forever.
  for (const Touch& touch : touches)
    if (const Finger* finger = findFinger(touch.fingerId)) cancelled({{touch.fingerId, finger->lastPoint}});
  // A resting finger is for example the thumb that holds the device. Together with it, the new finger would zoom.
  constexpr double restingSeconds = 1;
  cancelRestingFingers(restingSeconds);
  std::erase_if(touches, [](const Touch& touch) { return state().tapGuard.shouldIgnore(touch); });
  const Ptr<Node> overlay = director::overlay();
  if (overlay) std::erase_if(touches, [&](const Touch& touch) { return overlay->touchBegan(touch); });
  if (touches.empty()) return;
  if (!textEntry::currentQuestion().staysOpenOnTouch) textEntry::finish();
  for (Touch& touch : touches) touch.previousPoint = touch.point;
  const Ptr<Node> popupBefore = popupInFront();
  std::erase_if(touches, offerToHandlers);
  callMultiTouchHandlers(touches, &Node::touchesBegan, popupBefore);
}

void touches::moved(std::vector<Touch> touches) {
  continueTouches(std::move(touches), &Node::touchMoved, &Node::touchesMoved, false);
}

void touches::ended(std::vector<Touch> touches) {
  continueTouches(std::move(touches), &Node::touchEnded, &Node::touchesEnded, true);
}

void touches::cancelled(std::vector<Touch> touches) {
  continueTouches(std::move(touches), &Node::touchCancelled, &Node::touchesCancelled, true);
}

void touches::cancelAll() {
  constexpr double restingSeconds = 0;  // with 0, even moving fingers count as resting
  cancelRestingFingers(restingSeconds);
}

void touches::wheelTurned(Point mousePoint, float steps) {
  if (scrollWithWheel(mousePoint, steps)) return;
  constexpr float startDistance = 40;
  constexpr float pointsPerStep = 8;
  const auto touchesAt = [&](float distance) {
    const Point left = mousePoint - Point{distance, 0};
    const Point right = mousePoint + Point{distance, 0};
    constexpr int leftFingerId = 1, rightFingerId = 2;
    return std::vector<Touch>{{leftFingerId, left, left}, {rightFingerId, right, right}};
  };
  const float endDistance = std::max(startDistance + steps * pointsPerStep, 1.f);
  // Only multi-touch handlers are called, because these two fingers must not press any buttons.
  const std::vector<Touch> landed = touchesAt(startDistance);
  std::for_each(landed.begin(), landed.end(), addFinger);
  callMultiTouchHandlers(landed, &Node::touchesBegan, popupInFront());
  touches::moved(touchesAt(endDistance));
  ended(touchesAt(endDistance));
}
