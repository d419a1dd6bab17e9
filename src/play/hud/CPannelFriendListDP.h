#pragma once

#include "engine/Node.h"
#include "src/data/tFriendInfo.h"

/// A box in the strip of friends at the bottom of the screen. It shows a friend, or invites the player to add one.
/// Its position is its bottom left corner, and there is room for 68 x 100 points.
class CPannelFriendListDP : public Node {
 public:
  enum Tap { missed = 0, friendBox = 1, addBox = 2 };

  /// `person` is null for an invitation. `rank` is the place in the strip, from 0. The first three get a badge.
  CPannelFriendListDP(const Friend& person, int rank);

  Tap touchEndedWithLocation(Point point) const;

  const Friend person;

 private:
  void showFriend(int rank);
  void showInvitation();
};
