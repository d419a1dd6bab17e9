#pragma once

#include <string>

#include "src/net/ZupSendData.h"

/// Requests about friends and the player's profile.
class ZupSendDataSocial : public ZupSendData {
 public:
  /// `photo` is the picture as Base64.
  static void callSaveUserPhoto(const std::string& photo, int kind);
};
