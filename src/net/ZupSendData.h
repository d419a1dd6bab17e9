#pragma once

/// Builds the requests to the game server.
class ZupSendData {
 public:
  static void initMutex();
};
