#pragma once

#include <cstdint>
#include <string>

namespace ZMP {

/// Sends requests to the platform server, which has the player's profile. Up to four requests run at the same time.
/// zupSsl handles the replies on the main thread.
class zupCurl {
 public:
  /// Sends a request and returns without waiting for the reply. `json` is the whole request: its name ("mode") and
  /// its values ("data"). `memberNo` is the member whom the request is about.
  static void requestToSeverAsync(std::string json, int64_t memberNo);
};

}  // namespace ZMP
