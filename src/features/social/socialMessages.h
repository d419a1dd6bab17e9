#pragma once

#include "src/features/social/PopupPirkoMsg.h"

/// Messages and questions about friends and invitations.
namespace socialMessages {

// Messages, shown with PopupXmlOneButton::open(socialMessages::choosePhoto). `aboutMessage` and `aboutFriend` have no
// text of their own: they are shown with PopupXmlOneButton::openWithText().
enum Kind { choosePhoto = 33, aboutMessage = 38, comeBackTomorrow = 42, aboutFriend = 45 };
// Questions, shown with PopupXmlTwoButton::open(socialMessages::rejoin)
enum Question { rejoin = 15 };

/// The reward for inviting a friend. showInvitationReward() also gives it to the player.
enum Reward { cash = 1, material = 2, products = 3, gold = 4 };
void showInvitationReward(Reward reward, int item, int amount);
/// Shows the cash that was in a present for many friends or many invitations.
void showPresentCash(int cash);

/// Asks whether to invite a friend on the messenger.
void askToInvite(const PopupPirkoMsg::Message& message);
/// Asks whether to request something from a friend on the messenger. `giftKind` and `giftCount` say what the player
/// gets for it (UIFriendAddDP::Gift). They are sent to the server after the message.
void askToRequest(const PopupPirkoMsg::Message& message, int giftKind, int giftCount);

/// Asks whether to restore the returned beauty products of a friend. `friendId` is the friend's user id.
void askToRestoreProducts(int friendId);

}  // namespace socialMessages
