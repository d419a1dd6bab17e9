#pragma once

/// Hands the game server's replies to whoever waits for them.
class ZupCallBack {
 public:
  static ZupCallBack* sharedCallBack();
};
