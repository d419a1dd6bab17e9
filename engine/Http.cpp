#include "engine/Http.h"

#include <curl/curl.h>

#include <memory>
#include <mutex>
#include <stop_token>
#include <utility>
#include <vector>

#include "engine/Application.h"
#include "engine/Clock.h"

namespace {

/// A connection to a server, with its current transfer. It stays open for the next request to the same server.
struct Connection {
  CURLM* multiHandle = curl_multi_init();
  CURL* transfer = curl_easy_init();
  curl_slist* headers = nullptr;

  Connection() = default;
  Connection(const Connection&) = delete;
  Connection& operator=(const Connection&) = delete;
  ~Connection() {
    curl_easy_cleanup(transfer);
    curl_slist_free_all(headers);
    curl_multi_cleanup(multiHandle);
  }
};

/// The connections that are not in use.
class ConnectionPool {
 public:
  std::unique_ptr<Connection> take() {
    const std::lock_guard lock(mutex_);
    // After a long break, the machine may have been asleep and be in another network now. There, a request over an
    // old connection would get no reply and no error.
    constexpr int64_t maxBreakMilliseconds = 90'000;
    const int64_t now = gameClock::steadyMilliseconds();
    if (now - std::exchange(lastTakenAt_, now) > maxBreakMilliseconds) freeConnections_.clear();
    if (freeConnections_.empty()) return std::make_unique<Connection>();
    auto connection = std::move(freeConnections_.back());
    freeConnections_.pop_back();
    return connection;
  }
  void giveBack(std::unique_ptr<Connection> connection) {
    const std::lock_guard lock(mutex_);
    freeConnections_.push_back(std::move(connection));
  }

