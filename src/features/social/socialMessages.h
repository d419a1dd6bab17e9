#pragma once

#include "src/features/social/PopupPirkoMsg.h"

/// Messages and questions about friends and invitations.
namespace socialMessages {

// Messages, shown with PopupXmlOneButton::open(socialMessages::photoChoice). `messengerNotice` and `friendNotice`
// have no text of their own: they are shown with PopupXmlOneButton::openWithText(). `tooEarlyToRejoin` says that a
// deleted account can only be restored after a day.
enum Kind { photoChoice = 33, messengerNotice = 38, tooEarlyToRejoin = 42, friendNotice = 45 };
// Questions, shown with PopupXmlTwoButton::open(socialMessages::keepAccountQuestion)
enum Question { keepAccountQuestion = 15 };

/// The reward for inviting a friend. showInvitationReward() also gives it to the player.
enum Reward { cash = 1, material = 2, products = 3, gold = 4 };
void showInvitationReward(Reward reward, int item, int amount);
/// Shows the cash that the player has got for having many friends, or for inviting many people.
void showPresentCash(int cash);

/// Asks whether to invite a friend on the messenger.
void askToInvite(const PopupPirkoMsg::Message& message);
/// Asks whether to request something from a friend on the messenger. `giftKind` and `giftCount` say what the player
/// gets for it (UIFriendAddDP::Gift). They are sent to the server after the message.
void askToRequest(const PopupPirkoMsg::Message& message, int giftKind, int giftCount);

/// Asks whether to save a friend's beauty products, which are being sent back because the friend hasn't taken the
/// delivery in time. `friendId` is the friend's user id.
void askToRestoreProducts(int friendId);

}  // namespace socialMessages
