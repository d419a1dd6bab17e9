#include "sandbox/Server.h"

#include <httplib.h>

#include <sys/socket.h>

#include <algorithm>
#include <atomic>
#include <chrono>
#include <condition_variable>
#include <deque>
#include <future>
#include <mutex>
#include <optional>
#include <stdexcept>
#include <thread>
#include <utility>
#include <vector>

namespace {

/// Keeps the replies to requests, so that a repeated request isn't processed again. A request and its repetitions
/// have the same key. If a request is repeated while the first one is still being processed, it waits for the same
/// reply, or for the same exception. A failed request isn't processed again either, because it may have changed
/// something before it failed.
class ReplyCache {
 public:
  /// Returns the reply for the client. Only calls `handleRequest` if the key is new or empty. Returns nullopt if the
  /// client gets no reply, because a test loses it or because too many requests are waiting.
  std::optional<std::string> operator()(const std::string& key, const std::function<ServerReply()>& handleRequest) {
    if (key.empty()) return handleRequest().received;
    std::packaged_task<ServerReply()> task(handleRequest);
    const auto [reply, isNew] = findOrAdd(key, task);
    if (isNew) task();
    else if (!waitFor(reply)) return {};
    return isNew ? reply.get().received : reply.get().original;
  }

 private:
  using FutureReply = std::shared_future<ServerReply>;
  using KeyedReply = std::pair<std::string, FutureReply>;

  /// Returns the reply that belongs to the key, and whether the key is new. In that case, the caller has to run
  /// `task`, which makes the reply.
  std::pair<FutureReply, bool> findOrAdd(const std::string& key, std::packaged_task<ServerReply()>& task) {
    const std::lock_guard lock(mutex_);
    const auto found = std::ranges::find(replies_, key, &KeyedReply::first);
    if (found != replies_.end()) {
      // Moves the reply to the end, so that it is kept longer: the request may be repeated again.
      std::rotate(found, found + 1, replies_.end());
      return {replies_.back().second, false};
    }
    const FutureReply reply = task.get_future();
    replies_.emplace_back(key, reply);
    removeOldestIfFull();
    return {reply, true};
  }
  /// Waits for a reply and returns whether it is there. Each waiting request blocks one of the server's threads, so
  /// only a few may wait at the same time; the others return at once.
  bool waitFor(const FutureReply& reply) {
    constexpr int maxWaiting = 16;
    const bool mayWait = ++waitingRequests_ <= maxWaiting;
    if (mayWait) reply.wait();
    --waitingRequests_;
    return mayWait || isReady(reply);
  }
  static bool isReady(const FutureReply& reply) {
    return reply.wait_for(std::chrono::seconds::zero()) == std::future_status::ready;
  }
  void removeOldestIfFull() {
    constexpr size_t maxReplies = 500;  // enough for requests that are repeated after minutes
    if (replies_.size() <= maxReplies) return;
    const auto oldest = std::ranges::find_if(replies_, isReady, &KeyedReply::second);
    if (oldest != replies_.end()) replies_.erase(oldest);
  }

  std::mutex mutex_;
  std::deque<KeyedReply> replies_;
  std::atomic<int> waitingRequests_ = 0;
};

/// A thread pool of at most `maxThreads` threads. A thread is only started when it is needed, because most servers
/// never need more than a few.
class ThreadPool : public httplib::TaskQueue {
 public:
  explicit ThreadPool(size_t maxThreads) : maxThreads_(maxThreads) {}

  /// The result type of enqueue(): bool in newer versions of httplib, void in older ones.
  using EnqueueResult = decltype(std::declval<httplib::TaskQueue&>().enqueue({}));
  EnqueueResult enqueue(std::function<void()> job) override {
    const std::lock_guard lock(mutex_);
    jobs_.push_back(std::move(job));
    if (jobs_.size() > idleThreads_ && threads_.size() < maxThreads_) threads_.emplace_back([this] { runJobs(); });
    wakeUp_.notify_one();
    return EnqueueResult(true);
  }
  /// Finishes the jobs that are still waiting, then ends the threads.
  void shutdown() override {
    {
      const std::lock_guard lock(mutex_);
      isEnding_ = true;
    }
    wakeUp_.notify_all();
    for (std::thread& thread : threads_) thread.join();
  }

