#pragma once

#include <cstdint>
#include <string>

namespace ZMP {

/// Reads the platform server's replies: a result, a mode and its data, in this order, whatever their names.
class zupSsl {
 public:
  /// A refusal takes the device's key away. Without an answer everything stays as it is. For whoever has signed in
  /// since that member asked, nothing counts but the key for the next request, which is the device's.
  static void executeMsg(const std::string& reply, int64_t memberNo);
};

}  // namespace ZMP
