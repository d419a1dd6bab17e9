#pragma once

#include <string>

/// Tells the makers what goes wrong on players' devices.
class DebugManager {
 public:
  /// A picture is missing or broken. Each file is reported once in a run; returns at once.
  static void SendLog_GetDataFileFail(const std::string& path);
};
