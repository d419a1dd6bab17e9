#pragma once

#include <atomic>
#include <functional>
#include <memory>
#include <mutex>
#include <utility>

/// Does the job beside the game, on one of a few threads and in the order that jobs are asked for. Any thread. What
/// still waits when the application ends isn't begun.
void runBeside(std::function<void()> job);
/// What those threads are called, for whoever looks at a process.
constexpr char threadsBeside[] = "beside";

/// What takes its time to make, such as a decoded picture. It is made once: beside the game when that is asked for,
/// or by whoever needs it first.
template <class T>
class Ahead {
 public:
  Ahead() : Ahead([] { return T(); }) {}
  explicit Ahead(std::function<T()> make) : one_(std::make_shared<One>(std::move(make))) {}

  void begin() const {
    if (!one_->isBegun.exchange(true)) runBeside([one = one_] { one->run(); });
  }
  bool isReady() const { return one_->isMade; }
  /// Waits for it, or makes it now.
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
