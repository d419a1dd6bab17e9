#include "src/net/QJSsl.h"

#include <array>

#include "engine/Log.h"
#include "src/net/DecodedReply.h"
#include "src/net/NetworkEvents.h"
#include "src/net/Session.h"
#include "src/net/ThreadSafeQueue.h"
#include "src/net/ZupCallBack.h"

namespace {

/// The replies that the main thread hasn't handled yet.
ThreadSafeQueue<ReceivedReply>& replies() {
  static auto& replies = *new ThreadSafeQueue<ReceivedReply>;
  return replies;
}

/// Whether this is the reply to the request with this name. By mistake, a server could send an error page, or repeat
/// the reply to an earlier request. The player would then get the reward in that reply twice.
bool isReplyTo(const std::string& requestName, const Reply& reply) {
  return reply.isMap() && (requestName.empty() || reply.requestName().empty() || reply.requestName() == requestName);
}

/// Whether the reply is unreadable, so that nobody knows what the server did. For "saveactivity", which saves what
/// the player has earned, any reply that isn't a map counts as unreadable. Otherwise the game would save the same
/// earnings again, and the server might count them twice.
bool isResultUnknown(const std::string& requestName, const Reply& reply) {
  return reply.isMissing() || (requestName == "saveactivity" && !reply.isMap());
}

}  // namespace

std::string QJSsl::getProcedureName(ServerScript script) {
  constexpr std::array names = {"user",     "item",  "clerk", "license", "clerkwork", "perk",  "collection", "social",
                                "poppoint", "quest", "push",  "pirko",   "magicbox",  "event", "guest",      "dev"};
  return names.at(static_cast<size_t>(script));
}

void QJSsl::pooling() {
  auto received = replies().take();
  if (!received || areRepliesIgnored) return;
  const auto& [sessionNumber, requestName, echo, actionKey] = received->context;
  if (sessionNumber != Session::current().number)
    return logLine("the reply to \"%s\" is ignored: it belongs to an earlier session", requestName.c_str());
  --Session::current().pendingRequestCount;
  Session::current().pendingUniqueRequests.erase(actionKey);
  const DecodedReply decoded(std::move(received->bytes));
  const Reply reply = decoded.reply();
  // This refusal is handled if the server's reply can't be used. It also contains the request's echo.
  const DecodedReply substitute = DecodedReply::refusal(requestName, echo);
  // An unreadable reply ends the game. But if it is incomplete or reports an error, only this request has failed.
  if (isResultUnknown(requestName, reply) && !received->isError) {
    areRepliesIgnored = true;
    NetworkEvents::current().onUnreadableReply();
  } else if (isReplyTo(requestName, reply)) {
    // Some servers don't send the echo back, so the game adds its own copy.
    const Reply replyWithEcho = reply.withEcho(substitute.reply().echo());
    ZupCallBack::processWithRecivedData(replyWithEcho, requestName, received->isRepeated);
  } else {
    logLine("the reply to \"%s\" is ignored: it is unreadable or belongs to another request", requestName.c_str());
    ZupCallBack::processWithRecivedData(substitute.reply());
  }
}

void QJSsl::insertMsgQueue(ReceivedReply reply, std::stop_token stop) {
  constexpr size_t maxReplies = 50;
  replies().waitForSpaceAndPut(maxReplies, std::move(reply), std::move(stop));
}
