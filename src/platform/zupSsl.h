#pragma once

#include <string>

namespace ZMP {

/// Reads the platform server's replies: a result, a mode and its data, in this order, whatever their names.
class zupSsl {
 public:
  /// A refusal takes the device's key away. Without an answer everything stays as it is.
  static void executeMsg(const std::string& reply);
};

}  // namespace ZMP
