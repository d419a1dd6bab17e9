#pragma once

#include <atomic>
#include <memory>
#include <vector>

#include "engine/Ref.h"
#include "src/net/Workers.h"

/// A job that would keep a frame waiting.
class ThreadWorker {
 public:
  virtual ~ThreadWorker() = default;
  /// The job, on a thread of its own: it touches nothing but its own members and files.
  virtual void run() = 0;
  /// On the main thread, at the start of the first frame after run().
  virtual void end() {}

 protected:
  /// Nobody waits for the job any more. Any thread.
  bool isForgotten() const { return isForgotten_; }

 private:
  friend class ThreadWorkerManager;
  std::atomic<bool> isForgotten_ = false;
};

/// Has jobs done side by side, the first that came first. Lives as long as the process.
class ThreadWorkerManager : public Ref {
 public:
  explicit ThreadWorkerManager(int maxWorker) : maxWorker_(maxWorker) {}

  void thredWorkerAdd(std::shared_ptr<ThreadWorker> worker);
  /// Jobs that wait for a thread or have one.
  int workerCount() const { return static_cast<int>(workers_.size()); }
  /// Nobody waits for these jobs any more: one that has begun does its work, but its end is never called.
  void forgetWorkers();

 protected:
  /// After the end of each job.
  virtual void thredWorkerEnd() {}

 private:
  using Worker = std::shared_ptr<ThreadWorker>;
  void finish(const Worker& worker);

  const int maxWorker_;
  std::vector<Worker> workers_;
  std::unique_ptr<Workers<Worker>> threads_;
};
