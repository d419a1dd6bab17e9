#pragma once

#include <condition_variable>
#include <deque>
#include <mutex>
#include <optional>
#include <stop_token>

/// Hands things from some threads to others, in order.
template <class T>
class Channel {
 public:
  void put(T thing) {
    const std::lock_guard lock(mutex_);
    things_.push_back(std::move(thing));
    changed_.notify_all();
  }
  /// Waits until fewer than `most` are left; false when asked to stop first.
  bool putBelow(size_t most, T thing, std::stop_token stop) {
    std::unique_lock lock(mutex_);
    if (!changed_.wait(lock, stop, [&] { return things_.size() < most; })) return false;
    things_.push_back(std::move(thing));
    changed_.notify_all();
    return true;
  }

  /// The oldest; nothing when there is none.
  std::optional<T> take() {
    const std::lock_guard lock(mutex_);
    return takeFirst();
  }
  /// Waits for one; nothing when asked to stop first.
  std::optional<T> wait(std::stop_token stop) {
    std::unique_lock lock(mutex_);
    changed_.wait(lock, stop, [&] { return !things_.empty(); });
    if (stop.stop_requested()) return {};
    return takeFirst();
  }

 private:
  std::optional<T> takeFirst() {
    if (things_.empty()) return {};
    std::optional<T> first(std::move(things_.front()));
    things_.pop_front();
    changed_.notify_all();
    return first;
  }

  std::mutex mutex_;
  std::condition_variable_any changed_;
  std::deque<T> things_;
};
