#pragma once

#include <atomic>
#include <functional>
#include <memory>
#include <mutex>
#include <utility>

/// Runs the job on one of a few background threads. Jobs are started in the order in which they were added. Jobs that
/// have not started when the application ends are dropped.
void runInBackground(std::function<void()> job);
/// The name of the background threads in system tools such as `top`. These threads run beside the main thread.
constexpr char backgroundThreadName[] = "beside";

/// A value that takes long to make, such as a decoded picture. It is made only once: on a background thread after
/// begin(), or by the first thread that calls get().
template <class T>
class BackgroundValue {
 public:
  BackgroundValue() : BackgroundValue([] { return T(); }) {}
  explicit BackgroundValue(std::function<T()> make) : state_(std::make_shared<SharedState>(std::move(make))) {}

  void begin() const {
    if (!state_->hasBegun.exchange(true)) runInBackground([state = state_] { state->run(); });
  }
  bool isReady() const { return state_->isReady; }
  /// Returns the value. If it isn't ready, waits for the thread that is making it, or makes it now.
  T& get() const {
    if (!isReady()) state_->run();
    return state_->value;
  }

 private:
  struct SharedState {
    explicit SharedState(std::function<T()> make) : makeValue(std::move(make)) {}
    void run() {
      std::call_once(onceFlag, [this] {
        value = std::exchange(makeValue, nullptr)();
        isReady = true;
      });
    }

    std::function<T()> makeValue;
    T value{};
    std::once_flag onceFlag;
    std::atomic<bool> hasBegun = false;
    std::atomic<bool> isReady = false;
  };
  std::shared_ptr<SharedState> state_;
};
