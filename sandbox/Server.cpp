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

/// The replies to requests that have an idempotency key. If a request is repeated while the first one is still being
/// processed, it waits for the same reply, or for the same exception. A failed request isn't processed again either,
/// because it may have had an effect all the same.
class Answered {
 public:
  /// Returns what the client receives. nullopt means nothing: a test loses the reply, or too many requests are
  /// waiting.
  std::optional<std::string> operator()(const std::string& key, const std::function<Sent()>& answer) {
    if (key.empty()) return answer().arriving;
    std::packaged_task<Sent()> work(answer);
    const auto [coming, isNew] = note(key, work);
    if (isNew) work();
    else if (!waitFor(coming)) return {};
    return isNew ? coming.get().arriving : coming.get().answer;
  }

 private:
  using Coming = std::shared_future<Sent>;
  using Named = std::pair<std::string, Coming>;

  /// Returns the reply that belongs to the key, and whether it is new, so that the caller still has to do the work.
  std::pair<Coming, bool> note(const std::string& key, std::packaged_task<Sent()>& work) {
    const std::lock_guard lock(mutex_);
    const auto known = std::ranges::find(answers_, key, &Named::first);
    if (known != answers_.end()) {
      std::rotate(known, known + 1, answers_.end());  // now the newest, because it may be repeated again
      return {answers_.back().second, false};
    }
    const Coming coming = work.get_future();
    answers_.emplace_back(key, coming);
    forgetOldest();
    return {coming, true};
  }
  /// Waits for a reply and returns whether it is there. Each waiting request blocks one of the server's threads, so
  /// only a few may wait at the same time; the others return at once.
  bool waitFor(const Coming& coming) {
    constexpr int most = 16;
    const bool hasPlace = ++waiting_ <= most;
    if (hasPlace) coming.wait();
    --waiting_;
    return hasPlace || isThere(coming);
  }
  static bool isThere(const Coming& coming) {
    return coming.wait_for(std::chrono::seconds::zero()) == std::future_status::ready;
  }
  void forgetOldest() {
    constexpr size_t remembered = 500;  // enough for requests that are repeated after minutes
    if (answers_.size() <= remembered) return;
    const auto oldest = std::ranges::find_if(answers_, isThere, &Named::second);
    if (oldest != answers_.end()) answers_.erase(oldest);
  }

  std::mutex mutex_;
  std::deque<Named> answers_;
  std::atomic<int> waiting_ = 0;
};

/// A thread pool of at most `most` threads. They are only started when they are needed, because most servers never
/// need more than a few.
class Workers : public httplib::TaskQueue {
 public:
  explicit Workers(size_t most) : most_(most) {}

  /// The result type of enqueue(): bool in newer versions of httplib, void in older ones.
  using Taken = decltype(std::declval<httplib::TaskQueue&>().enqueue({}));
  Taken enqueue(std::function<void()> job) override {
    const std::lock_guard lock(mutex_);
    jobs_.push_back(std::move(job));
    if (jobs_.size() > idle_ && threads_.size() < most_) threads_.emplace_back([this] { work(); });
    hasWork_.notify_one();
    return Taken(true);
  }
  /// Finishes the jobs that are still waiting, then ends the threads.
  void shutdown() override {
    {
      const std::lock_guard lock(mutex_);
      isEnding_ = true;
    }
    hasWork_.notify_all();
    for (std::thread& thread : threads_) thread.join();
  }

 private:
  void work() {
    for (;;) {
      std::unique_lock lock(mutex_);
      ++idle_;
      hasWork_.wait(lock, [this] { return !jobs_.empty() || isEnding_; });
      --idle_;
      if (jobs_.empty()) return;
      const auto job = std::move(jobs_.front());
      jobs_.pop_front();
      lock.unlock();
      job();
    }
  }

  const size_t most_;
  std::mutex mutex_;
  std::condition_variable hasWork_;
  std::deque<std::function<void()>> jobs_;
  std::vector<std::thread> threads_;
  size_t idle_ = 0;
  bool isEnding_ = false;
};

/// Ends the connection in the middle of the reply. Then the client repeats the request, which it doesn't do after an
/// empty reply.
void breakOffReply(httplib::Response& response) {
  constexpr size_t promised = 1;
  response.set_content_provider(promised, "application/octet-stream",
                                [](size_t, size_t, httplib::DataSink&) { return false; });
}

}  // namespace

void answerPosts(httplib::Server& http, const std::string& path,
                 std::function<Sent(const std::string& body)> answer) {
  http.Post(
      path, [answer = std::move(answer), answered = std::make_shared<Answered>()](
                const httplib::Request& request, httplib::Response& response, const httplib::ContentReader& read) {
        std::string body;
        const bool isWhole = read([&](const char* bytes, size_t count) {
          body.append(bytes, count);
          return true;
        });
        // The request was cut off. The client repeats it with the same key.
        if (!isWhole) return;
        const auto arriving = (*answered)(request.get_header_value("Idempotency-Key"), [&] { return answer(body); });
        if (arriving) response.set_content(*arriving, "application/octet-stream");
        else breakOffReply(response);
      });
}

Server::Server(std::string name, const std::function<void(httplib::Server&)>& addAnswers, const std::string& path)
    : name_(std::move(name)), http_(std::make_unique<httplib::Server>()) {
  addAnswers(*http_);
  // The game starts about thirty downloads at once, and some clients would keep their connections open. With enough
  // threads and without keep-alive, no request has to wait for another connection to end.
  constexpr int atOnce = 64;
  http_->new_task_queue = [] { return new Workers(atOnce); };
  http_->set_keep_alive_max_count(1);
  constexpr size_t largest = 8 << 20;
  http_->set_payload_max_length(largest);
  // Seconds. On a busy machine, a client may need long to send its request after it has connected.
  constexpr int patience = 30;
  http_->set_keep_alive_timeout(patience);
  http_->set_read_timeout(patience);
  http_->set_tcp_nodelay(true);
  socket_t listener = INVALID_SOCKET;
  http_->set_socket_options([&](socket_t socket) { listener = socket; });
  const int port = http_->bind_to_any_port("127.0.0.1");
  if (port < 0) throw std::runtime_error("no free port for " + name_);
  ::listen(listener, atOnce);
  address_ = "http://127.0.0.1:" + std::to_string(port) + path;
  thread_ = std::thread([this] { http_->listen_after_bind(); });
  // stop() has no effect on a server that isn't running yet: it would start afterwards and never end.
  while (!http_->is_running()) std::this_thread::yield();
}

Server::~Server() {
  http_->stop();
  thread_.join();
}
