#pragma once

#include <condition_variable>
#include <deque>
#include <mutex>
#include <optional>
#include <stop_token>

template <class T>
class ThreadSafeQueue {
 public:
  void put(T item) {
    const std::lock_guard lock(mutex_);
    items_.push_back(std::move(item));
    changed_.notify_all();
  }
  /// Waits until the queue holds fewer than `maxItems` items, then adds this one. If `stop` is requested first, the
  /// item is dropped.
  void waitForSpaceAndPut(size_t maxItems, T item, std::stop_token stop) {
    std::unique_lock lock(mutex_);
    if (!changed_.wait(lock, stop, [&] { return items_.size() < maxItems; })) return;
    items_.push_back(std::move(item));
    changed_.notify_all();
  }

  std::optional<T> take() {
    const std::lock_guard lock(mutex_);
    return takeFirst();
  }
  /// Returns nullopt if `stop` is requested.
  std::optional<T> waitAndTake(std::stop_token stop) {
    std::unique_lock lock(mutex_);
    changed_.wait(lock, stop, [&] { return !items_.empty(); });
    if (stop.stop_requested()) return {};
    return takeFirst();
  }

 private:
  std::optional<T> takeFirst() {
    if (items_.empty()) return {};
    std::optional<T> first(std::move(items_.front()));
    items_.pop_front();
    changed_.notify_all();
    return first;
  }

  std::mutex mutex_;
  std::condition_variable_any changed_;  // notified when an item is added or removed
  std::deque<T> items_;
};
