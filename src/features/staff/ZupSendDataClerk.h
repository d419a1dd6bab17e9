#pragma once

/// Requests about the clerks.
namespace ZupSendDataClerk {

void callClerkList();
/// Gives a clerk a present.
void callMyClerkGift(int clerkId, int gift);
void callMyClerkRewardlike(int clerkId);

}  // namespace ZupSendDataClerk

namespace ZupSendDataClerkWork {

void callZupSendDataClerkwork();

}  // namespace ZupSendDataClerkWork
