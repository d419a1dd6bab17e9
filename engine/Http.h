#pragma once

#include <cstdint>
#include <functional>
#include <optional>
#include <string>

/// Exchanges with web servers. ask() waits for its reply, so it belongs on a worker thread; when the
/// application ends it comes back at once, broken off.
namespace http {

struct Request {
  std::string url;
  /// Posted as it stands; without one the address is fetched.
  std::optional<std::string> body = {};
  /// Names what is asked for, when it may have to be asked again: the server does it once.
  std::string key = {};
  /// How long the whole exchange may take; 0 for as long as something moves.
  int seconds = 0;
  /// A longer reply breaks the exchange off.
  size_t largest = 64 << 20;
  /// Told on the asking thread as bytes arrive: the reply's length, 0 while unknown, and how much of it is
  /// there.
  std::function<void(int64_t total, int64_t now)> progress = {};
};

struct Reply {
  enum class End { complete, brokenOff, noConnection };
  End end = End::noConnection;
  /// What the server said: 200 for a file that is there. 0 without an answer.
  int status = 0;
  std::string contentType;
  /// Whatever has arrived, also of an exchange that broke off.
  std::string body;

  bool isFile() const { return end == End::complete && status >= 200 && status < 300; }
};

Reply ask(const Request& request);

/// Percent-encodes what may not stand in an address as it is.
std::string escape(const std::string& text);

}  // namespace http
