#pragma once

/// Requests about the popularity that furniture and clothes give.
namespace ZupSendDataPoppoint {

// The game doesn't send any of these requests at the moment.

/// Tells the server that the shop's popularity has changed, but not how popular it is now.
void callAddPopDeco();
/// Tells the server how popular the shop is. The bonus for popularity grows in steps, and `step` is the number of the
/// step that the player has reached.
void callAddPopDeco(int points, int step);
/// Requests the gold that the player gets for the shop's popularity.
void callRewardPopDeco();

}  // namespace ZupSendDataPoppoint
