#include "src/net/QJSsl.h"

#include <array>

#include "src/data/ZupGameData.h"
#include "src/net/Channel.h"
#include "src/net/Unpacked.h"
#include "src/net/ZupCallBack.h"
#include "src/ui/PopupManager.h"

namespace {

Channel<std::string>& replies() {
  static auto& replies = *new Channel<std::string>;
  return replies;
}

/// The popup ends the game, so every later reply is dropped.
void fail() {
  ZupGameData::sharedData()->isNetworkFailed = true;
  PopupManager::sharedManager()->pushPopupOneButton(19);
}

}  // namespace

std::string QJSsl::getProcedureName(Procedure procedure) {
  constexpr std::array names = {"user",     "item",  "clerk", "license", "clerkwork", "perk",  "collection", "social",
                                "poppoint", "quest", "push",  "pirko",   "magicbox",  "event", "guest",      "dev"};
  return names.at(static_cast<size_t>(procedure));
}

void QJSsl::pooling() {
  auto bytes = replies().take();
  if (!bytes || ZupGameData::sharedData()->isNetworkFailed) return;
  const Unpacked unpacked(std::move(*bytes));
  const Reply reply = unpacked.reply();
  if (reply.isMissing()) return fail();
  if (reply.isMap()) ZupCallBack::processWithRecivedData(reply);
}

void QJSsl::insertMsgQueue(std::string reply, std::stop_token stop) {
  constexpr size_t most = 50;
  replies().putBelow(most, std::move(reply), std::move(stop));
}
