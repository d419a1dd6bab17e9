#include "src/net/QJCurl.h"

#include <algorithm>
#include <atomic>
#include <filesystem>
#include <random>

#include "engine/Clock.h"
#include "engine/Http.h"
#include "src/app/BuildSettings.h"
#include "src/net/DecodedReply.h"
#include "src/net/QJSsl.h"
#include "src/net/Workers.h"

namespace {

constexpr size_t maxReplyBytes = 8 << 20;  // 8 MB

struct OutgoingRequest {
  std::string url;
  std::string body;
  RequestContext context;
  std::string requestKey;
};

/// Whether the whole reply has arrived. Some servers mark its end only by closing the connection. In that case the
/// reply is complete if it can be read.
bool isComplete(const http::Reply& reply) {
  return reply.outcome == http::Reply::Outcome::complete || DecodedReply(reply.body).reply().isMap();
}

constexpr int scriptErrorStatus = 500;  // the HTTP status if the server's script has failed

/// Whether it is unknown what the server did. That is so if its script or a proxy has failed, or if the reply is
/// incomplete.
bool isResultUnknown(const http::Reply& reply) { return reply.status >= scriptErrorStatus || !isComplete(reply); }

/// Whether to send the request again. Without a connection, it is always repeated, because the game ends if the
/// server can't be reached. After other failures, the player shouldn't wait in vain. So the request isn't repeated if
/// the server's script has failed twice in a row, or if the request before this one has failed, too.
bool shouldRetry(const http::Reply& reply, int previousStatus, bool wasServerAnswering) {
  if (!isResultUnknown(reply)) return false;
  if (reply.outcome == http::Reply::Outcome::noConnection) return true;
  const bool failsAgain = reply.status == scriptErrorStatus && previousStatus == scriptErrorStatus;
  return wasServerAnswering && !failsAgain;
}

/// Sends the request, if necessary several times. Sets `isRepeated` to true if it was sent more than once.
http::Reply post(const OutgoingRequest& request, std::stop_token stop, bool& isRepeated) {
  constexpr int maxAttempts = 4, noTimeout = 0, shortTimeout = 15;  // timeouts in seconds
  constexpr double pauseSeconds = 6, pauseAfterScriptError = 1, maxTotalSeconds = 40;
  const bool wasServerAnswering = QJCurl::isServerAnswering;
  const double start = gameClock::now();
  http::Reply reply;
  for (int attempt = 0; attempt < maxAttempts && gameClock::now() - start < maxTotalSeconds; ++attempt) {
    const int previousStatus = reply.status;
    if (attempt > 0 &&
        !gameClock::wait(previousStatus == scriptErrorStatus ? pauseAfterScriptError : pauseSeconds, stop))
      break;
    isRepeated = attempt > 0;
    // After a failed request, the next one will probably fail, too, so it has a short timeout. Otherwise there is no
    // timeout, because the network may be slow.
    reply = http::sendAndWait({.url = request.url,
                               .body = request.body,
                               .requestKey = request.requestKey,
                               .timeoutSeconds = wasServerAnswering ? noTimeout : shortTimeout,
                               .maxReplyBytes = maxReplyBytes});
    if (!shouldRetry(reply, previousStatus, wasServerAnswering)) break;
  }
  return reply;
}

void sendAndQueueReply(const OutgoingRequest& request, std::stop_token ending) {
  constexpr int firstErrorStatus = 400;
  bool isRepeated = false;
  http::Reply reply = post(request, ending, isRepeated);
  if (ending.stop_requested()) return;
  const bool isResultKnown = !isResultUnknown(reply), isError = !isResultKnown || reply.status >= firstErrorStatus;
  QJCurl::isServerAnswering = isResultKnown;
  if (reply.outcome == http::Reply::Outcome::noConnection) QJCurl::isConnected = false;
  else QJSsl::insertMsgQueue({request.context, std::move(reply.body), isRepeated, isError}, ending);
}

}  // namespace

std::string QJCurl::newRequestKey() {
  // The first part of the key is random, so that no two devices use the same keys. Otherwise the server could take
  // one player's request for another's, and send the wrong reply.
  static const std::string launchKey = [] {
    std::random_device randomDevice;
    std::string randomNumbers;
    for (int part = 0; part < 4; ++part) randomNumbers += std::to_string(randomDevice()) + "-";
    return randomNumbers;
  }();
  static std::atomic<uint32_t> lastNumber = 0;
  return launchKey + std::to_string(++lastNumber);
}

void QJCurl::requestToSeverAsync(ServerScript script, std::string body, RequestContext context,
                                 std::string requestKey) {
  static auto& sendingThread = *new Workers<OutgoingRequest>(/*count=*/1, sendAndQueueReply);
  sendingThread.send({buildSettings().gameServer + "/" + QJSsl::getProcedureName(script) + ".php", std::move(body),
                      std::move(context), std::move(requestKey)});
}

void QJCurl::postDataToUrl(const std::string& url) {
  constexpr int maxSeconds = 10;
  static auto& sendingThread =
      *new Workers<std::string>(/*count=*/1, [](const std::string& address, std::stop_token) {
        http::sendAndWait({.url = address, .timeoutSeconds = maxSeconds});
      });
  sendingThread.send(url);
}

bool QJCurl::directoryCenter(const std::string& basePath, std::string relativePath) {
  constexpr size_t maxLength = 510;
  if (relativePath.size() > maxLength) return false;
  std::ranges::replace(relativePath, '\n', '/');
  std::error_code error;
  std::filesystem::create_directories(basePath + "/" + relativePath, error);
  return !error;
}
