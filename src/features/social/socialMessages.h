#pragma once

#include "src/features/social/PopupPirkoMsg.h"

/// Messages and questions about friends and invitations.
namespace socialMessages {

/// Messages with one button. PopupXmlOneButton::open() shows them.
enum Kind {
  profilePhotoMessage = 33,  // lets the player choose the photo that friends see
  messengerNotice = 38,      // about writing to friends; its text is given to PopupXmlOneButton::openWithText()
  tooEarlyToRejoin = 42,     // a deleted account can only be restored after a day
  friendNotice = 45          // about friends in the game; its text is given in the same way
};
/// Questions with two buttons. PopupXmlTwoButton::open() shows them.
enum Question {
  keepAccountQuestion = 15  // whether to keep an account that is being deleted
};

/// What the player can get for inviting a friend.
enum Reward {
  cash = 1,
  licenceMaterial = 2,  // for a licence's next level
  beautyProducts = 3,
  gold = 4
};
/// Gives the player the reward for inviting a friend, and shows it. `materialNumber` is the number of the material in
/// LicenseMtrlManager, if that is the reward.
void giveInvitationReward(Reward reward, int materialNumber, int amount);
/// Shows the cash that the player has got for having many friends, or for inviting many people.
void showPresentCash(int cash);

void askToInvite(const PopupPirkoMsg::Message& message);
/// Asks whether to request something from a friend on the messenger. `giftKind` and `giftCount` say what the player
/// gets for it (UIFriendAddDP::Gift).
void askToRequest(const PopupPirkoMsg::Message& message, int giftKind, int giftCount);

/// Asks whether to save a friend's beauty products, which are being sent back. `friendId` is the friend's user id.
void askToSaveProducts(int friendId);

}  // namespace socialMessages
