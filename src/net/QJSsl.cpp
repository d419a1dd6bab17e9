#include "src/net/QJSsl.h"

#include <array>

#include "engine/Log.h"
#include "src/net/DecodedReply.h"
#include "src/net/NetworkEvents.h"
#include "src/net/Session.h"
#include "src/net/ThreadSafeQueue.h"
#include "src/net/ZupCallBack.h"

namespace {

ThreadSafeQueue<ReceivedReply>& replies() {
  static auto& replies = *new ThreadSafeQueue<ReceivedReply>;
  return replies;
}

/// Whether this is the reply to a request of this mode. If it is the reply to another request, it must not be
/// handled, because its reward would be given twice. It could also be an error page.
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

std::string QJSsl::getProcedureName(Procedure procedure) {
  constexpr std::array names = {"user",     "item",  "clerk", "license", "clerkwork", "perk",  "collection", "social",
                                "poppoint", "quest", "push",  "pirko",   "magicbox",  "event", "guest",      "dev"};
  return names.at(static_cast<size_t>(procedure));
}

/// Takes one reply from the queue and handles it.
void QJSsl::pooling() {
  auto received = replies().take();
  if (!received || isNetworkFailed) return;
  const auto& [session, mode, echo, purpose] = received->context;
  if (session != Session::current().number)
    return logLine("the reply to \"%s\" is ignored: it belongs to an earlier session", mode.c_str());
  --Session::current().pendingRequests;
  Session::current().pendingPurposes.erase(purpose);
  const DecodedReply decoded(std::move(received->bytes));
  const Reply reply = decoded.reply();
  const DecodedReply refusal = DecodedReply::refusal(mode, echo);
  // If the server has reported an error, its reply needn't be readable. It counts as a refusal then.
  if (isResultUnknown(mode, reply) && !received->isError) {
    isNetworkFailed = true;
    NetworkEvents::current().onUnreadableReply();
  } else if (isReplyTo(mode, reply)) {
    // Some servers don't send the echo back, especially when they refuse a request.
    const Reply replyWithEcho = reply.withEcho(refusal.reply().echo());
    ZupCallBack::processWithRecivedData(replyWithEcho, mode, received->isRepeated);
  } else {
    logLine("the reply to \"%s\" is ignored: it is unreadable or belongs to another request", mode.c_str());
    ZupCallBack::processWithRecivedData(refusal.reply());
  }
}

void QJSsl::insertMsgQueue(ReceivedReply reply, std::stop_token stop) {
  constexpr size_t maxReplies = 50;
  replies().waitForSpaceAndPut(maxReplies, std::move(reply), std::move(stop));
}
