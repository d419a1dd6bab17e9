#pragma once

#include <atomic>
#include <memory>
#include <vector>

#include "engine/Ref.h"
#include "src/net/Workers.h"

/// A job that would take too long on the main thread.
class ThreadWorker {
 public:
  virtual ~ThreadWorker() = default;
  /// Does the job. It is called on a background thread, so it may only use the job's own members, files, and
  /// functions that are thread-safe.
  virtual void run() = 0;
  /// Called on the main thread when run() has returned, at the start of the next frame.
  virtual void end() {}

 protected:
  /// Whether the result is no longer needed. Thread-safe.
  bool isDropped() const { return isDropped_; }

 private:
  friend class ThreadWorkerManager;
  std::atomic<bool> isDropped_ = false;
};

/// Runs jobs in the order in which they were added, on up to `maxThreads` background threads. A manager must exist
/// until the game ends, because the threads use it.
class ThreadWorkerManager : public Ref {
 public:
  explicit ThreadWorkerManager(int maxThreads) : maxThreads_(maxThreads) {}

  void thredWorkerAdd(std::shared_ptr<ThreadWorker> job);
  /// The number of jobs that are waiting or running.
  int jobCount() const { return static_cast<int>(jobs_.size()); }
  /// Drops all jobs. Those that are already running finish their work, but their end() isn't called.
  void dropJobs();

 protected:
  /// Called each time a job has ended, after its end().
  virtual void thredWorkerEnd() {}

 private:
  using Job = std::shared_ptr<ThreadWorker>;
  void finish(const Job& job);

  const int maxThreads_;
  std::vector<Job> jobs_;
  std::unique_ptr<Workers<Job>> threads_;
};
