#pragma once

/// Requests about the clerks.
namespace ZupSendDataClerk {

/// Requests the player's clerks.
void callClerkList();
/// Gives a clerk a present.
void callMyClerkGift(int clerkId, int giftId);
/// Apparently requests a reward for how much a clerk likes the player. The game never sends this.
void callMyClerkRewardlike(int clerkId);

}  // namespace ZupSendDataClerk

namespace ZupSendDataClerkWork {

/// Requests the work that the clerks are doing.
void callZupSendDataClerkwork();

}  // namespace ZupSendDataClerkWork
