#pragma once

#include <cstdint>
#include <string>

namespace ZMP {

/// Reads the platform server's replies: a result, a mode and its data, in this order, whatever their names.
class zupSsl {
 public:
  /// A refusal takes the device's key away. Without an answer everything stays as it is. The key for the next request
  /// is the device's, but who somebody is counts only while that member plays.
  static void executeMsg(const std::string& reply, int64_t memberNo);
};

}  // namespace ZMP
