#pragma once

#include <vector>

#include "engine/Clock.h"
#include "engine/Geometry.h"

class Node;

/// One finger on the screen. All points are points of the window.
struct Touch {
  int finger = 0;
  Point point = {};
  Point previousPoint = {};
  double time = gameClock::now();  // when it happened; in a slow frame the game handles it later
};

/// Decides which nodes receive a touch. The nodes override the touch functions of Node and are registered here as
/// handlers. This doesn't keep them alive, and nodes off the stage receive no touches. Adding a handler twice or
/// removing an unknown one does nothing. Handlers can also be added and removed during a touch event.
namespace touches {

/// When a finger lands, the handlers are asked one after the other: those with a smaller priority first, and for
/// equal priorities the last one added first. A handler whose touchBegan() returns true also receives the later
/// events of this finger. If it `swallows`, no other handler is asked.
void add(Node* handler, int priority, bool swallows);
/// The handler receives all fingers of an event together, except those that another handler has swallowed.
void addMultiTouch(Node* handler);
void remove(Node* handler);

/// While `popup` is on the stage, only the handlers inside it receive touches. If there are several pop-ups, this
/// applies to the last one.
void setModal(Node* popup);

/// Has to be called when something appears that the player should read. If the player is tapping repeatedly at one
/// place at that moment, these taps are ignored until there is a pause (see TapGuard.h). A pop-up that opens over it
/// can be closed at once, unless it has to be read as well.
void markAsUnread(Node& node);
/// The same for the whole running scene.
void markAsUnread();
/// The same for something that appears without being asked for. Taps beside it are not ignored.
void protectFromHastyTaps(Node& node);
/// Ends markAsUnread(), because the player is back at something that was read before.
void markAsRead();

/// The fingers of one event, in points of the window. For ended() and cancelled(), these are the fingers that have
/// left.
void began(std::vector<Touch> fingers);
void moved(std::vector<Touch> fingers);
void ended(std::vector<Touch> fingers);
void cancelled(std::vector<Touch> fingers);
/// Call this when something else comes to the front. Cancels all touches; further events of these fingers are
/// ignored.
void cancelAll();

/// The mouse wheel was turned. If there is a node at `centre` that the wheel can scroll (WheelHandler.h), it scrolls.
/// Otherwise this acts like two fingers that move apart, or together if `steps` is below 0.
void wheelTurned(Point centre, float steps);

}  // namespace touches
