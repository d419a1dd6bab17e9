#include "src/net/QJCurl.h"

#include <algorithm>
#include <atomic>
#include <filesystem>
#include <random>

#include "engine/Clock.h"
#include "engine/Http.h"
#include "src/app/BuildSettings.h"
#include "src/net/QJSsl.h"
#include "src/net/Unpacked.h"
#include "src/net/Workers.h"

namespace {

constexpr size_t largestReply = 8 << 20;

struct Message {
  std::string url;
  std::string body;
  Sender sender;
  std::string key;
};

/// Some servers end a reply by hanging up: then it tells itself whether all of it has come.
bool isWhole(const http::Reply& reply) {
  return reply.end == http::Reply::End::complete || Unpacked(reply.body).reply().isMap();
}

/// A script has failed, or somebody on the way has lost patience: what the server did nobody knows.
constexpr int scriptFailed = 500;
bool isUncertain(const http::Reply& reply) { return reply.status >= scriptFailed || !isWhole(reply); }

/// The player waits meanwhile: a script that fails twice will go on doing so, as will a server that had failed
/// before. Only where there is none at all it is made sure of, as the game ends then.
bool isWorthAnotherTry(const http::Reply& reply, int statusBefore, bool wasAnswering) {
  if (!isUncertain(reply)) return false;
  if (reply.end == http::Reply::End::noConnection) return true;
  const bool failsAgain = reply.status == scriptFailed && statusBefore == scriptFailed;
  return wasAnswering && !failsAgain;
}

http::Reply post(const Message& message, std::stop_token stop, bool& isRepeated) {
  constexpr int attempts = 4, asLongAsItTakes = 0, notForLong = 15;
  constexpr double patience = 6, patienceWithScripts = 1, patienceInAll = 40;
  const bool wasAnswering = QJCurl::isAnswering;
  const double start = gameClock::now();
  http::Reply reply;
  for (int attempt = 0; attempt < attempts && gameClock::now() - start < patienceInAll; ++attempt) {
    const int before = reply.status;
    if (attempt > 0 && !gameClock::wait(before == scriptFailed ? patienceWithScripts : patience, stop)) break;
    isRepeated = attempt > 0;
    reply = http::ask({.url = message.url,
                       .body = message.body,
                       .key = message.key,
                       .seconds = wasAnswering ? asLongAsItTakes : notForLong,
                       .largest = largestReply});
    if (!isWorthAnotherTry(reply, before, wasAnswering)) break;
  }
  return reply;
}

void exchange(const Message& message, std::stop_token ending) {
  constexpr int firstError = 400;
  bool isRepeated = false;
  http::Reply reply = post(message, ending, isRepeated);
  if (ending.stop_requested()) return;
  const bool isAnswer = !isUncertain(reply), isError = !isAnswer || reply.status >= firstError;
  QJCurl::isAnswering = isAnswer;
  if (reply.end == http::Reply::End::noConnection) QJCurl::isConnected = false;
  else QJSsl::insertMsgQueue({message.sender, std::move(reply.body), isRepeated, isError}, ending);
}

}  // namespace

std::string QJCurl::newKey() {
  // No two launches of anybody's may share it: the server would answer one player with what is another's.
  static const std::string launch = [] {
    std::random_device any;
    std::string name;
    for (int part = 0; part < 4; ++part) name += std::to_string(any()) + "-";
    return name;
  }();
  static std::atomic<uint32_t> last = 0;
  return launch + std::to_string(++last);
}

void QJCurl::requestToSeverAsync(Procedure procedure, std::string body, Sender sender, std::string key) {
  static auto& transport = *new Workers<Message>(1, exchange);
  transport.send({buildSettings().gameServer + "/" + QJSsl::getProcedureName(procedure) + ".php", std::move(body),
                  std::move(sender), std::move(key)});
}

void QJCurl::postDataToUrl(const std::string& url) {
  constexpr int longest = 10;
  static auto& errands = *new Workers<std::string>(
      1, [](const std::string& address, std::stop_token) { http::ask({.url = address, .seconds = longest}); });
  errands.send(url);
}

bool QJCurl::directoryCenter(const std::string& basePath, std::string relativePath) {
  constexpr size_t longest = 510;
  if (relativePath.size() > longest) return false;
  std::ranges::replace(relativePath, '\n', '/');
  std::error_code error;
  std::filesystem::create_directories(basePath + "/" + relativePath, error);
  return !error;
}