 private:
  std::mutex mutex_;
  std::vector<std::unique_ptr<Connection>> freeConnections_;
  int64_t lastTakenAt_ = 0;  // when a connection was last taken, in milliseconds
};

ConnectionPool& connectionPool() {
  static auto& pool = *new ConnectionPool;
  return pool;
}

/// A request, and its reply as far as it has arrived.
struct Exchange {
  const http::Request& request;
  http::Reply& reply;
};

/// Called with each part of the reply that arrives: `count` items of `itemSize` bytes. Returns the number of bytes
/// used.
size_t receive(const char* bytes, size_t itemSize, size_t count, void* data) {
  auto& [request, reply] = *static_cast<Exchange*>(data);
  if (reply.body.size() + itemSize * count > request.maxReplyBytes) return 0;  // breaks off the transfer
  reply.body.append(bytes, itemSize * count);
  return itemSize * count;
}

int reportProgress(void* data, curl_off_t totalBytes, curl_off_t receivedBytes, curl_off_t, curl_off_t) {
  static_cast<Exchange*>(data)->request.onProgress(totalBytes, receivedBytes);
  return 0;  // any other number would break off the transfer
}

void prepare(Connection& connection, Exchange& exchange) {
  constexpr long maxRedirects = 10;
  constexpr long maxSilentSeconds = 30;
  const http::Request& request = exchange.request;
  CURL* transfer = connection.transfer;
  curl_easy_reset(transfer);
  curl_easy_setopt(transfer, CURLOPT_URL, request.url.c_str());
  curl_easy_setopt(transfer, CURLOPT_PROTOCOLS_STR, "http,https");
  // A proxy can't reach servers on this machine.
  if (request.url.starts_with("http://127.0.0.1:")) curl_easy_setopt(transfer, CURLOPT_PROXY, "");
  curl_easy_setopt(transfer, CURLOPT_FOLLOWLOCATION, 1L);
  curl_easy_setopt(transfer, CURLOPT_MAXREDIRS, maxRedirects);
  // After a redirect, the request is still sent with POST and its body.
  curl_easy_setopt(transfer, CURLOPT_POSTREDIR, CURL_REDIR_POST_301 | CURL_REDIR_POST_302);
  curl_easy_setopt(transfer, CURLOPT_NOSIGNAL, 1L);  // signals could disturb other threads
  curl_easy_setopt(transfer, CURLOPT_TIMEOUT, static_cast<long>(request.timeoutSeconds));
  // If the network is lost during a transfer, there is no error. The transfer has to end nevertheless, because other
  // requests may be waiting for it.
  curl_easy_setopt(transfer, CURLOPT_LOW_SPEED_LIMIT, 1L);
  curl_easy_setopt(transfer, CURLOPT_LOW_SPEED_TIME, maxSilentSeconds);
  curl_easy_setopt(transfer, CURLOPT_CONNECTTIMEOUT, maxSilentSeconds);
  curl_easy_setopt(transfer, CURLOPT_WRITEFUNCTION, receive);
  curl_easy_setopt(transfer, CURLOPT_WRITEDATA, &exchange);
  if (request.body) {
    curl_easy_setopt(transfer, CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(request.body->size()));
    curl_easy_setopt(transfer, CURLOPT_POSTFIELDS, request.body->data());
  }
  curl_slist_free_all(std::exchange(connection.headers, nullptr));
  if (!request.requestKey.empty())
    connection.headers = curl_slist_append(nullptr, ("Idempotency-Key: " + request.requestKey).c_str());
  curl_easy_setopt(transfer, CURLOPT_HTTPHEADER, connection.headers);
  if (request.onProgress) {
    curl_easy_setopt(transfer, CURLOPT_NOPROGRESS, 0L);
    curl_easy_setopt(transfer, CURLOPT_XFERINFOFUNCTION, reportProgress);
    curl_easy_setopt(transfer, CURLOPT_XFERINFODATA, &exchange);
  }
}

/// Returns the transfer's result, or CURLE_ABORTED_BY_CALLBACK if the application has ended in the meantime.
CURLcode perform(Connection& connection) {
  const std::stop_token ending = application::endingToken();
  const std::stop_callback wake(ending, [&] { curl_multi_wakeup(connection.multiHandle); });
  curl_multi_add_handle(connection.multiHandle, connection.transfer);
  constexpr int maxWaitMilliseconds = 60'000;
  int transfersRunning = 1;
  while (transfersRunning && !ending.stop_requested()) {
    if (curl_multi_perform(connection.multiHandle, &transfersRunning) != CURLM_OK) break;
    if (transfersRunning) curl_multi_poll(connection.multiHandle, nullptr, 0, maxWaitMilliseconds, nullptr);
  }
  int messagesLeft = 0;
  const CURLMsg* message = curl_multi_info_read(connection.multiHandle, &messagesLeft);
  const CURLcode result = message ? message->data.result : CURLE_ABORTED_BY_CALLBACK;
  curl_multi_remove_handle(connection.multiHandle, connection.transfer);
  return result;
}

/// Whether the end of a reply can be recognised. In HTTP/1.1, a reply states its length or comes in chunks. If it
/// does neither, it was cut off, perhaps within its headers. HTTP/1.0 servers close the connection at the end, and
/// newer protocols mark the end themselves.
bool isEndKnown(CURL* transfer) {
  long version = 0;
  curl_easy_getinfo(transfer, CURLINFO_HTTP_VERSION, &version);
  if (version != CURL_HTTP_VERSION_1_1) return true;
  curl_off_t length = -1;
  curl_easy_getinfo(transfer, CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &length);
  curl_header* transferEncoding = nullptr;
  return length >= 0 ||
         curl_easy_header(transfer, "Transfer-Encoding", 0, CURLH_HEADER, -1, &transferEncoding) == CURLHE_OK;
}

}  // namespace

http::Reply http::sendAndWait(const Request& request) {
  static const CURLcode initResult = curl_global_init(CURL_GLOBAL_DEFAULT);
  Reply reply;
  if (initResult != CURLE_OK) return reply;
  Exchange exchange{request, reply};
  auto connection = connectionPool().take();
  prepare(*connection, exchange);
  const CURLcode result = perform(*connection);
  // If the server couldn't be reached, the outcome stays `noConnection`.
  if (result == CURLE_OK && isEndKnown(connection->transfer)) reply.outcome = Reply::Outcome::complete;
  else if (result != CURLE_COULDNT_CONNECT) reply.outcome = Reply::Outcome::brokenOff;
  long status = 0;
  curl_easy_getinfo(connection->transfer, CURLINFO_RESPONSE_CODE, &status);
  reply.status = static_cast<int>(status);
  const char* type = nullptr;
  curl_easy_getinfo(connection->transfer, CURLINFO_CONTENT_TYPE, &type);
  if (type) reply.contentType = type;
  connectionPool().giveBack(std::move(connection));
  return reply;
}

std::string http::escapeForUrl(const std::string& text) {
  const std::unique_ptr<char, decltype(&curl_free)> escaped(
      curl_easy_escape(nullptr, text.data(), static_cast<int>(text.size())), curl_free);
  return escaped ? escaped.get() : "";
}
