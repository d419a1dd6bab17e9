#pragma once

#include <cstdint>
#include <string>

#include "src/app/UpperLayerInterface.h"

/// Events from the messenger and the keyboard about the player and the friends. The social features handle them.
class FriendEvents : public UpperLayerInterface<FriendEvents> {
 public:
  /// The player has deleted the account.
  virtual void accountDeleted() = 0;
  /// The list of friends has been loaded again during play.
  virtual void friendsReloaded() = 0;
  /// The player has accepted this member's invitation.
  virtual void invitationAccepted(int64_t memberNo) = 0;

  // Messages to friends
  virtual void invitationSent() = 0;
  /// A message that asks a friend for something was sent. `itemKind` and `item` tell what, or are 0.
  virtual void requestSent(int itemKind, int item) = 0;
  virtual void messageFailed() = 0;

  // Texts that the player has typed
  virtual void searchNickName(const std::string& name) = 0;
  /// If the text is empty, tells the player so.
  virtual void saveGuestBook(const std::string& text) = 0;
  /// See the functions of the same names in ZMPManager.
  virtual void AlertNickName(int warning) = 0;
  virtual void AlertFindFriend(int reason) = 0;

 protected:
  ~FriendEvents() = default;
};
