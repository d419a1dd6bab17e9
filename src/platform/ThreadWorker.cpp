#include "src/platform/ThreadWorker.h"

#include "engine/MainThread.h"

void ThreadWorkerManager::thredWorkerAdd(Job job) {
  if (!threads_) {
    threads_ = std::make_unique<Workers<Job>>(maxThreads_, [this](const Job& next, std::stop_token) {
      if (next->isDropped_) return;
      next->run();
      runOnMain([this, next] { finish(next); });
    });
  }
  jobs_.push_back(job);
  threads_->send(std::move(job));
}

void ThreadWorkerManager::dropJobs() {
  for (const Job& job : jobs_) job->isDropped_ = true;
  jobs_.clear();
}

void ThreadWorkerManager::finish(const Job& job) {
  if (std::erase(jobs_, job) == 0) return;  // the job was dropped in the meantime
  job->end();
  thredWorkerEnd();
}
