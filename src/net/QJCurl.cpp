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

constexpr size_t maxReplyBytes = 8 << 20;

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

constexpr int scriptFailed = 500;  // an HTTP status

/// Whether it is unknown what the server did, because its script or a proxy has failed or the reply is incomplete.
bool isUncertain(const http::Reply& reply) { return reply.status >= scriptFailed || !isComplete(reply); }

/// Whether to send the request again, because it is unknown what the server did. If there was no connection, the
/// request is always repeated, because without a connection the game ends. After other failures it is repeated only
/// if it may succeed, because the player is waiting. It will probably fail again if:
/// - the server's script has failed twice in a row
/// - the request before this one has failed, too
bool shouldRetry(const http::Reply& reply, int previousStatus, bool wasServerAnswering) {
  if (!isUncertain(reply)) return false;
  if (reply.outcome == http::Reply::Outcome::noConnection) return true;
  const bool failsAgain = reply.status == scriptFailed && previousStatus == scriptFailed;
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
    if (attempt > 0 && !gameClock::wait(previousStatus == scriptFailed ? pauseAfterScriptError : pauseSeconds, stop))
      break;
    isRepeated = attempt > 0;
    // If the request before this one has failed, this one probably fails, too, and the player shouldn't wait long for
    // that. Otherwise a slow network gets all the time that it needs.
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
  const bool isResultKnown = !isUncertain(reply), isError = !isResultKnown || reply.status >= firstErrorStatus;
  QJCurl::isServerAnswering = isResultKnown;
  if (reply.outcome == http::Reply::Outcome::noConnection) QJCurl::isConnected = false;  // GameScene checks it
  else  // passes the reply to the main thread
    QJSsl::insertMsgQueue({request.context, std::move(reply.body), isRepeated, isError}, ending);
}

}  // namespace

std::string QJCurl::newRequestKey() {
  // This part of the key is different for each start of the game, on any device. Otherwise the server would send one
  // player the reply for another.
  static const std::string launchKey = [] {
    std::random_device randomDevice;
    std::string randomNumbers;
    for (int part = 0; part < 4; ++part) randomNumbers += std::to_string(randomDevice()) + "-";
    return randomNumbers;
  }();
  static std::atomic<uint32_t> lastNumber = 0;
  return launchKey + std::to_string(++lastNumber);
}

/// Sends a request on a background thread.
void QJCurl::requestToSeverAsync(Procedure procedure, std::string body, RequestContext context, std::string key) {
  static auto& sendingThread = *new Workers<OutgoingRequest>(1, sendAndQueueReply);
  sendingThread.send({buildSettings().gameServer + "/" + QJSsl::getProcedureName(procedure) + ".php", std::move(body),
                      std::move(context), std::move(key)});
}

/// Requests an address on a background thread. In spite of the name, no data is sent.
void QJCurl::postDataToUrl(const std::string& url) {
  constexpr int maxSeconds = 10;
  static auto& sendingThread = *new Workers<std::string>(1, [](const std::string& address, std::stop_token) {
    http::sendAndWait({.url = address, .timeoutSeconds = maxSeconds});
  });
  sendingThread.send(url);
}

/// Creates folders. The names in `relativePath` are separated by slashes or by line breaks.
bool QJCurl::directoryCenter(const std::string& basePath, std::string relativePath) {
  constexpr size_t maxLength = 510;
  if (relativePath.size() > maxLength) return false;
  std::ranges::replace(relativePath, '\n', '/');
  std::error_code error;
  std::filesystem::create_directories(basePath + "/" + relativePath, error);
  return !error;
}
