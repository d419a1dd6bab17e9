#pragma once

/// One person in the friend lists.
struct tFriendInfo {
  int nLevel = 0;
  int nExp = 0;
};
