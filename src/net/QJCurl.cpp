#include "src/net/QJCurl.h"

#include <filesystem>

#include "engine/Clock.h"
#include "engine/Http.h"
#include "src/app/BuildSettings.h"
#include "src/net/QJSsl.h"
#include "src/net/Workers.h"

namespace {

constexpr size_t largestReply = 8 << 20;

struct Message {
  std::string url;
  std::string body;
  Sender sender;
};

http::Reply post(const Message& message, std::stop_token stop) {
  constexpr int attempts = 4;
  constexpr double secondsBetween = 6;
  http::Reply reply;
  for (int attempt = 0; attempt < attempts; ++attempt) {
    if (attempt > 0 && !gameClock::wait(secondsBetween, stop)) break;
    reply = http::ask({.url = message.url, .body = message.body, .largest = largestReply});
    if (reply.end == http::Reply::End::complete) break;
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
                  std::move(sender)});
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
