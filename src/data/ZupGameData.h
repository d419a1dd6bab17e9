#pragma once

#include <cstdint>
#include <string>

#include "engine/Ref.h"

/// The player's state: written by the server's replies, read everywhere.
struct ZupGameData : Ref {
  static ZupGameData* sharedData();

  // The server's clock
  std::string serverTime;     // YYMMDDhhmmss, as last received
  int64_t serverSeconds = 0;  // the same since 1970, and running on
  std::string getM_sYYMMDD() const { return serverTime.substr(0, 6); }

  // Asked of the server
  bool hasUserInfo = false;

  // Events
  int eventPromotionKind = 0;  // not 0 when there is an event notice to show
};
