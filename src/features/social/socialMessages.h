#pragma once

#include "src/features/social/PopupPirkoMsg.h"

/// What is said and asked about friends and invitations.
namespace socialMessages {

// By their numbers: PopupXmlOneButton::open(socialMessages::choosePhoto), or notice() where the words are the
// caller's
enum Kind { choosePhoto = 33, aboutMessage = 38, comeBackTomorrow = 42, aboutFriend = 45 };
// PopupXmlTwoButton::open(socialMessages::rejoin)
enum Question { rejoin = 15 };

/// For a friend who was invited. The player has it from now on.
enum Reward { cash = 1, material = 2, products = 3, gold = 4 };
void showInvitationReward(Reward reward, int item, int amount);
/// For how many were invited.
void showInvitationCount(int cash);

/// Whether the messenger may invite a friend, or ask one for something.
void askToInvite(const PopupPirkoMsg::Message& message);
/// The server is told of what kind his gift is, and how much he has promised.
void askToRequest(const PopupPirkoMsg::Message& message, int giftKind, int giftCount);

/// `friendId` has beauty products that have gone back.
void askToRestoreMaterials(int friendId);

}  // namespace socialMessages
