#pragma once

namespace ZupSendDataClerk {

/// Requests the player's clerks.
void callClerkList();
/// Gives a clerk a present.
void callMyClerkGift(int clerkId, int giftId);
/// No part of the game uses this function.
void callMyClerkRewardlike(int clerkId);

}  // namespace ZupSendDataClerk

namespace ZupSendDataClerkWork {

/// No part of the game uses this function: callDataStyleBookWorkList() requests the clerks' work.
void callZupSendDataClerkwork();

}  // namespace ZupSendDataClerkWork
