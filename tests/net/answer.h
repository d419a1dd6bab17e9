#pragma once

#include <json/json.h>

#include <sstream>
#include <string>

#include "sandbox/game/Wire.h"
#include "src/net/Session.h"
#include "src/net/Unpacked.h"
#include "src/net/ZupCallBack.h"

/// Hands the game a reply of the game server. `members` is JSON: what it carries besides its mode and code.
inline void answer(const std::string& mode, const std::string& members, int code = 0) {
  Json::Value reply;
  std::istringstream(members) >> reply;
  reply["rdata"] = mode;
  reply["retCode"] = code;
  Session::current().wishesOut.clear();  // it comes by no way that would do so
  ZupCallBack::processWithRecivedData(Unpacked(packed(reply)).reply());
}
