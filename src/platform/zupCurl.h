#pragma once

#include <cstdint>
#include <string>

namespace ZMP {

/// The way to the platform server, which knows the player's profile. Up to four requests are out at a time; what
/// comes back goes to zupSsl on the main thread.
class zupCurl {
 public:
  /// Takes a JSON text of "mode" and "data", and who it is about; returns at once.
  static void requestToSeverAsync(std::string json, int64_t memberNo);
};

}  // namespace ZMP
