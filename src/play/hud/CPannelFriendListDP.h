#pragma once

#include "engine/Node.h"
#include "src/data/tFriendInfo.h"

/// A box in the strip of friends. The player opens this strip in a friend's shop, to visit another friend. The box
/// shows a friend, or invites the player to add one. It is 67 points wide and 99 points high. Its position is its
/// lower left corner.
class CPannelFriendListDP : public Node {
 public:
  /// What a tap has hit: nothing, a friend, or the invitation to add one.
  enum Tap { missed = 0, friendBox = 1, addBox = 2 };

  /// `person` is null for a box that invites the player to add a friend. `rank` is the friend's place in the list,
  /// from 0. The first three friends get a badge with their place, unless the player has never visited them.
  CPannelFriendListDP(const Friend& person, int rank);

  Tap touchEndedWithLocation(Point windowPoint) const;

  const Friend person;

 private:
  void showFriend(int rank);
  void showInvitation();
};
