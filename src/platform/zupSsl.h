#pragma once

#include <cstdint>
#include <string>

namespace ZMP {

/// Handles the platform server's replies. A reply is a JSON object with three values in this order: the result, the
/// request's name, and the data. The JSON keys of these values don't matter.
class zupSsl {
 public:
  /// Handles the reply to a request about this member. If the server has refused the request, removes the device's
  /// main key and ends the application. An unreadable reply is ignored. If somebody else has signed in since the
  /// request, only the key for the next request is used, because it belongs to the device.
  static void executeMsg(const std::string& reply, int64_t memberNo);
};

}  // namespace ZMP
