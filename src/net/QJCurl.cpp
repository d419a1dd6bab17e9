#include "src/net/QJCurl.h"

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

/// An answer can be lost after the server has taken the player's money: what is asked again has its old key.
std::string newKey() {
  static const uint32_t launch = std::random_device()();
  static std::atomic<uint32_t> last = 0;
  return std::to_string(launch) + "-" + std::to_string(++last);
}

/// Some servers end a reply by hanging up. The reply itself tells then whether all of it has come.
bool isWhole(const http::Reply& reply) {
  return reply.end == http::Reply::End::complete || !Unpacked(reply.body).reply().isMissing();
}

/// A script has failed, or somebody on the way has lost patience: what the server did nobody knows.
bool isUncertain(const http::Reply& reply) { return reply.status >= 500; }

http::Reply post(const Message& message, std::stop_token stop) {
  constexpr int attempts = 4;
  constexpr double secondsBetween = 6;
  http::Reply reply;
  for (int attempt = 0; attempt < attempts; ++attempt) {
    if (attempt > 0 && !gameClock::wait(secondsBetween, stop)) break;
    reply = http::ask({.url = message.url, .body = message.body, .key = message.key, .largest = largestReply});
    if (isWhole(reply) && !isUncertain(reply)) break;
  }
  return reply;
}

void exchange(const Message& message, std::stop_token ending) {
  http::Reply reply = post(message, ending);
  if (ending.stop_requested()) return;
  if (reply.end == http::Reply::End::noConnection) QJCurl::isConnected = false;
  else QJSsl::insertMsgQueue({message.sender, std::move(reply.body)}, ending);
}

}  // namespace

void QJCurl::requestToSeverAsync(Procedure procedure, std::string body, Sender sender) {
  static auto& transport = *new Workers<Message>(1, exchange);
  transport.send({buildSettings().gameServer + "/" + QJSsl::getProcedureName(procedure) + ".php", std::move(body),
                  std::move(sender), newKey()});
}

void QJCurl::postDataToUrl(const std::string& url) {
  constexpr int longest = 10;
  static auto& errands = *new Workers<std::string>(
      1, [](const std::string& address, std::stop_token) { http::ask({.url = address, .seconds = longest}); });
  errands.send(url);
}

bool QJCurl::directoryCenter(const std::string& basePath, const std::string& relativePath) {
  std::error_code error;
  std::filesystem::create_directories(basePath + "/" + relativePath, error);
  return !error;
}
