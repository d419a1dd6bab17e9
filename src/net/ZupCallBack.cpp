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

/// The handlers of all replies. Each feature has added its own.
std::vector<ReplyHandlers::Row>& registeredHandlers() {
  static std::vector<ReplyHandlers::Row> rows;
  return rows;
}

/// Replies to older requests also contain "return", a text that has to confirm the success. Others don't have it.
bool wasAccepted(const Reply& reply) {
  return reply.ok() && (reply["return"].asText().empty() || reply.isConfirmed());
}

/// Calls the handler. Returns false if the reply is unusable.
bool runHandler(const ReplyHandlers::Row& row, const Reply& reply) {
  try {
    if (row.elementsNeeded > 0 && wasAccepted(reply) && !reply["data"].at(row.elementsNeeded - 1).isNumber())
      throw std::invalid_argument("a number is missing");
    row.handler(reply);
    return true;
  } catch (const std::exception& error) {
    logLine("the reply to \"%s\" can't be used: %s", row.mode.c_str(), error.what());
    return false;
  }
}

void handleReply(const std::string& mode, const Reply& reply, bool isRepeated) {
  const auto row = std::ranges::find(registeredHandlers(), mode, &ReplyHandlers::Row::mode);
  if (row == registeredHandlers().end()) return;
  // If the request can get lost without harm and isn't repeated, its handler is called with any reply.
  const bool isReplyOptional = row->isHarmlessIfLost && !row->requestAgain;
  // If a request was sent twice and is refused, the server may already have carried it out the first time.
  const bool isResultKnown = isReplyOptional || wasAccepted(reply) || (reply.isFromServer() && !isRepeated);
  const bool isHandled = isResultKnown && runHandler(*row, reply);
  // Some requests are repeated until the server accepts them. For the others, any usable reply is enough.
  const bool isRequestDone =
      isHandled && (reply.ok() || (row->repeatUntil == ReplyHandlers::answered && reply.isFromServer()));
  if (row->requestAgain && !isRequestDone) NetworkEvents::current().sendLater(row->requestAgain);
  if (isHandled) {
    // A server that ignores request keys may have carried out the request twice, so the totals are requested again.
    if (isRepeated) NetworkEvents::current().sendLater([] { NetworkEvents::current().requestTotals(); });
    return;
  }
  // The reply is unusable, or it is unknown what the server did.
  runHandler(*row, row->isHarmlessIfLost ? reply.asRefusal() : reply.asInDoubt());
  if (row->isHarmlessIfLost) return;
  NetworkEvents& game = NetworkEvents::current();
  row->requestChangedData ? game.resyncData(row->requestChangedData) : game.resyncShop();
  // The totals are requested last. If they were replaced first, and a reply to the requests above then added a gain
  // to them, this gain would count twice.
  game.requestTotals();
}

/// Whether another device has taken over the player's session. Most requests may use the same code for something
/// else, so a single refusal isn't enough. But if the session is over, the next request is refused with the same
/// code.
bool isPlayedElsewhere(const Reply& reply, const std::string& mode) {
  static std::string lastRefusedMode;
  const std::string previousMode = std::exchange(lastRefusedMode, "");
  // Without a session, only the requests that don't need one, such as "init", can be refused for this reason.
  const bool isReasonPossible = Session::current().key || !ZupSendData::isNeedSesskeyDB(mode);
  if (reply.code() != refused::playedElsewhere || !isReasonPossible) return false;
  if (mode == "init" || mode == "saveactivity") return true;
  lastRefusedMode = mode;
  return !previousMode.empty() && previousMode != mode;
}

/// Tells the player once that the session is over. From now on the server refuses all requests, so their handlers
/// aren't called and show no messages of their own.
void endSession() {
  static int endedSession = -1;
  const int session = Session::current().number;
  if (std::exchange(endedSession, session) != session) NetworkEvents::current().onSignedInElsewhere();
}

/// Converts a JSON list. Only lists and whole numbers are kept, also numbers at the beginning of a text.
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

/// Finds the handler of the reply and calls it, unless the player's session is over.
void ZupCallBack::processWithRecivedData(const Reply& reply, const std::string& requestMode, bool isRepeated) {
  NetworkEvents& game = NetworkEvents::current();
  if (reply["retCode"].asText().empty()) {
    game.setNetworkLock(false);
    return game.onUnreadableReply();
  }
  // A reply with this code is ignored. Touches stay locked until another reply arrives or the time for replies is
  // over.
  constexpr int ignoredCode = 3;
  if (reply.code() == ignoredCode) return logLine("a reply is ignored: code %d", ignoredCode);
  // Allows touches again. This comes first, because the handler may send another request, and touches are then
  // ignored until the next reply.
  game.setNetworkLock(false);
  const std::string mode = reply.mode().empty() ? requestMode : reply.mode();
  isPlayedElsewhere(reply, mode) ? endSession() : handleReply(mode, reply, isRepeated);
}

/// Returns the member "data" of a reply, which contains its values.
Reply ZupCallBack::dataListOf(const Reply& reply) {
  const Reply data = reply["data"];
  if (!data.isList()) throw std::invalid_argument("a list is missing");
  return data;
}

/// Reads a list that a reply contains as JSON text.
Value::List ZupCallBack::getArrayFromJsonString(const std::string& text) {
  Json::Value root;
  std::string errors;
  if (!readJson(text, root, &errors)) {
    logLine("a reply contains invalid JSON: %s", errors.c_str());
    return {};
  }
  return root.isArray() ? listOf(root) : Value::List{};
}
