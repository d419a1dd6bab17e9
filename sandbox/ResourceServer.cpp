#include "sandbox/ResourceServer.h"

#include <httplib.h>

#include <algorithm>
#include <chrono>
#include <fstream>
#include <iterator>
#include <thread>

namespace {

constexpr char clientInfoPath[] = "/clientinfo.txt";
constexpr char patchVersionPath[] = "/patch/patchversion.txt";

std::string readFile(const std::string& path) {
  std::ifstream file(path, std::ios::binary);
  return {std::istreambuf_iterator<char>(file), {}};
}

}  // namespace

void ResourceServer::addHandlers(httplib::Server& http, const std::string& path) {
  http.set_mount_point(path + "/", folder_);
  http.set_pre_routing_handler([this, path](const httplib::Request& request, httplib::Response& response) {
    return request.path.starts_with(path) && handleRequest(request.path.substr(path.size()), response)
               ? httplib::Server::HandlerResponse::Handled
               : httplib::Server::HandlerResponse::Unhandled;
  });
}

void ResourceServer::setFault(const std::string& path, Fault fault, int times) {
  const std::lock_guard lock(mutex_);
  activeFaults_[path] = {fault, times};
}

void ResourceServer::setMaintenance(bool isOn) {
  // The first line of this file is 1 during maintenance, otherwise 0. The other lines stay as they are.
  const std::string text = readFile(folder_ + clientInfoPath);
  const std::lock_guard lock(mutex_);
  replacedFiles_[clientInfoPath] = (isOn ? "1" : "0") + text.substr(std::min(text.find('\n'), text.size()));
}

void ResourceServer::setPatchVersion(int version) {
  const std::lock_guard lock(mutex_);
  replacedFiles_[patchVersionPath] = std::to_string(version) + "\n";
}

int ResourceServer::requestCount(const std::string& path) const {
  const std::lock_guard lock(mutex_);
  const auto count = requestCounts_.find(path);
  return count == requestCounts_.end() ? 0 : count->second;
}

bool ResourceServer::handleRequest(const std::string& path, httplib::Response& response) {
  std::unique_lock lock(mutex_);
  ++requestCounts_[path];
  if (const auto text = replacedFiles_.find(path); text != replacedFiles_.end()) {
    response.set_content(text->second, "text/plain");
    return true;
  }
  const auto activeFault = activeFaults_.find(path);
  if (activeFault == activeFaults_.end() || activeFault->second.timesLeft == 0) return false;
  if (activeFault->second.timesLeft != always) --activeFault->second.timesLeft;
  const Fault fault = activeFault->second.fault;
  lock.unlock();

  constexpr char contentType[] = "application/octet-stream";
  std::string bytes = readFile(folder_ + path);
  switch (fault) {
    case Fault::missing: response.status = 404; return true;
    case Fault::error:
      response.status = 500;
      response.set_content("<html>Internal Server Error</html>", "text/html");
      return true;
    case Fault::cutOff:
      response.set_content_provider(bytes.size(), contentType, [bytes](size_t, size_t, httplib::DataSink& sink) {
        sink.write(bytes.data(), bytes.size() / 2);
        return false;  // ends the connection
      });
      return true;
    case Fault::truncatedWithoutLength:
      response.set_content_provider(contentType, [bytes](size_t, httplib::DataSink& sink) {
        sink.write(bytes.data(), bytes.size() / 2);
        sink.done();
        return true;
      });
      return true;
    case Fault::slow: std::this_thread::sleep_for(std::chrono::seconds(1)); return false;
    case Fault::wrongBytes:
      for (char& byte : bytes) byte ^= 0x55;
      response.set_content(bytes, contentType);
      return true;
  }
  return false;
}
