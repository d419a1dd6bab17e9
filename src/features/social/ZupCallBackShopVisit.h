#pragma once

class Reply;

namespace ZupCallBackUser {

/// Shows the shop in the reply: a friend's, or the player's own.
void callBackFriendInit(const Reply& reply);

}  // namespace ZupCallBackUser
