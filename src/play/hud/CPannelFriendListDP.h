#pragma once

#include "engine/Node.h"
#include "src/data/tFriendInfo.h"

/// A box in the strip of friends at the bottom of the screen. It shows a friend, or invites the player to add one.
/// The box is 67 points wide and 99 points high. Its position is its lower left corner.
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
