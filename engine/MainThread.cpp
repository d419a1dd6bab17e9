#include "engine/MainThread.h"

#include <chrono>
#include <deque>
#include <mutex>
#include <utility>

namespace {

struct Queue {
  std::mutex mutex;
  std::deque<std::function<void()>> functions;
};

Queue& queue() {
  static auto& queue = *new Queue;
  return queue;
}

}  // namespace

void runOnMain(std::function<void()> function) {
  const std::lock_guard lock(queue().mutex);
  queue().functions.push_back(std::move(function));
}

void runMainThreadQueue(double seconds) {
  const auto now = std::chrono::steady_clock::now;
  const auto end = now() + std::chrono::duration<double>(seconds);
  auto& [mutex, functions] = queue();
  std::unique_lock lock(mutex);
  for (size_t functionsLeft = functions.size(); functionsLeft > 0 && now() < end; --functionsLeft) {
    {  // a block of its own, so that the function is destroyed while the queue is unlocked
      const auto function = std::move(functions.front());
      functions.pop_front();
      lock.unlock();
      function();
    }
    lock.lock();
  }
}
