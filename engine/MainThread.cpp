#include "engine/MainThread.h"

#include <chrono>
#include <deque>
#include <mutex>
#include <utility>

namespace {

struct Queue {
  std::mutex mutex;
  std::deque<std::function<void()>> work;
};

Queue& queue() {
  static auto& queue = *new Queue;
  return queue;
}

}  // namespace

void runOnMain(std::function<void()> work) {
  const std::lock_guard lock(queue().mutex);
  queue().work.push_back(std::move(work));
}

void runMainThreadQueue(double seconds) {
  const auto now = std::chrono::steady_clock::now;
  const auto end = now() + std::chrono::duration<double>(seconds);
  auto& [mutex, work] = queue();
  std::unique_lock lock(mutex);
  for (size_t left = work.size(); left > 0 && now() < end; --left) {
    {
      const auto piece = std::move(work.front());
      work.pop_front();
      lock.unlock();
      piece();
    }
    lock.lock();
  }
}
