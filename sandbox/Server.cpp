#include "sandbox/Server.h"

#include <httplib.h>

#include <stdexcept>

Server::Server(std::string name, const std::function<void(httplib::Server&)>& addAnswers)
    : name_(std::move(name)), http_(std::make_unique<httplib::Server>()) {
  addAnswers(*http_);
  const int port = http_->bind_to_any_port("127.0.0.1");
  if (port < 0) throw std::runtime_error("no free port for " + name_);
  address_ = "http://127.0.0.1:" + std::to_string(port);
  thread_ = std::thread([this] { http_->listen_after_bind(); });
  // Stopping a server that has not begun yet would leave it running for ever.
  while (!http_->is_running()) std::this_thread::yield();
}

Server::~Server() {
  http_->stop();
  thread_.join();
}
