#pragma once

#include <atomic>
#include <functional>
#include <memory>
#include <mutex>
#include <utility>

/// Runs the job on one of a few background threads. Jobs are started in the order in which they were added. Jobs that
/// have not started when the application ends are dropped. Thread-safe.
void runInBackground(std::function<void()> job);
/// The name of the background threads, as it appears in system tools.
constexpr char backgroundThreadName[] = "beside";

/// A value that takes long to make, such as a decoded picture. It is made only once: on a background thread after
/// begin(), or by the first thread that calls get().
template <class T>
class BackgroundValue {
 public:
  BackgroundValue() : BackgroundValue([] { return T(); }) {}
  explicit BackgroundValue(std::function<T()> make) : one_(std::make_shared<One>(std::move(make))) {}

  void begin() const {
    if (!one_->isBegun.exchange(true)) runInBackground([one = one_] { one->run(); });
  }
  bool isReady() const { return one_->isMade; }
  /// Returns the value. If it isn't ready, waits for the thread that is making it, or makes it now.
  T& get() const {
    if (!isReady()) one_->run();
    return one_->made;
  }

 private:
  struct One {
    explicit One(std::function<T()> make) : make(std::move(make)) {}
    void run() {
      std::call_once(once, [this] {
        made = std::exchange(make, nullptr)();
        isMade = true;
      });
    }

    std::function<T()> make;
    T made{};
    std::once_flag once;
    std::atomic<bool> isBegun = false;
    std::atomic<bool> isMade = false;
  };
  std::shared_ptr<One> one_;
};
