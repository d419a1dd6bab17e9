#include "src/platform/zupCurl.h"

#include "engine/Http.h"
#include "engine/MainThread.h"
#include "src/app/BuildSettings.h"
#include "src/net/Workers.h"
#include "src/platform/zupSsl.h"

namespace {

void post(const std::string& json, std::stop_token) {
  constexpr size_t largestReply = 1 << 20;
  http::Reply reply = http::ask({.url = buildSettings().platformServer + "/qjlive.php",
                                 .body = "req=" + http::escape(json),
                                 .largest = largestReply});
  runOnMain([text = std::move(reply.body)] { ZMP::zupSsl::executeMsg(text); });
}

}  // namespace

void ZMP::zupCurl::requestToSeverAsync(std::string json) {
  static auto& workers = *new Workers<std::string>(4, post);
  workers.send(std::move(json));
}
