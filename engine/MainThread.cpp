#include "engine/MainThread.h"

#include <mutex>
#include <utility>
#include <vector>

namespace {

struct Queue {
  std::mutex mutex;
  std::vector<std::function<void()>> work;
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

void runHandedOver() {
  std::vector<std::function<void()>> work;
  {
    const std::lock_guard lock(queue().mutex);
    if (queue().work.empty()) return;
    work.swap(queue().work);
  }
  for (const auto& piece : work) piece();
}
