#pragma once

#include <string>

/// Reports problems on players' devices to the developers.
class DebugManager {
 public:
  /// Reports a picture that is missing or damaged. `path` is its file. Each picture is reported only once until the
  /// game is restarted. Returns without waiting for the server.
  static void SendLog_GetDataFileFail(const std::string& path);
};
