#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <thread>

namespace httplib {
class Server;
}

/// A reply, and what the client receives of it. They differ only in tests, which can damage a reply or lose it on its
/// way: then `received` is the damaged reply or nullopt, and a client that repeats its request gets `original`.
struct ServerReply {
  ServerReply(std::string original) : original(original), received(std::move(original)) {}
  ServerReply(std::string original, std::optional<std::string> received)
      : original(std::move(original)), received(std::move(received)) {}

  std::string original;
  std::optional<std::string> received;
};

/// Answers the POST requests to `path`, which is a regular expression. The usual handlers of httplib refuse more than
/// 8 KB, because the game sends its requests with the content type of a form; this one takes any content. If a
/// request is repeated with the same idempotency key, even before the first reply was sent, the client gets the reply
/// to the first one, and `handleRequest` isn't called again.
void addPostHandler(httplib::Server& http, const std::string& path,
                    std::function<ServerReply(const std::string& body)> handleRequest);

/// A server on a free port of this machine. It runs on its own threads until it is destroyed.
class Server {
 public:
  /// `name` says which server this is, such as "gameServer". The game's settings (src/app/BuildSettings.h) use the
  /// same names for the addresses of its servers. The address ends with `path`, below which `addHandlers` has to
  /// register its handlers.
  Server(std::string name, const std::function<void(httplib::Server&)>& addHandlers, const std::string& path = "");
  ~Server();

  const std::string& name() const { return name_; }
  const std::string& address() const { return address_; }

 private:
  std::string name_;
  std::string address_;
  std::unique_ptr<httplib::Server> http_;
  std::thread thread_;
};
