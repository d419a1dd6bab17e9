#include "sandbox/Server.h"

#include <httplib.h>

#include <sys/socket.h>

#include <stdexcept>

void answerPosts(httplib::Server& http, const std::string& path,
                 std::function<std::string(const std::string& body)> answer) {
  http.Post(path, [answer = std::move(answer)](const httplib::Request&, httplib::Response& response,
                                               const httplib::ContentReader& read) {
    std::string body;
    read([&](const char* bytes, size_t count) {
      body.append(bytes, count);
      return true;
    });
    response.set_content(answer(body), "application/octet-stream");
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
