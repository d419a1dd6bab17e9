#pragma once

class Reply;

// Going from one shop to another
namespace ZupCallBackUser {

/// Shows the shop in the reply. It is a friend's shop, or the player's own after a visit.
void callBackFriendInit(const Reply& reply);

}  // namespace ZupCallBackUser
