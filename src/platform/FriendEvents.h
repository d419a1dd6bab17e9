#pragma once

#include <cstdint>
#include <string>

#include "src/app/UpperLayerInterface.h"

/// Events from the messenger and the keyboard about the player and the friends. The social features handle them.
class FriendEvents : public UpperLayerInterface<FriendEvents> {
 public:
  virtual void onAccountDeleted() = 0;
  /// The messenger's list of friends has been loaded again during play.
  virtual void onFriendsReloaded() = 0;
  /// The player has accepted this member's invitation.
  virtual void onInvitationAccepted(int64_t memberNo) = 0;

  // Messages to friends
  virtual void onInvitationSent() = 0;
  /// A message that asks a friend for something was sent. `friendKind` is the friend's kind (tFriendInfo::Kind).
  /// `collectionNumber` is the collection for which the player needs things, or 0 if the message was about something
  /// else.
  virtual void onFriendAsked(int friendKind, int collectionNumber) = 0;
  virtual void onMessageFailed() = 0;

  // Texts that the player has typed
  virtual void searchNickName(const std::string& name) = 0;
  /// Saves an entry in a guest book. If the text is empty, only tells the player so.
  virtual void saveGuestBook(const std::string& text) = 0;
  /// Shows in the nickname pop-up why the name can't be used. `warning` is 1 if somebody else has the name, 2 if the
  /// name isn't valid, and 0 to remove the text.
  virtual void AlertNickName(int warning) = 0;
  /// Shows an error after the player has typed something. On the screen for finding friends, `reason` is 1 if the
  /// name is too short, and 2 if nobody has it. In the cash shop, the error is always that the coupon number is
  /// missing.
  virtual void AlertFindFriend(int reason) = 0;

 protected:
  ~FriendEvents() = default;
};
