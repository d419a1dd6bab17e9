#include "src/platform/ThreadWorker.h"

#include "engine/MainThread.h"

/// Adds a job.
void ThreadWorkerManager::thredWorkerAdd(Job worker) {
  if (!threads_) {
    threads_ = std::make_unique<Workers<Job>>(maxThreads_, [this](const Job& next, std::stop_token) {
      if (next->isDropped_) return;
      next->run();
      runOnMain([this, next] { finish(next); });
    });
  }
  jobs_.push_back(worker);
  threads_->send(std::move(worker));
}

void ThreadWorkerManager::dropJobs() {
  for (const Job& worker : jobs_) worker->isDropped_ = true;
  jobs_.clear();
}

void ThreadWorkerManager::finish(const Job& worker) {
  if (std::erase(jobs_, worker) == 0) return;
  worker->end();
  thredWorkerEnd();
}
