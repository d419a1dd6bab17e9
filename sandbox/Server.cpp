#include "sandbox/Server.h"

#include <httplib.h>

#include <sys/socket.h>

#include <deque>
#include <mutex>
#include <optional>
#include <stdexcept>
#include <utility>

namespace {

/// What was answered lately to requests that have a key.
class Answered {
 public:
  std::string operator()(const std::string& key, const std::function<std::string()>& answer) {
    if (key.empty()) return answer();
    if (const auto known = find(key)) return *known;
    std::string given = answer();
    const std::lock_guard lock(mutex_);
    answers_.emplace_back(key, given);
    constexpr size_t remembered = 100;
    if (answers_.size() > remembered) answers_.pop_front();
    return given;
  }

 private:
  std::optional<std::string> find(const std::string& key) {
    const std::lock_guard lock(mutex_);
    for (const auto& [name, answer] : answers_)
      if (name == key) return answer;
    return {};
  }

  std::mutex mutex_;
  std::deque<std::pair<std::string, std::string>> answers_;
};

}  // namespace

void answerPosts(httplib::Server& http, const std::string& path,
                 std::function<std::string(const std::string& body)> answer) {
  http.Post(
      path, [answer = std::move(answer), answered = std::make_shared<Answered>()](
                const httplib::Request& request, httplib::Response& response, const httplib::ContentReader& read) {
        std::string body;
        read([&](const char* bytes, size_t count) {
          body.append(bytes, count);
          return true;
        });
        response.set_content((*answered)(request.get_header_value("Idempotency-Key"), [&] { return answer(body); }),
                             "application/octet-stream");
      });
}

Server::Server(std::string name, const std::function<void(httplib::Server&)>& addAnswers)
    : name_(std::move(name)), http_(std::make_unique<httplib::Server>()) {
  addAnswers(*http_);
  // Thirty downloads knock at once, and some clients would keep their connection: nobody waits for another's.
  constexpr int atOnce = 64;
  http_->new_task_queue = [] { return new httplib::ThreadPool(atOnce); };
  http_->set_keep_alive_max_count(1);
  // On a busy machine a client needs a moment between knocking and asking.
  http_->set_keep_alive_timeout(1);
  http_->set_tcp_nodelay(true);
  socket_t listener = INVALID_SOCKET;
  http_->set_socket_options([&](socket_t socket) { listener = socket; });
  const int port = http_->bind_to_any_port("127.0.0.1");
  if (port < 0) throw std::runtime_error("no free port for " + name_);
  ::listen(listener, atOnce);
  address_ = "http://127.0.0.1:" + std::to_string(port);
  thread_ = std::thread([this] { http_->listen_after_bind(); });
  // Stopping a server that has not begun yet would leave it running for ever.
  while (!http_->is_running()) std::this_thread::yield();
}

Server::~Server() {
  http_->stop();
  thread_.join();
}
