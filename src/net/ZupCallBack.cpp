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

std::vector<Replies::Row>& registeredRows() {
  static std::vector<Replies::Row> rows;
  return rows;
}

bool wasAccepted(const Reply& reply) {
  return reply.ok() && (reply["return"].asText().empty() || reply.isConfirmed());
}

/// Calls the handler. Returns false if the reply is unusable.
bool runHandler(const Replies::Row& row, const Reply& reply) {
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
  const auto row = std::ranges::find(registeredRows(), mode, &Replies::Row::mode);
  if (row == registeredRows().end()) return;
  const bool isReplyOptional = row->isHarmless && !row->requestAgain;
  // If a request was sent twice and is refused, the server may already have carried it out the first time.
  const bool isResultKnown = isReplyOptional || wasAccepted(reply) || (reply.isFromServer() && !isRepeated);
  const bool isHandled = isResultKnown && runHandler(*row, reply);
  // Some requests are repeated until the server accepts them. For the others, any usable reply is enough.
  const bool isRequestDone =
      isHandled && (reply.ok() || (row->repeatUntil == Replies::answered && reply.isFromServer()));
  if (row->requestAgain && !isRequestDone) NetworkEvents::current().retryLater(row->requestAgain);
  if (isHandled) {
    // A server that ignores request keys may have carried out the request twice, so the totals are requested again.
    if (isRepeated) NetworkEvents::current().retryLater([] { NetworkEvents::current().requestTotals(); });
    return;
  }
  // The reply is unusable, or it is unknown what the server did.
  runHandler(*row, row->isHarmless ? reply.asRefusal() : reply.asInDoubt());
  if (row->isHarmless) return;
  NetworkEvents& game = NetworkEvents::current();
  row->requestChanges ? game.resyncData(row->requestChanges) : game.resyncShop();
  // Requested last. The data above may add something to the totals; if they came first, this would count twice.
  game.requestTotals();
}

/// Whether another device has taken over the player's session. Only possible if the player was signed in. Most
/// requests may use the same code for something else, so a single refusal isn't enough. But if the session is over,
/// the next request is refused with the same code.
bool isPlayedElsewhere(const Reply& reply, const std::string& mode) {
  static std::string lastRefusedMode;
  const std::string previousMode = std::exchange(lastRefusedMode, "");
  const bool wasSignedIn = Session::current().key || !ZupSendData::isNeedSesskeyDB(mode);
  if (reply.code() != refused::playedElsewhere || !wasSignedIn) return false;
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

Replies::Replies(const std::vector<Row>& rows) {
  registeredRows().insert(registeredRows().end(), rows.begin(), rows.end());
}

const std::vector<Replies::Row>& Replies::all() { return registeredRows(); }

/// Finds the handler of the reply and calls it.
void ZupCallBack::processWithRecivedData(const Reply& reply, const std::string& requestMode, bool isRepeated) {
  NetworkEvents& game = NetworkEvents::current();
  if (reply["retCode"].asText().empty()) {
    game.setNetworkLock(false);
    return game.onUnreadableReply();
  }
  // A reply with this code is ignored. The game continues to wait.
  constexpr int ignoredCode = 3;
  if (reply.code() == ignoredCode) return logLine("a reply is ignored: code %d", ignoredCode);
  game.setNetworkLock(false);  // first, because the handler may send another request
  const std::string mode = reply.mode().empty() ? requestMode : reply.mode();
  isPlayedElsewhere(reply, mode) ? endSession() : handleReply(mode, reply, isRepeated);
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
