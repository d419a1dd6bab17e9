#include "src/net/ZupCallBack.h"

#include <algorithm>
#include <stdexcept>
#include <utility>

#include "engine/Json.h"
#include "engine/Log.h"
#include "src/net/NetworkEvents.h"
#include "src/net/Refused.h"
#include "src/net/Session.h"
#include "src/net/ZupSendData.h"

namespace {

std::vector<ReplyHandlers::Row>& registeredHandlers() {
  static std::vector<ReplyHandlers::Row> rows;
  return rows;
}

/// Whether the server has carried out the request. Some replies also contain "return", a text that has to confirm
/// this.
bool wasAccepted(const Reply& reply) {
  return reply.ok() && (reply["return"].asText().empty() || reply.isReturnOk());
}

/// Calls the handler. Returns false if the reply is unusable.
bool runHandler(const ReplyHandlers::Row& row, const Reply& reply) {
  try {
    if (row.elementsNeeded > 0 && wasAccepted(reply) && !reply["data"].at(row.elementsNeeded - 1).isNumber())
      throw std::invalid_argument("a number is missing");
    row.handler(reply);
    return true;
  } catch (const std::exception& error) {
    logLine("the reply to \"%s\" can't be used: %s", row.requestName.c_str(), error.what());
    return false;
  }
}

/// Passes the reply to its handler. After that, repeats the request or requests changed data again, if this is
/// necessary.
void handleReply(const std::string& requestName, const Reply& reply, bool isRepeated) {
  const auto row = std::ranges::find(registeredHandlers(), requestName, &ReplyHandlers::Row::requestName);
  if (row == registeredHandlers().end()) return;
  // Some requests can get lost without harm, and aren't repeated. Their handlers are called with any reply.
  const bool isReplyOptional = row->isHarmlessIfLost && !row->requestAgain;
  // If a request was sent twice and is refused, the server may already have carried it out the first time.
  const bool canUseReply = isReplyOptional || wasAccepted(reply) || (reply.isFromServer() && !isRepeated);
  const bool isHandled = canUseReply && runHandler(*row, reply);
  // Some requests are repeated until the server accepts them. For the others, any usable reply is enough.
  const bool isRequestDone =
      isHandled && (reply.ok() || (row->repeatUntil == ReplyHandlers::answered && reply.isFromServer()));
  if (row->requestAgain && !isRequestDone) NetworkEvents::current().sendLater(row->requestAgain);
  if (isHandled) {
    // A server that ignores request keys may have carried out the request twice, so the totals are requested again.
    // This isn't urgent, so sendLater() does it without making the player wait.
    if (isRepeated) NetworkEvents::current().sendLater([] { NetworkEvents::current().requestTotals(); });
    return;
  }
  // The reply is unusable, or it is unknown what the server did.
  runHandler(*row, row->isHarmlessIfLost ? reply.asRefusal() : reply.asInDoubt());
  if (row->isHarmlessIfLost) return;
  NetworkEvents& game = NetworkEvents::current();
  row->requestChangedData ? game.resyncData(row->requestChangedData) : game.resyncShop();
  // The totals, such as gold, are requested last, because they already include all gains. If a reply to the requests
  // above added a gain after that, it would count twice.
  game.requestTotals();
}

/// Whether the player's account is now in use on another device. The server then refuses all requests with the same
/// code. But some requests also use this code for something else. So usually two different requests in a row have to
/// be refused with it. Call this once for each reply, because it remembers the refused request for the next call.
bool checkForOtherDevice(const Reply& reply, const std::string& requestName) {
  static std::string lastRefusedRequest;
  const std::string previousRequest = std::exchange(lastRefusedRequest, "");
  // Before there is a session, this reason is only possible for requests that don't need one, such as "init".
  const bool isReasonPossible = Session::current().key || !ZupSendData::isNeedSesskeyDB(requestName);
  if (reply.code() != refused::playedElsewhere || !isReasonPossible) return false;
  if (requestName == "init" || requestName == "saveactivity") return true;
  lastRefusedRequest = requestName;
  return !previousRequest.empty() && previousRequest != requestName;
}

/// Tells the player only once, although the server refuses all requests from now on.
void reportOtherDevice() {
  static int endedSession = -1;
  const int session = Session::current().number;
  if (std::exchange(endedSession, session) != session) NetworkEvents::current().onSignedInElsewhere();
}

Value::List listOf(const Json::Value& json) {
  Value::List list;
  for (const Json::Value& element : json) {
    if (element.isArray()) list.emplace_back(listOf(element));
    else if (element.isBool()) list.emplace_back(element.asInt());
    else if (element.isIntegral()) list.emplace_back(element.asInt64());
    else if (const auto number = leadingInteger(element.isString() ? element.asString() : ""))
      list.emplace_back(*number);
  }
  return list;
}

}  // namespace

ReplyHandlers::ReplyHandlers(const std::vector<Row>& rows) {
  registeredHandlers().insert(registeredHandlers().end(), rows.begin(), rows.end());
}

const std::vector<ReplyHandlers::Row>& ReplyHandlers::all() { return registeredHandlers(); }

void ZupCallBack::processWithRecivedData(const Reply& reply, const std::string& sentName, bool isRepeated) {
  NetworkEvents& game = NetworkEvents::current();
  if (reply["retCode"].asText().empty()) {
    game.setNetworkLock(false);
    return game.onUnreadableReply();
  }
  // A reply with this code is ignored, so touches stay locked until another one arrives.
  constexpr int ignoredCode = 3;
  if (reply.code() == ignoredCode) return logLine("a reply is ignored: code %d", ignoredCode);
  // Allows touches again. This must happen before the handler is called. If the handler sends another request,
  // touches have to be locked again.
  game.setNetworkLock(false);
  const std::string requestName = reply.requestName().empty() ? sentName : reply.requestName();
  checkForOtherDevice(reply, requestName) ? reportOtherDevice() : handleReply(requestName, reply, isRepeated);
}

Reply ZupCallBack::dataListOf(const Reply& reply) {
  const Reply data = reply["data"];
  if (!data.isList()) throw std::invalid_argument("a list is missing");
  return data;
}

Value::List ZupCallBack::getArrayFromJsonString(const std::string& text) {
  Json::Value root;
  std::string errors;
  if (!readJson(text, root, &errors)) {
    logLine("a reply contains invalid JSON: %s", errors.c_str());
    return {};
  }
  return root.isArray() ? listOf(root) : Value::List{};
}
