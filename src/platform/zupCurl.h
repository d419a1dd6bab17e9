#pragma once

#include <cstdint>
#include <string>

namespace ZMP {

/// Sends requests to the platform server, which has the player's profile. Up to four requests run at the same time.
/// zupSsl handles the replies on the main thread.
class zupCurl {
 public:
  /// `json` contains "mode" and "data". `memberNo` is the member concerned. Returns without waiting for the reply.
  static void requestToSeverAsync(std::string json, int64_t memberNo);
};

}  // namespace ZMP
