#include "src/platform/ThreadWorker.h"

#include "engine/MainThread.h"

void ThreadWorkerManager::thredWorkerAdd(Worker worker) {
  if (!threads_) {
    threads_ = std::make_unique<Workers<Worker>>(maxWorker_, [this](const Worker& next, std::stop_token) {
      if (next->isDropped_) return;
      next->run();
      runOnMain([this, next] { finish(next); });
    });
  }
  workers_.push_back(worker);
  threads_->send(std::move(worker));
}

void ThreadWorkerManager::dropJobs() {
  for (const Worker& worker : workers_) worker->isDropped_ = true;
  workers_.clear();
}

void ThreadWorkerManager::finish(const Worker& worker) {
  if (std::erase(workers_, worker) == 0) return;
  worker->end();
  thredWorkerEnd();
}
