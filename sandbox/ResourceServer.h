#pragma once

#include <map>
#include <mutex>
#include <string>

namespace httplib {
class Server;
struct Response;
}  // namespace httplib

/// Serves a folder the way the resource server does, and misbehaves when a test wants it to. Any thread.
class ResourceServer {
 public:
  enum class Fault {
    missing,
    error,       // 500, with a page that says so
    cutOff,      // the connection ends in the middle of the file
    cutUnseen,   // so does it here, and nobody has said how long the file is
    slow,        // a second passes first
    wrongBytes,  // as many, but others
  };
  static constexpr int always = -1;

  explicit ResourceServer(std::string folder) : folder_(std::move(folder)) {}
  void addAnswers(httplib::Server& http, const std::string& path = "");

  /// `path` begins with "/". After that many requests all is well again.
  void setFault(const std::string& path, Fault fault, int times = always);
  void setMaintenance(bool isOn);
  void setPatchVersion(int version);

  /// How often a path has been asked for.
  int requests(const std::string& path) const;

 private:
  struct Trouble {
    Fault fault;
    int times;
  };
  /// Whether the request has got its answer.
  bool answer(const std::string& path, httplib::Response& response);

  const std::string folder_;
  mutable std::mutex mutex_;
  std::map<std::string, Trouble> troubles_;
  std::map<std::string, std::string> texts_;  // in place of the folder's files
  std::map<std::string, int> requests_;
};