 private:
  void runJobs() {
    for (;;) {
      std::unique_lock lock(mutex_);
      ++idleThreads_;
      wakeUp_.wait(lock, [this] { return !jobs_.empty() || isEnding_; });
      --idleThreads_;
      if (jobs_.empty()) return;
      const auto job = std::move(jobs_.front());
      jobs_.pop_front();
      lock.unlock();
      job();
    }
  }

  const size_t maxThreads_;
  std::mutex mutex_;
  std::condition_variable wakeUp_;
  std::deque<std::function<void()>> jobs_;
  std::vector<std::thread> threads_;
  size_t idleThreads_ = 0;
  bool isEnding_ = false;
};

/// Ends the connection in the middle of the reply, so that the client repeats the request. After an empty reply, it
/// wouldn't do that.
void breakOffReply(httplib::Response& response) {
  constexpr size_t announcedLength = 1;  // the client waits for this byte, which never comes
  response.set_content_provider(announcedLength, "application/octet-stream",
                                [](size_t, size_t, httplib::DataSink&) { return false; });
}

}  // namespace

void addPostHandler(httplib::Server& http, const std::string& path,
                    std::function<ServerReply(const std::string& body)> handleRequest) {
  http.Post(path,
            [handleRequest = std::move(handleRequest), replyCache = std::make_shared<ReplyCache>()](
                const httplib::Request& request, httplib::Response& response, const httplib::ContentReader& read) {
              std::string body;
              const bool isComplete = read([&](const char* bytes, size_t count) {
                body.append(bytes, count);
                return true;
              });
              // The request was cut off. The client repeats it with the same key.
              if (!isComplete) return;
              const auto received =
                  (*replyCache)(request.get_header_value("Idempotency-Key"), [&] { return handleRequest(body); });
              if (received) response.set_content(*received, "application/octet-stream");
              else breakOffReply(response);
            });
}

Server::Server(std::string name, const std::function<void(httplib::Server&)>& addHandlers, const std::string& path)
    : name_(std::move(name)), http_(std::make_unique<httplib::Server>()) {
  addHandlers(*http_);
  // The game starts about thirty downloads at once. There are enough threads for all of them. Each connection ends
  // after one request, because clients would otherwise keep it open and block a thread.
  constexpr int maxConnections = 64;
  http_->new_task_queue = [] { return new ThreadPool(maxConnections); };
  http_->set_keep_alive_max_count(1);
  constexpr size_t maxRequestBytes = 8 << 20;
  http_->set_payload_max_length(maxRequestBytes);
  // On a busy machine, a client may need long to send its request after it has connected.
  constexpr int timeoutSeconds = 30;
  http_->set_keep_alive_timeout(timeoutSeconds);
  http_->set_read_timeout(timeoutSeconds);
  http_->set_tcp_nodelay(true);
  socket_t listener = INVALID_SOCKET;
  http_->set_socket_options([&](socket_t socket) { listener = socket; });
  const int port = http_->bind_to_any_port("127.0.0.1");
  if (port < 0) throw std::runtime_error("no free port for " + name_);
  // Lets more new connections wait than the library does by default.
  ::listen(listener, maxConnections);
  address_ = "http://127.0.0.1:" + std::to_string(port) + path;
  thread_ = std::thread([this] { http_->listen_after_bind(); });
  // stop() has no effect on a server that isn't running yet: it would start afterwards and never end.
  while (!http_->is_running()) std::this_thread::yield();
}

Server::~Server() {
  http_->stop();
  thread_.join();
}
