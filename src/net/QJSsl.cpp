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

/// Whether this is the reply to the request whose name is `mode`. If the server has sent the reply to another request
/// by mistake, it must not be handled, because its reward would be given twice. It could also be an error page.
bool isReplyTo(const std::string& mode, const Reply& reply) {
  return reply.isMap() && (mode.empty() || reply.mode().empty() || reply.mode() == mode);
}

/// Whether the reply is unreadable, so that it is unknown what the server did. The game ends then. For
/// "saveactivity", any reply that isn't a map counts as unreadable: if the game went on and saved again, the server
/// might count the same earnings twice. After a restart, the game shows what the server has saved.
bool isResultUnknown(const std::string& mode, const Reply& reply) {
  return reply.isMissing() || (mode == "saveactivity" && !reply.isMap());
}

}  // namespace

/// Returns the name of a script on the game server.
std::string QJSsl::getProcedureName(Procedure procedure) {
  constexpr std::array names = {"user",     "item",  "clerk", "license", "clerkwork", "perk",  "collection", "social",
                                "poppoint", "quest", "push",  "pirko",   "magicbox",  "event", "guest",      "dev"};
  return names.at(static_cast<size_t>(procedure));
}

/// Takes the oldest reply from the queue, if there is one, and handles it.
void QJSsl::pooling() {
  auto received = replies().take();
  if (!received || areRepliesIgnored) return;
  const auto& [sessionNumber, mode, echo, duplicateKey] = received->context;
  if (sessionNumber != Session::current().number)
    return logLine("the reply to \"%s\" is ignored: it belongs to an earlier session", mode.c_str());
  --Session::current().pendingRequests;
  Session::current().pendingUniqueRequests.erase(duplicateKey);
  const DecodedReply decoded(std::move(received->bytes));
  const Reply reply = decoded.reply();
  // Takes the place of a reply that can't be used. It also contains the request's echo.
  const DecodedReply substitute = DecodedReply::refusal(mode, echo);
  // If the server has reported an error, its reply needn't be readable. It counts as a refusal then.
  if (isResultUnknown(mode, reply) && !received->isError) {
    areRepliesIgnored = true;
    NetworkEvents::current().onUnreadableReply();
  } else if (isReplyTo(mode, reply)) {
    // The echo is what the request has asked the server to send back. Some servers don't do it, especially when they
    // refuse a request.
    const Reply replyWithEcho = reply.withEcho(substitute.reply().echo());
    ZupCallBack::processWithRecivedData(replyWithEcho, mode, received->isRepeated);
  } else {
    logLine("the reply to \"%s\" is ignored: it is unreadable or belongs to another request", mode.c_str());
    ZupCallBack::processWithRecivedData(substitute.reply());
  }
}

/// Adds a reply to the queue. Called on the background thread that sends the requests.
void QJSsl::insertMsgQueue(ReceivedReply reply, std::stop_token stop) {
  constexpr size_t maxReplies = 50;
  replies().waitForSpaceAndPut(maxReplies, std::move(reply), std::move(stop));
}
