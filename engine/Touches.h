#pragma once

#include <vector>

#include "engine/Clock.h"
#include "engine/Geometry.h"

class Node;

/// What a finger on the screen has just done. The positions are in points of the window.
struct Touch {
  int fingerId = 0;
  Point point = {};
  Point previousPoint = {};
  double time = gameClock::now();  // when it happened; in a slow frame the game handles it later
};

/// Decides which nodes receive a touch. The nodes override the touch functions of Node and are registered here as
/// handlers. This doesn't keep them alive, and nodes off the stage receive no touches. Adding a handler twice or
/// removing an unknown one does nothing. Handlers can also be added and removed during a touch event.
namespace touches {

/// When a finger lands, the handlers are asked one after the other. `priority` is the place in this order: the
/// handler with the smallest number is asked first, and among equal numbers the one that was added last. A handler
/// whose touchBegan() returns true also receives the later events of this finger. If it `swallows`, no other handler
/// is asked.
void addHandler(Node* handler, int priority, bool swallows);
/// The handler receives all fingers of an event together, except those that another handler has swallowed.
void addMultiTouchHandler(Node* handler);
void removeHandler(Node* handler);

/// While `popup` is on the stage, only the handlers inside it receive touches. If there are several pop-ups, this
/// applies to the last one.
void setModal(Node* popup);

/// Call this when something appears that the player should read. If the player is tapping repeatedly at one place at
/// that moment, these taps are ignored until there is a pause (see TapGuard.h). If a pop-up then opens in front of
/// the node, the player can close the pop-up at once, unless this function is called for the pop-up, too.
void ignoreHastyTaps(Node& node);
/// Like ignoreHastyTaps(node), for the whole running scene.
void ignoreHastyTaps();
/// Like ignoreHastyTaps(node), for something that the player hasn't opened, such as a friend's request. Taps beside
/// it are not ignored.
void ignoreHastyTapsOn(Node& node);
/// Ends the effect of ignoreHastyTaps(). Call this when the player is back at something that was read before.
void stopIgnoringHastyTaps();

/// Call these when fingers have landed on the screen, moved or left it. A touch is cancelled if the system has used
/// it for something else. For ended() and cancelled(), `touches` are those of the fingers that have left.
void began(std::vector<Touch> touches);
void moved(std::vector<Touch> touches);
void ended(std::vector<Touch> touches);
void cancelled(std::vector<Touch> touches);
/// Call this when something else comes to the front. Cancels all touches; further events of these fingers are
/// ignored.
void cancelAll();

/// Call this when the mouse wheel was turned. If there is a node at `mousePoint` that the wheel can scroll
/// (WheelHandler.h), it scrolls. Otherwise this acts like two fingers that move apart, or together if `steps` is
/// below 0.
void wheelTurned(Point mousePoint, float steps);

}  // namespace touches
