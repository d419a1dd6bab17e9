#pragma once

#include <cstdint>
#include <string>

#include "src/app/FromAbove.h"

/// What comes from the messenger, and from the keyboard, for the player and his friends.
class FriendEvents : public FromAbove<FriendEvents> {
 public:
  /// The player has given up his account.
  virtual void withdrawn() = 0;
  /// The friends are listed anew, during play.
  virtual void friendsListed() = 0;
  /// The player has followed somebody's invitation.
  virtual void invitedBy(int64_t memberNo) = 0;

  // Messages to friends
  virtual void invitationSent() = 0;
  /// One that asks for something: `itemKind` and `item` are what the message said, 0 for nothing.
  virtual void requestSent(int itemKind, int item) = 0;
  virtual void messageFailed() = 0;

  // What was typed
  virtual void searchNickName(const std::string& name) = 0;
  /// The text may be empty: the player has to be told.
  virtual void saveGuestBook(const std::string& text) = 0;
  /// See ZMPManager.
  virtual void AlertNickName(int shown) = 0;
  virtual void AlertFindFriend(int reason) = 0;

 protected:
  ~FriendEvents() = default;
};
