#pragma once

#include <cstdint>
#include <string>

#include "src/app/UpperLayerInterface.h"

/// Events from the messenger and the keyboard about the player and the friends. The social features handle them.
class FriendEvents : public UpperLayerInterface<FriendEvents> {
 public:
  /// The player has deleted the account.
  virtual void onAccountDeleted() = 0;
  /// The list of friends has been loaded again during play.
  virtual void onFriendsReloaded() = 0;
  /// The player has accepted this member's invitation.
  virtual void onInvitationAccepted(int64_t memberNo) = 0;

  // Messages to friends
  virtual void onInvitationSent() = 0;
  /// A message that asks a friend for something was sent. `friendKind` is the friend's kind (tFriendInfo::Kind).
  /// `collectionNumber` is the collection for which the player needs things, or 0 if the message was about something
  /// else.
  virtual void onRequestSent(int friendKind, int collectionNumber) = 0;
  virtual void onMessageFailed() = 0;

  // Texts that the player has typed
  virtual void searchNickName(const std::string& name) = 0;
  /// Saves an entry in the guest book. If the text is empty, tells the player so.
  virtual void saveGuestBook(const std::string& text) = 0;
  /// Says in the nickname pop-up why the name can't be used: 1 if somebody else has it, 2 if it isn't valid. 0
  /// removes the warning.
  virtual void AlertNickName(int warning) = 0;
  /// On the screen for finding friends, says why the search has failed (`reason`). In the cash shop, says that the
  /// number of the coupon is missing, whatever `reason` is.
  virtual void AlertFindFriend(int reason) = 0;

 protected:
  ~FriendEvents() = default;
};
