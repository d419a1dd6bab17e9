#pragma once

#include <string>

/// The platform the game runs on: every call to the Java side goes through here.
class ZMPManagerAndroid {
 public:
  static ZMPManagerAndroid* getInstance();

  /// Empty without a Java side.
  std::string getClientVersion() const;
};
