#include "src/net/QJCurl.h"

#include <filesystem>
#include <thread>

#include "engine/Application.h"
#include "engine/Clock.h"
#include "engine/Http.h"
#include "src/app/BuildSettings.h"
#include "src/net/Channel.h"
#include "src/net/QJSsl.h"

namespace {

constexpr size_t largestReply = 8 << 20;

struct Message {
  std::string url;
  std::string body;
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

/// Posts one request after the other for as long as the application runs.
class Transport {
 public:
  Transport() : worker_([this] { work(application::ending()); }) {
    application::atEnd([this] { worker_.join(); });
  }
  void send(Message message) { messages_.put(std::move(message)); }

 private:
  void work(std::stop_token stop) {
    while (const auto message = messages_.wait(stop)) {
      http::Reply reply = post(*message, stop);
      if (stop.stop_requested()) return;
      if (reply.end == http::Reply::End::noConnection) QJCurl::isConnected = false;
      else QJSsl::insertMsgQueue(std::move(reply.body), stop);
    }
  }

  Channel<Message> messages_;
  std::thread worker_;
};

}  // namespace

void QJCurl::requestToSeverAsync(Procedure procedure, std::string body) {
  static auto& transport = *new Transport;
  transport.send({buildSettings().gameServer + "/" + QJSsl::getProcedureName(procedure) + ".php", std::move(body)});
}

void QJCurl::postDataToUrl(const std::string& url) {
  constexpr int longest = 10;
  std::thread([url] { http::ask({.url = url, .seconds = longest}); }).detach();
}

bool QJCurl::directoryCenter(const std::string& basePath, const std::string& relativePath) {
  std::error_code error;
  std::filesystem::create_directories(basePath + "/" + relativePath, error);
  return !error;
}
