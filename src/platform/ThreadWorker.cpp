#include "src/platform/ThreadWorker.h"

#include "engine/MainThread.h"

void ThreadWorkerManager::thredWorkerAdd(Worker worker) {
  if (!m_threads) {
    m_threads = std::make_unique<Workers<Worker>>(m_maxWorker, [this](const Worker& next, std::stop_token) {
      if (next->isForgotten_) return;
      next->run();
      runOnMain([this, next] { finish(next); });
    });
  }
  m_workers.push_back(worker);
  m_threads->send(std::move(worker));
}

void ThreadWorkerManager::forgetWorkers() {
  for (const Worker& worker : m_workers) worker->isForgotten_ = true;
  m_workers.clear();
}

void ThreadWorkerManager::finish(const Worker& worker) {
  if (std::erase(m_workers, worker) == 0) return;
  worker->end();
  thredWorkerEnd();
}
