#pragma once

class Reply;

// Going from one shop to another
namespace ZupCallBackUser {

void callBackFriendInit(const Reply& reply);

}  // namespace ZupCallBackUser
