#pragma once

#include <vector>

#include "engine/Clock.h"
#include "engine/Geometry.h"

class Node;

/// One finger, from the moment it lands until it leaves. Points of the window.
struct Touch {
  int finger = 0;
  Point point = {};
  Point previous = {};
  double time = gameClock::now();  // when it was there: a slow frame hears of it late
};

/// Decides who hears a finger. Handlers are nodes that override the touch functions of Node; they are not kept
/// alive by being registered here, and off the stage they are asked about no finger. Registering twice and
/// unregistering a stranger do no harm, also during a call.
namespace touches {

/// The handler is asked about each finger that lands, the smallest priority first, among equals the one that came
/// last. If its touchBegan claims the finger it alone hears the rest of its way, and if it swallows, the search ends.
void add(Node* handler, int priority, bool swallows);
/// The handler hears every event as a whole set, without the fingers that were claimed and swallowed.
void addMultiTouch(Node* handler, int priority = 0);
void remove(Node* handler);
bool has(const Node* handler);

/// While `popup` is on the stage, fingers reach only handlers inside it; the rest is swallowed. The popup that came
/// last counts. Leaving the stage ends it.
void setModal(Node* popup);

/// This has just come into view. Who taps on and on at one place cannot have read it, and is heard once he pauses; a
/// popup that comes over it can be tapped away at once, unless it must be read itself.
void mustBeRead(Node& node);
/// The same for the whole scene.
void mustBeRead();
/// The same for what has come unasked: it is kept from fingers that land on it, and all others are heard.
void mustBeReadWhereItIs(Node& node);
/// He is back at what he has read: there he may tap on.
void nothingIsUnread();

/// The fingers of one event, in points of the window.
void began(std::vector<Touch> fingers);
void moved(std::vector<Touch> fingers);
void ended(std::vector<Touch> fingers);
void cancelled(std::vector<Touch> fingers);
/// Something else is in front now: for those who follow a finger it is cancelled, and nobody hears more of it.
void cancelAll();

/// Turns what lies there (Wheel.h). Otherwise it is two fingers that move apart, or together for steps below 0.
void wheel(Point centre, float steps);

}  // namespace touches
