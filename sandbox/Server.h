#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <thread>

namespace httplib {
class Server;
}

/// Nothing when it is lost.
using Arrival = std::optional<std::string>;

/// Answers what is posted to an address, whatever the bytes and however many. Answers of httplib's own kind
/// refuse more than 8 KB, since the game posts under the name of a form. Who asks again under the same key, even
/// before he was answered, hears the same, and nothing more is done for him. `onTheWay` tells what arrives of an
/// answer, each time that it is given.
void answerPosts(
    httplib::Server& http, const std::string& path, std::function<std::string(const std::string& body)> answer,
    std::function<Arrival(std::string answer)> onTheWay = [](std::string answer) { return answer; });

/// One server on a free port of this machine. It answers on a thread of its own until it is destroyed.
class Server {
 public:
  /// `name` is the build setting that takes its address. That ends in `path`, under which the answers are.
  Server(std::string name, const std::function<void(httplib::Server&)>& addAnswers, const std::string& path = "");
  ~Server();

  const std::string& name() const { return name_; }
  const std::string& address() const { return address_; }

 private:
  std::string name_;
  std::string address_;
  std::unique_ptr<httplib::Server> http_;
  std::thread thread_;
};
