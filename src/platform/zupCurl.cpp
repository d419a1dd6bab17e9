#include "src/platform/zupCurl.h"

#include "engine/Http.h"
#include "engine/MainThread.h"
#include "src/app/BuildSettings.h"
#include "src/net/Workers.h"
#include "src/platform/zupSsl.h"

namespace {

struct PlatformRequest {
  std::string json;
  int64_t memberNo;
};

void post(const PlatformRequest& request, std::stop_token) {
  constexpr size_t maxReplySize = 1 << 20;  // bytes
  http::Reply reply = http::sendAndWait({.url = buildSettings().platformServer + "/qjlive.php",
                                         .body = "req=" + http::escapeForUrl(request.json),
                                         .maxReplyBytes = maxReplySize});
  runOnMain([text = std::move(reply.body), memberNo = request.memberNo] { ZMP::zupSsl::executeMsg(text, memberNo); });
}

}  // namespace

void ZMP::zupCurl::requestToSeverAsync(std::string json, int64_t memberNo) {
  constexpr int maxThreads = 4;
  static auto& workers = *new Workers<PlatformRequest>(maxThreads, post);
  workers.send({std::move(json), memberNo});
}
