#pragma once

class Reply;

// Going from one shop to another
namespace ZupCallBackUser {

void callBackFriendInit(const Reply& reply);
/// Loads the player's own shop, even if the player was on the way to another one.
void loadOwnShop();

}  // namespace ZupCallBackUser
