#pragma once

#include <cstdint>
#include <string>

namespace ZMP {

/// Reads the platform server's replies. A reply contains a result, a mode and its data, in this order. The names of
/// these members don't matter.
class zupSsl {
 public:
  /// Handles the reply to a request about this member. If the server has refused the request, removes the device's
  /// key and ends the application. An unreadable reply is ignored. If somebody else has signed in since the request,
  /// only the key for the next request is used, because it belongs to the device.
  static void executeMsg(const std::string& reply, int64_t memberNo);
};

}  // namespace ZMP
