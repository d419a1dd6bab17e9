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

void post(const PlatformRequest& question, std::stop_token) {
  constexpr size_t largestReply = 1 << 20;
  http::Reply reply = http::sendAndWait({.url = buildSettings().platformServer + "/qjlive.php",
                                         .body = "req=" + http::escape(question.json),
                                         .largestReply = largestReply});
  runOnMain(
      [text = std::move(reply.body), memberNo = question.memberNo] { ZMP::zupSsl::executeMsg(text, memberNo); });
}

}  // namespace

void ZMP::zupCurl::requestToSeverAsync(std::string json, int64_t memberNo) {
  static auto& workers = *new Workers<PlatformRequest>(4, post);
  workers.send({std::move(json), memberNo});
}
