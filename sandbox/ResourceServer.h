#pragma once

#include <map>
#include <mutex>
#include <string>

namespace httplib {
class Server;
struct Response;
}  // namespace httplib

/// Serves the files of a folder, from which the game downloads its resources. Tests can make it fail. Thread-safe.
class ResourceServer {
 public:
  enum class Fault {
    missing,                 // status 404, as if there were no such file
    error,                   // status 500 with an HTML page
    cutOff,                  // the connection ends in the middle of the file
    truncatedWithoutLength,  // half of the file; the reply has no length, so the client can't notice
    slow,                    // the reply comes a second late
    wrongBytes,              // the right length, but the wrong content
  };
  static constexpr int always = -1;  // for setFault(): all requests fail from now on

  explicit ResourceServer(std::string folder) : folder_(std::move(folder)) {}
  void addHandlers(httplib::Server& http, const std::string& path = "");

  /// Makes the next `times` requests for the file fail. `path` begins with "/".
  void setFault(const std::string& path, Fault fault, int times = always);
  /// Sets whether the servers are closed for maintenance. The game asks for this when it starts.
  void setMaintenance(bool isOn);
  void setPatchVersion(int version);

  int requestCount(const std::string& path) const;

 private:
  struct ActiveFault {
    Fault fault;
    int timesLeft;
  };
  /// Returns whether this function has answered the request, for example because of a fault. If not, the client gets
  /// the file from the folder.
  bool handleRequest(const std::string& path, httplib::Response& response);

  const std::string folder_;
  mutable std::mutex mutex_;
  std::map<std::string, ActiveFault> activeFaults_;
  std::map<std::string, std::string> replacedFiles_;  // by path: texts that are sent instead of the folder's files
  std::map<std::string, int> requestCounts_;
};
