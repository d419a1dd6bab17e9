#include "engine/Touches.h"

#include <algorithm>
#include <cmath>

#include "engine/Clock.h"
#include "engine/Director.h"
#include "engine/Entrance.h"
#include "engine/Node.h"
#include "engine/Scene.h"
#include "engine/Screen.h"
#include "engine/TextEntry.h"
#include "engine/Wheel.h"

namespace {

using Hear = void (Node::*)(const Touch&);
using HearAll = void (Node::*)(const std::vector<Touch>&);

struct Handler {
  Weak<Node> node;
  int priority;
  bool swallows;
};

/// A finger belongs to the popup that was in front when it landed. Once another is in front, or none, the finger
/// is cancelled for those who followed it, and nobody hears more of it.
struct Finger {
  int id;
  Point last;
  bool landedOnPopup;
  Weak<Node> popup;
  bool swallowed = false;
  bool cancelled = false;
  bool isLate = false;
  double landedAt = screen::timeOfInput();
  std::vector<Weak<Node>> claimers = {};
};

/// The last finger that left, and who had followed it.
struct Tap {
  double landedAt = 0, leftAt = 0;
  Point at = {};
  Weak<Node> scene = {}, popup = {};
  std::vector<Weak<Node>> claimers = {};
};

struct State {
  Tap last;
  Weak<Node> unread;     // has come into view since a finger was heard
  Weak<Node> unasked;    // the same, since one was heard there
  double changedAt = 0;  // the last of them came, or a finger was heard
  std::vector<Handler> single;
  std::vector<Handler> multi;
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

/// Every node is inside "no popup".
bool isInside(const Node* node, const Node* popup) {
  while (node && node != popup) node = node->parent();
  return node == popup;
}

Finger* find(int id) {
  auto& fingers = state().fingers;
  const auto finger = std::find_if(fingers.begin(), fingers.end(), [&](const Finger& f) { return f.id == id; });
  return finger == fingers.end() ? nullptr : &*finger;
}

void lift(int id) {
  std::erase_if(state().fingers, [&](const Finger& finger) { return finger.id == id; });
}

/// Calls each handler that is still there, and on the stage, when its turn comes.
template <class Call>
void forEach(const std::vector<Handler>& registered, Call call) {
  const std::vector<Handler> handlers = registered;
  for (const Handler& handler : handlers) {
    const Ptr<Node> node = handler.node.get();
    if (node && node->isOnStage() && contains(registered, node) && !call(*node, handler)) return;
  }
}

void tellAll(const std::vector<Touch>& fingers, HearAll hear, const Node* popup) {
  if (fingers.empty()) return;
  forEach(state().multi, [&](Node& node, const Handler&) {
    if (isInside(&node, popup)) (node.*hear)(fingers);
    return true;
  });
}

void tellClaimers(const Touch& touch, Hear hear) {
  const Finger* finger = find(touch.finger);
  if (!finger) return;
  const auto claimers = finger->claimers;
  for (const auto& claimer : claimers) {
    const Ptr<Node> node = claimer.get();
    if (node && node->isOnStage() && contains(state().single, node)) (node->*hear)(touch);
  }
}

void land(const Touch& touch) {
  // Nobody said that it was lifted: whoever followed it must not wait for ever.
  if (const Finger* finger = find(touch.finger)) touches::cancelled({{touch.finger, finger->last}});
  state().fingers.push_back({touch.finger, touch.point, popupInFront() != nullptr, popupInFront()});
}

void remember(const Touch& touch) {
  const Finger* finger = find(touch.finger);
  if (!finger) return;
  if (finger->isLate) return void(state().last.leftAt = screen::timeOfInput());
  state().changedAt = gameClock::now();
  state().last = {.landedAt = finger->landedAt,
                  .leftAt = screen::timeOfInput(),
                  .at = touch.point,
                  .scene = director::runningScene(),
                  .popup = finger->popup,
                  .claimers = finger->claimers};
}

void comes(Weak<Node>& what, Node* node) {
  what = node;
  state().changedAt = gameClock::now();
}

bool isThere(const Weak<Node>& node) { return node && node->isOnStage() && node->isShown(); }

bool isOnWhatCameUnasked(Point at) {
  const Weak<Node>& node = state().unasked;
  return isThere(node) && Rect{0, 0, node->size().width, node->size().height}.contains(node->fromWindow(at));
}

/// The second half of a double tap is meant for what the first half has closed, not for what lay beneath. And who
/// taps on and on at one place has not read what has come into view there, until he pauses. A finger that hammers
/// wanders about; to aim takes longer. Whoever taps during a slow frame has not seen what it brings.
bool comesTooLate(const Touch& touch) {
  constexpr float slip = 12, wandering = 30;                        // two buttons of a menu lie 15 apart
  constexpr double pause = 0.5, doubleTap = 0.3, hammering = 0.22;  // some aim four times a second
  const double now = screen::timeOfInput();
  const bool hasSeen = now >= state().changedAt;
  Tap& last = state().last;
  const Point way = touch.point - last.at;
  const float distance = std::hypot(way.x, way.y);
  const bool isSamePlace = distance <= (now - last.landedAt < hammering ? wandering : slip);
  const bool isUnread = isThere(state().unread) || isOnWhatCameUnasked(touch.point);
  if (isSamePlace && isUnread && (!hasSeen || now - last.leftAt < pause)) {
    last.landedAt = last.leftAt = now;
    if (distance <= slip) last.at = touch.point;  // else he may have aimed: the next there is heard
    return true;
  }
  const bool hasClosed = last.scene.get() == director::runningScene() && !last.claimers.empty() &&
                         std::ranges::none_of(last.claimers, isThere) && !isThere(last.popup);
  return distance <= slip && hasClosed && (!hasSeen || now - last.landedAt < doubleTap);
}

/// Offers a finger that has landed; true when somebody took it for himself.
bool offer(const Touch& touch) {
  land(touch);
  if (comesTooLate(touch)) return find(touch.finger)->swallowed = find(touch.finger)->isLate = true;
  state().unread = nullptr;
  if (isOnWhatCameUnasked(touch.point)) state().unasked = nullptr;
  const Ptr<Node> popup = popupInFront();
  bool swallowed = false;
  forEach(state().single, [&](Node& node, const Handler& handler) {
    // A popup that opens or closes now is the answer to this finger; nothing else is asked.
    if (popupInFront() != popup) return false;
    if (!isInside(&node, popup) || entrance::isAwaited(node) || !node.touchBegan(touch)) return true;
    swallowed = handler.swallows;
    if (Finger* finger = find(touch.finger)) {
      finger->claimers.push_back(&node);
      finger->swallowed = swallowed;
    }
    return !swallowed;
  });
  return swallowed;
}

/// Whether one of those who hear fingers took the wheel.
bool isTurned(Point at, float steps) {
  const Ptr<Node> popup = popupInFront();
  bool isTaken = false;
  forEach(state().single, [&](Node& node, const Handler&) {
    auto* wheeled = isInside(&node, popup) && !entrance::isAwaited(node) ? dynamic_cast<Wheeled*>(&node) : nullptr;
    isTaken = wheeled && wheeled->wheelTurned(at, steps);
    return !isTaken;
  });
  return isTaken;
}

void cancel(const Touch& touch) {
  Finger* finger = find(touch.finger);
  finger->cancelled = true;
  const bool popupIsGone = finger->landedOnPopup && !finger->popup;
  const Ptr<Node> popup = finger->popup.get();
  const bool othersFollow = !finger->swallowed && !popupIsGone;
  tellClaimers(touch, &Node::touchCancelled);
  if (othersFollow) tellAll({touch}, &Node::touchesCancelled, popup);
}

void follow(std::vector<Touch> touches, Hear hear, HearAll hearAll, bool lifts) {
  const Ptr<Node> popupAtFirst = popupInFront();
  std::vector<Touch> free;
  for (Touch& touch : touches) {
    Finger* finger = find(touch.finger);
    if (!finger) continue;
    touch.previous = finger->last;
    finger->last = touch.point;
    const Node* popup = popupInFront();
    const bool sameInFront = finger->popup.get() == popup && finger->landedOnPopup == (popup != nullptr);
    if (!finger->cancelled && !sameInFront) {
      cancel(touch);
    } else if (!finger->cancelled) {
      if (!finger->swallowed) free.push_back(touch);
      tellClaimers(touch, hear);
    }
    if (lifts) remember(touch);
    if (lifts) lift(touch.finger);
  }
  tellAll(free, hearAll, popupAtFirst);
}

}  // namespace

void touches::add(Node* handler, int priority, bool swallows) {
  if (handler && !has(handler)) insertByPriority(state().single, {handler, priority, swallows});
}

void touches::addMultiTouch(Node* handler, int priority) {
  if (handler && !contains(state().multi, handler)) insertByPriority(state().multi, {handler, priority, false});
}

void touches::remove(Node* handler) {
  const auto isGone = [&](const Handler& h) { return !h.node || h.node.get() == handler; };
  std::erase_if(state().single, isGone);
  std::erase_if(state().multi, isGone);
}

bool touches::has(const Node* handler) { return contains(state().single, handler); }

void touches::setModal(Node* popup) {
  state().popups.push_back(popup);
  state().unread = state().unasked = nullptr;
}

void touches::mustBeRead(Node& node) { comes(state().unread, &node); }

void touches::mustBeRead() { comes(state().unread, director::runningScene()); }

void touches::mustBeReadWhereItIs(Node& node) { comes(state().unasked, &node); }

void touches::nothingIsUnread() { state().unread = nullptr; }

void touches::began(std::vector<Touch> fingers) {
  const Ptr<Node> overlay = director::overlay();
  if (overlay) std::erase_if(fingers, [&](const Touch& touch) { return overlay->touchBegan(touch); });
  if (fingers.empty()) return;
  if (!textEntry::current().outlastsTouches) textEntry::finish();
  for (Touch& touch : fingers) touch.previous = touch.point;
  const Ptr<Node> popupAtFirst = popupInFront();
  std::erase_if(fingers, offer);
  tellAll(fingers, &Node::touchesBegan, popupAtFirst);
}

void touches::moved(std::vector<Touch> fingers) {
  follow(std::move(fingers), &Node::touchMoved, &Node::touchesMoved, false);
}

void touches::ended(std::vector<Touch> fingers) {
  follow(std::move(fingers), &Node::touchEnded, &Node::touchesEnded, true);
}

void touches::cancelled(std::vector<Touch> fingers) {
  follow(std::move(fingers), &Node::touchCancelled, &Node::touchesCancelled, true);
}

void touches::cancelAll() {
  const auto fingers = state().fingers;
  for (const Finger& finger : fingers)
    if (!finger.cancelled && find(finger.id)) cancel({finger.id, finger.last, finger.last});
}

void touches::wheel(Point centre, float steps) {
  if (isTurned(centre, steps)) return;
  constexpr float distance = 40;
  constexpr float perStep = 8;
  const auto fingers = [&](float x) {
    const Point left = centre - Point{x, 0};
    const Point right = centre + Point{x, 0};
    return std::vector<Touch>{{1, left, left}, {2, right, right}};
  };
  const float moved = std::max(distance + steps * perStep, 1.f);
  // Nobody means to press what lies under these two, so only those who hear all fingers are told.
  const std::vector<Touch> landed = fingers(distance);
  std::for_each(landed.begin(), landed.end(), land);
  tellAll(landed, &Node::touchesBegan, popupInFront());
  touches::moved(fingers(moved));
  ended(fingers(moved));
}
