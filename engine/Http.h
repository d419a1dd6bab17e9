#pragma once

#include <cstdint>
#include <functional>
#include <optional>
#include <string>

/// Sends requests to web servers. sendAndWait() blocks until the reply has arrived, so it belongs on a background
/// thread. When the application ends, sendAndWait() breaks off the request and returns at once.
namespace http {

struct Request {
  std::string url;
  /// If there is a body, it is sent unchanged with POST. Otherwise the request is a GET.
  std::optional<std::string> body = {};
  /// Identifies a request that may be sent again, so that the server carries it out only once.
  std::string requestKey = {};
  /// The longest time for the request and its reply. 0 means no limit as long as data is transferred.
  int timeoutSeconds = 0;
  /// The longest allowed reply, in bytes. If the reply is longer, the transfer is broken off.
  size_t maxReplyBytes = 64 << 20;
  /// Called repeatedly while sendAndWait() is waiting, on the same thread. `totalBytes` is the length of the reply,
  /// or 0 if it is unknown.
  std::function<void(int64_t totalBytes, int64_t receivedBytes)> onProgress = {};
};

struct Reply {
  /// `noConnection` means that the server's address is unreachable or refuses connections. All other failures are
  /// `brokenOff`, also if there was no answer in time, or no address for the server's name.
  enum class Outcome { complete, brokenOff, noConnection };
  Outcome outcome = Outcome::noConnection;
  /// The HTTP status, such as 200, or 0 if there was no reply.
  int status = 0;
  std::string contentType;
  /// Everything that has arrived, even if the transfer was broken off.
  std::string body;

  bool isSuccessful() const { return outcome == Outcome::complete && status >= 200 && status < 300; }
};

Reply sendAndWait(const Request& request);

/// Percent-encodes all characters except A-Z, a-z, 0-9 and "-._~".
std::string escapeForUrl(const std::string& text);

}  // namespace http
