#pragma once

#include <string>

/// Reports problems on players' devices to the developers.
class DebugManager {
 public:
  /// Reports a missing or damaged picture, each only once per run. Returns without waiting for the server.
  static void SendLog_GetDataFileFail(const std::string& path);
};
