#pragma once

class Reply;

// From shop to shop
namespace ZupCallBackUser {

void callBackFriendInit(const Reply& reply);
/// Loads the player's own shop, whichever was to be shown.
void loadOwnShop();

}  // namespace ZupCallBackUser
