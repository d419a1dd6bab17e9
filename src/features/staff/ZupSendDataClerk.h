#pragma once

/// Requests about the clerks.
namespace ZupSendDataClerk {

/// Requests the player's clerks.
void callClerkList();
/// Gives a clerk a present.
void callMyClerkGift(int clerkId, int giftId);
/// Sends "myclerkrewardlike" with the clerk's id. No part of the game uses this function, and the local server does
/// nothing for the request.
void callMyClerkRewardlike(int clerkId);

}  // namespace ZupSendDataClerk

namespace ZupSendDataClerkWork {

/// Requests the work that the clerks are doing.
void callZupSendDataClerkwork();

}  // namespace ZupSendDataClerkWork
