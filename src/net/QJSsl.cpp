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

}  // namespace

std::string QJSsl::getProcedureName(Procedure procedure) {
  constexpr std::array names = {"user",     "item",  "clerk", "license", "clerkwork", "perk",  "collection", "social",
                                "poppoint", "quest", "push",  "pirko",   "magicbox",  "event", "guest",      "dev"};
  return names.at(static_cast<size_t>(procedure));
}

void QJSsl::pooling() {
  auto received = replies().take();
  if (!received || isNetworkFailed) return;
  const auto& [session, mode, echo] = received->sender;
  if (session != Session::current().number)
    return logLine("the reply to \"%s\" is dropped: who asked has left", mode.c_str());
  --Session::current().requestsOut;
  const Unpacked unpacked(std::move(received->bytes));
  const Reply reply = unpacked.reply();
  if (reply.isMissing() && !received->isError) {
    isNetworkFailed = true;
    NetworkEvents::current().replyIsUnreadable();
  } else if (isAnswerTo(mode, reply)) {
    // Some servers say no more than that they refuse.
    const bool isBare = reply.code() > 0 && !echo.empty() && reply.echo().isMissing();
    const Unpacked withEcho = Unpacked::refusal(mode, echo, reply.code());
    const Reply told = isBare ? withEcho.reply() : reply;
    const bool isInDoubt = received->isRepeated && !reply.ok();
    ZupCallBack::processWithRecivedData(isInDoubt ? told.inDoubt() : told, mode);
  } else {
    logLine("\"%s\" has got another answer", mode.c_str());
    ZupCallBack::processWithRecivedData(Unpacked::refusal(mode, echo).reply());
  }
}

void QJSsl::insertMsgQueue(ReceivedReply reply, std::stop_token stop) {
  constexpr size_t most = 50;
  replies().putBelow(most, std::move(reply), std::move(stop));
}
