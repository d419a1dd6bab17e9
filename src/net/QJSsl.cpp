#include "src/net/QJSsl.h"

#include <array>

#include "engine/Log.h"
#include "src/net/Channel.h"
#include "src/net/NetworkEvents.h"
#include "src/net/Session.h"
#include "src/net/Unpacked.h"
#include "src/net/ZupCallBack.h"

namespace {

Channel<ReceivedReply>& replies() {
  static auto& replies = *new Channel<ReceivedReply>;
  return replies;
}

/// Not an error page, say, nor what somebody else has asked for: what it grants would be granted twice.
bool isAnswerTo(const std::string& mode, const Reply& reply) {
  return reply.isMap() && (mode.empty() || reply.mode().empty() || reply.mode() == mode);
}

/// Nothing is known of the request any more. Who answers a save with a page may do so each time, and count it each
/// time: the next start learns whether it was.
bool isLost(const std::string& mode, const Reply& reply) {
  return reply.isMissing() || (mode == "saveactivity" && !reply.isMap());
}

}  // namespace

std::string QJSsl::getProcedureName(Procedure procedure) {
  constexpr std::array names = {"user",     "item",  "clerk", "license", "clerkwork", "perk",  "collection", "social",
                                "poppoint", "quest", "push",  "pirko",   "magicbox",  "event", "guest",      "dev"};
  return names.at(static_cast<size_t>(procedure));
}

void QJSsl::pooling() {
  auto received = replies().take();
  if (!received || isNetworkFailed) return;
  const auto& [session, mode, echo, wish] = received->sender;
  if (session != Session::current().number)
    return logLine("the reply to \"%s\" is dropped: who asked has left", mode.c_str());
  --Session::current().requestsOut;
  Session::current().wishesOut.erase(wish);
  const Unpacked unpacked(std::move(received->bytes));
  const Reply reply = unpacked.reply();
  const Unpacked unanswered = Unpacked::refusal(mode, echo);
  if (isLost(mode, reply) && !received->isError) {
    isNetworkFailed = true;
    NetworkEvents::current().replyIsUnreadable();
  } else if (isAnswerTo(mode, reply)) {
    // Some servers don't send it back, least of all when they refuse.
    const Reply told = reply.withEcho(unanswered.reply().echo());
    ZupCallBack::processWithRecivedData(told, mode, received->isRepeated);
  } else {
    logLine("\"%s\" has got another answer", mode.c_str());
    ZupCallBack::processWithRecivedData(unanswered.reply());
  }
}

void QJSsl::insertMsgQueue(ReceivedReply reply, std::stop_token stop) {
  constexpr size_t most = 50;
  replies().putBelow(most, std::move(reply), std::move(stop));
}
