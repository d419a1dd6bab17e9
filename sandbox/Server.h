#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <thread>

namespace httplib {
class Server;
}

/// An answer, and what arrives of it: some of it, or nothing, when it is spoilt or lost on its way.
struct Sent {
  Sent(std::string answer) : answer(answer), arriving(std::move(answer)) {}
  Sent(std::string answer, std::optional<std::string> arriving)
      : answer(std::move(answer)), arriving(std::move(arriving)) {}

  std::string answer;
  std::optional<std::string> arriving;
};

/// Answers what is posted to an address, whatever the bytes and however many. Answers of httplib's own kind
/// refuse more than 8 KB, since the game posts under the name of a form. Who asks again under the same key, even
/// before he was answered, hears all of the answer, and nothing more is done for him.
void answerPosts(httplib::Server& http, const std::string& path, std::function<Sent(const std::string& body)> answer);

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
