#pragma once

#include <string>

/// Reports problems on players' devices to the developers.
class DebugManager {
 public:
  /// Reports a picture that is missing or damaged. Each picture is reported only once until the game is restarted.
  static void SendLog_GetDataFileFail(const std::string& path);
};
