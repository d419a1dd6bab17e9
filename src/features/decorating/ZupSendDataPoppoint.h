#pragma once

/// Requests about the popularity that furniture and clothes give.
namespace ZupSendDataPoppoint {

void callAddPopDeco();
void callAddPopDeco(int points, int step);
void callRewardPopDeco();

}  // namespace ZupSendDataPoppoint
