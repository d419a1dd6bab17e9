#include "engine/BackgroundValue.h"

#include <pthread.h>

#include <algorithm>
#include <condition_variable>
#include <deque>
#include <thread>
#include <vector>

#include "engine/Application.h"

namespace {

/// The background threads. They are started with the first job.
class BackgroundThreads {
 public:
  void addJob(std::function<void()> job) {
    const std::lock_guard lock(mutex_);
    jobs_.push_back(std::move(job));
    jobAdded_.notify_one();
    if (!threads_.empty()) return;
    constexpr unsigned maxThreads = 3;
    // Starts one thread less than there are processor cores, because the main thread needs a core, too.
    for (unsigned i = 0; i < std::clamp(std::thread::hardware_concurrency(), 2u, maxThreads + 1) - 1; ++i)
      threads_.emplace_back([this](std::stop_token stop) { runJobs(stop); });
    application::runAtEnd([this] { threads_.clear(); });
  }

 private:
  void runJobs(std::stop_token stop) {
    pthread_setname_np(pthread_self(), backgroundThreadName);
    for (;;) {
      std::unique_lock lock(mutex_);
      if (!jobAdded_.wait(lock, stop, [this] { return !jobs_.empty(); }) || stop.stop_requested()) return;
      const auto job = std::move(jobs_.front());
      jobs_.pop_front();
      lock.unlock();
      job();
    }
  }

  std::mutex mutex_;
  std::condition_variable_any jobAdded_;
  std::deque<std::function<void()>> jobs_;
  std::vector<std::jthread> threads_;
};

}  // namespace

void runInBackground(std::function<void()> job) {
  static auto& threads = *new BackgroundThreads;
  threads.addJob(std::move(job));
}
