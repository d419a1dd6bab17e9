#pragma once

#include <functional>
#include <stop_token>
#include <thread>
#include <vector>

#include "engine/Application.h"
#include "src/net/ThreadSafeQueue.h"

/// Background threads that call a function for each message in a queue. They run until the application ends, and use
/// this object all the time, so it must never be deleted.
template <class Message>
class Workers {
 public:
  /// The function that is called for each message. When the application ends, `ending` says so, and the function has
  /// to return soon.
  using MessageHandler = std::function<void(const Message& message, std::stop_token ending)>;

  Workers(int count, MessageHandler handler) : handler_(std::move(handler)) {
    for (int i = 0; i < count; ++i) threads_.emplace_back([this] { run(application::endingToken()); });
    application::runAtEnd([this] {
      for (std::thread& thread : threads_) thread.join();
    });
  }
  void send(Message message) { messages_.put(std::move(message)); }

 private:
  void run(std::stop_token ending) {
    while (const auto message = messages_.waitAndTake(ending)) handler_(*message, ending);
  }

  MessageHandler handler_;
  ThreadSafeQueue<Message> messages_;
  std::vector<std::thread> threads_;
};
