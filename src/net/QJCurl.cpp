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

constexpr size_t largestReply = 8 << 20;

struct OutgoingRequest {
  std::string url;
  std::string body;
  RequestContext context;
  std::string key;
};

/// Whether the whole reply has arrived. Some servers mark its end only by closing the connection. In that case the
/// reply is complete if it can be read.
bool isWhole(const http::Reply& reply) {
  return reply.outcome == http::Reply::Outcome::complete || DecodedReply(reply.body).reply().isMap();
}

constexpr int scriptFailed = 500;
/// Whether nobody knows what the server did: its script or a proxy has failed, or the reply is incomplete.
bool isUncertain(const http::Reply& reply) { return reply.status >= scriptFailed || !isWhole(reply); }

/// Whether to send the request again. The player is waiting, so requests that would probably fail again are not
/// repeated: those whose script has failed twice in a row, and those to a server that had already failed before.
/// Without a connection, another try is always worth it, because the game ends if the server can't be reached.
bool shouldRetry(const http::Reply& reply, int statusBefore, bool wasAnswering) {
  if (!isUncertain(reply)) return false;
  if (reply.outcome == http::Reply::Outcome::noConnection) return true;
  const bool failsAgain = reply.status == scriptFailed && statusBefore == scriptFailed;
  return wasAnswering && !failsAgain;
}

http::Reply post(const OutgoingRequest& message, std::stop_token stop, bool& isRepeated) {
  constexpr int mostAttempts = 4, noTimeout = 0, shortTimeout = 15;
  constexpr double pause = 6, pauseAfterScriptError = 1, longestTotal = 40;
  const bool wasAnswering = QJCurl::isServerAnswering;
  const double start = gameClock::now();
  http::Reply reply;
  for (int attempt = 0; attempt < mostAttempts && gameClock::now() - start < longestTotal; ++attempt) {
    const int previousStatus = reply.status;
    if (attempt > 0 && !gameClock::wait(previousStatus == scriptFailed ? pauseAfterScriptError : pause, stop)) break;
    isRepeated = attempt > 0;
    reply = http::sendAndWait({.url = message.url,
                               .body = message.body,
                               .key = message.key,
                               .timeoutSeconds = wasAnswering ? noTimeout : shortTimeout,
                               .largestReply = largestReply});
    if (!shouldRetry(reply, previousStatus, wasAnswering)) break;
  }
  return reply;
}

void sendAndQueueReply(const OutgoingRequest& message, std::stop_token ending) {
  constexpr int firstError = 400;
  bool isRepeated = false;
  http::Reply reply = post(message, ending, isRepeated);
  if (ending.stop_requested()) return;
  const bool isAnswer = !isUncertain(reply), isError = !isAnswer || reply.status >= firstError;
  QJCurl::isServerAnswering = isAnswer;
  if (reply.outcome == http::Reply::Outcome::noConnection) QJCurl::isConnected = false;
  else QJSsl::insertMsgQueue({message.context, std::move(reply.body), isRepeated, isError}, ending);
}

}  // namespace

std::string QJCurl::newKey() {
  // This part of the key is different for each start of the game, on any device. Otherwise the server would send one
  // player the reply for another.
  static const std::string launchKey = [] {
    std::random_device randomDevice;
    std::string name;
    for (int part = 0; part < 4; ++part) name += std::to_string(randomDevice()) + "-";
    return name;
  }();
  static std::atomic<uint32_t> last = 0;
  return launchKey + std::to_string(++last);
}

void QJCurl::requestToSeverAsync(Procedure procedure, std::string body, RequestContext context, std::string key) {
  static auto& sendingThread = *new Workers<OutgoingRequest>(1, sendAndQueueReply);
  sendingThread.send({buildSettings().gameServer + "/" + QJSsl::getProcedureName(procedure) + ".php", std::move(body),
                      std::move(context), std::move(key)});
}

void QJCurl::postDataToUrl(const std::string& url) {
  constexpr int longest = 10;
  static auto& sendingThread = *new Workers<std::string>(1, [](const std::string& address, std::stop_token) {
    http::sendAndWait({.url = address, .timeoutSeconds = longest});
  });
  sendingThread.send(url);
}

bool QJCurl::directoryCenter(const std::string& basePath, std::string relativePath) {
  constexpr size_t longest = 510;
  if (relativePath.size() > longest) return false;
  std::ranges::replace(relativePath, '\n', '/');
  std::error_code error;
  std::filesystem::create_directories(basePath + "/" + relativePath, error);
  return !error;
}
