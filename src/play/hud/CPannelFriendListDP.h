#pragma once

#include "engine/Node.h"
#include "src/data/tFriendInfo.h"

/// A friend in the strip at the bottom of the screen, or an empty place that invites to add one. Its position is its
/// bottom left corner, and 68 x 100 points are free.
class CPannelFriendListDP : public Node {
 public:
  enum Tap { missed = 0, friendBox = 1, addBox = 2 };

  /// Null for an empty place. The first three of the strip, from 0, have a badge.
  CPannelFriendListDP(const Friend& person, int rank);

  Tap touchEndedWithLocation(Point point) const;

  const Friend person;

 private:
  void showFriend(int rank);
  void showInvitation();
};
