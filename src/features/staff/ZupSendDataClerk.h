#pragma once

/// Requests about the clerks.
namespace ZupSendDataClerk {

void callClerkList();
void callMyClerkGift(int clerk, int gift);
void callMyClerkRewardlike(int clerk);

}  // namespace ZupSendDataClerk

namespace ZupSendDataClerkWork {

void callZupSendDataClerkwork();

}  // namespace ZupSendDataClerkWork
