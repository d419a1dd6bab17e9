#pragma once

#include <functional>
#include <stop_token>
#include <thread>
#include <vector>

#include "engine/Application.h"
#include "src/net/ThreadSafeQueue.h"

/// Background threads that process messages from one queue until the application ends. Don't delete this object.
template <class Message>
class Workers {
 public:
  using Work = std::function<void(const Message& message, std::stop_token ending)>;

  Workers(int count, Work work) : work_(std::move(work)) {
    for (int i = 0; i < count; ++i) threads_.emplace_back([this] { run(application::endingToken()); });
    application::atEnd([this] {
      for (std::thread& thread : threads_) thread.join();
    });
  }
  void send(Message message) { messages_.put(std::move(message)); }

 private:
  void run(std::stop_token ending) {
    while (const auto message = messages_.waitAndTake(ending)) work_(*message, ending);
  }

  Work work_;
  ThreadSafeQueue<Message> messages_;
  std::vector<std::thread> threads_;
};
