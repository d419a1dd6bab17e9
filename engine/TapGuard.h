#pragma once

#include <vector>

#include "engine/Geometry.h"
#include "engine/Ref.h"

class Node;
struct Touch;

/// Recognises taps that can't be meant for what they hit, because the screen has only just changed. For example, a
/// player who taps repeatedly at one place must not buy something in a window that has just opened there.
///
/// These taps are ignored:
/// - the finger landed before the window appeared; in a slow frame, the game handles touches late
/// - since the window appeared, the player has gone on tapping at the same place without a pause
/// - the tap is the second half of a double tap, and the first half has closed what was in front
///
/// Nobody taps quite evenly, so a pause has to be clearly longer than the player's usual time between taps. A tap at
/// another place normally counts at once, because the player may know the window by heart.
///
/// shouldIgnore() is called for each finger that lands, and says whether to ignore it. fingerLifted() is called when
/// a finger is lifted, and touchHandled() with the nodes that have received the touch.
class TapGuard {
 public:
  /// `unread` has just appeared, and the player should read it. Checks all taps, wherever they are.
  void markAsUnread(Node* unread);
  /// The same for something that appears without being asked for. Only taps on it are checked.
  void protect(Node* unread);
  void markAsRead() { unreadNode_ = nullptr; }
  /// Call this when a pop-up opens in front of these nodes. They are no longer checked.
  void popupOpened() { unreadNode_ = protectedNode_ = nullptr; }

  bool shouldIgnore(const Touch& landed);
  void fingerLifted(const Touch& finger);
  void touchHandled(std::vector<Weak<Node>> receivers);

 private:
  bool isUnreadAt(Point at) const;
  bool isStillTapping(const Touch& landed);
  bool endsDoubleTap(const Touch& landed) const;
  float distanceTo(Point at) const;

  Weak<Node> unreadNode_;     // from markAsUnread()
  Weak<Node> protectedNode_;  // from protect()
  double changedAt_ = 0;      // when one of these nodes appeared, or when the game last handled a touch
  // About the last finger
  double landedAt_ = 0, liftedAt_ = 0;
  Point tapPoint_;
  double usualInterval_ = 0;           // the longest time between taps that didn't count as a pause
  std::vector<Weak<Node>> receivers_;  // the nodes that have received the touch
};
