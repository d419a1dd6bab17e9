#pragma once

#include <vector>

#include "engine/Geometry.h"
#include "engine/Ref.h"

class Node;
struct Touch;

/// Tells who is in too much of a hurry to mean what his finger lands on.
///
/// Nobody means what came after his finger landed, which a slow frame hears late. And a finger that stays at one
/// place means what was there at first: who taps on and on buys nothing that has opened beneath it until he pauses,
/// and the second half of a double tap is for what the first half has closed. Nobody taps quite evenly: a pause is
/// one that breaks his rhythm. Who aims elsewhere is heard at once, as he may know a window by heart.
///
/// It is asked about each finger that lands, and told when that leaves, and who has heard it.
class Haste {
 public:
  /// This must be read, wherever the next finger lands.
  void comes(Node* unread);
  /// This must be read by those who land on it.
  void comesUnasked(Node* unread);
  void nothingIsUnread() { unread_ = nullptr; }
  /// Another popup is in front.
  void forget() { unread_ = unasked_ = nullptr; }

  bool isTooGreat(const Touch& landed);
  void left(const Touch& finger);
  void hasHeard(std::vector<Weak<Node>> listeners);

 private:
  bool isUnread(Point at) const;
  bool tapsOn(const Touch& landed);
  bool isSecondHalf(const Touch& landed) const;
  float distanceTo(Point at) const;

  Weak<Node> unread_, unasked_;
  double changedAt_ = 0;  // one of them came, or a finger was heard
  // The last finger
  double landedAt_ = 0, leftAt_ = 0;
  Point place_;
  double rhythm_ = 0;  // the longest time between taps that was no pause
  std::vector<Weak<Node>> listeners_;
};
