#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <thread>

namespace httplib {
class Server;
}

/// The reply to a request. `received` is what the client gets: normally the same as `original`. A test can damage the
/// reply, or lose it (`received` is nullopt). If the client then repeats its request, it gets `original`.
struct ServerReply {
  ServerReply(std::string original) : original(original), received(std::move(original)) {}
  ServerReply(std::string original, std::optional<std::string> received)
      : original(std::move(original)), received(std::move(received)) {}

  std::string original;
  std::optional<std::string> received;
};

/// Lets `http` answer POST requests with `handleRequest`. `path` is a regular expression for the addresses.
///
/// This also accepts long requests. The usual handlers of httplib refuse more than 8 KB from the game, because its
/// requests have the content type of a form.
///
/// A client that repeats a request sends the same header "Idempotency-Key" again. It then gets the reply to the first
/// request, and `handleRequest` isn't called again.
void addPostHandler(httplib::Server& http, const std::string& path,
                    std::function<ServerReply(const std::string& body)> handleRequest);

/// A server on a free port of this machine. It runs on its own threads until it is destroyed.
class Server {
 public:
  /// `name` says which server this is, such as "gameServer". The game's settings (src/app/BuildSettings.h) use the
  /// same names for the addresses of its servers. `addHandlers` registers the functions that answer requests. All
  /// their addresses have to begin with `path`.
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
