#pragma once

#include <vector>

#include "engine/Geometry.h"
#include "engine/Ref.h"

class Node;
struct Touch;

/// Recognises taps that can't be meant for what they hit, because the screen has only just changed. For example, a
/// player who taps repeatedly at one place must not buy something in a window that has just opened there.
///
/// A tap is ignored in these cases:
/// - The finger landed before the window appeared. This happens in slow frames, when the game handles touches late.
/// - The tap is at the same place as the one before, and there was no pause, or no time to notice the window.
/// - The tap is the second half of a double tap, and the first half has closed what was in front.
///
/// Nobody taps quite evenly, so a pause has to be clearly longer than the time between the taps before it. A tap at
/// another place normally counts at once, because the player may already know where the window's buttons are.
///
/// shouldIgnore() is called for each finger that lands, and says whether to ignore it. fingerLifted() is called when
/// a finger is lifted, and touchHandled() with the nodes that have received the touch.
class TapGuard {
 public:
  // Touches.h explains these three.
  void ignoreHastyTaps(Node* newNode);
  void ignoreHastyTapsOn(Node* newNode);
  void stopIgnoringHastyTaps() { nodeToRead_ = nullptr; }
  void popupOpened() { nodeToRead_ = unexpectedNode_ = nullptr; }

  bool shouldIgnore(const Touch& newTouch);
  void fingerLifted(const Touch& touch);
  void touchHandled(std::vector<Weak<Node>> receivers);

 private:
  /// Whether there is something at this point that the player may not have read yet.
  bool isUnreadAt(Point point) const;
  /// Whether the player has gone on tapping without a pause. Also remembers this tap for the next call.
  bool isStillTapping(const Touch& newTouch);
  bool endsDoubleTap(const Touch& newTouch) const;
  /// The distance from `tapPoint_`, in points.
  float distanceTo(Point point) const;

  Weak<Node> nodeToRead_;               // from ignoreHastyTaps()
  Weak<Node> unexpectedNode_;           // from ignoreHastyTapsOn()
  double screenChangedAt_ = 0;          // when one of these nodes appeared, or when the game last handled a touch
  double landedAt_ = 0, liftedAt_ = 0;  // when the last finger landed, and when it was lifted
  Point tapPoint_;                      // where the player is tapping
  double longestTapInterval_ = 0;       // seconds from lifting the finger to the next tap; at most `minPauseSeconds`
  std::vector<Weak<Node>> receivers_;   // the nodes that have received the last touch
};
