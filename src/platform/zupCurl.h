#pragma once

#include <string>

namespace ZMP {

/// The way to the platform server, which knows the player's profile. Up to four requests are out at a time; what
/// comes back goes to zupSsl on the main thread.
class zupCurl {
 public:
  /// Takes a JSON text of "mode" and "data"; returns at once.
  static void requestToSeverAsync(std::string json);
};

}  // namespace ZMP
