#pragma once

#include <json/json.h>

#include <sstream>
#include <string>

#include "sandbox/game/jsonValues.h"
#include "src/net/DecodedReply.h"
#include "src/net/Session.h"
#include "src/net/ZupCallBack.h"

/// Gives the game a reply, as if the game server had sent it. `members` is a JSON object with everything but the mode
/// and the code.
inline void sendReply(const std::string& mode, const std::string& members, int code = 0) {
  Json::Value reply;
  std::istringstream(members) >> reply;
  reply["rdata"] = mode;
  reply["retCode"] = code;
  Session::current().pendingUniqueRequests.clear();  // replies that really arrive do this on their way
  ZupCallBack::processWithRecivedData(DecodedReply(toMessagePack(reply)).reply());
}
